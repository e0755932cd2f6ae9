import { Component, type Node, type Sprite, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';

/** Among the buttons that players unlock. */
const AUTO = 19;

/** The big step of the tutorial up to which star skills are cast by hand. */
const LAST_BY_HAND = 2;

/** Tells what opens a locked button. The older battle does not. */
interface BattleScene extends Component {
  onShowTip(button: number): void;
}

/** Has the own side cast its star skills by itself. */
export class AutoBtn extends Component {
  /** Off and on. */
  frames: string[] = [];
  sprite!: Sprite;
  lock!: Node;

  private _isgray = false;
  private _isAuto = false;

  override onLoad(): void {
    this.setGray(!CommonData.getPlayerInfo()?.BattleB.includes(AUTO));
    this.setAuto(CommonData.getAutoBattle());
  }

  setGray(isLocked: boolean): void {
    this._isgray = isLocked;
    this.sprite.grey = isLocked;
    this.lock.active = isLocked;
  }

  setAuto(isAuto: boolean): void {
    if (this._isgray || isAuto === this._isAuto) return;
    this._isAuto = isAuto;
    CommonData.setAutoBattle(isAuto);
    this.sprite.image = this.frames[Number(isAuto)]!;
  }

  getIsAuto(): boolean {
    if (this._isgray || CommonData._guidBig <= LAST_BY_HAND) this._isAuto = false;
    return this._isAuto;
  }

  onClick(): void {
    if (this._isgray) scenes.running.at('Game').get<BattleScene>('newBattleLogic')?.onShowTip(AUTO);
    else this.setAuto(!this.getIsAuto());
  }
}
