import {
  Align,
  animate,
  Label as LabelText,
  type Node,
  type Spine,
  scenes,
  stopMotions,
  to,
  wait,
} from '#engine';
import { hasResult } from '../rewards/has-result';
import { playerShowItem } from '../UIControls/playerShowItem';
import { aniBase } from './aniBase';

declare module '../../core/panels' {
  interface Panels {
    aniFightCap: aniFightCap;
  }
}

/** Between the way back and the player's sums, from the upper left corner. */
const BESIDE_SUMS = { left: 225, top: 4 };

/** Where the sums leave less room than this, as on squarer screens, it stands below them. */
const ROOM = 350;
const BELOW_SUMS = { left: 470, top: 56 };

/** The player's head is in the way in these scenes, and further right come the notices. */
const WITH_HEAD: readonly string[] = ['Home_tribal_scene', 'NewLegionGround'];
const BESIDE_HEAD = { left: 335, top: 56 };

/** Beside the sign over the middle of a result, within the narrowest screen. */
const ASIDE = 338;

/** Shows over everything how much stronger the player, or a monster, has become. */
export class aniFightCap extends aniBase {
  /** What rises and fades. */
  content!: Node;
  /** The node of the number. */
  Label!: Node;
  appearFx!: Spine;
  /** How long it counts, in seconds. */
  changeSpeed = 2;
  isFlowUp = true;
  FlowUpTime = 1;
  FlowUpDis = 100;
  isFadeInOut = true;
  FadeInTime = 1;
  WaitTime = 1;
  FadeOutTime = 1;

  private startValue = 0;
  private endValue = 0;

  playAnimation(start: number, end: number): void {
    const { content, appearFx } = this;
    this.startValue = start;
    this.endValue = end;
    this.node.active = true;
    this.place(findPlace());
    stopMotions(content);
    stopMotions(appearFx.node);
    appearFx.node.opacity = 255;
    appearFx.play('animation');
    if (this.isFlowUp) this.rise();
    if (this.isFadeInOut) this.fade();
    this.playBase(this.changeSpeed);
  }

  override process(share: number): void {
    // The box that tells of the fight may open a little later.
    if (hasResult()) {
      this.place(BESIDE_SUMS);
      this.node.x = ASIDE;
    }
    this.show(this.startValue + Math.trunc(share * (this.endValue - this.startValue)));
  }

  override Done(): void {
    this.show(this.endValue);
  }

  onClickTest(): void {
    this.playAnimation(0, 750);
  }

  onClickActive(): void {
    this.node.active = !this.node.active;
  }

  private place(place: { left: number; top: number }): void {
    const edges = this.node.need(Align);
    Object.assign(edges, place);
    edges.align();
  }

  private rise(): void {
    this.content.moveTo(0, -this.FlowUpDis);
    animate(this.content, to(this.FlowUpTime, { x: 0, y: 0 }));
  }

  private fade(): void {
    const { FadeInTime, WaitTime, FadeOutTime } = this;
    const vanish = to(FadeOutTime, { opacity: 0 });
    this.content.opacity = 0;
    animate(this.content, to(FadeInTime, { opacity: 255 }), wait(WaitTime), vanish);
    animate(this.appearFx.node, wait(FadeInTime + WaitTime), vanish);
  }

  private show(value: number): void {
    this.Label.need(LabelText).text = value;
  }
}

function findPlace(): { left: number; top: number } {
  const { running } = scenes;
  if (WITH_HEAD.includes(running.name)) return BESIDE_HEAD;
  const sums = running.getAllBelow(playerShowItem).filter(({ node }) => node.shown);
  return sums.every(({ node }) => node.worldBox.x > ROOM) ? BESIDE_SUMS : BELOW_SUMS;
}
