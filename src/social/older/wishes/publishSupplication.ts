import { askInLayout } from '../../../core/ask';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { GoodFriendsMainScene } from '../hub/GoodFriendsMainScene';
import type { WishFragment } from './records';

/** So many fragments a wish is for, by the monster's rarity. */
const NUMBERS = [4, 3, 2, 1];

/** Lets the player choose what he wishes for. */
export class publishSupplication extends ListLayer<WishFragment> {
  hub!: GoodFriendsMainScene;

  private readonly wishes = new OneAtATime();

  open(fragments: readonly WishFragment[]): void {
    this.node.active = true;
    this.setAllMonster(fragments.toSorted((one, other) => other.IsWishWeek - one.IsWishWeek));
  }

  ask(fragment: WishFragment): void {
    const words = [phrase('GoodFirends.ts9'), fragment.name, phrase('GoodFirends.ts10')];
    const question = `${words.join('')}${NUMBERS[fragment.Pro]}${phrase('GoodFirends.ts11')}`;
    askInLayout(this, 9, [question, phrase('GoodFirends.wxts')], () => this.wish(fragment));
  }

  private wish({ DebrisId }: WishFragment): void {
    this.wishes.run(async () => {
      const { ErrorCode } = await Scut.ask({ ActionId: 2087, DebrisId });
      if (ErrorCode !== 0 || !this.exists) return;
      this.onClose();
      toast(this, phrase('GoodFirends.fbs'));
      this.hub.hideWishDot();
    });
  }
}
