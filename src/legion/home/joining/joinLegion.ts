import { Component, type Node } from '#engine';
import type { LegionList, LegionReply } from '../../records';
import type { btxqLayer } from './btxqLayer';
import type { JoinList } from './JoinList';
import type { rightRectForLegion } from './rightRectForLegion';

/** Where a player without a legion finds one or founds his own. */
export class joinLegion extends Component {
  joinLayer!: JoinList;
  rightRect!: rightRectForLegion;
  btxqLayer!: btxqLayer;
  /** The legions, and what it takes to found one: a board for each tab. */
  boardList: Node[] = [];

  private enter: (legion: number) => void = () => {};

  override onLoad(): void {
    this.rightRect.setCallBack((tab) => this.onClickType(tab));
    this.joinLayer.setDetailsFunc((legion) => this.onShowBtxq(legion));
  }

  /** Whoever has ended the legion that he founded here is to see the others. */
  override onEnable(): void {
    this.rightRect.btnList[0]?.onClick();
  }

  override onDisable(): void {
    this.btxqLayer.onClose();
  }

  /** What leads the player to the legion that he belongs to by now. */
  setEnterFunc(enter: (legion: number) => void): void {
    this.enter = enter;
  }

  onClickType(tab: number): void {
    for (const [index, board] of this.boardList.entries()) board.active = index === tab;
  }

  /** Shows the legions, all of them or those that were searched for, from the first one unless they stay in place. */
  initData(reply: LegionList, isSearch = false, staysInPlace = false): void {
    this.joinLayer.initData(reply, isSearch, staysInPlace);
  }

  /** The player has applied to a legion, or changed his mind: it comes first in the reply. */
  reflashData(reply: LegionList): void {
    this.joinLayer.reflashData2(reply);
  }

  /** Tells more about a legion of the list, unless somebody has taken the player in meanwhile. */
  onShowBtxq(legion: LegionReply): void {
    const { GroupId } = legion.Player;
    if (GroupId !== 0) {
      this.enter(GroupId);
      return;
    }
    this.btxqLayer.node.active = true;
    this.btxqLayer.initData(legion);
  }
}
