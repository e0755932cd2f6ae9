import type { RichText } from '#engine';
import { BoxRow } from '../../ui/lists/BoxRow';
import type { ChatRecordLine } from './chatRecordBox';

export class jtNoticeCell extends BoxRow<ChatRecordLine> {
  richText!: RichText;

  override initData({ Time, Content }: ChatRecordLine): void {
    this.richText.text = `${Time}${Content}`;
  }
}
