import { animate, Component, contains, type Label, type Node, stopMotions, to } from '#engine';

/** How long the menu slides, in seconds. */
export const SLIDE = 0.1;

/** A button with a menu that slides out of it. A touch beside the open menu closes it. */
export abstract class DropDown extends Component {
  /** Slides from y = 0, where it is out of sight. */
  menuList!: Node;
  /** Covers all but the menu while that is open. */
  touchLayer!: Node;
  /** The current choice, on the button. */
  label!: Label;

  private _isMoving = false;

  /** Where the open menu stands. */
  protected abstract get openY(): number;

  override onLoad(): void {
    this.touchLayer.on('touchEnd', (touch) => {
      touch.stop();
      const isBeside = !contains(this.menuList.worldBox, touch.x, touch.y);
      if (isBeside && !this._isMoving) this.moveBack();
    });
  }

  /** The button opens the menu. */
  onClickSx(): void {
    if (this._isMoving) return;
    this._isMoving = true;
    this.activeTouchLayer(true);
    this.slide(this.openY, () => this.onMoveEnd());
  }

  /** Also while it still slides out. The button can open it again at once. */
  moveBack(): void {
    this._isMoving = false;
    this.activeTouchLayer(false);
    this.slide(0);
  }

  activeTouchLayer(isOn: boolean): void {
    this.touchLayer.active = isOn;
  }

  onMoveEnd(): void {
    this._isMoving = false;
  }

  private slide(y: number, then = (): void => {}): void {
    stopMotions(this.menuList);
    animate(this.menuList, to(SLIDE, { y }), then);
  }
}
