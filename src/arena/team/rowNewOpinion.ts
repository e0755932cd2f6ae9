import type { Label, Sprite } from '#engine';
import type { PetRecord } from '../../core/records';
import { showPicture } from '../../ui/cells/refill';
import { type Enemy, rowOpinion } from './rowOpinion';

declare module '../../core/panels' {
  interface Panels {
    rowNewOpinion: rowNewOpinion;
  }
}

/** It also tells who leads the enemies. */
export class rowNewOpinion extends rowOpinion {
  enemyName!: Label;
  enemyLevel!: Label;
  enemyHead!: Sprite;

  initContent2(
    pets: readonly PetRecord[],
    saveList: readonly number[],
    enemies: readonly Enemy[],
    hidesTitle: boolean,
    countsHealth: boolean,
    _isYb?: boolean,
  ): void {
    this.initContent(pets, saveList, enemies, hidesTitle, countsHealth);
  }

  enemyBattleEffectiveness(name: string, head: string, level: number, _reply?: unknown): void {
    this.enemyName.text = name;
    this.enemyLevel.text = `Lv.${level}`;
    showPicture(this.enemyHead, head);
  }
}
