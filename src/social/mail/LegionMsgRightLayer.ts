import {
  Arrange,
  Component,
  type Label,
  type Node,
  type Prefab,
  type ScrollView,
  type Sprite,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import type { GoodsEntry } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { showPicture } from '../../ui/cells/refill';
import { showGoods } from '../../ui/information/show-goods';
import type { LegionMsgLayer } from './LegionMsgLayer';
import type { pvpUserHead } from './pvpUserHead';
import type { MailRecord, Message, MonsterReport, PvpReport, ResourceReport } from './records';
import { colorOf, hasAttacked, isOverSite, siteName, sitePicture } from './report-texts';
import { hasGift, type MessageList, Tab } from './tabs';

const WON = colorOf({ isWon: true });
const LOST = colorOf({ isWon: false });

/** A message with all that it tells. */
export class LegionMsgRightLayer extends Component {
  layer!: LegionMsgLayer;
  MsgName!: Label;
  MsgTime!: Label;
  /** For fights with monsters and for mail, for fights with players, for what was gathered. */
  yeguaimsg!: Node;
  pvpmsg!: Node;
  ziyuanmsg!: Node;
  /** The parts of the first: a monster, and the words of a mail. */
  yeguai_bg_Node!: Node;
  yeguai_bg_Node2!: Node;
  monsterSp!: Sprite;
  mailText!: Label;
  yeguaiLabel1!: Label;
  yeguaiLabel2!: Label;
  yeguaiLabel4!: Label;
  yeguaiRewardLayer!: Node;
  /** Takes what is in a mail. */
  yeguai_btn!: Node;
  Item!: Prefab;
  pvpActNode!: pvpUserHead;
  pvpDefNode!: pvpUserHead;
  pvpZiyuan!: Node;
  pvpZiyuanImg!: Sprite;
  pvpZiyuanNum!: Label;
  ziyuanImg!: Sprite;
  ziyuanName!: Label;
  ziyuanContent1!: Label;
  ziyuanContent2!: Label;

  /** Of the words of a mail, and of goods. */
  scrollViews: ScrollView[] = [];

  private tab = 0;
  private message: Message | null = null;

  override onEnable(): void {
    this.scrollToStart();
  }

  initData(list: MessageList, index: number): void {
    const message = list.items[index];
    if (!message) return;
    // One that is only brought up to date stays where the player reads.
    const isOther = list.tab !== this.tab || message.Id !== this.message?.Id;
    this.tab = list.tab;
    this.message = message;
    this.MsgTime.text = message.Time;
    this.yeguaimsg.active = list.tab !== Tab.players && list.tab !== Tab.resources;
    this.pvpmsg.active = list.tab === Tab.players;
    this.ziyuanmsg.active = list.tab === Tab.resources;
    if (list.tab === Tab.monsters) this.showYeGuaiMsg(list.items[index]!);
    else if (list.tab === Tab.players) this.showPVPMsg(list.items[index]!);
    else if (list.tab === Tab.resources) this.showZiYuanMsg(list.items[index]!);
    else this.showYjMsg(list.items[index]!);
    if (isOther) this.scrollToStart();
    this.layer.read(message);
  }

  private scrollToStart(): void {
    for (const view of this.scrollViews) view.scrollTo({ x: 0, y: 0 });
  }

  private showYeGuaiMsg({ Result, TypeId, Level, Name, CE, GetGoods }: MonsterReport): void {
    const isWon = Result !== 0;
    this.yeguai_bg_Node.active = true;
    this.yeguai_bg_Node2.active = false;
    this.yeguai_btn.active = false;
    this.MsgName.text = `${phrase(PLACE)}${phrase('AutoTrans.3db9a10')}`;
    this.yeguaiLabel1.text = phrase(isWon ? 'AutoTrans.3dd2488' : 'AutoTrans.3db9860');
    this.yeguaiLabel1.color = isWon ? WON : LOST;
    const picture = tables.StationMonsterData[TypeId]?.pic;
    showPicture(this.monsterSp, picture && `tileMap/monster/${picture}`);
    this.monsterSp.grey = !isWon;
    this.yeguaiLabel2.text = `Lv.${Level} ${Name}`;
    this.yeguaiLabel4.text = CommonData.toThousands(CE);
    this.creatItemLayer(GetGoods, true);
  }

  private showPVPMsg(report: PvpReport): void {
    const place = isOverSite(report) ? siteName(report.TypeId) : phrase('AutoTrans.3db9a10');
    this.MsgName.text = `${phrase(PLACE)}${place}`;
    const isAttacker = hasAttacked(report);
    this.pvpActNode.initData(report, isAttacker);
    this.pvpDefNode.initData(report, !isAttacker);
    const { Lose, Type } = report;
    this.pvpZiyuan.active = Lose !== 0;
    showPicture(this.pvpZiyuanImg, sitePicture(Type));
    this.pvpZiyuanNum.text = Lose;
    this.pvpZiyuanNum.color = Lose > 0 ? WON : LOST;
  }

  private showZiYuanMsg({ Lv, Type, FinalGet, Lose }: ResourceReport): void {
    const place = phrase(['采集地点:', '採集地點:', 'Gathered at: ']);
    this.MsgName.text = `${place}Lv.${Lv}${phrase(['', '', ' '])}${siteName(Type)}`;
    showPicture(this.ziyuanImg, sitePicture(Type));
    this.ziyuanName.text = `Lv.${Lv} ${siteName(Type)}`;
    this.ziyuanContent1.text = `+${FinalGet}`;
    this.ziyuanContent2.text = `-${Lose}`;
  }

  private showYjMsg(mail: MailRecord): void {
    const waits = hasGift(mail);
    this.yeguai_bg_Node.active = false;
    this.yeguai_bg_Node2.active = true;
    this.MsgName.text = mail.Title;
    this.mailText.text = mail.Content;
    this.creatItemLayer(mail.Tools, waits);
    this.yeguai_btn.active = waits;
  }

  private creatItemLayer(goods: readonly GoodsEntry[], isLive: boolean): void {
    for (const cell of showGoods(this, this.yeguaiRewardLayer, this.Item, goods)) {
      cell.set_Item_hui(isLive ? 0 : 1);
    }
    this.yeguaiRewardLayer.need(Arrange).arrange();
  }

  onClickYjLq(): void {
    if (this.message) this.layer.take(this.message);
  }

  onDeleteMsg(): void {
    if (this.message) this.layer.delete([this.message.Id]);
  }
}

const PLACE = ['战斗地点:', '戰鬥地點:', 'Fought at: '] as const;
