import { Component, contains, log, Node, nodesUnder, type Prefab, scenes, type Touch } from '#engine';
import { CommonData } from '../core/CommonData';
import { Scut } from '../core/net/Scut';
import { allRows, tables } from '../core/tables/tables';
import { hasPopup } from '../ui/boxes/LayerCommon';
import { GuideExpr } from './GuideExpr';
import { GuideLayer } from './GuideLayer';
import { GuideMaskNode } from './GuideMaskNode';
import { type GuideStep, prepareStep } from './guide-step';
import { type GuideStepRow, StepType } from './records';

/** The position that stands for a tutorial that is over. */
const OVER = { big: 50, small: 1 };

/** Whoever comes back to these has lost his session, and logs in anew. */
const LOGIN = ['Login', 'LogRegister'];

/** Seconds from a tap to the next one that counts. */
const TAP_PAUSE = 0.5;

/** Seconds without a way on after which the player may touch everything, and look for it himself. */
const PATIENCE = 2;

/** Seconds that a step may take in which he only has to wait. */
const LONG_PATIENCE = 10;

/** So many taps that lead nowhere are enough. */
const VAIN_TAPS = 3;

/** What it judges. The end of a touch goes the way of its start. */
const TOUCHES = ['touchStart', 'touchMove'] as const;

/** What has to stand in a scene before a step shows there. */
const READY: Partial<Record<string, string[]>> = {
  Home_tribal_scene: [
    'Canvas/Home_amphibious_scene/view/contentFirst',
    'Canvas/loadNodeB/UI_scene/allButton/layout1.children.length > 0',
    'Canvas/loadNodeB/UI_scene/allButton/layout.children.length > 0',
  ],
  Copy: ['Canvas/CopyShowLayer.active == false'],
  NewPetScene: ['Canvas/PetScene/MainPetScene/scrollView/view/content.children.length >= 1'],
};

/**
 * Leads the player through the tutorials: from one row of a step table to the next, each as soon as its scene and its
 * target are there. Its node goes on from scene to scene, above all of them, and lets through only the touches that
 * belong to the step.
 */
export class GuideMgr extends Component {
  private static live: GuideMgr | null = null;

  static get ins(): GuideMgr | null {
    return GuideMgr.live;
  }

  /** Without it no tutorial begins. */
  enable = false;
  /** Seconds between two looks at the step. */
  runSpeed = 0.2;
  guidePrefab!: Prefab;

  readonly maskNode = new GuideMaskNode();
  /** There is one as long as a tutorial runs, from its first step that shows. */
  guideLayer: GuideLayer | null = null;
  curStep = 0;
  curGuideDataItem: GuideStep | null = null;
  /** What the step points at, once it was found. */
  curGuideNode: Node | null = null;
  isGuiding = false;

  private rows: readonly (GuideStepRow | undefined)[] = [];
  private scene: Node | null = null;
  /** Those before the present step. */
  private refusals = 0;
  /** How often the player has tapped what the step points at. */
  private taps = 0;
  /** Seconds since the player could last go on. */
  private lost = 0;
  private isAppeard = false;
  private isClicked = false;
  private isListening = false;

  override onLoad(): void {
    GuideMgr.live = this;
    this.scene = scenes.running;
    this.scene.add(this.maskNode, this.node.index);
    scenes.keep(this.maskNode);
    scenes.keep(this.node);
    this.maskNode.setTouchedMask();
    this.every(0.1, this.lookAround);
  }

  // Beginnings and ends

  /** Begins the tutorial for new players at a position, unless `need` is 0. */
  startBySection(big: number, small: number, need: number): void {
    if (need === 0) return;
    const rows = allRows('NewUserGuidData');
    const first = rows.find((row) => row.big === big && row.small === small);
    if (!first) return;
    this.curStep = first.id;
    this.startGuide(tables.NewUserGuidData);
  }

  startGuide(rows: readonly (GuideStepRow | undefined)[]): void {
    if (!this.enable) return;
    this.endShow();
    this.rows = rows;
    this.isGuiding = true;
    this.every(this.runSpeed, this.Process);
    this.intoStep(this.curStep);
  }

  endGuide(): void {
    this.endShow();
    this.guideLayer?.node.destroy();
    this.guideLayer = null;
    this.stopTimer(this.Process);
    this.listen(false);
    this.maskNode.setTouchedMask();
    this.isGuiding = false;
    if (CommonData._playerInfo) CommonData._playerInfo.GuideId = 0;
  }

  /** Has the server take note that the player wants no tutorial. */
  skipGuide(): void {
    Scut.events.add(2162, () => {
      CommonData._isNeedGuid = false;
      CommonData.updateGuid(OVER.big, OVER.small);
      this.endGuide();
    });
    Scut.send({ ActionId: 2162, BigId: CommonData._guidBig, SmallId: CommonData._guidSmall });
  }

  /** Begins the special tutorial that the player record names, where nothing is in its way. Ends any at the login. */
  private lookAround(): void {
    if (this.scene !== scenes.running) {
      this.scene = scenes.running;
      if (isLogin()) this.endGuide();
    }
    const first = tables.SpUserGuidData[CommonData._playerInfo?.GuideId ?? 0];
    if (this.isGuiding || !first) return;
    const isElsewhere = first.startScene !== '' && first.startScene !== scenes.running.name;
    if (isElsewhere || hasPopup()) return;
    this.curStep = first.id;
    this.startGuide(tables.SpUserGuidData);
  }

  // From step to step

  private intoStep(id: number): void {
    const row = this.rows[id];
    if (!row) {
      log.info('the tutorial is over');
      this.endGuide();
      return;
    }
    this.curStep = id;
    this.curGuideDataItem = prepareStep(row);
    this.curGuideNode = null;
    this.refusals = Scut.refusals;
    this.taps = 0;
    this.lost = 0;
    this.maskNode.setUnTouchedMask();
    this.guard(this.curGuideDataItem);
    CommonData.updateGuid(row.big || CommonData._guidBig, row.small || CommonData._guidSmall);
  }

  /** Shows the step as soon as it can be, and goes on to the next one where it has ended. */
  private Process(): void {
    const step = this.curGuideDataItem;
    if (!step) return;
    this.foundGuideNode(step);
    this.lost = this.isLed(step) || isLogin() ? 0 : this.lost + this.runSpeed;
    this.guard(step);
    this.checkEnd(step);
  }

  private foundGuideNode(step: GuideStep): void {
    this.maskNode.setUnTouchedMask();
    if (!this.canShow(step)) {
      this.endShow();
      return;
    }
    if (!this.curGuideNode?.exists) this.curGuideNode = this.findTarget(step);
    if (!this.curGuideNode) return;
    const layer = this.showLayer();
    this.setMaskNode(step.row, this.curGuideNode);
    layer.pointAt(this.maskNode);
    layer.showRing(!isCanvas(this.curGuideNode) && this.beckons(step, this.curGuideNode));
    if (!this.isAppeard) this.startShow(step);
  }

  private canShow({ row, target }: GuideStep): boolean {
    if (row.startScene === '') return true;
    if (row.startScene !== scenes.running.name || !isSceneReady()) return false;
    if (row.type === StepType.dialog && !CommonData._playerInfo) return false;
    return typeof target === 'string' ? GuideExpr.ins.checkNodeStr(target) : Boolean(target(this));
  }

  private findTarget({ target }: GuideStep): Node | null {
    const found = typeof target === 'string' ? GuideExpr.ins.convert(target) : target(this);
    return found instanceof Node && found.exists ? found : null;
  }

  private checkEnd({ row, condition }: GuideStep): void {
    if (scenes.running.name !== row.endScene) return;
    const hasEnded = typeof condition === 'string' ? GuideExpr.ins.convert(condition) : condition(this);
    if (!hasEnded) return;
    if (row.savetype === 1 || row.savetype === 2) {
      Scut.send({ ActionId: 2068, BigId: CommonData._guidBig, SmallId: CommonData._guidSmall });
    }
    this.endShow();
    this.intoStep(row.id + 1);
  }

  // What the player sees

  private showLayer(): GuideLayer {
    if (this.guideLayer?.exists) return this.guideLayer;
    const node = this.guidePrefab.create();
    this.node.add(node);
    this.guideLayer = node.need(GuideLayer);
    this.guideLayer.skipBtn.on('touchEnd', () => this.skipGuide());
    return this.guideLayer;
  }

  private setMaskNode(row: GuideStepRow, target: Node): void {
    const { maskNode } = this;
    const isWhole = isCanvas(target);
    maskNode.setMaskNodePosition(isWhole ? this.node : target);
    if (!isWhole) {
      maskNode.x += row.maskOffsetX ?? 0;
      maskNode.y += row.maskOffsetY ?? 0;
    }
    if (row.type === StepType.tap) {
      maskNode.resize(row.maskWidth || target.width, row.maskHeight || target.height);
    } else maskNode.resize(0, 0);
  }

  /** Not over what a tap has just begun, but where something lies over the target for longer, the player has to find back. */
  private beckons(step: GuideStep, target: Node): boolean {
    return !isTap(step) || (this.lost >= PATIENCE && !isLeaving()) || this.isReached(target);
  }

  private startShow(step: GuideStep): void {
    this.isAppeard = true;
    step.show.startShowFunc?.(this);
  }

  private endShow(): void {
    if (!this.isAppeard) return;
    this.isAppeard = false;
    this.guideLayer?.showRing(false);
    this.curGuideDataItem?.show.endShowFunc?.(this);
  }

  // What the player touches

  /** Whether the player can go on with a finger on the ring. */
  private isLed(step: GuideStep): boolean {
    const target = this.curGuideNode;
    if (!this.isAppeard || !target || !isTap(step)) return false;
    if (isCanvas(target)) return true;
    return !this.isRefused && this.taps < VAIN_TAPS && this.isReached(target);
  }

  /** Whether something else would be touched. Steps whose hole is the whole screen leave that to the player. */
  private get isCovered(): boolean {
    const target = this.curGuideNode;
    const isWhole = this.maskNode.width >= scenes.running.at('Canvas').width;
    return target !== null && !isWhole && !this.isReached(target);
  }

  private get isRefused(): boolean {
    return Scut.refusals > this.refusals;
  }

  /** Whether nothing lies over what the step points at. */
  private isReached(target: Node): boolean {
    const { x, y, width, height } = this.maskNode.worldBox;
    const finger = { x: x + width / 2, y: y + height / 2 };
    if (!contains(this.node.worldBox, finger.x, finger.y)) return false;
    const touched = nodesUnder(scenes.running, finger.x, finger.y);
    const top = touched.find((node) => !isWithin(node, this.node));
    return top !== undefined && (isWithin(top, target) || isWithin(target, top));
  }

  /** Lets the player touch everything where he logs in, and where he has waited long enough. */
  private guard(step: GuideStep): void {
    // Where nothing is to be tapped he only has to wait, unless what he waits for was refused.
    const isShowing = this.isAppeard && !isTap(step) && !this.isRefused;
    const isArriving = step.row.startScene === scenes.running.name && !isSceneReady();
    const isUnderWay = isShowing || isArriving;
    const isLost = this.lost >= (isUnderWay ? LONG_PATIENCE : PATIENCE);
    this.listen(!isLost && !isLogin());
  }

  /** While it listens, nothing below hears the mouse wheel. */
  private listen(on: boolean): void {
    if (on === this.isListening) return;
    this.isListening = on;
    for (const kind of TOUCHES) {
      if (on) this.node.on(kind, this.onTouch, this);
      else this.node.off(kind, this.onTouch, this);
    }
  }

  /** Lets through what touches the hole, unless something has come over the target, and of two quick taps only the first. */
  private onTouch(touch: Touch): void {
    // Its panels answer for themselves.
    if (touch.target !== this.node || !this.maskNode.lets(touch.x, touch.y)) return;
    if (touch.kind === 'touchStart') {
      if (this.isClicked && !isCanvas(this.curGuideNode)) return;
      if (this.isCovered) return;
      this.isClicked = true;
      this.taps += 1;
      this.after(TAP_PAUSE, this.scheduleClickFlag);
    }
    touch.letThrough();
  }

  private scheduleClickFlag(): void {
    this.isClicked = false;
  }
}

function isLogin(): boolean {
  return LOGIN.includes(scenes.running.name);
}

/** Whether the loading panel lies over the scene, where there is nothing to point at. */
function isLeaving(): boolean {
  return scenes.running.find('Canvas/loadNodeT/loading')?.shown ?? false;
}

/** Whether all is there that the tutorial relies on. Some scenes begin with a show of their own. */
function isSceneReady(): boolean {
  const parts = READY[scenes.running.name] ?? [];
  return parts.every((part) => GuideExpr.ins.convert(part));
}

function isTap({ row }: GuideStep): boolean {
  return row.type === StepType.tap;
}

function isWithin(node: Node, outer: Node): boolean {
  for (let at: Node | null = node; at; at = at.parent) if (at === outer) return true;
  return false;
}

/** The whole screen, where nothing is to be pointed at. */
function isCanvas(node: Node | null): boolean {
  return node !== null && node === scenes.running.find('Canvas');
}
