/*
 * Fills a scroll view with the sections of one help text and keeps them after closing, so that the
 * same text opens again without being rebuilt. `initData` compares the id with the last one, and
 * only another id clears the list and creates new parts.
 */
import type { Label, Node, Prefab, ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { TextId } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { BoxLayer } from '../boxes/BoxLayer';
import { type HelpSection, helpItem } from './helpItem';
import { textList } from './text-list';

declare module '../../core/panels' {
  interface Panels {
    helpInfomationBox: helpInfomationBox;
  }
}

declare module '../../core/tables/rows' {
  interface Tables {
    helpInfoData: HelpRow;
  }
}

interface HelpRow {
  TitleId: TextId;
  /** Text with the JSON list of `HelpSection`. */
  DesId: TextId;
}

/** Explains a screen: a text of the table `helpInfoData`. */
export class helpInfomationBox extends BoxLayer {
  scrollView!: ScrollView;
  /** A part of the text. */
  helpItem!: Prefab;
  titleLabel!: Label;

  private helpId = 0;

  initData(helpId: number): void {
    this.show();
    // The length is checked too because `helpId` starts at 0: a first call with 0 would otherwise
    // count as built already.
    if (this.content.children.length > 0 && helpId === this.helpId) return;
    this.deleteContentFunc();
    this.helpId = helpId;
    const help = tables.helpInfoData[helpId];
    // The list stays empty without a row, so the next call with this id looks it up again.
    if (!help) return;
    this.titleLabel.text = CommonData.set_lg_func(help.TitleId);
    for (const section of textList<HelpSection>(help.DesId)) {
      const part = this.helpItem.create();
      part.need(helpItem).initData(section);
      this.content.add(part);
    }
  }

  deleteContentFunc(): void {
    this.content.destroyChildren();
  }

  close_box(): void {
    // The parts are kept, so the same text would otherwise open where the reader had left it.
    this.scrollView.scrollToTop();
    this.leave();
  }

  private get content(): Node {
    return this.scrollView.content!;
  }
}
