/*
 * Keeps the player's totems, lists the free ones and handles the replies that change them. A tap
 * on a row leads to `openTotem`, whose box calls `wear`, which only sends a request. The lists
 * change when the reply arrives, through `showChange`, which passes the news on to the monsters
 * and to the board of worn totems. That board reads its totems back from here and sends its own
 * requests, whose replies also end up here.
 */
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { GameReplies, TotemRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import type { playerInfomation } from '../../../home/player/playerInfomation';
import { phrase } from '../../../texts/phrases';
import { FilteredList } from '../pets/FilteredList';
import type { mainPetBG } from '../pets/mainPetBG';
import { openTotem } from './open-totem';
import { describe, type OwnedTotem } from './owned-totems';
import { BY_SET, byLevel, bySet, totemKinds } from './totem-kinds';
import type { totemBottomBG } from './totemBottomBG';

/** The totems that no monster wears. All news of totems come here, and go on to who shows them. */
export class totemPetBG extends FilteredList<OwnedTotem> {
  mainPetBG!: mainPetBG;
  totemBottomBG!: totemBottomBG;
  playerInfomation!: playerInfomation;

  protected override readonly kinds = totemKinds;
  /**
   * Only the free ones, which the filters work on; `totems` holds the worn ones as well.
   */
  protected override all: readonly OwnedTotem[] = [];
  private totems: readonly OwnedTotem[] = [];
  private readonly wearing = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    const { events } = Scut;
    // The handlers hang on the number of the action, not on the request, so 2036 is handled here
    // though `totemBottomBG` sends it.
    events.add(2035, (reply) => {
      this.showChange(reply, true);
      toast(this, phrase('RobParkingScene.tzb'));
      AudioMng.running.playZhuangbei();
    });
    events.add(2036, (reply) => {
      this.showChange(reply);
      toast(this, phrase('PetScene.ts8'));
      AudioMng.running.playZhuangbei();
    });
    events.add(2041, (reply) => {
      CommonData.setPlayerInfo(reply.Player);
      this.playerInfomation.set_user_info(reply.Player);
      this.showChange(reply);
    });
  }

  initContent(totems: readonly TotemRecord[]): void {
    this.creatAllList(totems);
    this.refresh();
    this.totemBottomBG.initContent();
  }

  /** Those that monsters wear too. */
  get_all_totem(): readonly OwnedTotem[] {
    return this.totems;
  }

  open_totem_box(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, 1);
  }

  /** Lets the selected monster wear a totem, in place of the one that it has there. */
  openTotem(totem: OwnedTotem): void {
    // Locations count from 1 and the array from 0: location 4 is index 3. An empty place holds 0,
    // and without a monster the array is empty, so both count as not taken.
    const isTaken = Boolean(this.totemBottomBG.get_totem_array()[totem.location - 1]);
    // A free totem takes part in no bonus, hence tier 0.
    openTotem(this, totem, this.totems, {
      tier: 0,
      caption: phrase(isTaken ? 'RobParkingScene.ts14' : 'RobParkingScene.zb'),
      action: () => this.wear(totem),
    });
  }

  protected override select(totems: readonly OwnedTotem[]): readonly OwnedTotem[] {
    // `sort` works in place, so it gets a copy.
    return [...totems].sort(this.kind === BY_SET ? bySet : byLevel);
  }

  protected override tellCount(count: number): string {
    return phrase('PetScene.cysl') + count;
  }

  private wear({ Id, location }: OwnedTotem): void {
    // Asked when the button is tapped, as the box knows the totem but not the monster.
    const pet = this.mainPetBG.get_curren_select_pet();
    if (!pet) {
      toast(this, phrase(['没有选中怪兽', '沒有選中怪獸', 'No monster is selected']));
      return;
    }
    this.wearing.run(() => Scut.send({ ActionId: 2035, PetId: pet.Id, TotemId: Id, PosId: location }));
  }

  private creatAllList(totems: readonly TotemRecord[]): void {
    // Both lists come from the same reply, so they cannot disagree about who wears what.
    this.totems = totems.map(describe);
    this.all = this.totems.filter(({ MonsterId }) => !MonsterId);
  }

  /**
   * The order matters: the board looks up the monster's ids among `totems`, so the new totems and
   * the new monster must both be in place before it draws. `isWorn` lets it play the effects of
   * newly reached tiers, which only putting on asks for.
   */
  private showChange({ ItemZhu, PetItems }: GameReplies[2035], isWorn = false): void {
    this.creatAllList(ItemZhu);
    this.refresh(true);
    this.mainPetBG.updata_select_pet(PetItems);
    this.totemBottomBG.initContent(isWorn);
  }
}
