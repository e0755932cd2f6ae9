import { copy, type Label, type Node, type ProgressBar, type RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { lookAgain } from '../../../core/common/look-again';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Patience } from '../../../core/common/Patience';
import { allRows } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionTech, LegionTechReply } from '../../records';
import { contriItem } from './contriItem';
import type { showTechItemDetail } from './showTechItemDetail';
import type { techScene } from './techScene';
import { Category, getMaxCfg, type LegionTechRow, techRow } from './techs';

/** One tech: what it does, what its next level will do, and what members can donate for it. */
export class techContriLayer extends LayerCommon {
  techScene!: techScene;
  itemList!: Node;
  prefabItem!: Node;
  techItem!: showTechItemDetail;
  desLabel!: RichText;
  upLabel!: RichText;
  progressBar!: ProgressBar;
  barLabel!: Label;
  contriLabel!: Label;
  /** What shows below the highest level, then what shows at it. */
  rectList!: Node[];

  /** The tech that shows. */
  _techdata!: LegionTech;
  /** Its donations: the second tap of a double tap is not to pay for another one. */
  readonly donations = new OneAtATime(DOUBLE_TAP);

  private techs!: LegionTechReply;
  private readonly rows = new Map<number, contriItem>();
  private readonly patience = new Patience();

  override onLoad(): void {
    super.onLoad();
    this.every(1, () => this.updateContriCount(this.techs.Count, this.techs.LeftTimeStamp));
  }

  initData(tech: LegionTech, techs: LegionTechReply): void {
    this._techdata = tech;
    this.techs = techs;
    this.techItem.initData(tech);
    const row = techRow(tech.TypeId, tech.Level);
    const about = row ? CommonData.set_lg_func(row.decid) : '';
    this.desLabel.text = CommonData.replaceStr('{0}<color=green>{1}</color>', about, this.getCfgStr(row));
    this.showProgress(tech);
    this.updateContriCount(techs.Count, techs.LeftTimeStamp);
    if (this.rows.size === 0) this.addRows();
  }

  /** Tells how many donations the player can make, and when there is one more. */
  updateContriCount(count: number, next: number): void {
    if (!count && !next) return;
    const text = CommonData.replaceStr('{0}:{1}', phrase('associationScene.tec10'), count);
    if (count >= Number(CommonData.getConstantData('Juanxiancishu'))) {
      this.contriLabel.text = text;
      return;
    }
    const wait = CommonData.getTimeFormate(next);
    const more = CommonData.replaceStr('({0}{1})', wait, phrase('associationScene.tec11'));
    this.contriLabel.text = text + more;
    if (!this.patience.isOver(next)) return;
    const known = () => this.techs;
    lookAgain(this, { ActionId: 2171 }, known, (techs) => this.techScene.refresh(techs));
  }

  /** Shows what the player's donation has brought. */
  showAction(donation: number): void {
    this.rows.get(donation)?.showAction();
  }

  private showProgress({ TypeId, Level, CurExp, NextExp }: LegionTech): void {
    const isTop = Level >= (getMaxCfg(TypeId)?.level ?? 0);
    for (const [index, node] of this.rectList.entries()) node.active = isTop === index > 0;
    if (isTop) {
      this.upLabel.text = phrase('associationScene.tec9');
      this.progressBar.progress = 1;
      this.barLabel.text = 'max';
      return;
    }
    const next = this.getCfgStr(techRow(TypeId, Level + 1));
    const format = '({0}<color=green>{1}</color>)';
    this.upLabel.text = CommonData.replaceStr(format, phrase('associationScene.tec7'), next);
    this.progressBar.progress = NextExp > 0 ? CurExp / NextExp : 0;
    this.barLabel.text = `${CurExp}/${NextExp}`;
  }

  private getCfgStr(row: LegionTechRow | undefined): string {
    if (!row?.effect) return '';
    return row.Type === Category.plain ? String(row.effect) : `${row.effect / 10}%`;
  }

  private addRows(): void {
    for (const donation of allRows('GroupDonateData')) {
      const node = copy(this.prefabItem);
      node.active = true;
      this.itemList.add(node);
      const row = node.need(contriItem);
      row.initData(donation, this);
      this.rows.set(donation.rowid, row);
    }
  }
}
