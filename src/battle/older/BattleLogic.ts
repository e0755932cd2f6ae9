/*
 * Runs a battle as a cycle of phases: both sides walk in, fight on two timers, and the surviving
 * attackers walk off to meet the next wave, until the battle is over. Units drive the cycle by
 * reporting their arrivals, exits and deaths, and they ask here for enemies, energy and effect
 * nodes. The field phase guards almost every step, because timers, late deaths and the player's
 * answer may come in after the situation has changed. Defeat, victory and retreat all meet in
 * onWin, which decides the battle first and then hands the ending to BattleResult; only the end of
 * a world boss skips that report.
 */
import {
  animate,
  Component,
  type DragonBones,
  type Label,
  type Node,
  type NodePool,
  type Prefab,
  type Sprite,
  to,
} from '#engine';
import { landOf } from '../../adventure/board/view/lands';
import { AudioMng } from '../../core/AudioMng';
import { ask, withdraw } from '../../core/ask';
import type { BattleKind, Ending, HpEntry } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import type { BattleMonsterData } from '../../core/CommonData/state';
import { NewBattleNetWork } from '../../core/net/NewBattleNetWork';
import type { ConstantName } from '../../core/tables/rows';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { BattleBuffMng } from '../buffs/BattleBuffMng';
import { readLineUp } from '../line-up';
import { BattleResult } from '../result';
import type { ControlNode } from './display/ControlNode';
import type { SideHead } from './display/SideHead';
import type { starItem } from './display/starItem';
import { effectPool } from './effect-pool';
import { Energy } from './energy';
import type { Actor, Lane } from './interfaces';
import { canReach, living, nearestInRange, nearestInReach, nearestOfAll, type Search } from './targeting';
import { Waves } from './waves';

/** On the clock when a wave begins. */
const WAVE_SECONDS = 99;

/** Up to this big step of the tutorial the player can do nothing but fight. */
const LAST_WITHOUT_BUTTONS = 2;

/** Plays a battle in waves, from the walk onto the field to the way back. Stands on the node "Game". */
export class BattleLogic extends Component implements Lane {
  // The scene
  beginPos!: Node;
  endPos!: Node;
  /**
   * Width of one cell of the lane, in the units of node positions.
   */
  gridLength = 10;
  bg!: Node;
  land!: Sprite;
  beginAni!: DragonBones;
  titleLabel!: Label;
  timelb!: Label;
  attacker!: SideHead;
  defender!: SideHead;
  attackStars!: starItem;
  defendStars!: starItem;
  controls!: ControlNode;
  /** The speed button, and how it looks at normal and at double speed. */
  timescaleSp!: Sprite;
  timescaleframe: string[] = [];
  /** The button to retreat, and the others. */
  chetuiNode!: Node;
  buttons: Node[] = [];
  monsterPerfab!: Prefab;
  monsterBossPerfab!: Prefab;
  subhpPre!: Prefab;
  buffTextPre!: Prefab;
  skillShowItem!: Prefab;
  jidaPre!: Prefab;

  /**
   * A factor on durations, not on speed: 1 is normal and 0.5 is double speed, as everything then
   * takes half the time.
   */
  _timescale = 1;
  maxindex = 0;
  private kind!: BattleKind;
  /**
   * Looked up by unit id and possibly with gaps; recordOf turns a gap into an error.
   */
  private records: readonly (BattleMonsterData | undefined)[] = [];
  waves!: Waves;
  /**
   * Goes from entering to fighting to leaving and back to entering for each further wave. Once it
   * is over, nothing sets it to another value.
   */
  private phase: 'entering' | 'fighting' | 'leaving' | 'over' = 'entering';
  /** How many units have reached their places, or left the lane. */
  private arrived = 0;
  /**
   * Stays 0 until the first wave begins, then counts down from 99 in each wave. It keeps its last
   * value while the attackers walk on.
   */
  _timecount = 0;
  /**
   * Carried from wave to wave, unlike the enemy's energy, which starts at 0 in each.
   */
  private attackEnergy!: Energy;
  private defendEnergy!: Energy;
  /**
   * Health of the first enemy before the battle, from which the damage in the ending is counted.
   */
  private bossHealth = 0;
  private result!: BattleResult;
  /** Whether the player means to retreat. */
  private hasAsked = false;

  private hpLabels!: NodePool;
  private buffTexts!: NodePool;
  private banners!: NodePool;
  private hits!: NodePool;
  readonly BuffMng = new BattleBuffMng();
  /**
   * Banners counted for each side. The callers keep the balance by passing 1 and -1.
   */
  private readonly bannerCounts = { attack: 0, defend: 0 };

  // ---------------------------------------------------------------------------------------------------------
  // Before the battle

  override onLoad(): void {
    const { kind, records, attackids, defendids } = readLineUp();
    this.kind = kind;
    this.records = records;
    // This only sets up the waves. The units themselves are made by create() further down, when
    // the energies and pools that they may ask for exist.
    this.waves = new Waves(this, records, attackids, CommonData._emenyKids);
    this.result = new BattleResult(this, kind);
    // Rounded up so that a last, partial cell counts too: (480 - -480) / 10 gives 96.
    this.maxindex = Math.ceil((this.endPos.x - this.beginPos.x) / this.gridLength);
    this.attackEnergy = new Energy(constant('Nengliangshangxian'), this.attackStars);
    this.defendEnergy = new Energy(constant('Nengliangshangxian'), this.defendStars);
    // From here on: who retreats during the walk takes it along again.
    this.attackEnergy.value = CommonData._savedEnergy ?? 0;
    // Saved energy is used up by one battle; without this the next one would start with it again.
    CommonData._savedEnergy = null;
    this.hpLabels = effectPool(this.subhpPre, 10);
    this.buffTexts = effectPool(this.buffTextPre, 5);
    this.banners = effectPool(this.skillShowItem, 5);
    this.hits = effectPool(this.jidaPre, 5);
    // No timer runs yet, so this only sets the factor and the picture of the button.
    this.setSpeed(CommonData.getBattleSpeed());
    this.land.image = `Copy/${kind.land ?? `zhanchang${landOf(CommonData._curcopyId ?? 0)}`}`;
    this.titleLabel.text = CommonData.getCopyName();
    this.showPlayers();
    this.showButtons(CommonData._guidBig > LAST_WITHOUT_BUTTONS && defendids.length > 0);
    // Without enemies the battle is won on the spot. The return is needed, because recordOf would
    // throw for a first enemy that does not exist.
    if (defendids.length === 0) {
      this.controls.node.active = false;
      this.onWin(true);
      return;
    }
    this.bossHealth = this.recordOf(defendids[0]!).curhp;
    this.waves.create();
    this.enter();
    // Not awaited: the opening animation plays while the units walk in.
    this.open();
  }

  private showPlayers(): void {
    const player = CommonData.getPlayerInfo();
    // Some kinds of battle show the name from the attack info. If there is none, the player's own
    // data is used.
    const shown = this.kind.ownName ? CommonData._attackInfo : null;
    if (shown) this.attacker.setPlayer(shown.WName ?? '', shown.WLevel ?? 1, { HeadId: shown.WHeadId });
    else if (player) this.attacker.setPlayer(player.NickName, player.Level, player);
    const enemy = CommonData.getDefendInfo();
    this.defender.setPlayer(enemy.Name, enemy.Level, enemy);
  }

  private showButtons(shows: boolean): void {
    for (const node of [this.chetuiNode, ...this.buttons]) node.active = shows;
  }

  private async open(): Promise<void> {
    const isBoss = CommonData._curcopyBattleType === 1;
    if (isBoss) AudioMng.running.playbattleboss();
    else AudioMng.running.playbattlestart();
    AudioMng.running.newplayMusic();
    await this.beginAni.play(isBoss ? 'bosszhan' : 'putongzhan');
    this.after(0.6, () => {
      this.beginAni.node.active = false;
    });
  }

  /** Both sides of a wave walk in, one unit of each in a frame. */
  private enter(): void {
    this.phase = 'entering';
    // Arrivals and exits share this counter, so it has to start from 0 for each walk.
    this.arrived = 0;
    this.timelb.text = String(WAVE_SECONDS);
    this.showEnergy();
    this.onUpdateHp();
    const { attacklist, defendlist } = this.waves;
    // Units without a star skill get no button. The list is then reversed, which puts the first
    // attacker's button last.
    const stars = attacklist.map(({ hero }) => hero.getStarSkill()).filter((star) => star !== null);
    this.controls.setData(stars.reverse());
    this.after(1, () => {
      let slot = 0;
      const next = (): void => {
        for (const actor of [attacklist[slot], defendlist[slot]]) {
          if (actor) walkIn(actor);
        }
        slot += 1;
      };
      // The longer side sets the number of rounds, and the shorter one is skipped once it has run
      // out. With 2 attackers and 5 enemies, the last three rounds bring in enemies only.
      this.every(0, next, Math.max(attacklist.length, defendlist.length));
    });
  }

  /** The last unit that reaches its place begins the wave. */
  onBeginHeroEnter(): void {
    this.arrived += 1;
    // With two units on each side the fourth arrival passes. The phase is checked because a
    // retreat during the walk ends the battle while units are still arriving.
    if (this.phase !== 'entering' || this.arrived < this.waves.all.length) return;
    this.phase = 'fighting';
    for (const { _fsm } of this.waves.all) _fsm.fire('init');
    this._timecount = WAVE_SECONDS;
    this.defendEnergy.value = 0;
    this.showTime();
    // The intervals shrink with the factor: at 0.5, a second of the clock takes half a second and
    // the units are updated every 0.05 seconds.
    this.every(this._timescale, this.updatetimer);
    this.every(0.1 * this._timescale, this.onHeroUpdate);
  }

  // ---------------------------------------------------------------------------------------------------------
  // The running battle

  updatetimer(): void {
    this._timecount -= 1;
    // Rounded down, so a table value of 1.5 would give 1 for each tick, to both sides alike.
    const regained = Math.floor(constant('Nenglianghuifu'));
    this.attackEnergy.add(regained);
    this.defendEnergy.add(regained);
    this.showTime();
    if (this._timecount > 0) return;
    this.stopTimer(this.updatetimer);
    // decide stops only the clock, so the units' updates have to be stopped here for the field to
    // stand still when time is up.
    this.stopTimer(this.onHeroUpdate);
    this.onWin(false);
  }

  private showTime(): void {
    this.timelb.text = String(this._timecount);
    this.showEnergy();
  }

  private showEnergy(): void {
    this.controls.setGuiHuoCount(this.attackEnergy.value, this.attackEnergy.cap);
  }

  onHeroUpdate(): void {
    for (const actor of this.waves.all) actor.onHeroUpdate();
    // The bars follow once for each round of updates, after all units have acted.
    this.onUpdateHp();
  }

  private onUpdateHp(): void {
    this.attacker.showHealth(this.waves.attacklist);
    this.defender.showHealth(this.waves.defendlist);
  }

  /** The speed button. A clock that stands goes on standing. */
  onScaleBtn(): void {
    this.setSpeed(this._timescale === 1 ? 0.5 : 1);
    // Remembered outside the scene, so the next battle opens at the same speed.
    CommonData.setBattleSpeed(this._timescale);
    // Only a timer that is still running gets the new interval. Between waves and after the end
    // the clock is stopped, and scheduling it here would start it again.
    if (this.hasTimer(this.updatetimer)) this.every(this._timescale, this.updatetimer);
    if (this.hasTimer(this.onHeroUpdate)) this.every(0.1 * this._timescale, this.onHeroUpdate);
    for (const actor of living(this.waves.all)) actor.updateArmatureTimeScale();
  }

  private setSpeed(timescale: number): void {
    this._timescale = timescale;
    this.timescaleSp.image = this.timescaleframe[timescale === 1 ? 0 : 1]!;
  }

  // ---------------------------------------------------------------------------------------------------------
  // What units ask for

  recordOf(id: number): BattleMonsterData {
    const record = this.records[id];
    if (!record) throw new Error(`the battle has no unit ${id}`);
    return record;
  }

  getGridPosX(cell: number): number {
    // Cell 0 lies at beginPos. With -480 and cells of 10, cell 10 lies at -380.
    return this.beginPos.x + cell * this.gridLength;
  }

  findEnemy(isAttack: boolean, cell: number, range: number, seeker: Actor): Actor | null {
    // The sign gives the direction of the search: a range of 5 stays 5 for an attacker and becomes
    // -5 for a defender, who looks towards lower cells.
    return nearestInRange(this.search(isAttack, cell, seeker), isAttack ? range : -range);
  }

  findNearEnemy(isAttack: boolean, cell: number, _range: number, seeker: Actor): Actor | null {
    const found = nearestInReach(this.search(isAttack, cell, seeker));
    // Units search again and again, so the pending timer also serves as the mark that the message
    // has been shown. Only an attacker's failed search can lead here.
    if (!found && isAttack && this.isHelpless && !this.hasTimer(this.giveUpIfHelpless)) {
      toast(this, phrase('Copy.loseOK'));
      this.after(2, this.giveUpIfHelpless);
    }
    return found;
  }

  findNearEnemy2(isAttack: boolean, cell: number, _range: number, seeker: Actor): Actor | null {
    return nearestOfAll(this.search(isAttack, cell, seeker));
  }

  private search(isAttack: boolean, cell: number, { hero }: Actor): Search {
    const { attacklist, defendlist } = this.waves;
    return { seeker: hero, cell, enemies: isAttack ? defendlist : attacklist };
  }

  /** All enemies fly too high for the attackers. */
  private get isHelpless(): boolean {
    const { attacklist, defendlist } = this.waves;
    // Counts only during the fight, since the lists are in transition while units walk in or off.
    return this.phase === 'fighting' && !canReach(attacklist, defendlist);
  }

  private giveUpIfHelpless(): void {
    // Asked again after the delay, because the enemies out of reach may have changed or the battle
    // may have ended meanwhile.
    if (this.isHelpless) this.onSurrenderOK();
  }

  getStarNum(isAttack: boolean): number {
    return this.energyOf(isAttack).value;
  }

  costStarNum(isAttack: boolean, energy: number): void {
    // Does not check whether the energy suffices; that is up to the caller, who can ask
    // getStarNum.
    this.energyOf(isAttack).value -= energy;
    this.showEnergy();
  }

  addStarNum(isAttack: boolean, energy: number): void {
    this.energyOf(isAttack).add(energy);
    this.showEnergy();
  }

  private energyOf(isAttack: boolean): Energy {
    return isAttack ? this.attackEnergy : this.defendEnergy;
  }

  getHpLabelFromPool(): Node {
    return this.hpLabels.get();
  }

  getBuffTextFromPool(): Node {
    return this.buffTexts.get();
  }

  getBuffFromJidaPool(): Node {
    return this.hits.get();
  }

  getSkillShowItemFromPool(): Node {
    return this.banners.get();
  }

  getSkillShowItemCount(isAttack: boolean): number {
    return this.bannerCounts[isAttack ? 'attack' : 'defend'];
  }

  addSkillShowItemCount(isAttack: boolean, more: 1 | -1): void {
    this.bannerCounts[isAttack ? 'attack' : 'defend'] += more;
  }

  // ---------------------------------------------------------------------------------------------------------
  // From wave to wave

  onHeroDead(isAttack: boolean, monster: number): void {
    const head = isAttack ? this.attacker : this.defender;
    // Placed before the check of the phase, so that a death is still marked on the head after the
    // battle is decided.
    this.after(0.01, () => head.addDead(monster, isAttack));
    if (this.phase === 'over') return;
    const { attacklist, defendlist } = this.waves;
    // When nobody is left at all, the battle is lost.
    if (living(attacklist).length === 0) {
      cheer(defendlist, 'win');
      this.onWin(false);
    } else if (this.phase === 'leaving') {
      // A death lowers the number of exits to wait for. With three alive and two gone, the fall of
      // the third must trigger the next wave, since no further exit will come.
      this.goOnWhenAllHaveLeft();
    } else if (living(defendlist).length === 0) {
      this.endWave();
    }
  }

  private endWave(): void {
    cheer(this.waves.attacklist, 'win');
    // Time cannot run out, and no energy is regained, while the winners walk on. The units' own
    // updates keep running until all have left.
    this.stopTimer(this.updatetimer);
    if (this.waves.isLast) {
      this.onWin(true);
      return;
    }
    this.phase = 'leaving';
    this.arrived = 0;
    this.after(1, this.walkOff);
  }

  /** From here on nobody retreats. */
  private walkOff(): void {
    // The player can still retreat in the second before this runs, and then nobody may walk off.
    if (this.phase !== 'leaving') return;
    // The button stays hidden in later waves too, since only onLoad shows it.
    this.endRetreat();
    for (const actor of living(this.waves.attacklist)) actor.onNextRoundMove();
  }

  onNextRoundHeroEnter(): void {
    this.arrived += 1;
    this.goOnWhenAllHaveLeft();
  }

  private goOnWhenAllHaveLeft(): void {
    if (this.phase !== 'leaving' || this.arrived < living(this.waves.attacklist).length) return;
    // The start of the next wave sets this timer up again.
    this.stopTimer(this.onHeroUpdate);
    // Must come before enter, which reads the new lists of both sides.
    this.waves.next();
    this.enter();
  }

  // ---------------------------------------------------------------------------------------------------------
  // The end

  onSurrender(): void {
    AudioMng.running.playButton();
    if (this.phase === 'over') return;
    this.hasAsked = true;
    // The battle goes on while the question is open, so the answer passes through onSurrenderOK,
    // which checks the phase again.
    ask(this, phrase('Copy.battleNotEnd'), () => this.onSurrenderOK());
  }

  private onSurrenderOK(): void {
    if (this.phase === 'over') return;
    this.giveUp();
    this.onWin(false);
  }

  private giveUp(): void {
    cheer(this.waves.defendlist, 'win');
    cheer(this.waves.attacklist, 'lose');
  }

  /** The world boss is beaten, or its time is over, whoever did it. */
  onSurrenderBoss(): void {
    if (this.phase !== 'over') {
      this.giveUp();
      // Calls decide directly instead of onWin, so no result is reported from here.
      this.decide();
    }
    this.after(0.1, this.result.leaveUnlessTold);
  }

  /** Reports the result, once a battle. */
  private onWin(isWin: boolean): void {
    if (this.phase === 'over') return;
    // Comes before the ending is put together: it sets the phase that blocks a second report, and
    // the energy paid for a star skill that has not struck returns in time to be counted.
    this.decide();
    this.onUpdateHp();
    this.result.report(this.endingOf(isWin));
  }

  private decide(): void {
    this.phase = 'over';
    for (const { hero } of this.waves.attacklist) hero.onDeadAndNoSkillOut();
    this.stopTimer(this.updatetimer);
    this.endRetreat();
  }

  private endRetreat(): void {
    this.chetuiNode.active = false;
    // An answer must not come in once retreating is no longer possible, so an open question is
    // taken back.
    if (this.hasAsked) withdraw();
    this.hasAsked = false;
  }

  private endingOf(isWin: boolean): Ending {
    // Missing when the battle had no enemies, and the damage is then 0. Otherwise a boss that came
    // with 1000 and has 250.5 left gives 749, and a dead one counts as 0 left, which gives the
    // full 1000.
    const boss = this.waves.defendlist[0]?.hero;
    return {
      Result: isWin ? 1 : 0,
      seconds: WAVE_SECONDS - this._timecount,
      own: this.onGetCurHpData(),
      energy: this.attackEnergy.value,
      damage: boss ? Math.floor(this.bossHealth - (boss.getIsDead() ? 0 : boss._hp)) : 0,
    };
  }

  /** The health of all who came, also of those who fell in an earlier wave. */
  private onGetCurHpData(): HpEntry[] {
    const left = living(this.waves.attacklist).map(({ hero }) => hero);
    // Goes through the ids of the line-up rather than the living units, so the fallen are listed
    // with 0. A unit with 321.5 left is listed with 321.
    return this.waves.attackids.map((Id) => {
      const hero = left.find(({ _data }) => _data.Id === Id);
      return { Id, Hp: Math.floor(hero?._hp ?? 0) };
    });
  }

  override onDestroy(): void {
    // The network instance is shared and outlives the scene, so its callback has to be released
    // here.
    NewBattleNetWork.Instance.unRegErrorCallback();
    for (const nodes of [this.hpLabels, this.buffTexts, this.banners, this.hits]) nodes.clear();
    this.BuffMng.clear();
  }
}

function walkIn(actor: Actor): void {
  // The ends of the lane lie within wide screens.
  animate(actor.getNode(), to(0.3, { opacity: 255 }));
  actor.loadhero();
}

function cheer(actors: readonly Actor[], event: 'win' | 'lose'): void {
  // The dead are left out, so their state machines receive no event that belongs to the living.
  for (const { _fsm } of living(actors)) _fsm.fire(event);
}

function constant(name: ConstantName): number {
  // Converted because the energy is calculated with these values, whatever form the table holds
  // them in.
  return Number(CommonData.getConstantData(name));
}
