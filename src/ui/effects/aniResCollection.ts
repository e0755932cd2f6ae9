import {
  along,
  animate,
  by,
  Component,
  Node,
  type Picture,
  type Point,
  RichText,
  random,
  resources,
  Sprite,
  sequence,
  to,
  wait,
} from '#engine';
import { phrase } from '../../texts/phrases';

declare module '../../core/panels' {
  interface Panels {
    aniResCollection: aniResCollection & {
      /** Lets what a building has made fly from there to its counter; opens no panel. */
      initData(building: number, picturePath: string, text: string): void;
    };
  }
}

/**
 * Throws icons of what was collected out of a building and lets them fly to their counter. Whoever places it at
 * the building also takes it away.
 */
export class aniResCollection extends Component {
  /** The node of the caption, a rich text. */
  LabelNode!: Node;
  /** Where the icons land, measured from the node. */
  fallRangeXMin = 0;
  fallRangeXMax = 100;
  fallRangeYMin = 0;
  fallRangeYMax = 100;
  /** The jump above that place, and the way down. */
  flowUpTime = 0.1;
  flowUpDis = 50;
  flowDownTime = 0.2;
  rotationTime = 0.3;
  rotationAngel = 720;
  /** The rest on the ground, how much longer each icon rests than the one before, and the flight. */
  waitTime = 0.1;
  intervalTime = 0.1;
  bezierTime = 0.3;
  /** The number of the last icon; the first is 0. */
  displayAmount = 10;
  /** How far beside the counter lies the point that bends the flight. */
  xOrderRangeMin = -300;
  xOrderRangeMax = 300;
  yOrderOffsetMin = -500;
  yOrderOffsetMax = -500;
  itemScale = 0.8;
  LabelFadeInTime = 0.5;
  LabelFadeOutTime = 0.5;

  /** The counter is at x, y, measured from the node. */
  playAnimation(x: number, y: number, picture: Picture, text = ''): void {
    this.showText(text);
    for (let index = 0; index <= this.displayAmount; index += 1) this.throwIcon(index, { x, y }, picture);
  }

  async onClickTest(): Promise<void> {
    const picture = await resources.loadPicture('goods/ui_10014');
    this.playAnimation(-566, 365, picture, phrase('AutoTrans.3dd4740'));
  }

  private showText(text: string): void {
    const { LabelNode, LabelFadeInTime, LabelFadeOutTime } = this;
    LabelNode.active = text !== '';
    if (text === '') return;
    LabelNode.need(RichText).text = text;
    LabelNode.opacity = 0;
    LabelNode.order = 999;
    animate(LabelNode, to(LabelFadeInTime, { opacity: 255 }), to(LabelFadeOutTime, { opacity: 0 }));
  }

  private throwIcon(index: number, counter: Point, picture: Picture): void {
    const icon = new Node(String(index));
    icon.attach(Sprite, { picture });
    icon.scale = this.itemScale;
    this.node.add(icon);
    animate(icon, by(this.rotationTime, { angle: this.rotationAngel }));
    animate(icon, this.fly(index, counter), () => icon.destroy());
  }

  private fly(index: number, counter: Point) {
    const x = between(this.fallRangeXMin, this.fallRangeXMax);
    const y = between(this.fallRangeYMin, this.fallRangeYMax);
    const bend = {
      x: counter.x + between(this.xOrderRangeMin, this.xOrderRangeMax),
      y: counter.y + between(this.yOrderOffsetMin, this.yOrderOffsetMax),
    };
    return sequence(
      to(this.flowUpTime, { x, y: y + this.flowUpDis }),
      to(this.flowDownTime, { x, y }),
      wait(this.waitTime + this.intervalTime * index),
      along(this.bezierTime, [{ x, y }, bend, counter]),
    );
  }
}

/** A whole number from the first up to, not including, the second. */
function between(low: number, high: number): number {
  return low + Math.trunc(random() * (high - low));
}
