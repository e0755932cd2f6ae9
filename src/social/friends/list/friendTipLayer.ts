/*
 * Asks whether a friend shall get a bouquet, and sends the gift once the player agrees. `initData`
 * keeps the friend and the goods entry that `onClickOk` and `give` read later, so it has to run
 * before the button can do its work. Where there is no entry, or its count is 0 at the
 * confirmation, the player is offered the shop instead.
 */
import type { Label } from '#engine';
import { ask } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import type { FriendRecord, GoodsEntry } from '../../../core/records';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { friendMain } from '../friendMain';
import { Tab } from '../tabs';

declare module '../../../core/records' {
  interface GameReplies {
    2224: null;
  }
}

/** What a bouquet of each kind is worth in friendship points. */
const POINTS = ['FlowerCoinNum9', 'FlowerCoinNum99', 'FlowerCoinNum999'] as const;

/** Asks whether to give somebody a bouquet. */
export class friendTipLayer extends LayerCommon {
  msgLabel!: Label;
  /** The friendship points that it brings. */
  magLabel2!: Label;
  main!: friendMain;

  private friend!: FriendRecord;
  private bouquet!: GoodsEntry;

  /** `kind` counts from the smallest bouquet, and `bouquet` is what the player has of it. */
  initData(friend: FriendRecord, kind: number, bouquet: GoodsEntry | undefined): void {
    // Nothing is stored or shown on this path, so the popup stays as it was.
    if (!bouquet) {
      this.offerShop();
      return;
    }
    this.friend = friend;
    this.bouquet = bouquet;
    this.node.active = true;
    const name = CommonData.set_lg_func(CommonData.getItemCfg(bouquet.Id)?.NameId ?? 0);
    const format = phrase(['{0}{1}赠送给玩家[ {2} ]吗?', '{0}{1}贈送給玩家[ {2} ]嗎?', '{0}{1} to [ {2} ]?']);
    this.msgLabel.text = CommonData.replaceStr(format, phrase('AutoTrans.3dc0638'), name, friend.Name);
    // The kind is an index into `POINTS`: 0 reads 'FlowerCoinNum9' and 2 reads 'FlowerCoinNum999'.
    // A missing constant leaves the label empty.
    this.magLabel2.text = CommonData.getConstantData(POINTS[kind]!) ?? '';
  }

  onClickOk(): void {
    this.onClose();
    // An entry with a count of 0 still opens the question, so the count decides only here.
    if (this.bouquet.Count === 0) this.offerShop();
    else this.give();
  }

  private async give(): Promise<void> {
    const request = { FriendId: this.friend.Id, ToolId: this.bouquet.Id };
    await Scut.ask({ ActionId: 2224, ...request });
    // The popup is closed before the request goes out, and may be gone when the reply comes.
    if (this.exists) this.main.refresh(Tab.friends);
  }

  private offerShop(): void {
    const question = phrase([
      '当前没有花朵,是否前往购买',
      '當前沒有花朵,是否前往購買',
      'You have no such flowers. Go and buy some?',
    ]);
    ask(this, question, () => CommonData.goToShop('mall'));
  }
}
