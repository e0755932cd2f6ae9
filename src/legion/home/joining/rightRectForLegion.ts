import { phrase } from '../../../texts/phrases';
import { leftRect } from '../../../ui/lists/leftRect';

/** To join a legion, or to found one. */
export class rightRectForLegion extends leftRect {
  override onLoad(): void {
    this.namelist = [phrase('associationScene.jion'), phrase('associationScene.build')];
    this.initData();
  }
}
