import { animate, Component, type Node, type Spine, scenes, stopMotions, to } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { BuildingInfo, GameReplies } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { refreshBars } from '../../../ui/UIControls/bars';

/** Above the town, and on its square. */
const SKY = 700;
const SQUARE = 130;

/** Seconds for the way from one to the other. */
const FLIGHT = 5;

/** Brings the day's stamina of the monthly card. He comes once, and has gone when the day ends. */
export class getTili extends Component {
  bone!: Spine;
  /** What he offers. */
  tili!: Node;

  private readonly taking = new OneAtATime();

  /** He is in the town, or was, as long as his node shows. */
  async show_mc({ MCEndTimeStamp, TimeStamp }: BuildingInfo): Promise<void> {
    if (this.node.active) return;
    this.node.y = SKY;
    this.node.active = true;
    this.bone.play('animation1', { loop: true });
    this.after(MCEndTimeStamp - TimeStamp, this.go_out);
    await animate(this.node, to(FLIGHT, { y: SQUARE }, 'sineOut'));
    this.tili.active = true;
  }

  get_tili_btn(): void {
    this.taking.run(async () => {
      const { ErrorCode } = await Scut.send({ ActionId: 2094 }, (gift) => this.take(gift));
      if (ErrorCode !== 0 && this.exists) await this.checkOffer();
    });
  }

  /** Whoever has gone to another scene meanwhile reads it there. */
  private take({ Player, GetSp }: GameReplies[2094]): void {
    toast(scenes.running, CommonData.replaceStr(phrase('AutoTrans.D3e93938'), GetSp));
    refreshBars(Player);
    if (this.exists) this.go_out();
  }

  /** The player may have got it already. */
  private async checkOffer(): Promise<void> {
    const { ErrorCode, Data: home } = await Scut.send({ ActionId: 2001 });
    if (ErrorCode === 0 && !home.IsMCGet && this.exists) this.go_out();
  }

  private go_out(): void {
    this.stopTimer(this.go_out);
    this.tili.active = false;
    this.bone.play('animation2', { loop: true });
    stopMotions(this.node);
    animate(this.node, to(FLIGHT, { y: SKY }, 'sineIn'));
  }
}
