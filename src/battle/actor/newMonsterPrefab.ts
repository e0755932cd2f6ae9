import {
  animate,
  by,
  Component,
  log,
  type Moment,
  Node,
  type Point,
  type ProgressBar,
  parallel,
  Spine,
  sequence,
  sound,
  stopMotions,
  wait,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import type { BattleMonsterData } from '../../core/CommonData/state';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { type HpLabelKind, HpLabelType } from '../effects/HpLabelType';
import { Shake } from '../effects/Shake';
import type { ActingUnit, Actor, Battle, BuffEffect, Unit } from '../interfaces';
import { ATTACKTYPE, type AttackType, type StarSkillItem } from '../records';
import { newMonsterFsm } from '../units/newMonsterFsm';
import type { State } from '../units/StateMachine';

/** Seconds of the battle between two ticks. */
export const TICK = 0.1;
/** Seconds after which a revive that nothing ends is ended. */
const LONGEST_RELIFE = 10;

/** Pushes leave this many cells free at both ends of the lane. */
const BAND = 5;

/** Above the ground. The header would hide what is higher, and the numbers over it. */
const HIGHEST_BAR = 300;

/** On the field, above all units. */
const BAR_ORDER = 999;
const EFFECT_ORDER = 1001;

/** A skill of this kind is a star skill, and one with this target needs nobody in reach. */
const STAR = 1;
const ANYWHERE = 7;

/** What the events of each animation call. */
const strikes = new Map(
  Object.entries({
    attack: 'nomalAttack',
    attack1: 'nomalAttack1',
    attack2: 'nomalAttack2',
    skill1: 'skill1Attack',
    skill2: 'skill2Attack',
    skill3: 'skill3Attack',
    skill4: 'skill4Attack',
    skill5: 'skill5Attack',
  } as const),
);

/**
 * A unit's body on the field: it turns the battle's ticks and its skeleton's events into what the unit does, and
 * shows it. Lengths are seconds of the battle; `_timescale` makes them real ones.
 */
export class newMonsterPrefab extends Component implements Actor {
  /** It goes along above all units: no other hides its health, and the numbers over it. */
  hpbar!: ProgressBar;
  bone!: Spine;
  /** On the ground below it, in the colour of its side. */
  ring!: Node;

  _logic!: Battle;
  hero!: ActingUnit;
  readonly _fsm = newMonsterFsm.initFsm();
  isattack = true;
  isreverse = false;
  /** Where it stands among the others, and where the ground lies there. */
  private row!: Node;
  private ground = 0;

  _isCanWalk = true;
  _isPushBack = false;
  private _isJump = false;
  private _isGoingToDoBigSKill = false;

  /** The time that is left of the running attack. */
  private _isTimerEndStopState = false;
  private _isTimerEndStopNum = 0;
  private _relifeTime = 0;

  /** What a flinch that interrupts nothing goes back to. */
  private _lastState: State | null = null;
  private _lastAction = '';

  // ---------------------------------------------------------------------------------------------------------
  // Set-up

  initMonster(_id: number, data: BattleMonsterData, isAttack: boolean, cell: number, battle: Battle): void {
    this._logic = battle;
    this.isattack = isAttack;
    this.row = this.node.parent!;
    this.ground = this.node.y - data.flyspace;
    this.hero = newMonsterFsm.createHero(data, isAttack, cell, this);
    this.hpbar.node.order = BAR_ORDER;
    battle.bg.node.add(this.hpbar.node);
    const color = isAttack ? '#14FF1E' : '#FE3219';
    this.hpbar.bar!.color = color;
    this.ring.color = color;
    this.ring.scale = data.scale;
    this.bone.node.scale = data.scale;
    this.resetDirByBool(false);
  }

  /** Walks onto the field. Its skeleton has been loaded. */
  loadHero(): void {
    const { _fsm, bone, hero } = this;
    _fsm.onidle = () => this.onIdle();
    _fsm.onwalking = () => this.loop('walk');
    _fsm.onattacking = () => this.onAttacking();
    _fsm.onconfusing = () => this.onInterrupted('walk');
    _fsm.ondizzing = () => this.onInterrupted('dizz');
    _fsm.onfrozening = () => this.onFrozening();
    _fsm.onbreaking = (_event, _from, _to, breakKind) => this.onBreaking(breakKind);
    _fsm.ondead = () => this.onDead();
    _fsm.onwining = () => this.loop('win');
    _fsm.onlosing = () => this.loop('wait');
    bone.path = this._logic.skeletonOf(hero._data.boneid);
    hero.doBeginMove();
  }

  override update(): void {
    const { ground, hpbar, ring } = this;
    const { x, y, opacity } = this.node;
    ring.y = ground - y;
    hpbar.node.moveTo(x, Math.min(y + this.hero._data.hpheight, ground + HIGHEST_BAR));
    hpbar.node.opacity = opacity;
  }

  override onDestroy(): void {
    this.hpbar.node.destroy();
  }

  private onIdle(): void {
    this.updateArmatureTimeScale();
    this.hero.clearState();
    this.loop('wait');
  }

  private onInterrupted(animation: string): void {
    this.loop(animation);
    this.hero.onBreaking();
  }

  private onFrozening(): void {
    this.updateArmatureTimeScale();
    this.hero.onBreaking();
  }

  private onBreaking(breakKind: number): void {
    this.doBreakAction(breakKind);
    this.hero.onBreaking();
  }

  /** One that plays already goes on, so that nobody twitches. */
  private loop(animation: string): void {
    const { bone } = this;
    if (bone.animation !== animation || !bone.loop) bone.play(animation, { loop: true });
  }

  // ---------------------------------------------------------------------------------------------------------
  // Ticks

  onHeroUpdate(): void {
    const { hero } = this;
    this.updateBuffs();
    this.onTimerEndStopAttack();
    hero.getNextAttackCommond();
    if (this._fsm.is('idle') && this.startsAnywhere()) return;
    if (this._fsm.is('idle')) this.approach();
    hero.updateCoolTime();
    this.watchState();
  }

  /** Ended buffs leave. */
  private updateBuffs(): void {
    const { _bufflist } = this.hero;
    for (let index = _bufflist.length - 1; index >= 0; index -= 1) {
      if (_bufflist[index]?.update()) _bufflist.splice(index, 1);
    }
  }

  /** Some star skills need nobody in reach. */
  private startsAnywhere(): boolean {
    const command = this.hero._attackcommand;
    if (!command?.isBigSkill || this.hero.getSkillConfig(command.Type)?.target !== ANYWHERE) return false;
    return this._fsm.fire('attack');
  }

  /** Attacks who is in reach, or walks there. */
  private approach(): void {
    const { hero } = this;
    const enemy = hero.getNearEnemy(ATTACKTYPE.NOMALATTACK, true);
    if (enemy && !hero.checkIsCanAttack(enemy)) {
      this.walkTowards(enemy);
      return;
    }
    const target = enemy && hero.getNearEnemy();
    if (!target) {
      this.checkCanShowAttackLable();
      return;
    }
    this.resetDir(target);
    this._fsm.fire('attack');
  }

  /** Ends states that nothing else would end. */
  private watchState(): void {
    const { _fsm, bone, hero, node } = this;
    if (hero._isdead && bone.animation !== 'die' && node.opacity > 0) {
      this.after(0.5, this.vanish);
      return;
    }
    if (hero._channelAnimation && _fsm.is('beskilling') && bone.animation !== hero._channelAnimation) {
      _fsm.fire('beskillcover');
      return;
    }
    this._relifeTime = _fsm.is('relifeing') ? this._relifeTime + TICK : 0;
    if (this._relifeTime < LONGEST_RELIFE) return;
    hero.onRelifeTimeout();
    _fsm.fire('stoprelift');
  }

  /** What the dead have started runs on, so they are only out of sight. */
  private vanish(): void {
    this.node.opacity = 0;
  }

  /** Tells the player once a battle that no enemy can be hit. */
  private checkCanShowAttackLable(): void {
    const { _logic: battle } = this;
    if (!this.isattack || battle._isShowAttackTipLabel || battle.checkSideIsCanAttackOther(true)) return;
    battle._isShowAttackTipLabel = true;
    const text = phrase([
      '无法攻击到这个高度的敌人！',
      '無法攻擊到這個高度的敵人！',
      'Your team cannot hit enemies at this height!',
    ]);
    toast(this, text, 3);
  }

  // ---------------------------------------------------------------------------------------------------------
  // Walking

  get isCanWalk(): boolean {
    const { _fsm, hero } = this;
    return (
      this._isCanWalk &&
      !this._isPushBack &&
      !this._logic._isTimePause &&
      !hero._neverWalks &&
      !hero.CanNoDoNextStepWork &&
      !_fsm.is('confusing') &&
      !_fsm.is('beskilling')
    );
  }

  private walkTowards(enemy: Unit): void {
    if (!this.isCanWalk) {
      this._fsm.fire('stopwalk');
      return;
    }
    this.resetDir(enemy);
    this.moveToNext();
  }

  private moveToNext(): void {
    this._fsm.fire('walk');
    const { _timescale } = this._logic;
    this.moveCells(this.facing, this.hero._walkspeed * _timescale, () => this.onMoveEnd());
  }

  private onMoveEnd(): void {
    const { hero } = this;
    const enemy = hero.getNearEnemy(ATTACKTYPE.NOMALATTACK, true);
    if (enemy && !hero.checkIsCanAttack(enemy)) {
      this.walkTowards(enemy);
      return;
    }
    this._fsm.fire('stopwalk');
    if (!enemy) this.checkCanShowAttackLable();
  }

  /** Moves it along the lane; whatever else moves it meanwhile adds up. */
  private moveCells(cells: number, seconds: number, done?: () => void): void {
    animate(this.node, by(seconds, { x: cells * this._logic.gridLength }), () => {
      this.hero.readCell();
      done?.();
    });
  }

  // ---------------------------------------------------------------------------------------------------------
  // Attacks

  private onAttacking(): void {
    const { hero } = this;
    this.updateArmatureTimeScale();
    if (hero._attackcommand) hero._curAttackType = hero._attackcommand.Type;
    const slot = hero._curAttackType;
    hero._isInBigSkill = hero.getSkillConfig(slot)?.type === STAR;
    this.setTimerEndStopAttack(hero._attackspeed + hero.getLastTime(slot));
    this.doAttackCommond();
  }

  private doAttackCommond(): void {
    const { hero } = this;
    const command = hero._attackcommand;
    if (!command || hero._isdead) return;
    const star = command.isBigSkill ? hero.getStarSkill() : null;
    if (star) this.cutIn(command.Type, star);
    else this.carryOut(command.Type);
  }

  private carryOut(slot: AttackType): void {
    this.hero._isInYinyiAttack = false;
    this.hero.doAttack(slot);
    this.hero._attackcommand = null;
  }

  /** The battle holds its breath while a star skill is announced. */
  private cutIn(slot: AttackType, star: StarSkillItem): void {
    const { _logic: battle, hero } = this;
    hero.setCoolTime();
    this._isGoingToDoBigSKill = true;
    battle.stopAllTimer();
    this.playEffect(hero.getSkillConfig(slot)?.soundxl ?? '');
    this.addDoSkillEffect();
    battle.shanAni.startAni();
    battle.SkillHeadMng.AddSkillHead(
      battle.skillHeadBg,
      star.SkillId,
      this.isattack,
      battle.skeletonOf(star.BoneId),
      () => {
        this._isGoingToDoBigSKill = false;
        battle.resumeAllTimer();
        // Whoever was stunned meanwhile begins anew when that is over.
        if (hero.CanNoDoNextStepWork) this.onInterruptLastAttack();
        else this.carryOut(slot);
      },
    );
  }

  /** It glows, above all others. */
  private addDoSkillEffect(): void {
    const { _logic: battle, node } = this;
    const { hpheight, scale } = this.hero._data;
    const { x, y } = node.toWorld(0, hpheight / 2);
    const place = battle.doStarSkillBg.fromWorld(x, y);
    battle.doStarSkillBg.add(node);
    battle.SkillEffectMng.addEffectToTarget(battle.doStarSkillBg, place, scale, () => {
      if (node.exists) this.row.add(node);
    });
  }

  private setTimerEndStopAttack(seconds: number): void {
    if (this._isTimerEndStopState) return;
    this._isTimerEndStopState = true;
    this._isTimerEndStopNum = seconds;
  }

  addTimerEndStopAttack(slot: AttackType): void {
    if (this._isTimerEndStopState) this._isTimerEndStopNum += this.hero.getLastTime(slot);
  }

  private onTimerEndStopAttack(): void {
    if (!this._isTimerEndStopState) return;
    this._isTimerEndStopNum -= TICK;
    if (this._isTimerEndStopNum > 0) return;
    this._isTimerEndStopState = false;
    this._fsm.fire('stopattack');
  }

  /** Also the time of a blow that was cut short ends: it is not to cut the next one short. */
  onInterruptLastAttack(): void {
    this._isTimerEndStopState = false;
    this._fsm.fire('stopattack');
  }

  // ---------------------------------------------------------------------------------------------------------
  // The skeleton

  /** The only place that says how fast it plays. */
  private updateArmatureTimeScale(isStill = false): void {
    const { _isTimePause, _timescale } = this._logic;
    const isHeld = isStill || _isTimePause || this._fsm.is('frozening');
    this.bone.speed = isHeld ? 0 : 1 / _timescale;
  }

  stopSpineTimer(): void {
    this.updateArmatureTimeScale(true);
  }

  resumeSpineTimer(): void {
    this.updateArmatureTimeScale();
  }

  /** Whatever an event leads to happens in the next frame, when everybody has moved on. */
  spineEventListener({ animation, event }: Moment): void {
    this.after(0, () => {
      const strike = strikes.get(animation);
      if (strike) this.hero[strike](event);
      this.hero.onFrameEvent(animation, event);
    });
  }

  spineCompleteListener({ animation }: Moment): void {
    this.after(0, () => this.onAnimationEnd(animation));
  }

  private onAnimationEnd(animation: string): void {
    const { _fsm, hero } = this;
    if (_fsm.is('breaking') && animation !== 'underattack') {
      // It may have ended just before the hit; the flinch still plays then, and ends the state.
      if (this.bone.animation === 'underattack') return;
      log.error('!!!! Error when breaking play 正常应该不能走这里的', animation);
      _fsm.fire('breakcover');
      return;
    }
    hero.onActionEnd(animation);
    if (animation === 'die') this.vanish();
    if (animation === 'underattack') this.recover();
  }

  private recover(): void {
    const { _fsm, _lastState, _lastAction, bone } = this;
    if (_fsm.fire('breakcover')) return;
    // Its next blow may have begun in the same moment.
    const isFlinching = bone.animation === 'underattack';
    if (isFlinching && _lastState && _fsm.is(_lastState)) this.loop(_lastAction);
    this._lastState = null;
  }

  getBonePosLocal(bone: string): Point {
    const { x, y } = this.bonePlace(bone);
    return this.node.fromWorld(x, y);
  }

  getBonePos(bone: string): Point {
    const { x, y } = this.bonePlace(bone);
    return this._logic.bg.node.fromWorld(x, y);
  }

  /** In the world; its own place where it has no such bone. */
  private bonePlace(name: string): Point {
    const bone = this.bone.bone(name);
    return bone ? this.bone.node.toWorld(bone.x, bone.y) : this.node.toWorld();
  }

  // ---------------------------------------------------------------------------------------------------------
  // Being hit

  createHpLabel(value: number, isHeal = false, isCrit = false, isBigSkill = false, isBlock = false): void {
    const { hero, hpbar } = this;
    const whole = Math.floor(value);
    hpbar.progress = hero.getHpBarValue();
    hpbar.bar!.parent!.active = true;
    const kind = kindOfLabel(whole, isHeal, isCrit, isBigSkill, isBlock);
    this._logic.SubHpLabelManager.addHpLabelToTarget(hpbar.node, whole, kind);
  }

  onBreakAction(breakKind: number): void {
    const { _fsm, bone } = this;
    // What was shot before the battle stopped still lands, and must not cost the player a star skill.
    if (this._isGoingToDoBigSKill) return;
    if (bone.animation === 'underattack') {
      if (_fsm.is('breaking')) this.doBreakAction(breakKind);
      return;
    }
    if (breakKind !== 0 && _fsm.fire('break', breakKind)) return;
    const isWaiting = _fsm.is('attacking') && bone.animation === 'wait';
    if (!_fsm.is('idle') && !_fsm.is('walking') && !isWaiting) return;
    this._lastState = _fsm.current;
    this._lastAction = bone.animation;
    this.doBreakAction(breakKind);
  }

  private doBreakAction(breakKind: number): void {
    if (breakKind > 1 && !this._isJump) this.flyBack();
    if (!this.hero._isdead) this.bone.play('underattack');
  }

  /** A knock-back: in an arc, against where it looks. */
  private flyBack(): void {
    const { node, _logic: battle } = this;
    const cells = this.cellsWithinBand(-4 * this.facing);
    const half = (15 * this.secondsToPush(cells)) / 2;
    const x = cells * battle.gridLength;
    this._isJump = true;
    const arc = sequence(by(half, { y: 50 }, 'sineOut'), by(half, { y: -50 }, 'sineIn'));
    animate(node, parallel(by(2 * half, { x }), arc), () => {
      this.hero.readCell();
      this._isJump = false;
    });
  }

  private onDead(): void {
    const { _logic: battle, hero, isattack, node } = this;
    this.updateArmatureTimeScale();
    battle.onHeroDead(isattack, hero._data.MonsterId);
    stopMotions(node);
    this.bone.play('die');
    animate(node, wait(0.5 * battle._timescale), by(0.8 * battle._timescale, { y: this.ground - node.y }));
    hero.BattleTotem.onHeroDead();
    for (const friend of hero.getFriendList()) friend.BattleTotem.onOtherDead(isattack);
    hero.onBreaking();
    hero.onDead();
  }

  // ---------------------------------------------------------------------------------------------------------
  // Being moved

  /** 1 when it looks towards the higher cells, else -1. */
  private get facing(): number {
    return this.isattack === this.isreverse ? -1 : 1;
  }

  resetDir(target: Unit): void {
    const isAhead = target.getGridId() >= this.hero.getGridId();
    this.resetDirByBool(isAhead !== this.isattack);
  }

  resetDirByBool(isReverse: boolean): void {
    this.isreverse = isReverse;
    this.node.scaleX = this.facing;
  }

  /** As many of these cells as it can be pushed. One that stands too far out comes back in. */
  private cellsWithinBand(cells: number): number {
    const cell = this.hero.getGridId();
    const end = cell + cells;
    const last = this._logic.maxindex - BAND;
    return (cells > 0 ? Math.min(end, last) : Math.max(end, BAND)) - cell;
  }

  private secondsToPush(cells: number): number {
    const secondsPerCell = Number(CommonData.getConstantData('PushSpeed'));
    return secondsPerCell * Math.abs(cells) * this._logic._timescale;
  }

  rushBack(cells: number, pusher: Unit, done?: () => void): void {
    if (this._isPushBack) return;
    this._isPushBack = true;
    const { isattack, isreverse } = pusher._armor;
    const way = this.cellsWithinBand(isattack === isreverse ? -cells : cells);
    this.moveCells(way, this.secondsToPush(way), () => {
      this._isPushBack = false;
      done?.();
    });
  }

  drawBodyHere(cells = 1, seconds = 1): void {
    const { _fsm, hero } = this;
    if (hero._isInDraw || (!_fsm.is('idle') && !_fsm.is('attacking'))) return;
    hero._isInDraw = true;
    this.moveCells(cells * this.facing, seconds * this._logic._timescale, () => {
      hero._isInDraw = false;
    });
  }

  /** It strays as long as it is confused and has room, at any battle speed as fast. */
  confuseMove(): void {
    if (!this._fsm.is('confusing') || this.cellsWithinBand(this.facing) !== this.facing) return;
    this.moveCells(this.facing, this.hero._walkspeed, () => this.confuseMove());
  }

  commonMoveAction(seconds: number, x: number, y: number, done: (hasMoved: boolean) => void): void {
    if (!this.isCanWalk) {
      done(false);
      return;
    }
    animate(this.node, by(seconds, { x, y }), () => {
      this.hero.readCell();
      done(true);
    });
  }

  doShake(): void {
    const { bg, _timescale } = this._logic;
    animate(bg.node, Shake(0.1 * _timescale, 10, 10));
  }

  // ---------------------------------------------------------------------------------------------------------
  // Effects

  createBullet(animation: string, effect = 'fly'): Node {
    const bullet = this.effectNode(effect, this.hero._data.scale);
    bullet.at('bone', Spine).play(animation, { loop: true });
    this._logic.bg.node.add(bullet);
    return bullet;
  }

  createBullet2(effect: string, done: (animation: string) => void): Node {
    const bullet = this.effectNode(effect, this.hero._data.scale);
    bullet.at('bone', Spine).end = [({ animation }) => done(animation)];
    this._logic.bg.node.add(bullet);
    return bullet;
  }

  createEffect(target: Unit, animation: string, effect = 'fly'): void {
    const node = this.effectNode(effect, target._data.scale);
    const { x, y } = target._armor.getBonePosLocal('body');
    node.moveTo(x, y);
    node.scaleX = -1;
    const skeleton = node.at('bone', Spine);
    skeleton.end = [() => node.destroy()];
    skeleton.play(animation);
    target._armor.node.add(node);
  }

  /** One of its own effects, on a node that can be moved, turned and scaled. */
  private effectNode(effect: string, scale: number): Node {
    const name = `${this.hero._data.boneid}_${effect}`;
    const node = new Node(name);
    node.order = EFFECT_ORDER;
    const bone = new Node('bone');
    bone.scale = scale;
    bone.attach(Spine, { path: `Spine/${name}/${name}` });
    node.add(bone);
    return node;
  }

  addBEffectToTarget(target: Unit, effect = ''): void {
    const { hero } = this;
    const own = hero._isInYinyiAttack
      ? 'hit_wing'
      : (hero.getSkillConfig(hero._curAttackType)?.beffect ?? '');
    const { node } = target._armor;
    const place = target._armor.getBonePosLocal('body');
    this._logic.JidaMangager.addToSpine(node, place, effect || own, 'hit', target._data.scale);
  }

  addBuffEffect(effect: string, height = 0.5): BuffEffect {
    const { hpheight, scale } = this.hero._data;
    const place = { x: 0, y: hpheight * height };
    return this._logic.BuffMng.addBuffToTarget(this.node, place, scale, effect);
  }

  addBuffText(picture: string): Node {
    return this._logic.BuffTextMng.addBuffTextToTarget(this.hpbar.node, picture);
  }

  playEffect(name: string): void {
    if (name !== '' && CommonData._openMusicEffect !== 1) sound.play(`BattleEffect/${name}`);
  }
}

function kindOfLabel(
  value: number,
  isHeal: boolean,
  isCrit: boolean,
  isBigSkill: boolean,
  isBlock: boolean,
): HpLabelKind {
  if (isHeal) return HpLabelType.ADDHP;
  if (value === -1) return HpLabelType.MianYi;
  if (value === 0) return HpLabelType.MISS;
  if (isBlock) return HpLabelType.Block;
  if (isBigSkill) return isCrit ? HpLabelType.BIGCRIT : HpLabelType.BIGSKILL;
  return isCrit ? HpLabelType.CRIT : HpLabelType.NOMAL;
}
