import { Component, type Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { readList, tables } from '../../core/tables/tables';

/** Somebody says one line. */
export class guideTalk extends Component {
  talkLabel!: Label;

  private _onTalkEnd = (): void => {};

  /** Gets the JSON list of the lines, of which the first one counts. Settles when the player has tapped. */
  open(dialogs: string): Promise<void> {
    const [line = 0] = readList<number>(dialogs);
    this.node.active = true;
    this.talkLabel.text = CommonData.set_lg_func(tables.UserGuidDialogData[line]?.DialogId ?? 0);
    this.node.on('touchEnd', this.onClickClose, this);
    return new Promise((end) => {
      this._onTalkEnd = end;
    });
  }

  private onClickClose(): void {
    this.node.destroy();
    this._onTalkEnd();
  }
}
