/*
 * Plays a talk from a list of row ids in `JuQingData`. `initData` shows the first line, each touch
 * moves the index on, and past the last line the node is hidden and the callback from
 * `setCallFunc` runs. The node is not destroyed, so another `initData` can begin a new talk in it.
 */
import { Component, type Label, type Sprite, type Touch } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import type { TextId } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';

declare module '../../../core/tables/rows' {
  interface Tables {
    JuQingData: StoryLineRow;
  }
}

interface StoryLineRow {
  id: number;
  /** Who speaks; "{0}" is the player. */
  NameId: TextId;
  TalkId: TextId;
  /** A monster, or 0 for the player. */
  headid: number;
}

/** A talk, line by line. A tap goes on. */
export class dialog extends Component {
  sp!: Sprite;
  dName!: Label;
  dContent!: Label;

  private lines: readonly number[] = [];
  private index = 0;
  private end: (() => void) | null = null;

  override onLoad(): void {
    this.node.on('touchEnd', this.onTouchEnd, this);
  }

  initData(lines: readonly number[]): void {
    this.node.active = true;
    this.lines = lines;
    this.index = 0;
    this.showLine();
  }

  /** Runs after the last line. */
  setCallFunc(end: (() => void) | null): void {
    this.end = end;
  }

  onTouchEnd(touch: Touch): void {
    touch.stop();
    this.index += 1;
    if (this.index < this.lines.length) {
      this.showLine();
      return;
    }
    this.node.active = false;
    // Hiding comes first, so a callback that starts the next talk is not undone. The callback
    // stays set and runs after that talk too, unless it is replaced.
    this.end?.();
  }

  private showLine(): void {
    // Without a row the former words stay, yet the line still takes its tap.
    const row = tables.JuQingData[this.lines[this.index] ?? 0];
    if (!row) return;
    const player = CommonData.getPlayerInfo();
    this.dName.text = CommonData.replaceStr(CommonData.set_lg_func(row.NameId), player?.NickName ?? '');
    this.dContent.text = CommonData.set_lg_func(row.TalkId);
    // A `headid` of 5 gives "head/monster_head5"; 0 gives the player's own picture.
    const head = row.headid ? `head/monster_head${row.headid}` : `enemyWIXINhead/${player?.HeadId}`;
    KovData._set_loader_photo(this.sp, head);
  }
}
