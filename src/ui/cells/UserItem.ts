import type { Label, Sprite } from '#engine';
import type { HeadRecord } from '../../core/KovData/pictures';
import { Cell } from './Cell';
import { showHead } from './refill';

/** A player as the cells of heads take one. Without a level none is shown. */
export interface PlayerHead extends HeadRecord {
  Level?: number;
}

/** The head of a player. */
export class UserItem extends Cell {
  header!: Sprite;
  kuang!: Sprite;
  lvLabel!: Label;

  initData(player: PlayerHead): void {
    showHead(this.header, this.getHeadInfo(player.HeadId, player.HeadPic));
    this.set_level(player.Level);
  }

  getHeadInfo(HeadId: HeadRecord['HeadId'], HeadPic: HeadRecord['HeadPic']): HeadRecord {
    return { HeadId, HeadPic };
  }

  set_level(level = 0): void {
    this.lvLabel.node.active = level > 0;
    this.lvLabel.text = `Lv${level}`;
  }

  override set_bg_hui(state: number): void {
    this.header.grey = state === 1;
    this.kuang.grey = state === 1;
  }
}
