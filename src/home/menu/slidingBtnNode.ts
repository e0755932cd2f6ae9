import { animate, Component, type Node, type Prefab, scenes, screen, stopMotions, to } from '#engine';
import type { RedItems } from '../../core/records';
import { newMxBtnItem } from './newMxBtnItem';
import { RedValue } from './news';

const Y = 178;
/** How much of the closed drawer can be seen. */
const HANDLE = 100;

/** The drawer at the right edge. */
export class slidingBtnNode extends Component {
  btn!: Prefab;
  /** Holds the buttons. */
  nodeList!: Node;
  /** The red dot of the closed drawer. */
  sp!: Node;
  /** Points to where a tap moves the drawer. */
  arrow!: Node;

  private isOpen = false;
  private stopListening = (): void => {};

  override onLoad(): void {
    this.stopListening = screen.onResize(() => this.onResize());
    this.onResize();
  }

  override onDestroy(): void {
    this.stopListening();
  }

  /** The screen or the drawer has another width. */
  override onResize(): void {
    stopMotions(this.node);
    this.node.moveTo(this.place, Y);
  }

  getAddBtn(gotoId: number, news: RedItems): newMxBtnItem {
    const button = this.btn.create().need(newMxBtnItem);
    button.init(gotoId, news);
    this.nodeList.add(button.node);
    // Open it would hide the land of the war map.
    this.isOpen = scenes.running.name !== 'NewLegionGround';
    this.onResize();
    this.set_redData();
    return button;
  }

  /** A tap on the handle. */
  runMove(): void {
    this.isOpen = !this.isOpen;
    this.showState();
    stopMotions(this.node);
    animate(this.node, to(0.35, { x: this.place }, 'sineOut'));
  }

  /** The buttons have heard what is new. */
  set_redData(): void {
    this.showState();
  }

  removeAllChild(): void {
    this.nodeList.destroyChildren();
  }

  private get buttons(): newMxBtnItem[] {
    return this.nodeList.children.map((button) => button.need(newMxBtnItem));
  }

  private get place(): number {
    const edge = screen.width / 2;
    return this.isOpen ? edge : edge + this.node.width - HANDLE;
  }

  private showState(): void {
    this.arrow.scaleX = this.isOpen ? -1 : 1;
    this.sp.active = !this.isOpen && this.buttons.some(({ ifcount }) => ifcount === RedValue.dot);
  }
}
