import type { Node } from '#engine';
import { KovData } from '../../core/KovData';
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import type { monsterAttribute } from '../detail/monsterAttribute';
import type { monstetImg } from '../detail/monstetImg';
import type { PreviewRecord } from '../records';
import { MOST_STARS } from '../stars/star-energy';
import type { PreviewSkillNode } from './PreviewSkillNode';
import { getGrowUpValues, previewOf } from './preview-record';

declare module '../../core/panels' {
  interface Panels {
    newPreviewLayer: newPreviewLayer;
  }
}

/** Shows a monster that the player may not own: as it will be one day. */
export class newPreviewLayer extends LayerCommon {
  monstetImg!: monstetImg;
  monsterAttribute!: monsterAttribute;
  PreviewSkillNode!: PreviewSkillNode;
  /** Leads to where the player gets the monster. */
  btnNode!: Node;

  private shown!: PreviewRecord;
  /** Shows again when the preview closes. */
  private opener: Node | null = null;

  override onLoad(): void {
    super.onLoad();
    this.monstetImg.setFunc((skill) => this.onShowSkillClick(skill));
  }

  /** With -1 fragments owned and needed none are shown. */
  setData(monsterId: number, owned: number, needed: number, opener: Node, stars = 2, haveCount = 0): void {
    const row = tables.MonsterData[monsterId];
    if (!row) return;
    const fragments = { chipCount: owned, chipTotal: needed, haveItem: haveCount };
    this.open({ ...previewOf(row, stars), ...fragments }, opener);
    this.monsterAttribute.initData(this.shown);
    this.btnNode.active = true;
  }

  /** What a monster evolves into. */
  showJinHuaLayer(monsterId: number, _from: PetRecord, opener: Node): void {
    const row = tables.MonsterData[monsterId];
    if (!row) return;
    const AddValueList = getGrowUpValues(row, MOST_STARS);
    this.open({ ...previewOf(row, MOST_STARS), AddValueList }, opener);
    this.monsterAttribute.initData_2(this.shown);
    this.btnNode.active = false;
  }

  onClickGetChip(): void {
    const { MonsterId, chipCount, haveItem } = this.shown;
    const count = chipCount < 0 ? haveItem : chipCount;
    KovData.panelLoadFunc(this, 'prefabs/newMonsterInfoBox', 'open', MonsterId, count);
  }

  onShowSkillClick(skillId: number): void {
    this.PreviewSkillNode.initData(skillId);
  }

  override onClose(): void {
    if (this.opener) this.opener.active = true;
    this.node.active = false;
  }

  private open(pet: PreviewRecord, opener: Node): void {
    this.node.active = true;
    this.PreviewSkillNode.node.active = false;
    this.shown = pet;
    this.opener = opener;
    this.monstetImg.initData(pet);
  }
}
