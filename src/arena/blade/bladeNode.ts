import { Component, type Label, type Node, type Prefab, type RichText } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { askInLayout } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { onNewDay } from '../../core/common/new-day';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { GameReplies } from '../../core/records';
import type { PurchasePrice } from '../../core/tables/rows';
import { readList } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { bladePay } from './brackets';
import { isBehind, jjcHeadSprite } from './jjcHeadSprite';
import type { NewArena } from './NewArena';
import type { bladeExchange } from './panels/bladeExchange';
import type { bladeInstruct } from './panels/bladeInstruct';
import type { bladeRankNode } from './panels/bladeRankNode';
import type { bladeRecord } from './panels/bladeRecord';
import type {
  BladeArenaInfo,
  BladeMilestoneInfo,
  BladeRankingInfo,
  BladeRecordRow,
  BladeRival,
} from './records';
import { UserSculpture } from './UserSculpture';

const BAR = 'prefabs/headBarTemplate1';
/** What `_shopScene` and `_losebgScene` call the arena. */
const [ARENA, BACK_TO_ARENA] = [8, 6];
/** The layout of the question in the prompt box. */
const BUY_TRY = 15;

/** The player's place in the blade arena, what it is paid, and the rivals around it. */
export class bladeNode extends Component {
  NewArena!: NewArena;

  /** What stands in `userNode`. */
  userSculpture!: Prefab;
  userNode!: Node;
  RankLabel2!: RichText;
  /** Diamonds and blade coins of the place. */
  ZsLabel!: Label;
  SumLabel!: Label;
  TimeLabel!: Label;
  /** The card of a rival, and what holds them. */
  jjcHeadSprite!: Prefab;
  jjcNode!: Node;
  /** Tries left. */
  challengeNum!: Label;

  // Panels
  rankNode!: bladeRankNode;
  exchange!: bladeExchange;
  defensiveRecord!: bladeRecord;
  bladeInstruct!: bladeInstruct;

  /** The window of the chat. */
  chatRoomNode!: Node;

  private data: BladeArenaInfo | null = null;
  private statue: UserSculpture | null = null;
  private readonly patience = new Patience();
  private readonly lists = new Latest();

  override onLoad(): void {
    this.every(1, this.lookAtClock);
    onNewDay(this, () => this.NewArena.lookAgain());
  }

  initData(arena: BladeArenaInfo): void {
    this.refill(arena);
    this.chatRoomNode.active = false;
  }

  /** The same while the player may be writing. */
  refill(arena: BladeArenaInfo): void {
    KovData.panelLoadFunc(this, BAR, '_setClickFunc', () => this.onClose());
    this.data = arena;
    const { Player, Rank, LeftCount, Items } = arena;
    const { NickName, AdvenId } = Player;
    this.statue ??= this.makeStatue();
    this.statue.initData({ ...arena, NickName, AdvenId });
    this.showPay(Rank);
    this.showTime();
    this.updatachallengeNum(LeftCount);
    this.jjcNode.destroyChildren();
    for (const rival of Items) this.addCard(rival, Rank);
  }

  getData(): BladeArenaInfo | null {
    return this.data;
  }

  /** Those that were bought today, and those that are left. */
  get knownTries(): string {
    return `${this.data?.BuyCount} ${this.data?.LeftCount}`;
  }

  /** The next try costs more at once, even if new data are late or refused. */
  countPurchase(purchase: number, left: number): void {
    if (this.data) Object.assign(this.data, { BuyCount: purchase, LeftCount: left });
    this.updatachallengeNum(left);
  }

  updatachallengeNum(left: number): void {
    const text = phrase(['今日可挑战:{0}/{1}', '今日可挑戰:{0}/{1}', 'Fights left today: {0}/{1}']);
    this.challengeNum.text = CommonData.replaceStr(text, left, this.data?.MaxCount ?? left);
  }

  /** The power of the team that defends the place. */
  updateCE(power: number): void {
    this.statue?.updata_CE(power);
  }

  // Buttons

  onClickUpdata(): void {
    AudioMng.running.playButton();
    this.NewArena.refresh();
  }

  onClickRank(): void {
    this.open(2238, (ranking) => this.show_rankNode(ranking));
  }

  onClickReward(): void {
    AudioMng.running.playButton();
    if (this.exchange.isClaiming) this.openOnly(this.exchange);
    else this.open(2239, (milestones) => this.show_exchange(milestones));
  }

  open_record(): void {
    AudioMng.running.playButton();
    this.open(2240, (records) => this.show_defensiveRecord(records));
  }

  onClickbladeInstruct(): void {
    AudioMng.running.playButton();
    this.show(this.bladeInstruct, undefined);
  }

  goto_MosterDoubtful(): void {
    AudioMng.running.playButton();
    CommonData._shopScene = ARENA;
    this.NewArena.chooseDefence();
  }

  /** Asks whether the next try is worth its price, which rises with each one that was bought today. */
  add_Count(): void {
    AudioMng.running.playButton();
    this.NewArena.tries.offer(this, () => {
      // The page has been refused until now.
      if (!this.data) return this.NewArena.refresh();
      const purchase = this.data.BuyCount + 1;
      askInLayout(this, BUY_TRY, [priceOfTry(purchase), 1], () => this.NewArena.buyTry(purchase));
    });
  }

  onClickShop(): void {
    AudioMng.running.playButton();
    CommonData.setBladeScene(true);
    CommonData.goToShop('blade');
  }

  /** Back to the menu, also from a panel. */
  onClose(): void {
    this.openOnly(null);
    KovData.panelLoadFunc(this, BAR, '_setClickFunc', null);
    this.NewArena.show_Min();
  }

  // Panels

  /** The last list that was asked for opens. */
  private open<List extends 2238 | 2239 | 2240>(
    ActionId: List,
    show: (list: GameReplies[List]) => void,
  ): void {
    const isLatest = this.lists.begin();
    Scut.send({ ActionId }, (list) => {
      if (isLatest()) show(list);
    });
  }

  show_rankNode(ranking: BladeRankingInfo): void {
    this.show(this.rankNode, ranking);
  }

  show_exchange(milestones: BladeMilestoneInfo): void {
    this.show(this.exchange, milestones);
  }

  show_defensiveRecord(records: BladeRecordRow[]): void {
    this.show(this.defensiveRecord, records);
  }

  /** A reply that comes when the player has gone back to the menu opens nothing. */
  private show<Reply>(panel: Component & { initData(reply: Reply): void }, reply: Reply): void {
    if (!this.running) return;
    this.openOnly(panel);
    panel.initData(reply);
  }

  private openOnly(panel: Component | null): void {
    this.lists.forget();
    const panels = [this.rankNode, this.exchange, this.defensiveRecord, this.bladeInstruct];
    for (const { node } of panels) node.active = node === panel?.node;
  }

  // The parts of the page

  private makeStatue(): UserSculpture {
    const node = this.userSculpture.create();
    this.userNode.add(node);
    const statue = node.need(UserSculpture);
    statue.set_btnName(phrase('AutoTrans.D3e93608'));
    statue.setBtnCallBack(() => this.onClickRank());
    return statue;
  }

  private showPay(rank: number): void {
    const text = phrase([
      '<color=#ffffff>排名</c><color=red>{0} </c><color=#ffffff>奖励:</color>',
      '<color=#ffffff>排名</c><color=red>{0} </c><color=#ffffff>獎勵:</color>',
      '<color=#ffffff>Rank </c><color=red>{0} </c><color=#ffffff>earns:</color>',
    ]);
    const { diamonds, coins } = bladePay(rank);
    this.RankLabel2.text = CommonData.replaceStr(text, rank);
    this.ZsLabel.text = diamonds;
    this.SumLabel.text = coins;
  }

  private addCard(rival: BladeRival, ownRank: number): void {
    const node = this.jjcHeadSprite.create();
    this.jjcNode.add(node);
    const card = node.need(jjcHeadSprite);
    card.initData(rival, ownRank);
    card.setCallBack((rival) => this.meet(rival));
  }

  private meet(rival: BladeRival): void {
    AudioMng.running.playButton();
    if (isBehind(rival, this.data?.Rank ?? 0)) {
      this.NewArena.sweep(rival.UserId);
      return;
    }
    CommonData.setBladeScene(true);
    CommonData._losebgScene = BACK_TO_ARENA;
    this.NewArena.challenge(rival.UserId);
  }

  // The next reward

  private lookAtClock(): void {
    const moment = this.data?.SendRewardTimeStamp ?? 0;
    if (moment <= 0) return;
    this.showTime();
    if (this.patience.isOver(moment)) this.NewArena.lookAgain();
  }

  private showTime(): void {
    const moment = this.data?.SendRewardTimeStamp ?? 0;
    if (moment > 0) this.TimeLabel.text = CommonData.getTimeFormate(moment) + phrase('AutoTrans.D3e40338');
  }
}

/** The last price holds for all further ones. */
function priceOfTry(purchase: number): number {
  const prices = readList<PurchasePrice>(CommonData.getConstantData('Daofengshangmorengoumaicishuxiaohao'));
  return (prices.find(({ frequency }) => frequency === purchase) ?? prices.at(-1))?.consume ?? 0;
}
