import type { Node } from '#engine';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionTechReply } from '../../records';
import { fillList } from './fill-list';
import { showTechItem } from './showTechItem';
import type { showTechItemDetail } from './showTechItemDetail';
import { groupTechs } from './techs';

const MOST = 2;

/** Here leaders choose the techs that members are to donate for first. */
export class suggestLayer extends LayerCommon {
  itemList!: Node;
  prefabItem!: Node;

  /** The chosen techs, in the order of the taps. */
  private selected: number[] = [];

  initData({ Items, TecRecoItems }: LegionTechReply): void {
    const entries = Items.map((tech) => {
      return { ...tech, Mode: true as const, Scene: this, isSelect: TecRecoItems.includes(tech.TypeId) };
    });
    this.selected = entries.filter(({ isSelect }) => isSelect).map(({ TypeId }) => TypeId);
    fillList(this.itemList, this.prefabItem, showTechItem, groupTechs(entries));
  }

  onIsCanSelectItem(): boolean {
    const hasRoom = this.selected.length < MOST;
    if (!hasRoom) toast(this, phrase('AutoTrans.3dd4a40'));
    return hasRoom;
  }

  /** The player has chosen a tech, or given it up. */
  onSelectItem(cell: showTechItemDetail): void {
    const { TypeId } = cell.getData()!;
    const others = this.selected.filter((tech) => tech !== TypeId);
    this.selected = others.length < this.selected.length ? others : [...others, TypeId];
  }

  onClickSuggest(): void {
    Scut.send({ ActionId: 2174, Type: JSON.stringify(this.selected) });
    this.onClose();
  }
}
