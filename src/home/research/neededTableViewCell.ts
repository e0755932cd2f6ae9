import { ItemRow } from '../../ui/lists/ItemRow';
import { midItem } from './midItem';
import type { TechRequirement } from './requirements';
import { upgradeSkill } from './upgradeSkill';

/** A row of what a tech asks for. */
export class neededTableViewCell extends ItemRow<TechRequirement, midItem> {
  protected override readonly itemType = midItem;

  protected override initItem(item: midItem, requirement: TechRequirement): void {
    item.showTech = (tech) => this.sceneNode.need(upgradeSkill).initData(tech);
    item.initData(requirement);
  }
}
