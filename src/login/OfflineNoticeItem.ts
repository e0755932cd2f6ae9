import { Component, type Label, type Node } from '#engine';

/** The title of a notice on the notice board. */
export class OfflineNoticeItem extends Component {
  /** Its look while selected, and its plain one. */
  spList!: [Node, Node];
  label!: Label;
  label2!: Label;

  private _id = 0;
  private _callBack: ((index: number) => void) | null = null;

  setData(title: string, index: number): void {
    this.label.text = title;
    this.label2.text = title;
    this._id = index;
  }

  setSelect(selected: boolean): void {
    this.spList[0].active = selected;
    this.spList[1].active = !selected;
  }

  setCalback(callback: (index: number) => void): void {
    this._callBack = callback;
  }

  onClick(): void {
    this._callBack?.(this._id);
  }
}
