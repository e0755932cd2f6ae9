import {
  animate,
  Component,
  type DragonBones,
  type Label,
  type Node,
  type ProgressBar,
  type Sprite,
  to,
  wait,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { ask } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { RequestRecord } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { showHead } from '../../ui/cells/refill';
import { celebrate } from '../../ui/rewards/celebrate';
import { hostId } from './host';
import type { AltarReply, AltarSeatItem } from './records';
import type { SeatRow } from './SeatRow';

const EFFECTS = 'allBones/carTX';

/** What a tap can do, in the order of its icons. Each is a method below. */
const actions = ['expel', 'feed', 'place', 'restore', 'takeBack'] as const;
type Action = (typeof actions)[number];

/** Where the pedestal stands, whole and broken. */
const [PEDESTAL, RUIN] = [-46, -101];

/** Where a monster lies whose seat has toppled, and how many seconds it takes to fall, and to lie there. */
const [GROUND, FALL, REST] = [-88, 0.4, 0.8];

/** So many meals are too much for a seat. */
const FILLING = 3;

/** What whoever topples a seat gets of the sun that was made there. */
const SHARE = 0.2;

/** In seconds. */
const REPAIR = 10;

/** A seat of an altar, with the monster that prays there, and with what the player can do about it. */
export class petCarItem extends Component {
  monster!: DragonBones;
  /** Holds the monster and all that is told of it. */
  hiddenNode!: Node;
  countLabel!: Label;
  levelLabel!: Label;
  nameLabel!: Label;
  header!: Sprite;
  /** The icon, on a ground with an arrow to its left or below it. */
  spIconBG!: Node;
  spIcon!: Sprite;
  spIconSpriteFrame: string[] = [];
  rowLeft!: Node;
  rowDown!: Node;
  progressBar!: ProgressBar;
  /** Whole, and broken. */
  taizi!: Sprite;
  taiziSpriteFrame: string[] = [];
  /** Shows how a seat topples, and how it is restored. */
  bone!: DragonBones;

  row!: SeatRow;
  private seatId = 0;
  private guest: AltarSeatItem | null = null;
  private action: Action | null = null;

  initData(seat: AltarSeatItem | { SeatId: number }, isOwn: boolean, isGuest: boolean, hasFed = false): void {
    this.seatId = seat.SeatId;
    this.guest = 'Name' in seat && seat.Name ? seat : null;
    this.showPedestal(0, PEDESTAL);
    this.hiddenNode.active = this.guest !== null;
    if (this.guest) this.showGuest(this.guest, isOwn, hasFed);
    else this.offer(isOwn || isGuest ? null : 'place');
  }

  /** It has toppled. */
  initAbandonedData({ SeatId }: { SeatId: number }): void {
    this.seatId = SeatId;
    this.showPedestal(1, RUIN);
    this.hiddenNode.active = false;
    this.offer('restore');
  }

  click_icon(): void {
    AudioMng.running.playButton();
    if (this.action) this[this.action]();
  }

  // Looks

  private showPedestal(frame: 0 | 1, y: number): void {
    this.taizi.image = this.taiziSpriteFrame[frame]!;
    this.taizi.node.y = y;
    this.progressBar.node.active = false;
  }

  private showGuest(guest: AltarSeatItem, isOwn: boolean, hasFed: boolean): void {
    const { MonsterId, EatCount } = guest;
    showHead(this.header, guest);
    const kind = tables.MonsterData[MonsterId]?.boneid ?? MonsterId;
    KovData._set_loader_dragonBones(this.monster, `monster/${kind}`, 'wait', true);
    this.monster.node.scale = 0.8 + 0.2 * EatCount;
    this.countLabel.text = guest.Produce;
    this.levelLabel.text = `Lv.${guest.Level}`;
    this.nameLabel.text = guest.Name;
    this.offer(actionFor(guest, isOwn, hasFed), 95, 80 + 10 * EatCount);
  }

  private offer(action: Action | null, x = 0, y = 80): void {
    this.action = action;
    this.spIconBG.active = action !== null;
    if (!action) return;
    this.spIcon.image = this.spIconSpriteFrame[actions.indexOf(action)]!;
    this.spIconBG.moveTo(x, y);
    this.rowLeft.active = x > 0;
    this.rowDown.active = x === 0;
  }

  // What a tap does

  private expel(): void {
    const request = { ActionId: 2083, Id: this.guest!.Id } as const;
    this.askWhether('prefab.ts26', request, () => toast(this.row, phrase('prefab.ts25')));
  }

  private takeBack(): void {
    const request = { ActionId: 2121, Id: this.guest!.Id, UserId: hostId() } as const;
    this.askWhether('prefab.ts27', request);
  }

  private askWhether(
    question: 'prefab.ts26' | 'prefab.ts27',
    request: RequestRecord<2083 | 2121>,
    tell?: () => void,
  ): void {
    const { row } = this;
    ask(row, phrase(question), () => row.change(request, tell));
  }

  private feed(): void {
    const { row, seatId } = this;
    const { Id, Produce } = this.guest!;
    const share = Math.floor(SHARE * Produce);
    const hasToppled = (altar: AltarReply): boolean =>
      altar.NRSeatItem.some(({ SeatId }) => SeatId === seatId);
    const tell = async (altar: AltarReply): Promise<void> => {
      const isToppled = hasToppled(altar);
      if (isToppled) {
        this.topple();
        // The seats may show anew before this one lies there; the player hears of his share in any case.
        await animate(row, wait(FALL + REST));
      }
      const fed = altar.AltarSeatItem.find((seat) => seat.Id === Id);
      const text = isToppled
        ? CommonData.replaceStr(phrase('RobParkingScene.ts8'), share)
        : CommonData.replaceStr(phrase('RobParkingScene.ts7'), FILLING - (fed?.EatCount ?? 1));
      KovData.panelLoadFunc(row, 'prefabs/PromptBox', 'AccordingContent', 2);
      KovData.panelLoadFunc(row, 'prefabs/PromptBox', 'textType', 4, text);
      KovData.panelLoadFunc(row, 'prefabs/PromptBox', 'set_cancel_func', null);
    };
    row.change({ ActionId: 2082, SeatId: seatId, UserId: hostId(), Id }, tell, (altar) => {
      if (hasToppled(altar)) celebrate(row, [{ Id: ItemId.sun, Count: share }]);
    });
  }

  private topple(): void {
    if (!this.exists) return;
    AudioMng.running.playdaota();
    this.spIconBG.active = false;
    this.taizi.node.active = false;
    KovData._set_loader_dragonBones(this.bone, EFFECTS, 'daota', false);
    animate(this.monster.node, to(FALL, { y: GROUND }, 'quadIn'));
  }

  private restore(): void {
    const request = { ActionId: 2085, SeatId: this.seatId, UserId: hostId() } as const;
    this.row.change(request, () => {
      AudioMng.running.playReward();
      return this.exists ? this.rise() : undefined;
    });
  }

  private async rise(): Promise<void> {
    const { progressBar, bone } = this;
    this.spIconBG.active = false;
    progressBar.node.active = true;
    progressBar.progress = 0;
    await animate(progressBar, to(REPAIR, { progress: 1 }));
    progressBar.node.active = false;
    this.taizi.node.active = false;
    await new Promise<void>((done) => {
      KovData._set_loader_dragonBones_listen(bone, EFFECTS, 'huifu', done);
    });
  }

  private place(): void {
    this.row.choosePet(this.seatId);
  }
}

function actionFor(guest: AltarSeatItem, isOwn: boolean, hasFed: boolean): Action | null {
  if (isOwn) return 'expel';
  if (guest.FriendId === CommonData._UserId) return 'takeBack';
  return guest.IsEat && !hasFed ? 'feed' : null;
}
