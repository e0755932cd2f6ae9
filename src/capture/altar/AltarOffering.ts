import { Component, type DragonBones, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { showPicture } from '../../ui/cells/refill';
import type { InfoNode } from './InfoNode';
import { offeringPicture } from './lists/offering-picture';
import type { AltarReply } from './records';
import type { SeatRow } from './SeatRow';

/** What every monster at prayer adds to what an offering yields, in percent. */
const BONUS = 20;

/** The offering on the altar. Its node is what the player touches for it. */
export class AltarOffering extends Component {
  /** The altar, which is lit while there is one. */
  jtBones!: DragonBones;
  artifactName!: Label;
  artifactSp!: Sprite;
  /** Invites the host to put one there. */
  plus!: Node;
  /** Holds the time. */
  timer!: Node;
  timeLabel!: Label;
  infoNode!: InfoNode;
  seats!: SeatRow;

  private current: { item: number; end: number } | null = null;

  override onLoad(): void {
    this.node.on('touchStart', this.showInfo, this);
    this.node.on('touchEnd', this.hideInfo, this);
    this.node.on('touchCancel', this.hideInfo, this);
    this.every(1, this.showTime);
  }

  get isThere(): boolean {
    return this.current !== null;
  }

  /** When its time is over. */
  get end(): number {
    return this.current?.end ?? Number.POSITIVE_INFINITY;
  }

  initArtifact([offering]: AltarReply['SQItem'], isOwn: boolean): void {
    this.current = offering
      ? { item: offering.SQId, end: CommonData.get_server_CurTime() + offering.LeftTime }
      : null;
    this.timer.active = this.isThere;
    this.plus.active = isOwn && !offering;
    this.artifactName.text = offering ? nameOf(offering.SQId) : phrase('RobParkingScene.ts9');
    showPicture(this.artifactSp, offering && offeringPicture(offering.SQId));
    const look = offering ? 'cheweiliang' : 'cheweian';
    if (this.jtBones.animation !== look) {
      KovData._set_loader_dragonBones(this.jtBones, 'allBones/carTX', look, true);
    }
    if (!offering) this.hideInfo();
    this.showTime();
  }

  private showTime(): void {
    if (this.current) this.timeLabel.text = CommonData.getTimeFormate(this.current.end);
  }

  private showInfo(): void {
    const row = this.current && tables.PropsItemsData[this.current.item];
    if (row) this.infoNode.initData(row.value1, row.value2, BONUS * this.seats.guests);
  }

  private hideInfo(): void {
    this.infoNode.node.active = false;
  }
}

function nameOf(item: number): string {
  return CommonData.set_lg_func(tables.PropsItemsData[item]?.NameId ?? 0);
}
