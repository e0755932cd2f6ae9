import { Component, type Label, type Node, type ProgressBar, type Spine, type Sprite } from '#engine';
import { tables } from '../../core/tables/tables';
import { healthShare } from './health';
import type { MonsterEntry } from './newMonsItem';
import { showFigure, showPicture } from './refill';

/** Giants leave room for those beside them. */
const LARGEST = 1.25;

/** The colour of the health that is left: green above a half, red at three tenths and below. */
function healthColor(share: number): string {
  if (share > 0.5) return '#14ff1e';
  return share > 0.3 ? '#ffda16' : '#fe3219';
}

/** A monster that stands on the board of a formation. */
export class boneItem<Entry extends MonsterEntry = MonsterEntry> extends Component {
  bone!: Spine;
  posIcon!: Sprite;
  label!: Label;
  progressBar!: ProgressBar;
  barSp!: Sprite;
  hpBar!: Node;

  private _data: Entry | null = null;

  initData(record: Entry, looksLeft = false): void {
    this._data = record;
    const { MonsterId = 0, Level = 1 } = record;
    const row = tables.MonsterData[MonsterId];
    showPicture(this.posIcon, row && `monsterFrame/MFPOS_${row.pos}`);
    this.label.text = `LV.${Level}`;
    this.progressBar.progress = healthShare(record);
    this.barSp.node.color = healthColor(this.progressBar.progress);
    showFigure(this.bone, MonsterId);
    const { node } = this.bone;
    const size = row?.scale ?? 1;
    node.scale = Math.min(size, LARGEST);
    if (looksLeft) node.scaleX = -node.scaleX;
    this.hpBar.moveTo(0, node.y + ((row?.hpheight ?? 0) * node.scaleY) / size);
  }

  getData(): Entry | null {
    return this._data;
  }
}
