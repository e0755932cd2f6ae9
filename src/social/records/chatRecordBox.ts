import type { Label } from '#engine';
import { ListBox } from '../../ui/lists/ListBox';

/** Something that has happened, in the server's words: rich text, with the names in it made harmless there. */
export interface ChatRecordLine {
  Time: string;
  Content: string;
}

/** Lines with the time at which something happened. */
export class chatRecordBox extends ListBox<ChatRecordLine> {
  titleLabel!: Label;

  setTitle(title: string): void {
    this.titleLabel.text = title;
  }

  override onClose(): void {
    this.close_box();
  }
}
