import { Component, type Prefab, type ScrollView } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { RequestRecord } from '../../core/records';
import { hostId } from './host';
import { Choice, type jtSelectPetBox } from './lists/jtSelectPetBox';
import { petCarItem } from './petCarItem';
import type { AltarFriendRecord, AltarReply, AltarSeatItem } from './records';

type SeatRequest = RequestRecord<2079 | 2082 | 2083 | 2085 | 2121>;
type Tell = (altar: AltarReply) => void | Promise<void>;

/** The seats of the altar that shows, and all that changes them. */
export class SeatRow extends Component {
  scrollView!: ScrollView;
  petCarItem!: Prefab;
  box!: jtSelectPetBox;

  /** How many monsters pray. */
  guests = 0;
  /** Asks how things are: others may have been faster than the player. */
  whenRefused = (): void => {};
  /** Their altars stand otherwise after some changes. */
  showFriends = (_friends: readonly AltarFriendRecord[]): void => {};
  private readonly questions = new OneAtATime();
  /** The changes that wait for their answers. */
  private readonly underWay = new Set<string>();
  private readonly answers = new Latest();

  override onResize(): void {
    this.arrange();
  }

  initMonsterData(
    seats: readonly AltarSeatItem[],
    isOwn: boolean,
    count: number,
    toppled: readonly { SeatId: number }[],
  ): void {
    this.answers.forget();
    this.guests = seats.length;
    const me = CommonData._UserId ?? 0;
    const isGuest = seats.some(({ FriendId }) => FriendId === me);
    for (const seat of [...this.content.children]) seat.destroy();
    for (let SeatId = 1; SeatId <= count; SeatId += 1) {
      const seat = this.addSeat();
      const taken = seats.find((one) => one.SeatId === SeatId);
      const isToppled = !taken && toppled.some((one) => one.SeatId === SeatId);
      if (isToppled) seat.initAbandonedData({ SeatId });
      else seat.initData(taken ?? { SeatId }, isOwn, isGuest, !isOwn && taken?.EatList.includes(me));
    }
    this.arrange();
  }

  /**
   * Asks for a change on an altar, unless the same one is under way; settles with the answer. `tell` can show what has
   * happened before the seats show anew; a newer answer does not wait for that. `tellElsewhere` does so where the player
   * has left the altars.
   */
  async change(
    request: SeatRequest,
    tell: Tell = () => {},
    tellElsewhere: (altar: AltarReply) => void = () => {},
  ): Promise<void> {
    const key = JSON.stringify(request);
    if (this.underWay.has(key)) return;
    this.underWay.add(key);
    const { ErrorCode, Data } = await Scut.ask(request);
    this.underWay.delete(key);
    if (ErrorCode !== 0 && this.exists) this.whenRefused();
    if (ErrorCode !== 0 || !Data || !('AltarSeatItem' in Data)) return;
    if (!this.exists) return tellElsewhere(Data);
    // Where no other altar is named, it is the player's own.
    this.take(Data, Number(request.UserId ?? CommonData._UserId), tell);
  }

  /** Lets the player choose who is to pray on a free seat. */
  choosePet(seatId: number): void {
    const host = hostId();
    this.questions.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2080 });
      if (ErrorCode !== 0 || !this.exists || host !== hostId() || !('Items' in Data)) return;
      KovData._jtSetId = seatId;
      this.box.initData(Data.Items, Choice.monster);
    });
  }

  private async take(altar: AltarReply, host: number, tell: Tell): Promise<void> {
    if (altar.AltarFriendItems.length > 0) this.showFriends(altar.AltarFriendItems);
    // The player may have gone to another altar meanwhile.
    const isNewest = host === hostId() ? this.answers.begin() : () => false;
    await tell(altar);
    if (!isNewest()) return;
    const { AltarSeatItem: seats, AltarType, LeftSeat, NRSeatItem } = altar;
    this.initMonsterData(seats, AltarType !== 0, seats.length + LeftSeat.length, NRSeatItem);
  }

  private addSeat(): petCarItem {
    const node = this.petCarItem.create();
    this.content.add(node);
    const seat = node.need(petCarItem);
    seat.row = this;
    return seat;
  }

  /** In the middle, as long as there is room for all of them. */
  private arrange(): void {
    const { content } = this;
    const seats = content.children;
    const step = seats[0]?.width ?? 0;
    content.width = Math.max(this.node.width, seats.length * step);
    const middle = (seats.length - 1) / 2;
    for (const [at, seat] of seats.entries()) seat.x = content.width / 2 + (at - middle) * step;
  }

  private get content() {
    return this.scrollView.content!;
  }
}
