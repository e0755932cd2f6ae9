import type { Label, ProgressBar, Spine } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import { phrase } from '../../../texts/phrases';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { BossHurtEntry, StationBossInfo } from '../records';
import type { jishaLayer } from './jishaLayer';
import type { rankLayer } from './rankLayer';

/** What one has done to the boss. */
export interface RankedHurt extends BossHurtEntry {
  /** The share of his whole life, as it is shown. */
  Percent: string;
}

/** Below this share of his life nobody sees how much is left. */
const BADLY_HURT = 0.2;

/** The legion's boss, and who has hurt him most. */
export class bossInfoLayer extends ListLayer<RankedHurt> {
  timeLabel!: Label;
  hpProgressBar!: ProgressBar;
  /** Percent. */
  hpLable!: Label;
  bagLoad!: Label;
  rankLayer!: rankLayer;
  jishaLayer!: jishaLayer;
  bossSp!: Spine;

  private boss: (StationBossInfo & { RankId: number }) | null = null;
  private readonly attacks = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.every(1, () => this.showTime());
  }

  /** What it has opened closes with it: an attack may be refused while the player looks at the rewards. */
  override onDisable(): void {
    this.rankLayer.node.active = false;
    this.jishaLayer.node.active = false;
  }

  initData(boss: StationBossInfo): void {
    const own = boss.Items.findIndex(({ Type }) => Type === 1);
    this.boss = { ...boss, RankId: own < 0 ? -1 : own + 1 };
    this.showHealth(boss);
    KovData._set_loader_monsterSpine(this.bossSp, boss.BossId, 'wait', true);
    this.showTime();
    this.setAllMonster(boss.Items.map((entry) => ({ ...entry, Percent: percentOf(entry.Damage / boss.Hp) })));
  }

  private showHealth({ CurHp, Hp }: StationBossInfo): void {
    const left = CurHp / Hp;
    const isBadlyHurt = left <= BADLY_HURT;
    this.bagLoad.text = isBadlyHurt ? phrase(['重伤', '重傷', 'Badly wounded']) : `${CurHp}/${Hp}`;
    this.hpLable.node.active = !isBadlyHurt;
    this.hpLable.text = percentOf(left);
    this.hpProgressBar.progress = isBadlyHurt ? BADLY_HURT : left;
  }

  private showTime(): void {
    if (!this.boss) return;
    const { LastTimeStamp } = this.boss;
    this.timeLabel.text =
      LastTimeStamp > CommonData.get_server_CurTime()
        ? CommonData.getTimeFormate(LastTimeStamp) + phrase('AutoTrans.3dc06e0')
        : phrase(['已经离开', '已經離開', 'He has left']);
  }

  onClickRankBtn(): void {
    if (!this.boss) return;
    AudioMng.running.playButton();
    this.rankLayer.node.active = true;
    this.rankLayer.initData(this.boss);
  }

  onClickKillBtn(): void {
    this.showReward(1);
  }

  onClickEndKillBtn(): void {
    this.showReward(2);
  }

  private showReward(kind: 1 | 2): void {
    AudioMng.running.playButton();
    this.jishaLayer.node.active = true;
    this.jishaLayer.initData(kind);
  }

  /** The scene has the player choose his team. */
  onClickActBtn(): void {
    AudioMng.running.playButton();
    this.attacks.run(() => Scut.sendFrom(this, { ActionId: 2066, Type: 1 }));
  }
}

function percentOf(share: number): string {
  return `${(100 * share).toFixed(2)}%`;
}
