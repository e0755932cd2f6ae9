import type { Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { type GroupBasicData, type LegionTechReply, Right } from '../../records';
import type { LegionHeader } from '../LegionHeader';
import { fillList } from './fill-list';
import { showTechItem } from './showTechItem';
import type { showTechItemDetail } from './showTechItemDetail';
import type { suggestLayer } from './suggestLayer';
import type { techContriLayer } from './techContriLayer';
import { groupTechs, type TechGroup } from './techs';

/** What the legion can do better and better, as all members pay for it. */
export class techScene extends LayerCommon {
  header!: LegionHeader;
  itemList!: Node;
  prefabItem!: Node;
  suggestLayer!: suggestLayer;
  techContriLayer!: techContriLayer;

  private legion!: GroupBasicData;
  private techs!: LegionTechReply;

  override onDisable(): void {
    this.suggestLayer.node.active = false;
    this.techContriLayer.node.active = false;
  }

  /** `donated` is the row of `GroupDonateData` that the player has just paid. */
  initData(legion: GroupBasicData, techs: LegionTechReply, donated = 0): void {
    this.legion = legion;
    this.techs = techs;
    this.header.show(legion);
    fillList(this.itemList, this.prefabItem, showTechItem, this.getDataList());
    this.updateLayer(donated);
  }

  /** The same legion has got on. */
  refresh(techs: LegionTechReply): void {
    this.initData(this.legion, techs);
  }

  onClickSuggest(): void {
    if (!CommonData.checkLegionIsCanDo(Right.recommendation, this.legion.Role)) {
      toast(this, phrase('AutoTrans.3e35db8'));
      return;
    }
    this.suggestLayer.node.active = true;
    this.suggestLayer.initData(this.techs);
  }

  onClickTectItem(cell: showTechItemDetail): void {
    this.techContriLayer.node.active = true;
    this.techContriLayer.initData(cell.getData()!, this.techs);
  }

  /** Brings the tech that the player looks at up to date. */
  private updateLayer(donated: number): void {
    const layer = this.techContriLayer;
    if (!layer.node.shown) return;
    const tech = this.techs.Items.find(({ TypeId }) => TypeId === layer._techdata.TypeId);
    if (tech) layer.initData(tech, this.techs);
    if (donated) layer.showAction(donated);
  }

  private getDataList(): TechGroup[] {
    const { Items, TecRecoItems } = this.techs;
    return groupTechs(
      Items.map((tech) => ({ ...tech, Mode: false, Scene: this })),
      TecRecoItems,
    );
  }
}
