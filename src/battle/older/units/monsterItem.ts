import { animate, by, loadSkeleton, log, type Moment, type Node, scenes, stopMotions, to } from '#engine';
import { phrase } from '../../../texts/phrases';
import { AutoBtn } from '../../display/AutoBtn';
import type { StateMachine } from '../../units/StateMachine';
import type { Actor, Lane } from '../interfaces';
import { monsterfsm } from './monsterfsm';
import { UnitEffects } from './UnitEffects';

/** Above all others, while it attacks. */
const ATTACK_ORDER = 1000;

/** Units past the end of the lane, where those who go on to the next wave are gone. */
const BEYOND = 50;

/** The share of its health that a blow takes to make a unit flinch; others only push it a little. */
const FLINCH = 0.2;

/** Star skills with these targets wait until an enemy is in reach. */
const NEEDS_REACH = [1, 4, 5];

/** What the events of the animations call. */
const strikes = new Map(
  Object.entries({
    release: 'nomalAttack',
    skill1release: 'skill1Attack',
    skill2release: 'skill2Attack',
  } as const),
);

/** The body of a unit in the older battle: it walks along the lane, cell by cell, and attacks who is in reach. */
export class monsterItem extends UnitEffects implements Actor {
  isattack = true;
  isreverse = false;
  readonly _fsm: StateMachine = monsterfsm.init();
  /** Where it lies among the others when it does not attack. */
  private localzorder = 0;
  private _isinAttackBack = false;

  // ---------------------------------------------------------------------------------------------------------
  // Set-up

  initMonster(id: number, isAttack: boolean, cell: number, battle: Lane): void {
    const data = battle.recordOf(id);
    this.logic = battle;
    this.isattack = isAttack;
    this.localzorder = this.node.order;
    this.hero = monsterfsm.createHero(data, isAttack, cell, this);
    this.hpbar.node.y = data.hpheight;
    this.hpbar.bar!.color = isAttack ? '#14FF1E' : '#FE3219';
    this.bone.node.scale = data.scale;
    this.look(isAttack);
    this.showHealth();
  }

  async loadhero(): Promise<void> {
    const path = await this.loadFigure();
    if (!this.exists) return;
    this.bone.path = path;
    const { _fsm } = this;
    _fsm.onidle = () => this.loop('wait');
    _fsm.onwalking = () => this.loop('walk');
    _fsm.onattacking = () => this.onAttacking();
    _fsm.onconfusing = () => this.loop('walk');
    _fsm.ondizzing = () => this.loop('wait');
    _fsm.ondead = () => this.onDead();
    _fsm.onwining = () => this.onWining();
    _fsm.onlosing = () => this.stand('wait');
    this.updateArmatureTimeScale();
    this.enter();
  }

  /** Without a figure it could never hit: that of another unit stands in for one that cannot be loaded. */
  private async loadFigure(): Promise<string> {
    const others = this.logic.bg.getAllBelow(monsterItem);
    for (const bone of new Set([this, ...others].map(({ hero }) => hero._data.boneid))) {
      const path = `monster/${bone}/${bone}`;
      try {
        await loadSkeleton(path);
        return path;
      } catch (error) {
        log.error(error);
      }
    }
    return '';
  }

  /** Walks to its first cell. */
  protected enter(): void {
    const { hero, logic, node } = this;
    const x = logic.getGridPosX(hero.getGridId());
    this.loop('walk');
    animate(node, to(this.secondsTo(x, node.x) * 0.4, { x }), () => this.onBeginMoveEnd());
  }

  protected onBeginMoveEnd(): void {
    this.loop('wait');
    this.logic.onBeginHeroEnter(this.isattack);
    this._initBuffPool();
  }

  private secondsTo(x: number, from: number): number {
    return (this.hero._walkspeed * Math.abs(x - from)) / this.logic.gridLength;
  }

  getNode(): Node {
    return this.node;
  }

  // ---------------------------------------------------------------------------------------------------------
  // Ticks

  onHeroUpdate(): void {
    const { hero } = this;
    if (this._fsm.is('idle')) this.act();
    hero.updateCoolTime();
    const isByHand = this.isattack && !scenes.running.find('Canvas/AutoBtn', AutoBtn)?.getIsAuto();
    if (!isByHand && hero.checkIsCanDoStarSkill()) hero.doStarKill();
  }

  /** Attacks who is in reach, or walks there. Under an enemy who flies too high it waits. */
  private act(): void {
    const enemy = this.findNearEnemy();
    const target = enemy ?? this.findNearEnemy2();
    if (!target) return;
    const reach = this.cheackIsCanAttack(target);
    this.resetDir(target);
    if (reach === 0) {
      this.moveToNext();
    } else if (enemy || reach === 2) {
      if (enemy) this.hero.setEnemy(enemy);
      this._fsm.fire('attack');
    }
  }

  /** 1 when it can reach the target, 2 when its next attack needs nobody in reach, else 0. */
  cheackIsCanAttack({ hero: target }: Actor): 0 | 1 | 2 {
    const { hero } = this;
    const aim = hero._preStarSkill ? hero.getSkillConfig(hero._starSkill)?.target : undefined;
    if (aim !== undefined && !NEEDS_REACH.includes(aim)) {
      log.info(phrase('AutoTrans.3ddb728'), aim);
      return 2;
    }
    return Math.abs(target.getGridId() - hero.getGridId()) <= hero._range ? 1 : 0;
  }

  /** The nearest one in reach. */
  getEnemy(): Actor | null {
    const { hero, isattack, logic } = this;
    return logic.findEnemy(isattack, hero.getGridId(), hero._range, this);
  }

  findNearEnemy(): Actor | null {
    const { hero, isattack, logic } = this;
    return logic.findNearEnemy(isattack, hero.getGridId(), hero._range, this);
  }

  findNearEnemy2(): Actor | null {
    const { hero, isattack, logic } = this;
    return logic.findNearEnemy2(isattack, hero.getGridId(), hero._range, this);
  }

  // ---------------------------------------------------------------------------------------------------------
  // Walking

  protected get facing(): 1 | -1 {
    return this.isattack === this.isreverse ? -1 : 1;
  }

  resetDir({ hero }: Actor): void {
    this.look(hero.getGridId() >= this.hero.getGridId());
  }

  private look(isForward: boolean): void {
    this.isreverse = this.isattack !== isForward;
    this.node.scaleX = this.facing;
  }

  moveToNext(): void {
    this._fsm.fire('walk');
    this.step(this.hero._walkspeed * this.logic._timescale, () => this.onMoveEnd());
  }

  private step(seconds: number, done: () => void): void {
    const cells = this.facing;
    animate(this.node, by(seconds, { x: cells * this.logic.gridLength }), () => {
      this.hero.addGridId(cells);
      done();
    });
  }

  /** Whoever has nobody left to walk to stands and looks again. */
  private onMoveEnd(): void {
    if (!this._fsm.is('walking')) return;
    const target = this.findNearEnemy() ?? this.findNearEnemy2();
    if (!target || this.cheackIsCanAttack(target) !== 0) {
      this._fsm.fire('stopwalk');
      return;
    }
    this.resetDir(target);
    this.moveToNext();
  }

  /** It strays as long as it is confused, at any battle speed as fast. */
  confuseMove(): void {
    if (this._fsm.is('confusing')) this.step(this.hero._walkspeed, () => this.confuseMove());
  }

  /** Knocks it back. */
  rushBack(cells: number): void {
    const back = -cells * this.facing;
    this.addBuffTextEffect('ateffect3');
    if (!this._fsm.is('relifeing')) this.bone.play('underattack');
    animate(this.node, by(0.01, { x: back * this.logic.gridLength }), () => this.hero.addGridId(back));
  }

  /** Walks off the lane, towards the next wave. */
  onNextRoundMove(): void {
    if (this._fsm.is('dead')) return;
    const { hero, isattack, logic, node } = this;
    const x = logic.endPos.x + BEYOND;
    const seconds = (this.secondsTo(x, logic.getGridPosX(hero.getGridId())) * logic._timescale) / 3;
    this.loop('walk');
    animate(node, to(seconds, { x }), () => logic.onNextRoundHeroEnter(isattack));
  }

  // ---------------------------------------------------------------------------------------------------------
  // Attacks

  private onAttacking(): void {
    const { bone, hero, logic, node } = this;
    node.order = ATTACK_ORDER;
    const slot = hero.chooseAttackType();
    bone.speed = hero._data.attackspeed / hero._attackspeed / logic._timescale;
    this.after((hero._attackspeed + Math.floor(hero.getLastTime(slot))) * logic._timescale, this.onAttackEnd);
  }

  private onAttackEnd(): void {
    this._fsm.fire('stopattack');
    this.node.order = this.localzorder;
    this.updateArmatureTimeScale();
  }

  updateArmatureTimeScale(): void {
    if (!this._fsm.is('dead') && !this._fsm.is('attacking')) this.bone.speed = 1 / this.logic._timescale;
  }

  _frameEventHandler({ event }: Moment): void {
    const strike = strikes.get(event);
    if (strike) this.hero[strike]();
  }

  _animationEventHandler({ animation }: Moment): void {
    // What it has started runs on, so it is only out of sight.
    if (animation === 'die') this.node.opacity = 0;
    else if (this.bone.animation === animation) this.loop(this._fsm.is('walking') ? 'walk' : 'wait');
  }

  private loop(animation: string): void {
    this.bone.play(animation, { loop: true });
  }

  // ---------------------------------------------------------------------------------------------------------
  // Being hit

  createHpLabel(value: number, isHeal = false, isCrit = false, isBigSkill = false): void {
    const { _fsm, hero } = this;
    this.showHealth();
    this.floatNumber(value, isHeal, isCrit, isBigSkill);
    if (hero._hp <= 0) return;
    if (!isHeal && value >= FLINCH * hero._data.hp && !_fsm.is('relifeing')) this.bone.play('underattack');
    else this.onAttackedBack();
  }

  /** A small push. */
  private onAttackedBack(): void {
    if (this._isinAttackBack) return;
    this._isinAttackBack = true;
    const x = -this.facing * (this.logic.gridLength - 1);
    animate(this.node, by(0.05, { x }), by(0.1, { x: -x }), () => {
      this._isinAttackBack = false;
    });
  }

  private onDead(): void {
    const { bone, hero, isattack, logic } = this;
    bone.play('die');
    hero.onDeadAndNoSkillOut();
    logic.onHeroDead(isattack, hero._data.MonsterId);
  }

  protected onWining(): void {
    this.hero.onDeadAndNoSkillOut();
    this.stand('win');
  }

  protected stand(animation: string): void {
    stopMotions(this.node);
    this.loop(animation);
  }
}
