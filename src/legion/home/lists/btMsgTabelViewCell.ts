import type { Label, RichText } from '#engine';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { LegionNews } from '../../records';

/** What has happened, and when. */
export class btMsgTabelViewCell extends BoxRow<LegionNews> {
  richText!: RichText;
  timeLabel!: Label;

  override initData({ Content, NewCreateTime }: LegionNews): void {
    this.richText.text = Content;
    this.timeLabel.text = NewCreateTime;
  }
}
