import { Component, clock, type DragonBones, type Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { add0, getTimeFormat } from '../../core/CommonData/time';
import { Patience } from '../../core/common/Patience';
import { Scut } from '../../core/net/Scut';
import type { BuildingInfo } from '../../core/records';
import { phrase } from '../../texts/phrases';

type Phase = 'waiting' | 'open';

/** How long the boss is open when the server has not said it, in seconds. */
const OPEN = 7200;
/** From so many seconds before the end the time is red. */
const LAST_CALL = 300;

const looks = {
  waiting: { color: '#ffc13d', outlineColor: '#7b452b' },
  open: { color: '#81ff3d', outlineColor: '#0d4008' },
  lastCall: { color: '#cb2d2d', outlineColor: '#49141a' },
} as const;

/** Keeps what the home has said of the world boss. */
export function keepBossHours({ BossState, BossLeftTime, BossEndTime }: BuildingInfo): void {
  CommonData._bossState = BossState;
  CommonData._timeforBossBattle = BossLeftTime;
  CommonData._timeforBossBattleEnd = BossEndTime;
}

/** Tells how long it takes until the world boss opens, and then until it closes. */
export class BossCountdown extends Component {
  openOrFinesh!: Label;
  time!: Label;
  dragonBones!: DragonBones;

  private phase: Phase = 'waiting';
  /** The server times at which the phases end, this one and the one after it. */
  private ends = { waiting: 0, open: 0 };
  private readonly patience = new Patience();

  /** From what the home has said last. */
  begin(): void {
    const { _bossState, _timeforBossBattle, _timeforBossBattleEnd } = CommonData;
    const now = CommonData.get_server_CurTime();
    const waiting = _timeforBossBattle || usualWait();
    const open = _timeforBossBattleEnd || OPEN;
    // The second in which one phase ends is the first of the other.
    const both = now + waiting + open - 1;
    this.phase = _bossState === 1 || _bossState === 3 ? 'waiting' : 'open';
    this.ends =
      this.phase === 'waiting' ? { waiting: now + waiting, open: both } : { waiting: both, open: now + open };
    this.dragonBones.path = 'allBones/btnBoss/btnBoss';
    this.dragonBones.play(this.phase === 'waiting' ? 'bossoff' : 'bosson', { loop: true });
    this.showTime();
    this.every(1, this.tick);
  }

  private tick(): void {
    const now = CommonData.get_server_CurTime();
    const next = this.phase === 'waiting' ? 'open' : 'waiting';
    if (this.ends[this.phase] <= now && now < this.ends[next]) this.phase = next;
    this.showTime();
    if (this.patience.isOver(Math.max(this.ends.waiting, this.ends.open), now)) this.ask();
  }

  /** Of what comes after both phases only the server knows. */
  private async ask(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2001 }, { isAwaited: false });
    if (ErrorCode !== 0) return;
    keepBossHours(Data);
    if (this.exists) this.begin();
  }

  private showTime(): void {
    const { phase } = this;
    const left = CommonData.secondsUntil(this.ends[phase]);
    const look = looks[phase === 'open' && left <= LAST_CALL ? 'lastCall' : phase];
    for (const label of [this.openOrFinesh, this.time]) Object.assign(label, look);
    this.openOrFinesh.text = phrase(phase === 'waiting' ? 'WorldBoss.start' : 'WorldBoss.end');
    this.time.text = left < 60 ? shortTime(left) : getTimeFormat(left);
  }
}

function shortTime(seconds: number): string {
  return `00 :00 :${add0(seconds)}`;
}

/** The boss opens at about the same hours every day. */
function usualWait(): number {
  const hour = clock.date(CommonData.get_server_CurTime() * 1000).getHours();
  return hour >= 13 ? 21_600 : 50_400;
}
