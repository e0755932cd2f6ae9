import { log, Node, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { readList, tables } from '../../core/tables/tables';
import { GuideExpr } from '../GuideExpr';
import { bigSteps } from './big-steps';
import type { GuidNode } from './GuidNode';

declare module '../../core/tables/rows' {
  interface Tables {
    UserGuidData: OldStepRow;
  }
}

interface OldStepRow {
  id: number;
  big: number;
  small: number;
  /** 1 a ring, 2 a ring and a line that is said, 4 a dialog; all others show nothing. */
  type: number;
  /** Expressions: where the ring lies, and where the tap goes if that is elsewhere. */
  ringNode: string;
  touchNode: string;
  /** Milliseconds until the ring shows. */
  ringTime: number;
  /** With 1 or 2 the server is told. */
  savetype: number;
  sceneName: string;
  /** JSON: the lines that are said. */
  dialogs: string;
}

/** A part of the older tutorial. What its parts do in their own way stands in `bigSteps`. */
export class GuidStepCommon {
  private readonly rows: readonly OldStepRow[];
  private lines: readonly number[] = [];
  private line = 0;
  private endLines = (): void => {};
  private taskCallBack: (() => void) | null = null;

  constructor(
    readonly overlay: GuidNode,
    readonly big: number,
    readonly small: number,
  ) {
    this.rows = tables.UserGuidData.flatMap((row) => (row?.big === big ? row : []));
  }

  /** Nothing begins by itself. */
  doStep(): void {}

  /** Does what the row of a step says, or what its part has for it. */
  runStep(step: number): void {
    const { gated = [], hints = [], ends } = bigSteps[this.big] ?? {};
    if (gated.includes(step) && !this.taskCallBack) {
      this.overlay.unShowDialog();
      return;
    }
    if (ends === step) {
      this.doDialogStep(this.rows[step - 1]?.id ?? 0, () => {
        this.overlay.unShowDialog();
        this.leave();
        this.doTaskCallBack();
      });
      return;
    }
    this.onNormalStepLogic(step);
    if (hints.includes(step)) this.showHint(step);
  }

  private onNormalStepLogic(step: number): void {
    const row = this.rows[step - 1];
    if (!row) return;
    if (row.type === 4) {
      this.doDialogStep(row.id, () =>
        this.rows[step] ? this.runStep(step + 1) : this.checkIsCanDoNextBigStep(),
      );
    } else if (row.type === 1 || row.type === 2) {
      this.overlay.unShowDialog();
      if (row.type === 2) this.doGuidTalk(row.id);
      this.wait(row.ringTime, () => this.showRingEx(row.ringNode, row.touchNode));
    }
  }

  showRingEx(ring: string, touch: string): void {
    const place = GuideExpr.ins.convert(ring);
    const target = touch ? GuideExpr.ins.convert(touch) : place;
    if (place instanceof Node && target instanceof Node) this.overlay.showRing(place, target);
    else log.info(`the tutorial finds no ${ring}`);
  }

  // Lines

  doDialogStep(row: number, end: () => void): void {
    this.lines = readList<number>(tables.UserGuidData[row]?.dialogs);
    this.line = -1;
    this.endLines = end;
    this.updateDialogStep();
  }

  doGuidTalk(row: number): void {
    const [line] = readList<number>(tables.UserGuidData[row]?.dialogs);
    if (line !== undefined) this.overlay.setGuidTalk(line);
  }

  updateDialogStep(): void {
    this.line += 1;
    const line = this.lines[this.line];
    if (line !== undefined) this.overlay.initDialog(line);
    else if (this.line === this.lines.length) this.endLines();
  }

  // What follows a tap

  onActiveTouchItem(): void {
    const own = bigSteps[this.big]?.afterTap?.[this.small];
    if (own) own(this);
    else this.goOn();
  }

  goOn(): void {
    const { rows, small } = this;
    const [last, next] = [rows[small - 2], rows[small - 1]];
    if (!next) this.checkIsCanDoNextBigStep();
    else if (next.sceneName === last?.sceneName) this.runStep(small);
    else {
      CommonData.updateGuid(next.big, next.small);
      this.overlay.node.active = false;
    }
  }

  checkIsCanDoNextBigStep(): void {
    const next = tables.UserGuidData.find((row) => row?.big === this.big + 1);
    if (next?.sceneName === scenes.running.name) {
      this.overlay.begin(next.big, next.small).doStep();
      return;
    }
    if (next) CommonData.updateGuid(next.big, next.small);
    this.overlay.node.active = false;
  }

  /** Hides the tutorial, and lets the game go on without it. */
  leave(): void {
    this.overlay.node.active = false;
    CommonData._isNeedGuid = false;
  }

  saveGuidStep(big: number, small: number): void {
    const saved = this.rows[small - 1]?.savetype;
    if (saved === 1 || saved === 2) {
      this.wait(0, () => void Scut.send({ ActionId: 2068, BigId: big, SmallId: small }));
    }
  }

  setTaskCallBack(callback: () => void): void {
    this.taskCallBack = callback;
  }

  doTaskCallBack(): void {
    this.taskCallBack?.();
  }

  // The hint for the line-up

  private showHint(step: number): void {
    this.wait((this.rows[step - 1]?.ringTime ?? 0) + 100, () => {
      const { hint, ringNode } = this.overlay;
      hint.node.moveTo(ringNode.x, ringNode.y);
      hint.speed = 0.5;
      KovData._set_loader_dragonBones(hint, 'allBones/buzhenyindao', '', true);
      this.cover(true);
    });
  }

  endHint(): void {
    this.overlay.hint.node.active = false;
    this.cover(false);
  }

  private cover(shown: boolean): void {
    const cover = scenes.running.find('Canvas/loadNode/newBuzheng/maskLayer');
    if (cover) cover.active = shown;
  }

  private wait(milliseconds: number, task: () => void): void {
    this.overlay.after(milliseconds / 1000, task);
  }
}
