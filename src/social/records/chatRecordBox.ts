import type { Label, Node } from '#engine';
import { ListBox } from '../../ui/lists/ListBox';

/** Something that has happened, in the server's words: rich text, with the names in it made harmless there. */
export interface ChatRecordLine {
  Time: string;
  Content: string;
}

/** Lines with the time at which something happened. */
export class chatRecordBox extends ListBox<ChatRecordLine> {
  titleLabel!: Label;
  /** Says that nothing has happened. */
  nothing!: Node;

  override reloadData(lines: readonly ChatRecordLine[]): void {
    super.reloadData(lines);
    this.nothing.active = lines.length === 0;
  }

  setTitle(title: string): void {
    this.titleLabel.text = title;
  }

  override onClose(): void {
    this.close_box();
  }
}
