/*
 * Fills one row of the flower log by copying an entry's content and time, unchanged, into two
 * labels.
 */
import { Component, type Label, type RichText } from '#engine';
import type { FlowerLogEntry } from '../../../core/records';

/** A line of the flower log. */
export class friendRecordItem extends Component {
  richtext!: RichText;
  labelTime!: Label;

  initData({ Content, CreateTime }: FlowerLogEntry): void {
    this.richtext.text = Content;
    this.labelTime.text = CreateTime;
  }
}
