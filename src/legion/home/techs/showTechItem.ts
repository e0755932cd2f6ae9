import { Component, type Label, type Node } from '#engine';
import { phrase } from '../../../texts/phrases';
import { fillList } from './fill-list';
import { showTechItemDetail } from './showTechItemDetail';
import { Category, categoryName, type TechGroup } from './techs';

/** The techs of a category, under its name. */
export class showTechItem extends Component {
  prefabItem!: Node;
  itemList!: Node;
  titleLable!: Label;

  initData(group: TechGroup | null): void {
    this.node.active = group !== null;
    if (!group) return;
    const isRecommended = group.Type === Category.recommended;
    this.titleLable.text = this.getCfgName(group.Type);
    this.titleLable.color = isRecommended ? '#f5c757' : '#74f1e9';
    fillList(this.itemList, this.prefabItem, showTechItemDetail, group.Items);
  }

  private getCfgName(category: number): string {
    return category === Category.recommended ? phrase('associationScene.tec3') : categoryName(category);
  }
}
