import { Component, type Node, type Prefab } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { GoodsEntry } from '../../../core/records';
import { createGoodsCell } from '../../../ui/cells/goods-cell';
import { tellAbout } from '../../../ui/information/tell-about';
import type { BountyMission } from '../records';
import type { btTaskItem } from './btTaskItem';
import type { btTaskScene } from './btTaskScene';
import { rewardsOf } from './rewards';

const REWARD_WAITS = 4;

/** How large a reward is. */
const CELL = 70;

/** A mission: two tasks, and what they bring together. */
export class btTaskNode extends Component {
  info1!: btTaskItem;
  info2!: btTaskItem;
  rewardNode!: Node;
  /** Claims the reward. */
  rewardBtn!: Node;
  /** Gives the mission up. */
  close!: Node;
  getgood!: Prefab;
  totemItem!: Prefab;
  missions!: btTaskScene;

  private Id = 0;

  setData({ Id, IsDelete, State, GroupTaskItems }: BountyMission): void {
    this.Id = Id;
    this.close.active = IsDelete;
    for (const [index, info] of [this.info1, this.info2].entries()) {
      const task = GroupTaskItems[index];
      info.node.active = Boolean(task);
      if (task) info.setData(task, Id);
    }
    const isDone = State === REWARD_WAITS;
    this.rewardBtn.active = isDone;
    this.rewardNode.active = !isDone;
    if (!isDone) this.initReward(rewardsOf(GroupTaskItems));
  }

  onClickClose(): void {
    AudioMng.running.playCancel();
    this.missions.change({ ActionId: 2161, Id: this.Id });
  }

  onClickGetReward(): void {
    AudioMng.running.playButton();
    this.missions.claim(this.Id);
  }

  private initReward(goods: readonly GoodsEntry[]): void {
    this.rewardNode.destroyChildren();
    for (const entry of goods) {
      const cell = createGoodsCell(this, entry);
      cell.node.scale = CELL / cell.node.width;
      cell.set_finish_fun((id) => tellAbout(this, id));
      this.rewardNode.add(cell.node);
    }
  }
}
