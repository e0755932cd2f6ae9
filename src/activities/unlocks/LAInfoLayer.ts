import {
  Arrange,
  Component,
  copy,
  Label,
  type Node,
  type Prefab,
  RichText,
  type ScrollView,
  type Sprite,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { MissionCommon } from '../../core/MissionCommon';
import { Scut } from '../../core/net/Scut';
import type { GoodsText } from '../../core/tables/rows';
import { readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { showGoods } from '../../ui/information/show-goods';
import { celebrate } from '../../ui/rewards/celebrate';
import { askForSums } from '../../ui/UIControls/bars';
import { type Feature, Progress, Reward } from './features';

const CAPTION = '<color=#464958>{0}  </c><color=#ec6513>{1}</color>';
const AMOUNT = '<color={0}>{1}</c><color=green>/{2}</color>';

/** The popup that this belongs to. */
interface Owner extends Component {
  onClose(): void;
  refresh(): void;
}

/** What a feature is about, the tasks that lead to it, and the gift for them. */
export class LAInfoLayer extends Component {
  title!: RichText;
  des!: Label;
  /** What the feature yields. */
  title2!: RichText;
  sp!: Sprite;
  /** Claims the gift. */
  rigth_btn!: Node;
  /** The tasks, and the gift. */
  rigth_ScrollView1!: ScrollView;
  rigth_ScrollView2!: ScrollView;
  taskItem!: Node;
  newItems!: Prefab;
  gotoBtn!: Node;
  levelActivityLayer!: Owner;

  /** Where the first task is done; 0 for nowhere. */
  private gotoId = 0;
  private feature!: Feature;
  private readonly claims = new OneAtATime();

  setData(feature: Feature): void {
    const { cfg, State, CurTaskItems } = feature;
    this.feature = feature;
    const condition = cfg.islock
      ? phrase(['需要零件修复', '需要零件修復', 'Repaired with parts'])
      : CommonData.replaceStr(phrase('LevelUpItem.jsdj'), cfg.openlev);
    this.title.text = CommonData.replaceStr(CAPTION, condition, CommonData.set_lg_func(cfg.nameid));
    this.des.text = CommonData.set_lg_func(cfg.desid);
    const yields = CommonData.set_lg_func(cfg.makeid);
    this.title2.text = CommonData.replaceStr(CAPTION, phrase(['产出:', '產出:', 'Yields:']), yields);
    this.title2.node.active = yields !== '';
    if (cfg.pic) KovData._set_loader_photo(this.sp, `LevelActivity/${cfg.pic}`);
    else this.sp.picture = null;
    this.showTasks(feature);
    this.showGift(feature);
    this.gotoBtn.active = State !== Progress.toCome && this.gotoId !== 0;
    this.rigth_btn.active = State !== Progress.rewarded && CurTaskItems?.State === Reward.claimable;
  }

  /** Leads to where the first task is done. */
  set_item_click(): void {
    if (this.gotoId === 0) return;
    AudioMng.running.playButton();
    this.levelActivityLayer.onClose();
    MissionCommon.goToScene(this.gotoId);
  }

  onClickBtn(): void {
    AudioMng.running.playButton();
    this.claims.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2078, Id: this.feature.Id });
      if (ErrorCode === 0) {
        celebrate(this, Data ?? []);
        await askForSums();
        // The menu tells which buttons have news.
        Scut.send({ ActionId: 2121 });
      }
      if (this.exists) this.levelActivityLayer.refresh();
    });
  }

  private showTasks(feature: Feature): void {
    const content = this.rigth_ScrollView1.content!;
    content.destroyChildren();
    const tasks = readList<number>(feature.cfg.tasklist).map((id) => tables.taskMXSCRWData[id]);
    this.gotoId = tables.MissonBassData[tasks[0]?.dyid ?? 0]?.gotoid ?? 0;
    for (const task of tasks) {
      if (!task) continue;
      const row = copy(this.taskItem);
      row.active = true;
      const progress = progressOf(feature, task);
      row.at('richText', RichText).text = CommonData.replaceStr(AMOUNT, 'green', progress, task.value);
      row.at('label', Label).text = CommonData.set_lg_func(task.desid);
      content.add(row);
    }
    content.need(Arrange).arrange();
    this.rigth_ScrollView1.scrollToTop();
  }

  private showGift({ cfg, State }: Feature): void {
    const goods = readList<GoodsText>(cfg.getgoods);
    const content = this.rigth_ScrollView2.content!;
    for (const cell of showGoods(this, content, this.newItems, goods)) {
      cell.set_Item_hui(Number(State === Progress.rewarded));
    }
    content.need(Arrange).arrange();
  }
}

/** How far a task has come. The server may tell nothing of those that are done, or still to begin. */
function progressOf(
  { State, CurTaskItems }: Feature,
  { dyid, value }: { dyid: number; value: number },
): number {
  if (CurTaskItems?.State === Reward.claimed) return value;
  const known = CurTaskItems?.TaskItems.find((task) => task?.TaskId === dyid);
  return known?.Progress ?? (State === Progress.toCome ? 0 : value);
}
