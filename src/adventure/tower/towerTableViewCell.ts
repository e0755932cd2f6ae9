import { Component, type Label, type Node, type Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { FloorState, type TowerFloor } from './records';
import type { towerDuplicatesBox } from './towerDuplicatesBox';
import { towerOf } from './towers';

/** The name hangs where the picture of the floor has its sign: those with even ids have it higher. */
const SIGN_HEIGHTS = [33.3, 29.3];

/** A floor of a tower. A tap tells more about it. */
export class towerTableViewCell extends Component {
  towerName!: Label;
  /** The gate, open or locked, and what stands in its place on the floor to challenge now. */
  icon!: Sprite;
  bones!: Node;
  /** Shows that a team is on its way there. */
  team!: Node;
  sp!: Sprite;
  towerDuplicatesBox!: towerDuplicatesBox;
  /** Two pictures for each tower: floors with even ids, and with odd ones. */
  spFrame: string[] = [];
  /** The locked gate, and the open one. */
  gates: string[] = [];

  private content!: TowerFloor;

  updataItem(floor: TowerFloor, busyFloor: number): void {
    this.team.active = floor.Id === busyFloor;
    this.set_item(floor);
  }

  set_item(floor: TowerFloor): void {
    const { Id, LayerName, State } = floor;
    const side = Id % 2;
    this.content = floor;
    this.towerName.text = LayerName;
    this.towerName.node.y = SIGN_HEIGHTS[side]!;
    this.sp.image = this.spFrame[2 * (towerOf(Id) - 1) + side] ?? '';
    this.bones.active = State === FloorState.next;
    this.icon.node.active = State !== FloorState.next;
    this.icon.image = this.gates[State === FloorState.locked ? 0 : 1]!;
  }

  click_btn(): void {
    // A team on its way wants no company.
    if (this.team.active) return;
    const { content } = this;
    AudioMng.running.playButton();
    if (content.State === FloorState.locked) {
      toast(this, phrase(['请先通关上一层', '請先通關上一層', 'Clear the floor below first']));
    } else this.towerDuplicatesBox.initData(content);
  }
}
