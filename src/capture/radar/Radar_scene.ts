import type { Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { RivalRecord } from '../../core/records';
import { toast } from '../../core/toast';
import type { fight } from '../../social/radar/fight';
import { Radar } from '../../social/radar/Radar';
import { phrase } from '../../texts/phrases';
import { captureBattle } from '../capture.battle';
import type { RadarReply } from '../prison/records';
import { challenge } from '../team/challenge';

const HELP = 12;
/** Who loses a battle and goes to his monsters comes back here. */
const RETURN_CODE = 2;
/** The panel of the card that only says what it is about. */
const INFORMATION = 1;

/** Finds other players, whom the player can fight to take them captive. */
export class Radar_scene extends Radar<RivalRecord> {
  /** The tries left today. */
  countLabel!: Label;
  /** The places taken in the prison. */
  jianyuLabel!: Label;

  private readonly looks = new OneAtATime();
  /** When the player gets new tries. */
  private tomorrow = Number.POSITIVE_INFINITY;
  private readonly patience = new Patience();

  override onLoad(): void {
    super.onLoad();
    this.every(1, this.lookAtClock);
    this.lookAround();
  }

  /** Looks for others. */
  openRadar(): void {
    CommonData._ifClickRadar = 1;
    // A new day brings new tries, also while the radar waits for their number.
    if (CommonData._catchArray.LeftCount === 0 && CommonData.get_server_CurTime() < this.tomorrow) {
      toast(this, phrase('RadarScanning.ts1'));
      return;
    }
    this.lookAround();
  }

  /** Whom the last scan has found stays until the player looks for others. */
  private lookAround(): void {
    this.looks.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2024 });
      if (ErrorCode !== 0 || !this.exists) return;
      const known = CommonData._ifClickRadar === 1 ? undefined : CommonData._catchArray.Items;
      const Items = known ?? Data.Items;
      CommonData._ifClickRadar = 0;
      this.take(Data, Items);
      if (known) this.place(Items);
      else this.beginRadar(Items);
    });
  }

  private take({ CurPrison, LeftCount, MaxCount }: RadarReply, Items?: RivalRecord[]): void {
    CommonData._catchArray = { CurPrison, Items, LeftCount, MaxCount };
    this.countLabel.text = `${LeftCount}/${MaxCount}`;
    this.jianyuLabel.text = `${CurPrison}/${CommonData._fengbeiLevel}`;
    this.tomorrow = CommonData.nextDay();
  }

  /** Nobody waits for the new tries, and those whom the radar has found stay. */
  private async lookAtClock(): Promise<void> {
    if (!this.patience.isOver(this.tomorrow)) return;
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2024 }, { isAwaited: false });
    // Without tries the server's day has not begun yet.
    if (ErrorCode === 0 && this.exists && Data.LeftCount > 0) this.take(Data, CommonData._catchArray.Items);
  }

  private beginRadar(found: readonly RivalRecord[]): void {
    CommonData._losebgScene = RETURN_CODE;
    this.reveal(found, found.length > 0 ? undefined : 1);
  }

  protected override prepare(blip: fight<RivalRecord>): void {
    const rival = blip.get_type();
    blip.setName(rival.Name);
    blip.node.on('touchEnd', () => this.meet(rival));
  }

  private meet(rival: RivalRecord): void {
    const card = 'prefabs/hostToolBox';
    KovData.panelLoadFunc(this, card, 'initData', phrase('RadarScanning.lzxx'), rival, INFORMATION);
    KovData.panelLoadFunc(this, card, 'set_btn_count', [phrase('RadarScanning.kz')]);
    KovData.panelLoadFunc(this, card, 'set_all_btn_func', [
      () => {
        KovData.panelLoadFunc(this, card, 'close_btn');
        challenge(this, { Id: rival.UserId }, captureBattle.type);
      },
    ]);
  }

  open_info_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, HELP);
  }

  close_btn(): void {
    CommonData._losebgType = 0;
    CommonData._losebgScene = 0;
    CommonData.openScene('Home_tribal_scene');
  }
}
