import { Component, type Node } from '#engine';
import type { CopyBuffEntry } from '../../../core/records';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { copyBuffInfoBox } from './copyBuffInfoBox';
import { TO_THE_END } from './copyBuffInfoItem';
import { copyBuffItem } from './copyBuffItem';

/** The items that still do something on the board, side by side. A tap on one tells about all of them. */
export class copyBuffListBox extends Component {
  buffScrollView!: infScrollView<CopyBuffEntry>;
  /** Carries the `copyBuffInfoBox`. */
  buffInfoBoxNode!: Node;

  private buffs: readonly CopyBuffEntry[] = [];

  override onLoad(): void {
    this.buffScrollView.setItemUpdateFunc((node, _index, buff) => {
      const item = node.need(copyBuffItem);
      item.initData(buff);
      item.tapped = () => this.buffInfoBoxNode.need(copyBuffInfoBox).open(this.buffs);
    });
  }

  /** Shows some items, and those whose flag is set: the first flag stands for the item 1. */
  initData(flags: readonly number[], buffs?: readonly CopyBuffEntry[]): void {
    if (!buffs) return;
    const flagged = flags.flatMap((flag, index) =>
      flag === 0 ? [] : [{ Id: index + 1, Level: 1, Count: TO_THE_END }],
    );
    this.buffs = [...buffs, ...flagged];
    this.buffScrollView.initItems(this.buffs);
  }
}
