import { animate, Component, type Node, screen, stopMotions, to } from '#engine';

const SMALL_JAR = 0.78;
const NEAR = 1.1;
const SPLASH = 150;

/** Goes up to the incubator, and back to where the player chooses the eggs. */
export class chouKaBgAni extends Component {
  aniSpeed = 0.3;
  GuanZiSp!: Node;
  GuanZi2Sp!: Node;
  bgSp!: Node;
  leftSp!: Node;
  rightSp!: Node;
  page0!: Node;
  page1!: Node;
  page0Splash!: Node;
  page1Splash!: Node;

  private page = 0;
  private stopListening = (): void => {};

  override onLoad(): void {
    this.placeSides();
    this.stopListening = screen.onResize(() => this.placeSides());
  }

  override onDestroy(): void {
    this.stopListening();
  }

  playAni(page: number): void {
    this.page = page;
    const isNear = page === 1;
    for (const jar of [this.GuanZiSp, this.GuanZi2Sp]) {
      this.move(jar, { scale: isNear ? SMALL_JAR : 1 }, { scale: isNear ? 1 : SMALL_JAR });
    }
    this.move(this.bgSp, { scale: isNear ? 1 : NEAR }, { scale: isNear ? NEAR : 1 });
    for (const [side, x] of this.sides(1 - page)) side.x = x;
    for (const [side, x] of this.sides(page)) this.move(side, {}, { x });
    if (isNear) {
      this.move(this.page1, { x: 0, y: -200 }, { y: 0 });
      this.move(this.page1Splash, { opacity: SPLASH }, { opacity: 0 });
    } else {
      this.move(this.page0, { scale: 2 }, { scale: 1 });
      this.move(this.page0Splash, { opacity: 0 }, { opacity: SPLASH });
    }
  }

  private move(
    node: Node,
    from: Partial<Node>,
    end: Partial<Pick<Node, 'x' | 'y' | 'scale' | 'opacity'>>,
  ): void {
    stopMotions(node);
    Object.assign(node, from);
    animate(node, to(this.aniSpeed, end, 'sineOut'));
  }

  private placeSides(): void {
    for (const [side, x] of this.sides(this.page)) {
      stopMotions(side);
      side.moveTo(x, 0);
    }
  }

  /** Where the pictures at the edges of the screen are: from near, half of each lies beyond them. */
  private sides(page: number): [Node, x: number][] {
    const { leftSp, rightSp } = this;
    const edge = screen.width / 2;
    return [
      [leftSp, -edge - (page * leftSp.width) / 2],
      [rightSp, edge + (page * rightSp.width) / 2],
    ];
  }
}
