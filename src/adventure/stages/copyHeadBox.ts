import { Component, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { rowOf, titleOf } from './chapters';

/** The name of the chapter that a map shows, between the ways to the one before and the next. */
export class copyHeadBox extends Component {
  secNameLabel!: Label;
  preBtn!: Node;
  nextBtn!: Node;

  /** A chapter of the stage map. The player gets as far as `maxChapter` in this mode. */
  initData2(chapter: number, mode: number, maxChapter: number): void {
    const row = tables.newStageCopyData[rowOf(chapter, mode)];
    this.show(row ? titleOf(chapter, CommonData.nameOf(row)) : '', chapter, maxChapter);
  }

  protected show(title: string, chapter: number, maxChapter: number): void {
    this.node.active = true;
    this.secNameLabel.text = title;
    this.preBtn.active = chapter > 1;
    this.nextBtn.active = chapter < maxChapter;
  }
}
