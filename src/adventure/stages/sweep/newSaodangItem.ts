import { Component, copy, Label, type Node, type ScrollView, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import type { RewardEntry } from '../../../core/records';
import { ItemType } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import type { CharacterFactoryItem } from '../../../ui/cells/CharacterFactoryItem';
import { popIn } from '../../../ui/effects/pop-in';
import { tellAbout } from '../../../ui/information/tell-about';
import type { SweepReply } from '../records';

const EXPERIENCE = 10003;

/** What one fight of a sweep has brought. */
export class newSaodangItem extends Component {
  label!: Label;
  /** What the cells of resources are copies of: a picture and an amount. */
  itemFac1!: Node;
  /** The resources, and all else. */
  scroll1!: ScrollView;
  scroll2!: ScrollView;

  initData(
    { Exp, getGoods }: SweepReply['Items'][number],
    index: number,
    factory: CharacterFactoryItem,
  ): void {
    this.label.text = CommonData.replaceStr(phrase(['第{0}次', '第{0}次', 'No. {0}']), index + 1);
    const resources = [{ Id: EXPERIENCE, Count: Exp }, ...getGoods.filter(isResource)];
    const others = getGoods.filter((goods) => !isResource(goods));
    this.scroll1.node.active = resources.length > 0;
    this.scroll2.node.active = others.length > 0;
    for (const [at, goods] of resources.entries())
      this.addCell(this.scroll1, this.resourceCell(goods), at, 1);
    for (const [at, goods] of others.entries()) {
      const cell = factory.createItem(goods, false);
      cell.set_finish_fun((id) => tellAbout(this, id));
      this.addCell(this.scroll2, cell, at, 0.8);
    }
  }

  private addCell({ content }: ScrollView, cell: Node, at: number, scale: number): void {
    content!.add(cell);
    popIn(cell, 0.1 * at, scale);
  }

  private resourceCell({ Id, Count = 1 }: RewardEntry): Node {
    const cell = copy(this.itemFac1);
    cell.active = true;
    const name = Id === EXPERIENCE ? `${Id}_` : Id;
    KovData._set_loader_photo(cell.at('icon', Sprite), `goods/ui_${name}`);
    cell.at('amount', Label).text = Count;
    return cell;
  }
}

function isResource({ Id }: RewardEntry): boolean {
  return tables.PropsItemsData[Id]?.type === ItemType.currency;
}
