import {
  Arrange,
  Button,
  Component,
  contains,
  type Label,
  Node,
  type Point,
  ScrollView,
  type Sprite,
} from '#engine';

/** The knob stands on a place when their centres are this close. */
const ROUNDING = 0.1;
const SNAPPING = 0.1;

/**
 * A switch with two places or more and a knob that slides to them. It stands on a node with a horizontal scroll
 * view, whose content is the knob and as much room at both sides as it takes to reach every place.
 */
export class slideBtn extends Component {
  /** Its children are the places. The first thing that the button of each does carries the place's value. */
  brkPos!: Node;
  btnContent!: Node;
  btnItem!: Node;
  /** The knob's ground. */
  btnSp!: Sprite;
  btnLabel!: Label;
  /** How long the knob takes after a tap, in seconds. */
  clickScrollSpeed = 0.01;
  /** Whether the knob's ground takes the width of the place it stands on. */
  bgScaleEffect = false;
  /** Whether only taps move the knob. */
  cancelSvEvent = false;

  /** Hears the value of every new place that the knob comes to rest on. */
  onToggleFunc: ((value: string, slide: slideBtn) => void) | null = null;
  /** Takes the taps on the places, which then do not move the knob. */
  onClickFunc: ((place: Button, value: string) => void) | null = null;

  private current = 0;
  /** How far the knob stands from the middle when the content is scrolled half its way. */
  private knobOffset = 0;
  private isLaidOut = false;

  override onLoad(): void {
    this.layOut();
    this.scrollView.end.push(() => this.scrollToPos(this.getPos(centre(this.btnItem)), SNAPPING));
    if (this.bgScaleEffect) this.scrollView.scroll.push(() => this.stretch());
  }

  override onEnable(): void {
    if (this.cancelSvEvent) this.scrollView.draggable = false;
  }

  /** Moves the knob to a place. Where it stands already, only news are told. */
  scrollToPos(index: number, seconds = 0.01): void {
    // Screens ask for a place before this has loaded.
    this.layOut();
    const place = this.brkPos.children[index];
    if (!place) return;
    if (!this.checkInPos(index)) this.scrollView.scrollTo({ x: -this.getBrkNodePos(index).x }, seconds);
    else if (index !== this.current) {
      this.current = index;
      this.onToggleFunc?.(dataOf(place), this);
    }
  }

  onClickPos(place: Button, value: string): void {
    if (this.onClickFunc) this.onClickFunc(place, value);
    else this.scrollToPos(place.node.index, this.clickScrollSpeed);
  }

  /** The place at a point of the world, or -1. */
  getPos({ x, y }: Point): number {
    return this.brkPos.children.findIndex((place) => contains(place.worldBox, x, y));
  }

  checkInPos(index: number): boolean {
    const place = this.brkPos.children[index];
    if (!place) return false;
    const [knob, goal] = [centre(this.btnItem), centre(place)];
    return Math.abs(knob.x - goal.x) <= ROUNDING && Math.abs(knob.y - goal.y) <= ROUNDING;
  }

  /** Where the content has to go for the knob to stand on a place. */
  getBrkNodePos(index: number): Point {
    const goal = centre(this.brkPos.children[index]!);
    const { x, y } = this.node.fromWorld(goal.x, goal.y);
    return { x: x - this.knobOffset, y };
  }

  private get scrollView(): ScrollView {
    return this.node.need(ScrollView);
  }

  private layOut(): void {
    if (this.isLaidOut) return;
    this.isLaidOut = true;
    const { btnItem, btnContent, brkPos } = this;
    for (const index of [0, 2]) {
      const room = new Node('room');
      room.resize(brkPos.width - btnItem.width, btnItem.height);
      btnContent.add(room, index);
    }
    btnContent.need(Arrange).arrange();
    this.knobOffset = (btnItem.x - btnItem.width / 2) / 2;
    this.node.width = brkPos.width;
  }

  /** Between two places the knob's ground is as wide as its way from one to the other tells. */
  private stretch(): void {
    const knob = centre(this.btnItem).x;
    const index = this.getPos(centre(this.btnItem));
    const place = this.brkPos.children[index];
    if (!place) return;
    const way = knob - centre(place).x;
    const next = this.brkPos.children[way > 0 ? index + 1 : index - 1];
    const share = next ? way / (centre(next).x - centre(place).x) : 0;
    this.btnSp.node.width = place.width + share * ((next?.width ?? 0) - place.width);
  }
}

function centre(node: Node): Point {
  return node.cornerToWorld(node.width / 2, node.height / 2);
}

function dataOf(place: Node): string {
  const [first] = place.need(Button).click;
  return first && 'text' in first ? first.text : '';
}
