import { copy, type Node, type RichText, type ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import { BoxLayer } from '../../ui/boxes/BoxLayer';

declare module '../../core/panels' {
  interface Panels {
    history: history;
  }
}

/** The older list of notices. */
export class history extends BoxLayer {
  /** What the rows are copies of, and where they stand. */
  informationNotic!: Node;
  information!: ScrollView;

  open_history(): void {
    this.show();
    const list = this.information.content!;
    list.destroyChildren();
    for (const text of CommonData._messageInfo) {
      const row = copy(this.informationNotic);
      row.active = true;
      row.need<RichText>('RichText').text = text;
      list.add(row);
    }
  }

  override onClose(): void {
    this.leave();
  }
}
