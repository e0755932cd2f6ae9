import { Component, type Label } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';

/** Counts down to the next point of stamina, and to the last one. */
export class StaminaCountdown extends Component {
  onePower!: Label;
  allPower!: Label;

  private player: PlayerRecord | null = null;

  override onLoad(): void {
    this.every(1, this.refresh);
  }

  override onEnable(): void {
    this.refresh();
  }

  show(player: PlayerRecord): void {
    this.player = player;
    this.refresh();
  }

  private refresh(): void {
    const [next, last] = this.player ? CommonData.staminaTimes(this.player) : [0, 0];
    this.onePower.text = phrase('playerInfomation.ts3') + CommonData.getTimeFormate(next);
    this.allPower.text = phrase('playerInfomation.ts4') + CommonData.getTimeFormate(last);
  }
}
