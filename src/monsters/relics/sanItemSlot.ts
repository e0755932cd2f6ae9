import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { showPicture } from '../../ui/cells/refill';
import type { RelicUnitSlot } from './relic';

/** A place for a unit on a relic. Each of its looks is a button of its own. */
export class sanItemSlot extends Component {
  lockBtn!: Node;
  activeBtn!: Node;
  upLevelBtn!: Node;
  iconSp!: Sprite;
  unitLevelLabel!: Label;
  /** Says that the unit can rise now. */
  canUpLevel!: Node;

  initData({ state, unit }: RelicUnitSlot, canRise: boolean): void {
    this.lockBtn.active = state === 'locked';
    this.activeBtn.active = state === 'canActivate';
    this.upLevelBtn.active = state === 'active';
    this.canUpLevel.active = canRise;
    if (state !== 'active') return;
    showPicture(this.iconSp, CommonData.getItemCfg(unit.itemId)?.pic);
    this.unitLevelLabel.text = `+${unit.level}`;
  }
}
