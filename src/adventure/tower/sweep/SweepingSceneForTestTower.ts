import { isSceneEnding } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import type { PlayerRecord } from '../../../core/records';
import type { beginNodeForTestTower } from './beginNodeForTestTower';
import { SweepingScene } from './SweepingScene';

/** Sends a team up the tower, up to ten times in a row. */
export class SweepingSceneForTestTower extends SweepingScene {
  beginNode!: beginNodeForTestTower;

  /** The floors may look different now. */
  override onDisable(): void {
    if (!isSceneEnding()) Scut.send({ ActionId: 2061 });
  }

  protected override get fields() {
    return { Type: 1 };
  }

  protected override get startFields() {
    return { Type: this.times, Count: 1 };
  }

  protected override get gainFields() {
    return { Type: 1, Count: 1 };
  }

  protected override get times(): number {
    return this.beginNode._time;
  }

  /** There are no bars here. */
  protected override showPlayer(player: PlayerRecord): void {
    CommonData.setPlayerInfo(player);
  }
}
