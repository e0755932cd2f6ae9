import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import type { LegionChestRow } from './records';

export const ChestState = { claimed: 1, claimable: 2, locked: 3 } as const;

/** Hears of taps on chests. */
interface ChestOwner {
  onClickBox(row: LegionChestRow, state: number): void;
}

/** A chest on the bar of the legion's activity. */
export class btBoxNode extends Component {
  countLabel!: Label;
  icon!: Sprite;
  /** Pictures of the chests while they are closed, and when they are open. */
  state1Frame: string[] = [];
  state2Frame: string[] = [];
  /** Turns behind a chest that can be opened. */
  lightNode!: Node;

  private _data: LegionChestRow | null = null;
  private _state = 0;
  private _scene: ChestOwner | null = null;

  initData(row: LegionChestRow, state: number, owner: ChestOwner): void {
    this._data = row;
    this._state = state;
    this._scene = owner;
    const pictures = state === ChestState.claimed ? this.state2Frame : this.state1Frame;
    this.countLabel.text = row.active;
    this.icon.image = pictures[chestIndex(row)] ?? '';
    this.lightNode.active = state === ChestState.claimable;
  }

  onClick(): void {
    if (this._data) this._scene?.onClickBox(this._data, this._state);
  }
}

/** Its place among the chests, from 0. */
export function chestIndex({ rowid }: LegionChestRow): number {
  return (rowid % 10) - 1;
}

/** Why it cannot be opened. */
export function tellChestState({ active }: LegionChestRow, state: number): string {
  if (state === ChestState.claimed) return phrase('associationScene.active3');
  return CommonData.replaceStr(phrase('associationScene.active2'), active);
}
