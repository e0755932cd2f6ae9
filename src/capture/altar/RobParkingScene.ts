import { Component, type Label, type Node, type ScrollView, type Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import type { chatRecordBox } from '../../social/records/chatRecordBox';
import { phrase } from '../../texts/phrases';
import { showHead } from '../../ui/cells/refill';
import { BoxRow } from '../../ui/lists/BoxRow';
import type { FriendListNode } from '../../ui/lists/FriendListNode';
import { LongList } from '../../ui/lists/LongList';
import type { AltarOffering } from './AltarOffering';
import { type Host, hostId, idOf } from './host';
import { Choice, type jtSelectPetBox } from './lists/jtSelectPetBox';
import type { AltarFriendRecord, AltarMonsterRecord, AltarOwner, AltarReply, AltarSeatItem } from './records';
import type { SeatRow } from './SeatRow';

const HELP = 11;

/** Others come and go. After so many seconds the altar is asked for again. */
const FRESH = 600;

/**
 * Players' monsters pray here. On his own altar the player puts offerings, which yield more the more monsters pray; on
 * those of his friends he places monsters of his own and feeds others.
 */
export class RobParkingScene extends Component {
  seats!: SeatRow;
  offering!: AltarOffering;

  // Whose altar it is
  playerHeader!: Sprite;
  playerLevel!: Label;
  playerName!: Label;
  /** Leads back to the player's own. */
  myJTBtn!: Node;
  /** What has happened, which only the host hears, and where his monsters pray. */
  messageInfoBtn: Node[] = [];

  // The side panel
  friendListBox!: FriendListNode;
  firendScrollView!: ScrollView;
  friendJT!: Node;

  jtSelectPetBox!: jtSelectPetBox;
  chatRecordBox!: chatRecordBox;

  private friends: readonly AltarFriendRecord[] = [];
  private friendRows: LongList | null = null;
  private readonly visits = new Latest();
  private readonly questions = new OneAtATime();
  /** When the altar that shows was as it shows. */
  private time = Number.POSITIVE_INFINITY;
  private patience = new Patience();

  override onLoad(): void {
    // The last visit may have ended elsewhere.
    KovData._jtFirendSitem = null;
    this.seats.whenRefused = () => this.refresh();
    this.seats.showFriends = (friends) => this.initFriendData(friends, hostId());
    this.every(1, this.lookAtClock);
    AudioMng.running.playMusic();
    this.visit(null);
  }

  // Which altar shows

  /** Goes to somebody's altar; null is the player's own. */
  async visit(host: Host | null): Promise<void> {
    const isWanted = this.visits.begin();
    const { altar } = await askAltar(host);
    if (!this.exists || !isWanted()) return;
    if (altar) this.show(altar, host);
    // Where nothing shows yet, the player can ask again.
    else if (!this.friendRows) this.myJTBtn.active = true;
    // He may be a friend no longer.
    else if (host) this.refresh();
  }

  goToMySelfJT(): void {
    AudioMng.running.playButton();
    this.visit(null);
  }

  /** Brings the altar up to date, unless the player goes to another one meanwhile. Who was shown out is at home. */
  async refresh({ isAwaited = true } = {}): Promise<void> {
    const host = KovData._jtFirendSitem ?? null;
    const { code, altar } = await askAltar(host, { isAwaited, showErrors: host !== null });
    if (!this.exists || idOf(host) !== hostId()) return;
    if (altar) this.show(altar, host);
    // Only the server shows him out.
    else if (host && code > 0) this.visit(null);
    // What shows may be old: it is asked for again soon.
    else this.time = 0;
  }

  /** Nobody waits for this. */
  private lookAtClock(): void {
    const moment = Math.min(this.offering.end, this.time + FRESH);
    if (this.patience.isOver(moment)) this.refresh({ isAwaited: false });
  }

  private show(altar: AltarReply, host: Host | null): void {
    this.time = CommonData.get_server_CurTime();
    if (idOf(host) !== hostId()) {
      this.patience = new Patience();
      this.seats.scrollView.scrollToLeft();
      // What it offers was for the other altar.
      if (this.jtSelectPetBox.node.active) this.jtSelectPetBox.close_box();
    }
    const isOwn = altar.AltarType !== 0;
    KovData._jtFirendSitem = isOwn ? null : host;
    this.myJTBtn.active = !isOwn;
    this.messageInfoBtn[0]!.active = isOwn;
    const { AltarSeatItem, NRSeatItem, LeftSeat } = altar;
    const all = AltarSeatItem.length + LeftSeat.length;
    const count = isOwn ? (KovData._jtMaxitem ?? all) : all;
    this.initMonsterData(AltarSeatItem, altar.AltarType, count, NRSeatItem);
    this.initFriendData(altar.AltarFriendItems, isOwn ? null : hostId());
    if (altar.Player) this.initPlayerInfo(altar.Player);
    this.initArtifact(altar.SQItem, altar.AltarType);
  }

  initMonsterData(
    seats: readonly AltarSeatItem[],
    altarType: number,
    count: number,
    toppled: readonly { SeatId: number }[],
  ): void {
    this.seats.initMonsterData(seats, altarType !== 0, count, toppled);
  }

  initPlayerInfo(owner: AltarOwner): void {
    showHead(this.playerHeader, owner);
    this.playerLevel.text = owner.Level;
    this.playerName.text = owner.NickName || owner.Name || '';
  }

  initArtifact(offerings: AltarReply['SQItem'], altarType: number): void {
    this.offering.initArtifact(offerings, altarType !== 0);
  }

  // Friends

  /** The friend with this id is the one whose altar shows. */
  initFriendData(friends: readonly AltarFriendRecord[], selected: number | null): void {
    const marked = friends.map((friend) => ({ ...friend, isSelect: friend.Id === selected }));
    this.friends = CommonData._isNeedGuid ? marked : marked.toSorted(byOffering);
    this.friendRows ??= new LongList(
      { scrollView: this.firendScrollView, spawnCount: 6, spacing: 10, bufferZone: 400 },
      this.friendJT,
      (row, index) => row.need<BoxRow<AltarFriendRecord>>(BoxRow).updataItem(index, this.friends[index]!),
    );
    this.friendRows.show(friends.length);
  }

  clickChilunButton(): void {
    AudioMng.running.playButton();
    this.friendListBox.onClickMove();
  }

  // Buttons

  addArtifact(): void {
    AudioMng.running.playButton();
    if (this.offering.isThere) return;
    if (KovData._jtFirendSitem) {
      toast(
        this,
        phrase([
          '只有主人才能在这里供奉',
          '只有主人才能在這裡供奉',
          'Only the host can put an offering here',
        ]),
      );
      return;
    }
    this.questions.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2077 });
      if (ErrorCode !== 0 || !this.exists || KovData._jtFirendSitem || !('SQItems' in Data)) return;
      this.jtSelectPetBox.initData(Data.SQItems, Choice.offering);
    });
  }

  click_wenHao_btn(): void {
    AudioMng.running.playButton();
    this.questions.run(async () => {
      const host = hostId();
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2097, UserId: host });
      if (ErrorCode !== 0 || !this.exists || host !== hostId()) return;
      this.jtSelectPetBox.initData(Data.Items as AltarMonsterRecord[], Choice.prayer);
    });
  }

  openMassageBox(): void {
    AudioMng.running.playButton();
    this.questions.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2084 });
      if (ErrorCode === 0 && this.exists && 'Items' in Data) this.chatRecordBox.initData(Data.Items);
    });
  }

  open_info_box(): void {
    AudioMng.running.playButton();
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, HELP);
  }

  goToMyHome(): void {
    AudioMng.running.playButton();
    CommonData.onShowNextScene('Home_tribal_scene');
  }
}

async function askAltar(
  host: Host | null,
  options = { isAwaited: true, showErrors: true },
): Promise<{ code: number; altar: AltarReply | null }> {
  const UserId = idOf(host);
  const isOwn = UserId === idOf(null);
  const { ErrorCode, Data } = await (isOwn
    ? Scut.ask({ ActionId: 2071 }, options)
    : Scut.ask({ ActionId: 2081, UserId }, options));
  const isAltar = ErrorCode === 0 && typeof Data === 'object' && 'AltarType' in Data;
  return { code: ErrorCode, altar: isAltar ? Data : null };
}

/** Those with an offering come first. */
function byOffering(one: AltarFriendRecord, other: AltarFriendRecord): number {
  return other.IsSQ - one.IsSQ || other.Level - one.Level;
}
