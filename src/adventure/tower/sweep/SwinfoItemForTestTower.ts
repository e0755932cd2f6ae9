import { phrase } from '../../../texts/phrases';
import { SwinfoItem } from './SwinfoItem';

/** In the tower all ways, and all guards, are alike. */
export class SwinfoItemForTestTower extends SwinfoItem {
  protected override wayStr(): string {
    return phrase('TestTowerScene.text1');
  }

  protected override eventStr(): string {
    return phrase('TestTowerScene.text2');
  }
}
