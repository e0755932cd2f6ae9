import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import type { RivalRecord } from '../../core/records';
import { captureBattle } from '../capture.battle';
import { challenge } from '../team/challenge';
import { RivalBox } from './RivalBox';

declare module '../../core/panels' {
  interface Panels {
    enemyBox: enemyBox;
  }
}

/** Somebody whom the player has found, and can fight to make him his captive. */
export class enemyBox extends RivalBox {
  private enemy = 0;

  initData(enemy: RivalRecord): void {
    this.show();
    this.enemy = enemy.UserId;
    CommonData.setDefendUserId(enemy.UserId);
    this.showRival(enemy);
  }

  gotoFight(): void {
    AudioMng.running.playButton();
    this.node.active = false;
    challenge(this, { Id: this.enemy }, captureBattle.type);
  }

  closeButton(): void {
    this.leave();
  }
}
