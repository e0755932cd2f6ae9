import { CommonData } from '../../../core/CommonData';
import { SwinfoBox } from './SwinfoBox';

/** In the tower each guard takes the same time. */
export class SwinfoBoxForTestTower extends SwinfoBox {
  protected override secondsOf(): number {
    return Number(CommonData.getConstantData('TowerMopUp.Time'));
  }
}
