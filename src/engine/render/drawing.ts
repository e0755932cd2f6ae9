import { Change, noteChange } from '../tree/changes';
import { Component } from '../tree/component';

/** A component that draws something in its node's rectangle. The renderer has a painter for each kind. */
export abstract class Drawing extends Component {
  /** What it draws has changed. */
  redraw(): void {
    if (this.node) noteChange(this.node, Change.drawing);
  }

  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(value: boolean) {
    super.enabled = value;
    this.redraw();
  }
}
