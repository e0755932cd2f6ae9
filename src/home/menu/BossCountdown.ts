import { Component, clock, type DragonBones, type Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import { add0, getTimeFormat } from '../../core/CommonData/time';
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

/** Tells how long it takes until the world boss opens, and then until it closes. */
export class BossCountdown extends Component {
  openOrFinesh!: Label;
  time!: Label;
  dragonBones!: DragonBones;

  private phase: Phase = 'waiting';
  /** Seconds of each phase that are left. */
  private left = { waiting: 0, open: 0 };

  /** From what the home has said last. */
  begin(): void {
    const { _bossState, _timeforBossBattle, _timeforBossBattleEnd } = CommonData;
    this.phase = _bossState === 1 || _bossState === 3 ? 'waiting' : 'open';
    this.left = { waiting: _timeforBossBattle || usualWait(), open: _timeforBossBattleEnd || OPEN };
    this.dragonBones.path = 'allBones/btnBoss/btnBoss';
    this.dragonBones.play(this.phase === 'waiting' ? 'bossoff' : 'bosson', { loop: true });
    this.showTime();
    this.every(1, this.tick);
  }

  private tick(): void {
    const { left } = this;
    left[this.phase] -= 1;
    if (left[this.phase] <= 0) {
      const next = this.phase === 'waiting' ? 'open' : 'waiting';
      if (left[next] <= 0) {
        this.stopTimer(this.tick);
        this.time.text = shortTime(0);
        return;
      }
      this.phase = next;
      left[next] -= 1;
    }
    this.showTime();
  }

  private showTime(): void {
    const { phase } = this;
    const left = this.left[phase];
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
