import type { BuffConfig } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import type { Buff, BuffEffect, Unit } from '../interfaces';

declare module '../../core/tables/rows' {
  interface Tables {
    battleBuffData: BuffLookRow;
  }
}

/** How a lasting effect looks. Pictures and effects may be empty. */
export interface BuffLookRow {
  /** 1 for what harms the unit. */
  isnegative: number;
  /** Its effect on the unit, as a share of its height, and whether that plays only once: 1. */
  ename: string;
  height: number;
  playtime: number;
  /** The words that pop up over the unit. */
  textname: string;
  /** On the unit's head in the header. Buffs of one group share an icon. */
  icon: string;
  rowid: number;
}

/** How a new buff gets along with running ones of its kind, as `Freshtype` tells. */
const SEVERAL = 1;
const REFRESH = 2;
const ONLY_ONE = 6;

/**
 * Something that lasts on a unit for a while. Making one puts it on the unit, unless those that run there refuse it:
 * then none of its callbacks ever runs.
 */
export class newHeroBuff implements Buff {
  readonly _isNegative: boolean;
  readonly _lastTime: number;
  _curtime = 0;
  _isend = false;

  ShieldValue = 0;
  DisGetHurt = 0;
  DisAddHp = 0;

  private _refletEffet = false;
  private _buffItem: BuffEffect | null = null;
  private readonly look: BuffLookRow | undefined;
  private hasShown = false;

  constructor(
    readonly _config: BuffConfig,
    readonly _target: Unit,
    action?: () => void,
    private readonly _playEnd?: () => void,
    private readonly _trigger?: () => void,
  ) {
    this.look = tables.battleBuffData[_config.Buffid];
    this._isNegative = this.look?.isnegative === 1;
    const shortened = this._isNegative ? _target.getNegativeBuffDisTime() : 0;
    this._lastTime = shortened === 0 ? _config.Lasttime : Math.floor(_config.Lasttime * (1 - shortened));
    if (this.isRefused()) {
      this._isend = true;
      return;
    }
    action?.();
    _target._bufflist.push(this);
  }

  private isRefused(): boolean {
    const { Buffid, Freshtype, Stackvalue } = this._config;
    const running = this._target._bufflist.filter((buff) => buff._config.Buffid === Buffid && !buff._isend);
    const [first] = running;
    if (Freshtype === REFRESH && first) first._curtime = 0;
    if (Freshtype === REFRESH || Freshtype === ONLY_ONE) return first !== undefined;
    return Freshtype === SEVERAL && running.length >= Stackvalue;
  }

  get RefletEffet(): boolean {
    return this._refletEffet;
  }
  set RefletEffet(isCursed: boolean) {
    this._refletEffet = isCursed;
    if (!isCursed) this.doPlayEnd();
  }

  update(): boolean {
    if (this._isend) return true;
    const { TriggerTime } = this._config;
    const tick = this._curtime;
    // Time goes on for one that fails, too.
    this._curtime += 1;
    if (tick === 0) this.show();
    else if (TriggerTime > 0 && tick % TriggerTime === 0) this._trigger?.();
    if (tick >= this._lastTime / 10) this.doPlayEnd();
    return this._isend;
  }

  /** Its effect and its icon last; only the words come again when it is refreshed. */
  private show(): void {
    if (!this.look) return;
    const { _armor } = this._target;
    const { ename, height, playtime, textname, icon, rowid } = this.look;
    if (textname) _armor.addBuffText(textname);
    if (this.hasShown) return;
    this.hasShown = true;
    if (icon) _armor._logic.header.addBuffToHead(icon, this._target, rowid);
    if (!ename) return;
    this._buffItem = _armor.addBuffEffect(ename, height);
    if (playtime === 1) this._buffItem.playOnce();
    else this._buffItem.playForever();
  }

  doPlayEnd(): void {
    if (this._isend) return;
    this._isend = true;
    this._playEnd?.();
    // It stays on the unit until the next tick.
    this.ShieldValue = 0;
    this.DisGetHurt = 0;
    this.DisAddHp = 0;
    this._buffItem?.clear();
    const { icon = '', rowid = 0 } = this.look ?? {};
    if (icon && this.hasShown) this._target._armor._logic.header.removeBuffToHead(icon, this._target, rowid);
  }
}
