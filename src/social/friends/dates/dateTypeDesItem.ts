import { animate, type Label, type Node, to } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { ScrollItem } from '../../../ui/lists/ScrollItem';
import type { dateAwardWnd } from './dateAwardWnd';
import type { DateEntry } from './records';

/** What there is to say of the chosen kind of date. It drops in when it first shows. */
export class dateTypeDesItem extends ScrollItem<DateEntry> {
  content!: Node;
  desLabel!: Label;
  awardWnd!: dateAwardWnd;

  private entry!: DateEntry;

  override itemDataAssignment(entry: DateEntry): void {
    const { kind, friend } = entry;
    const text = CommonData.set_lg_func(kind.DateDesId);
    this.desLabel.text = CommonData.replaceStr(text, friend.Name) || kind.DateDes;
    this.entry = entry;
    if (entry.hasAppeared) return;
    entry.hasAppeared = true;
    this.content.y = 1000;
    animate(
      this.content,
      to(0.3, { y: 0 }, (progress) => progress ** 0.1),
    );
  }

  onClickDetailBtn(): void {
    this.awardWnd.open_wnd(this.entry.kind.Reward);
  }
}
