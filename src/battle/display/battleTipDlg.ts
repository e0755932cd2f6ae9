import { Component, type RichText } from '#engine';

/** The locked buttons that it tells about. */
const buttons: Partial<Record<number, string>> = { 19: 'AutoBtn', 20: 'TimeScalBtn' };

/** A bubble at a locked button. It is gone after a second. */
export class battleTipDlg extends Component {
  label!: RichText;

  initData(text: string, button: number): void {
    const { node } = this;
    if (node.active) return;
    this.label.text = text;
    const place = node.parent?.find(buttons[button] ?? '')?.box;
    // Its right edge is at the button's.
    if (place) node.x = place.x + place.width;
    node.active = true;
    this.after(1, this.hide);
  }

  private hide(): void {
    this.node.active = false;
  }
}
