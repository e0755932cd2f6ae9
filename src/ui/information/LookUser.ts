import type { Label, Node, Prefab } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import { LayerCommon } from '../boxes/LayerCommon';
import { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import type { HeadHolder } from '../cells/HeadHolder';
import { nameWithLegion } from './player-texts';

declare module '../../core/records' {
  interface GameReplies {
    2038: null;
  }
}

declare module '../../core/panels' {
  interface Panels {
    LookUser: LookUser;
  }
}

/** The card of another player, from the reply to the question who that is. Its screen handles what the card asks. */
export class LookUser extends LayerCommon {
  /** Holds the player's head. */
  head!: Node;
  /** The factory of the cells. */
  headItem!: Prefab;
  NickName!: Label;
  CE!: Label;

  private player: RivalRecord | null = null;
  private headNode: HeadHolder | null = null;
  private _func: (() => void) | null = null;

  initData({ Items: [player] }: { Items: RivalRecord[] }): void {
    if (!player) return;
    this.player = player;
    if (this.headNode) this.headNode.updateItem(player);
    else {
      this.headNode = this.headItem.template.need(CharacterFactoryItem).createUserHeard(player, 2);
      this.head.add(this.headNode);
    }
    this.NickName.text = nameWithLegion(player);
    this.CE.text = CommonData.toThousands(player.RivalCE);
  }

  /** What the button for a private chat does. */
  set_Siliao_CallBack(react: () => void): void {
    this._func = react;
  }

  onClickSiLiao(): void {
    this.node.active = false;
    this._func?.();
  }

  onClickAddFriend(): void {
    Scut.send({ ActionId: 2038, Ids: JSON.stringify([this.player?.UserId]) });
  }
}
