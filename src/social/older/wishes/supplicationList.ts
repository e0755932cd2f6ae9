import type { DragonBones, Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { ListBox } from '../../../ui/lists/ListBox';
import type { publishSupplication } from './publishSupplication';
import type { WishRecord } from './records';

/** What friends wish for. The player can help them, and make a wish of his own. */
export class supplicationList extends ListBox<WishRecord> {
  /** Tells that there are no wishes. */
  contentLabel!: Label;
  publishSupplication!: publishSupplication;
  /** The jar of wishes. */
  dragon!: DragonBones;

  private wishesMade = 0;
  /** The friend who got something moves up, and leaves his place to the next one. */
  private readonly gifts = new OneAtATime(DOUBLE_TAP);

  open(wishes: readonly WishRecord[], wishesMade: number): void {
    this.initData(this.take(wishes, wishesMade));
  }

  /** The player's own wish comes first, then those of his closest friends. */
  private take(wishes: readonly WishRecord[], wishesMade: number): WishRecord[] {
    const isOwn = ({ Id }: WishRecord) => Id === CommonData.getPlayerInfo()?.UserId;
    this.wishesMade = wishesMade;
    this.dragon.play(wishesMade === 1 ? 'qiyuanguanzistop' : 'qiyuanguanzi', { loop: true });
    this.contentLabel.text = wishes.length > 0 ? '' : phrase('GoodFirends.ts2');
    return wishes.toSorted(
      (one, other) => Number(isOwn(other)) - Number(isOwn(one)) || other.Close - one.Close,
    );
  }

  /** Gives a fragment to the friend who wishes for it. */
  give({ Id: FriendId, WishItem: [wish] }: WishRecord): void {
    this.gifts.run(async () => {
      let reply = await Scut.ask({ ActionId: 2089, Id: wish?.Id, FriendId });
      // Somebody else may have helped him.
      if (reply.ErrorCode !== 0 && this.exists) reply = await Scut.ask({ ActionId: 2088 });
      if (reply.ErrorCode !== 0 || !this.exists) return;
      const { FriendWishItem, WishGiveCount } = reply.Data;
      this.reloadData(this.take(FriendWishItem, WishGiveCount));
    });
  }

  publish_supplication_btn(): void {
    AudioMng.running.playButton();
    if (this.wishesMade !== 0) {
      toast(this, phrase('GoodFirends.ts12'));
      return;
    }
    Scut.sendFrom(this, { ActionId: 2086 }, (offer) => {
      if (!('UserWishItems' in offer)) return;
      this.close_box();
      this.publishSupplication.open(offer.UserWishItems);
    });
  }

  override onClose(): void {
    this.close_box();
  }
}
