import { Component, type Label, type Node, type Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import type { TeamState } from '../records';

/** A team that gathers: what it digs and for how long, or that it is idle. */
export class dwStateNode extends Component {
  /** Snores while the team is idle. */
  bone!: Node;
  label!: Label;
  icon!: Sprite;
  /** One for each kind of mine, and the last for an idle team. */
  frames: string[] = [];
  /** What a tap on a team does. */
  open: (team: number) => void = () => {};

  private _data: TeamState | null = null;

  override onLoad(): void {
    this.every(1, this.callback);
  }

  initData(team: TeamState): void {
    this._data = team;
    this.callback();
  }

  /** A tick each second. The server tells of the end only when it is asked. */
  private callback(): void {
    if (!this._data) return;
    const { TypeId, LeftTimeStamp } = this._data;
    if (TypeId === 0 || CommonData.secondsUntil(LeftTimeStamp) === 0) this.NoWork();
    else this.show(TypeId - 1, CommonData.getTimeFormate(LeftTimeStamp));
  }

  private NoWork(): void {
    this.show(this.frames.length - 1, phrase('AutoTrans.D4011005'));
    this.bone.active = true;
  }

  private show(frame: number, text: string): void {
    this.icon.image = this.frames[frame] ?? '';
    this.label.text = text;
    this.bone.active = false;
  }

  onClick(): void {
    if (!this._data) return;
    AudioMng.running.playButton();
    this.open(this._data.TeamId);
  }
}
