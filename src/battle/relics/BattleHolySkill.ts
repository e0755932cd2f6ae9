import { Node, random, Spine, screen } from '#engine';
import type { BuffConfig, SkillRow, SkillStep } from '../../core/tables/rows';
import { readList } from '../../core/tables/tables';
import type { Battle, RelicMark, Unit } from '../interfaces';
import { livingUnits } from '../units/living';
import { kinds } from './kinds';

/** Above all units and their effects. */
const ORDER = 2000;

/** A relic skill of one side. It acts once: at its time, or when the first unit of its side has no health left. */
export class BattleHolySkill {
  /** It has had its chance. */
  isTrigger = false;
  /** Hundredths of a second that it waits; 0 when it waits for a unit to fall. */
  readonly _triggerTime: number;
  readonly debuffs: BuffConfig[];
  readonly buff: BuffConfig | undefined;

  /** Ticks so far. */
  private _curTimer = 0;
  private holyShowItem: RelicMark | null = null;

  constructor(
    readonly cfg: SkillRow,
    private readonly battle: Battle,
    private readonly isattack: boolean,
  ) {
    this._triggerTime = readList<SkillStep>(cfg.triggervalue)[0]?.Triggervalue ?? 0;
    this.debuffs = readList(cfg.buffsubvalue);
    [this.buff] = readList<BuffConfig>(cfg.buffaddvalue);
  }

  initHolyShowItem(): void {
    const { battle, isattack, cfg } = this;
    if (this._triggerTime === 0) return;
    this.holyShowItem = battle.HolySkillEffectMng.getEffectNode(
      battle.bg.node,
      isattack,
      cfg.skilltype % 100,
    );
  }

  onTimer(): void {
    if (this._triggerTime === 0) return;
    this._curTimer += 1;
    const share = this._curTimer / (this._triggerTime / 10);
    this.holyShowItem?.showPer(share, this.battle._timescale);
    if (share < 1) return;
    this.isTrigger = true;
    kinds[this.cfg.skilltype]?.onTime?.(this);
  }

  onHeroDead(unit: Unit): void {
    if (this._triggerTime > 0 || this.isTrigger) return;
    this.isTrigger = true;
    kinds[this.cfg.skilltype]?.onFallen?.(this, unit);
  }

  // What the kinds are made of

  get enemies(): Unit[] {
    return livingUnits(this.battle, !this.isattack);
  }

  get friends(): Unit[] {
    return livingUnits(this.battle, this.isattack);
  }

  /** Rolls whether its extra effect happens. */
  happens(): boolean {
    return random() <= this.cfg.tripro / 100;
  }

  /** Plays an effect over the whole screen. One that comes from its own side is turned round for the enemy's. */
  showOverAll(effect: string, comesFromSide = false): void {
    const field = this.battle.bg.node;
    const { x, y } = field.fromWorld(screen.width / 2, screen.height / 2);
    const node = new Node(effect);
    node.moveTo(x, y);
    node.scaleX = comesFromSide && !this.isattack ? -1 : 1;
    node.order = ORDER;
    const skeleton = node.attach(Spine, { path: `Spine/${effect}/${effect}` });
    skeleton.end = [() => node.destroy()];
    skeleton.play('animation');
    field.add(node);
  }
}
