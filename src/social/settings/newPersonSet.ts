import type { Label, Toggle } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { noticeSwitch } from './noticeSwitch';
import {
  areEffectsOn,
  askNotices,
  isMusicOn,
  type NoticeFlags,
  setEffects,
  setMusic,
  switchNotice,
} from './preferences';

declare module '../../core/panels' {
  interface Panels {
    newPersonSet: newPersonSet;
  }
}

/** What the player wants to hear, and of what he wants to be told. */
export class newPersonSet extends LayerCommon {
  /** Music and sound effects. */
  choose1!: Toggle;
  choose2!: Toggle;
  /** Stamina to claim, and news of captives. */
  notice1!: noticeSwitch;
  notice2!: noticeSwitch;
  UserId!: Label;

  private readonly changes = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.changes.run(async () => this.showNotices(await askNotices()));
  }

  initData(): void {
    this.UserId.text = `ID:${CommonData.getPlayerInfo()?.UserId ?? ''}`;
  }

  override onEnable(): void {
    this.choose1.on = isMusicOn();
    this.choose2.on = areEffectsOn();
  }

  onChoose1Click(): void {
    AudioMng.running.playButton();
    setMusic(this.choose1.on);
  }

  onChoose2Click(): void {
    AudioMng.running.playButton();
    setEffects(this.choose2.on);
  }

  onNotice1Click(): void {
    this.change('Meal');
  }

  onNotice2Click(): void {
    this.change('Slave');
  }

  private change(name: keyof NoticeFlags): void {
    this.changes.run(async () => {
      AudioMng.running.playButton();
      await this.showNotices(await switchNotice(name));
    });
  }

  private async showNotices(flags: NoticeFlags | null): Promise<void> {
    if (!flags || !this.exists) return;
    await Promise.all([this.notice1.show(flags.Meal), this.notice2.show(flags.Slave)]);
  }
}
