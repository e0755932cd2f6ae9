import { Component } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { monsterItem } from '../../core/tables/ids';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { payIn } from '../../ui/boxes/pay-in';
import { celebrate } from '../../ui/rewards/celebrate';
import type { cMosterScene } from './cMosterScene';
import type { MonsterRadar } from './MonsterRadar';
import { type RadarKind, radars } from './radars';
import type { RadarDrawReply } from './records';

/** Offers one scan or ten with the chosen radar. */
export class notice extends Component {
  scene!: cMosterScene;
  monsterRadar!: MonsterRadar;

  private readonly requests = new OneAtATime();

  override onLoad(): void {
    this.node.on('touchEnd', () => this.close());
  }

  override onDisable(): void {
    this.showSigns(0);
  }

  /** The radar whose signs stand beside the prices. */
  get radar(): RadarKind | undefined {
    return radars.find(({ marker }) => this.node.at(`one/${marker}`).active);
  }

  open(kind: number): void {
    this.node.active = true;
    this.showSigns(kind);
  }

  close(): void {
    AudioMng.running.playButton();
    this.onClose();
  }

  onClose(): void {
    this.node.active = false;
  }

  clickOnceButton(): void {
    this.scan(1);
  }

  clickTenButton(): void {
    this.scan(10);
  }

  private showSigns(chosen: number): void {
    for (const { kind, marker } of radars) {
      for (const scans of ['one', 'ten']) this.node.at(`${scans}/${marker}`).active = kind === chosen;
    }
  }

  private scan(Count: number): void {
    const { radar } = this;
    if (!radar) return;
    const price = Count === 1 ? radar.once : radar.tenTimes;
    if ((this.scene.get_user_info()?.[radar.purse] ?? 0) < price) {
      toast(this, phrase(radar.shortage));
      return;
    }
    this.requests.run(async () => {
      const { ErrorCode, Data } = await payIn(this, Scut.ask({ ActionId: 2020, Type: radar.kind, Count }));
      if (ErrorCode !== 0 || !('Items' in Data)) return;
      if (this.exists) this.present(Data, radar.bringsLuck);
      else
        celebrate(
          this,
          Data.Items.map(({ MonsterId, Star }) => ({ Id: monsterItem(MonsterId, Star) })),
        );
    });
  }

  private async present({ Items, Player }: RadarDrawReply, bringsLuck: boolean): Promise<void> {
    this.node.active = false;
    this.scene.set_user_info(Player);
    await this.monsterRadar.beginRadar(Items, bringsLuck);
    // It may tell of more power, and that lies over all else for a moment.
    CommonData.setPlayerInfo(Player);
  }
}
