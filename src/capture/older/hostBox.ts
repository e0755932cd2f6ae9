import { type Button, clock, type Label, type Node, type ProgressBar } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { ask } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import { toast } from '../../core/toast';
import type { ConquerorRecord } from '../../home/town/records';
import { rescueBattle } from '../../social/rescue.battle';
import { phrase } from '../../texts/phrases';
import { payIn } from '../../ui/boxes/pay-in';
import { revengeBattle } from '../revenge.battle';
import { challenge } from '../team/challenge';
import { RivalBox } from './RivalBox';

declare module '../../core/panels' {
  interface Panels {
    hostBox: hostBox;
  }
}

/** The captor of a friend: `Id` is who he is. */
type Captor = RivalRecord & { Id?: number };

const DAY = 86400;

/** Whoever holds the player captive, or a friend of his. */
export class hostBox extends RivalBox {
  /** What can be told about him. It is hidden until the server has said who he is. */
  card!: Node;
  /** For the player's own freedom, and for that of a friend. */
  type1!: Node;
  type2!: Node;
  fuchouButton!: Button;
  rescueButton!: Button;
  /** How much of the day is left. */
  gradeProgressBar!: ProgressBar;
  progressLabel!: Label;

  private host: Captor | null = null;
  private ransom: Pick<ConquerorRecord, 'RansomToolId' | 'Ransom'> | null = null;
  /** In milliseconds of the device's clock. */
  private dayEnd = 0;
  /** Whom the box is to show: the last call counts. */
  private readonly openings = new Latest();
  private readonly payments = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    CommonData._losebgScene = 3;
  }

  override onDisable(): void {
    this.openings.forget();
    this.stopTimer(this.countDown);
    super.onDisable();
  }

  /** The player's own conqueror, as the server knows him. */
  async initContent(): Promise<void> {
    this.show();
    const isNewest = this.openings.begin();
    this.card.active = false;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2034 });
    if (!isNewest()) return;
    if (ErrorCode !== 0) {
      this.close_button();
      return;
    }
    this.ransom = Data;
    this.fuchouButton.interactable = !Data.IsRevenge;
    this.meet(Data);
  }

  /** The captor of the friend whose home is shown. */
  initFriendContent(captor: Captor): void {
    this.show();
    this.openings.forget();
    this.ransom = null;
    this.rescueButton.interactable = Boolean(CommonData._firendisSlave);
    this.meet(captor);
  }

  private meet(host: Captor): void {
    this.host = host;
    this.card.active = true;
    this.type1.active = this.ransom !== null;
    this.type2.active = this.ransom === null;
    this.showRival(host);
    this.dayEnd = clock.date(clock.now()).setHours(23, 59, 59, 0);
    this.countDown();
    this.stopTimer(this.countDown);
    this.every(1, this.countDown);
  }

  private countDown(): void {
    const left = Math.floor((this.dayEnd - clock.now()) / 1000);
    this.gradeProgressBar.progress = Math.max(0, left) / DAY;
    this.progressLabel.text = CommonData.getTimeFormat(Math.max(0, left));
    if (left >= 0) return;
    this.close_button();
    Scut.send({ ActionId: 2001 });
  }

  // What the player can do

  /** Pays for the player's freedom what his conqueror asks. */
  firstButtonClick(): void {
    const { host, ransom } = this;
    if (!host || !ransom) return;
    AudioMng.running.playButton();
    if (ransom.RansomToolId === 0) {
      toast(this, phrase('AutoTrans.3dd4a10'));
      return;
    }
    const goods = CommonData.getCurrencyName(ransom.RansomToolId) ?? '';
    ask(this, CommonData.replaceStr(phrase(QUESTION), ransom.Ransom, goods), () => this.pay(host.UserId));
  }

  private pay(Id: number): void {
    this.payments.run(async () => {
      const { ErrorCode } = await payIn(this, Scut.ask({ ActionId: 2031, Id }));
      if (!this.exists) return;
      if (ErrorCode === 0) this.node.active = false;
      Scut.send({ ActionId: 2001 });
    });
  }

  /** Fights him for the player's own freedom, or for that of the friend. */
  thirdButtonClick(): void {
    if (!this.host) return;
    AudioMng.running.playButton();
    this.node.active = false;
    const Id = this.host.Id || this.host.UserId;
    if (this.ransom) challenge(this, { Id }, revengeBattle.type);
    else challenge(this, { Id }, rescueBattle.type, CommonData._defendUserId);
  }

  override onClose(): void {
    this.close_button();
  }

  close_button(): void {
    this.leave();
  }
}

const QUESTION = [
  '是否消耗{0}{1}，解除俘虏状态？',
  '是否消耗{0}{1}，解除俘虜狀態？',
  'Spend {0} {1} to end your captivity?',
] as const;
