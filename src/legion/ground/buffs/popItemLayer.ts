import { animate, Component, type Node, type Prefab, parallel, type RichText, to, wait } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { RewardEntry } from '../../../core/records';
import { showItem } from '../../../ui/cells/show-item';

/** Seconds between those from the same chest. */
const GAP = 0.5;

/** Something from a chest rises from the map and fades. */
export class popItemLayer extends Component {
  /** Makes the cell of the item. */
  getgood!: Prefab;
  sprite!: Node;
  richtext!: RichText;

  /** Those from the same chest come one after the other, from 0. */
  initData(goods: RewardEntry, turn: number): void {
    const { node } = this;
    const name = CommonData.set_lg_func(CommonData.getItemCfg(goods.Id)?.NameId ?? 0);
    showItem(this.sprite, this.getgood, goods);
    this.richtext.text = `<color=#e3e7e2>${name}</c><color=#00f000>*${goods.Count}</color>`;
    Object.assign(node, { y: 100, scale: 0, opacity: 0 });
    animate(
      node,
      wait(GAP * turn),
      parallel(
        to(0.5, { scale: 1 }, (progress) => progress ** 0.3),
        to(0.5, { opacity: 255 }),
      ),
      parallel(to(0.3, { y: 200 }, 'sineOut'), to(0.5, { opacity: 0 })),
      () => node.destroy(),
    );
  }
}
