/*
 * Shows other players as blips, either those nearby or those found by id or name, and lets the
 * player invite them. `sendNewWork` asks for nearby players and `initSceneContent` reveals them in
 * sweeps; `okButton` searches and places what is found at once. Both number their requests through
 * `scans`, so only the newest answer is drawn. A tap on a blip leads through `meet` to a card, and
 * from there to `invite`.
 */
import type { EditBox, Label, Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { FriendCandidate } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { selectTypeBox } from '../../../ui/lists/selectTypeBox';
import type { fight } from '../../radar/fight';
import { Radar } from '../../radar/Radar';

/** Who passes by, or who has been looked for. */
export const Mode = { nearby: 1, search: 2 } as const;

const SWEEPS = 5;

type Blip = fight<FriendCandidate>;

/** Finds other players, each as a blip that can be asked to be a friend. */
export class Radar_player extends Radar<FriendCandidate> {
  titleLabel!: Label;
  /** Looks around again. */
  seach!: Node;
  /** The form to look for somebody. */
  findTitle!: Node;
  selectLabel!: Label;
  selectTypeBox!: selectTypeBox;
  editBox!: EditBox;

  /** 0 looks for an id, 1 for a name. */
  private selectType = 0;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touchStart', (touch) => {
      touch.stop();
      this.selectTypeBox.node.active = false;
    });
    // Labels and callbacks are matched by position, and the position is also the `SearchType` that
    // is sent: 0 for the id, 1 for the name.
    this.selectTypeBox.set_two_label(['ID', phrase('GoodFirends.nc')]);
    this.selectTypeBox.set_two_click_func([() => this.chooseType(0), () => this.chooseType(1)]);
    this.chooseType(0);
  }

  /**
   * The radar is shown before the answer is there. An answer is dropped if another scan or search
   * has begun since, or if the radar is gone.
   */
  sendNewWork(): void {
    this.node.active = true;
    const isNewest = this.scans.begin();
    Scut.send({ ActionId: 2037 }, ({ Items }) => {
      if (isNewest() && this.exists) this.initSceneContent(Items, Mode.nearby);
    });
  }

  /**
   * In search mode `players` is not used: the call only sets up the form and clears old blips.
   */
  initSceneContent(players: readonly FriendCandidate[], mode: number): void {
    const isSearch = mode === Mode.search;
    this.titleLabel.text = phrase(isSearch ? 'GoodFirends.cz' : 'GoodFirends.jy');
    this.findTitle.active = isSearch;
    this.seach.active = !isSearch;
    this.blips.destroyChildren();
    if (!isSearch) this.reveal(players, SWEEPS);
  }

  goBackButtonClick(): void {
    AudioMng.running.playButton();
    // The hub listens for this action and redraws its friends, who may have changed while the
    // radar was open.
    Scut.send({ ActionId: 2039 });
    this.selectTypeBox.node.active = false;
    this.node.active = false;
  }

  protected override prepare(blip: Blip): void {
    blip.setName(blip.get_type().Name);
    blip.node.on('touchStart', () => this.meet(blip));
  }

  /**
   * The card is filled with the player first, then given the callback that its add button leads
   * to.
   */
  private meet(blip: Blip): void {
    const player = blip.get_type();
    const card = 'prefabs/playerHeaderBox';
    KovData.panelLoadFunc(this, card, 'initBoxContent', player);
    KovData.panelLoadFunc(this, card, 'addGoodFriendFunc', (Id) => this.invite(Id, blip));
  }

  /**
   * The blip goes before the server is asked, so the same blip cannot be tapped for a second
   * invitation. The toast comes only on an `ErrorCode` of 0.
   */
  private async invite(Id: number, blip: Blip): Promise<void> {
    if (blip.exists) blip.node.destroy();
    const { ErrorCode } = await Scut.ask({ ActionId: 2038, Id });
    if (ErrorCode !== 0 || !this.exists) return;
    const asked = [
      '邀请好友成功，请等待对方同意',
      '邀請好友成功，請等待對方同意',
      'Invited. Now it is up to them.',
    ] as const;
    toast(this, phrase(asked));
  }

  // The search

  select_find_type(): void {
    AudioMng.running.playButton();
    const { node } = this.selectTypeBox;
    node.active = !node.active;
  }

  private chooseType(type: number): void {
    this.selectType = type;
    this.selectLabel.text = type === 0 ? 'ID' : phrase('GoodFirends.nc');
    this.selectTypeBox.node.active = false;
  }

  /**
   * An empty field gives a hint and sends nothing. The typed text and the old blips stay until the
   * newest answer arrives, so an overtaken search clears neither.
   */
  okButton(): void {
    this.selectTypeBox.node.active = false;
    const { text } = this.editBox;
    if (text === '') {
      toast(this, phrase('GoodFirends.ts1'));
      return;
    }
    const isNewest = this.scans.begin();
    const UserIdNickName = Scut.Utils.encodeUtf8(text);
    Scut.send({ ActionId: 2063, SearchType: this.selectType, UserIdNickName }, ({ Items }) => {
      if (!isNewest() || !this.exists) return;
      this.editBox.text = '';
      this.blips.destroyChildren();
      this.place(Items);
      if (Items.length === 0) toast(this, phrase(['没有找到', '沒有找到', 'Nobody found']));
    });
  }
}
