import type { Label, Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { ListLayer } from '../../../ui/lists/ListLayer';
import { celebrate } from '../../../ui/rewards/celebrate';
import { asMember } from '../catch-up';
import type { associationShow } from '../own/associationShow';
import type { Mercenary, MercenaryCamp, MercenaryEarnings, Placement } from '../records';
import { markTab } from '../tabs';
import { mercenaryItem } from './mercenaryItem';

const [OWN, ALL] = [1, 2];

/** The camp: monsters of the player that others can hire, what they have earned, and all that are for hire. */
export class MercenaryYD extends ListLayer<Mercenary> {
  /** The tabs, and what each of them shows. */
  layout!: Node;
  own!: Node;
  MercenaryOfAll!: Node;
  /** The places for the player's monsters, and how many he has hired out. */
  userPutLayout!: Node;
  userPutNum!: Label;
  MercenaryChoose!: Node;
  /** Shows again when the camp closes. */
  associationShow!: associationShow;

  private readonly collecting = new OneAtATime();

  /** Opens the player's own page. */
  send2038(): void {
    this.showTab(OWN);
  }

  click_myYB_Button(): void {
    this.chooseTab(OWN);
  }

  click_allYB_Button(): void {
    this.chooseTab(ALL);
  }

  /** The player hires out one more. */
  set_YB_func(): void {
    AudioMng.running.playButton();
    this.node.active = false;
    this.MercenaryChoose.active = true;
  }

  close_YB_func(): void {
    AudioMng.running.playCancel();
    this.onClose();
  }

  override onClose(): void {
    super.onClose();
    this.associationShow.get_scene();
  }

  refresh(): void {
    const camp = Scut.send({ ActionId: 2138 }, (reply) => {
      if (!this.exists) return;
      const { UserPutItem, Item } = reply as MercenaryCamp;
      this.now_userPutItem_show(UserPutItem);
      this.setAllMonster(Item);
    });
    asMember(this, camp);
  }

  private chooseTab(tab: number): void {
    AudioMng.running.playButton();
    if (this.own.active !== (tab === OWN)) this.showTab(tab);
  }

  private showTab(tab: number): void {
    markTab(this.layout, tab);
    this.own.active = tab === OWN;
    this.MercenaryOfAll.active = tab === ALL;
    this.refresh();
  }

  private now_userPutItem_show(placements: readonly Placement[]): void {
    this.userPutNum.text = placements.length;
    for (const [index, slot] of this.userPutLayout.children.entries()) {
      const placement = placements[index];
      slot.at('bg/noSet').active = !placement;
      slot.at('bg/inSet').active = Boolean(placement);
      if (!placement) continue;
      const item = slot.need(mercenaryItem);
      item.init(placement);
      item.set_finish_fun((id) => this.collect(id));
    }
  }

  private collect(Id: number): void {
    AudioMng.running.playButton();
    this.collecting.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2141, Id });
      if (ErrorCode !== 0) {
        if (this.exists) this.refresh();
        return;
      }
      const { Player, getGoods, UserPutItem } = Data as MercenaryEarnings;
      if (this.exists) this.now_userPutItem_show(UserPutItem);
      await celebrate(this, getGoods, { Player });
    });
  }
}
