import { Component, type Node, type ScrollView, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { MissionCommon } from '../../core/MissionCommon';
import { Scut } from '../../core/net/Scut';
import type { BagContent, GameReplies, PlayerRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import { LongList } from '../../ui/lists/LongList';
import type { leftRect } from '../../ui/lists/leftRect';
import { lowerList } from '../../ui/lists/lower-list';
import { celebrate } from '../../ui/rewards/celebrate';
import { askForSums } from '../../ui/UIControls/bars';
import { goodsOf } from '../records';
import { totemLevelUp } from '../totems/totemLevelUp';
import type { BagDetails } from './BagDetails';
import { BagNews } from './BagNews';
import { entriesOf, inBagOrder } from './bag-entries';
import { bagTableViewCell } from './bagTableViewCell';
import { type BagEntry, isTotem, keyOf, Tab } from './records';
import type { TotemViews } from './TotemViews';
import type { totemContentBoxForBag } from './totemContentBoxForBag';

/** The jump that leads to the totems. */
const TO_TOTEMS = 5;

/** How much lower the list begins while a choice stands above it. */
const CHOICE_HEIGHT = 30;

/** Items that give one more try at a tower. */
const towers = {
  50124: 'TestTowerScene.tkzc',
  50125: 'TestTowerScene.zzxy',
  50126: 'TestTowerScene.mfsl',
} as const;

/** All that the player owns but monsters: to look at, to use, and totems to strengthen. */
export class BagScene extends Component {
  // See `ListSettings`.
  spawnCount = 7;
  spacing = 8;
  bufferZone = 400;
  scrollView!: ScrollView;
  /** What the rows are copies of. */
  petTableViewCell!: Node;
  /** Says that the list is empty. */
  nothing!: Node;
  leftRect!: leftRect;
  right!: BagDetails;
  totemContentBox!: totemContentBoxForBag;
  /** Shows on the tab of the totems only. */
  totemViews!: TotemViews;

  private _data!: BagContent;
  private news!: BagNews;
  /** All that the bag holds, and what the list shows of it. */
  private entries: readonly BagEntry[] = [];
  private currentArray: readonly BagEntry[] = [];
  private list!: LongList;

  private _type: number = Tab.all;

  /** What the player looks at. Once it is used up, the next thing takes its place in the list. */
  private _curData: BagEntry | null = null;
  private curIndex = 0;
  private ScrollOffset = 0;
  /** The second tap of a double tap would use up one more, or the next thing in the list. */
  private readonly using = new OneAtATime(DOUBLE_TAP);
  /** How much lower the list begins than it could. */
  private lowered = 0;

  override onLoad(): void {
    AudioMng.running.playBigOpen();
    this.leftRect.setCallBack((tab) => this.onClickType(tab));
    this.totemViews.onChange = () => this.reloadData();
    this.list = new LongList(this, this.petTableViewCell, (row, index) =>
      row.need(bagTableViewCell).updateItem(index, this.currentArray),
    );
    this.eventHttp();
  }

  override start(): void {
    const content = CommonData._sceneNetData;
    if (content && 'ItemZhu' in content) this.onAction2168(content);
  }

  override onDisable(): void {
    // Without a session there is nobody to tell.
    if (CommonData._isLogin) this.refresh();
  }

  /** The cell of an item, while the list shows it. */
  getItemNodeById(id: number): ItemHolder<BagEntry> | null {
    const rows = this.list.rows.filter(({ active }) => active).map((row) => row.need(bagTableViewCell));
    return rows.map((row) => row.cellOf(id)).find(Boolean) ?? null;
  }

  // What the player taps

  onClickType(tab: number): void {
    this.news.leave(this._type);
    this.after(0.1, this.showNews);
    this._type = tab;
    this._curData = null;
    this.curIndex = 0;
    this.ScrollOffset = 0;
    this.reloadData();
  }

  onSelectCellItem(entry: BagEntry): void {
    entry.IsNew = false;
    this.ScrollOffset = this.scrollView.offset.y;
    this.select(entry);
    this.initList();
  }

  /** The drop-down menu has a way to see the totems. */
  onSxPaixu(view: string): void {
    this.totemViews.onSxPaixu(Number(view));
  }

  onClickUse(): void {
    if (this._curData) this.use({ Id: this._curData.Id });
  }

  onClickMutiUse(): void {
    const { _curData: item } = this;
    if (!item || isTotem(item)) return;
    KovData.panelLoadFunc(this, 'prefabs/itemMultiUse', null, item).then(
      (choice) => this.use(choice),
      () => {},
    );
  }

  onClickTotemDetail(): void {
    if (this._curData && isTotem(this._curData)) this.totemContentBox.initData(this._curData);
  }

  onClickTotemUpgrade(): void {
    const { _curData: selected, _data } = this;
    const totem = _data.ItemZhu.find(({ Id }) => selected && isTotem(selected) && Id === selected._Id);
    if (!totem) return;
    const others = _data.ItemZhu.filter((other) => other !== totem);
    KovData.panelLoadFunc(this, 'prefabs/totemLevelUp', null, totem, others);
  }

  onBack(): void {
    CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
  }

  // Requests and replies

  private eventHttp(): void {
    const { events } = Scut;
    events.add(2168, (content) => this.onAction2168(content));
    events.add(2041, ({ Player, ItemZhu }) => {
      this.showPlayer(Player);
      this._data = { ...this._data, ItemZhu };
      this.entries = entriesOf(this._data);
      this.reloadData();
      this.renewUpgrade();
    });
    events.addErrorShow(async (_code, why, _data, action) => {
      toast(this, why);
      if (action !== 2041) return;
      await this.refresh(this.news);
      if (this.exists) this.renewUpgrade();
    }, this);
  }

  private renewUpgrade(): void {
    // The player may have closed it meanwhile.
    if (scenes.running.find('Canvas/loadNode/totemLevelUp', totemLevelUp)?.isOpen) this.onClickTotemUpgrade();
  }

  private onAction2168(content: BagContent, news?: BagNews): void {
    this.showPlayer(content.Player);
    this.initData(content, news);
  }

  /** Whoever has left the bag meanwhile sees elsewhere what he has got. */
  private onAction2236(reply: GameReplies[2236]): void {
    const { Player, ToolId } = reply;
    if (this.exists) this.showPlayer(Player);
    const tower = towers[ToolId as keyof typeof towers];
    if (tower) toast(scenes.running, phrase(tower) + phrase(['挑战次数+1', '挑戰次數+1', ': one more try']));
    else if (ToolId === 0) celebrate(this, goodsOf(reply), reply);
  }

  /** Until the bag shows what is left, further taps do nothing: the thing may be used up. */
  private use(choice: { Id: number; Count?: number }): Promise<void> {
    return this.using.run(() => this.send(choice));
  }

  private async send(choice: { Id: number; Count?: number }): Promise<void> {
    this.curIndex = this.currentArray.findIndex(({ Id }) => Id === choice.Id);
    const fields = { Tab: this.news.clearedTabs(), ItemList: this.news.seenItems(), ...choice };
    const request = { ActionId: 2236, ...fields } as const;
    const { ErrorCode, Data } = await Scut.send(request, (reply) => this.onAction2236(reply));
    if (!this.exists) return;
    // The server has not heard which tabs the player has left: what was new there would be so again.
    if (ErrorCode !== 0) await this.refresh(this.news);
    else if (Data.IsFlash) await this.refresh();
  }

  /** Tells the server what the player has seen, and shows what the bag holds now. */
  private refresh(news?: BagNews): Promise<unknown> {
    const ItemList = this.news.seenItems();
    return Scut.send({ ActionId: 2169, Tab: '[0]', ItemList }, (content) => {
      if (!this.exists) return;
      this.ScrollOffset = this.scrollView.offset.y;
      this.onAction2168(content, news);
    });
  }

  // What is shown

  private initData(content: BagContent, news = new BagNews(content)): void {
    this._data = content;
    this.entries = entriesOf(content);
    this.news = news;
    this.showNews();
    if (MissionCommon._skipcfgData?.jmId === TO_TOTEMS) {
      MissionCommon._skipcfgData = null;
      this.leftRect.btnList.at(-2)?.onClick();
    } else this.reloadData();
  }

  private reloadData(): void {
    const { totemViews, _type } = this;
    totemViews.node.active = _type === Tab.totems;
    const isBySet = _type === Tab.totems && totemViews.isBySet;
    for (const entry of this.entries) entry.IsNew = this.news.isNew(entry.Type, keyOf(entry));
    this.currentArray = this.entries
      .filter((entry) => this.isShown(entry))
      .sort((one, other) => inBagOrder(one, other, isBySet));
    this.nothing.active = this.currentArray.length === 0;
    totemViews.showCount(this.currentArray.length);
    const lowered = totemViews.hasChoices ? CHOICE_HEIGHT : 0;
    lowerList(this.scrollView, lowered - this.lowered);
    this.lowered = lowered;
    this.select(this.findSelected());
    this.initList();
    this.scrollView.scrollTo({ y: this.ScrollOffset }, 0.1);
  }

  private initList(): void {
    const { itemCount } = this.petTableViewCell.need(bagTableViewCell);
    this.list.show(Math.ceil(this.currentArray.length / itemCount));
  }

  private isShown(entry: BagEntry): boolean {
    if (this._type === Tab.all) return true;
    if (this._type !== entry.Type) return false;
    return !isTotem(entry) || this.totemViews.isWanted(entry);
  }

  /** What the player has looked at before, or what has taken its place. */
  private findSelected(): BagEntry | undefined {
    const { _curData: last, entries, currentArray } = this;
    const isLast = (entry: BagEntry) => entry.Type === last?.Type && keyOf(entry) === keyOf(last);
    if (entries.some(isLast)) return currentArray.find(isLast);
    if (this.curIndex >= currentArray.length - 1) {
      this.curIndex = 0;
      this.ScrollOffset = 0;
    }
    return currentArray[this.curIndex];
  }

  /** His bag remembers that the player has seen it. */
  private select(entry: BagEntry | undefined): void {
    for (const other of this.entries) other.bagSelect = other === entry;
    this.right.initCurItem(entry);
    if (!entry) return;
    this._curData = entry;
    this.news.see(entry.Type, keyOf(entry));
    this.after(0.1, this.showNews);
  }

  private showNews(): void {
    for (const [tab, isNew] of this.news.marks.entries()) this.leftRect.setNew(tab, isNew);
  }

  /** Not every reply tells of the player. */
  private showPlayer(player?: PlayerRecord): void {
    if (player) KovData.panelLoadFunc(this, 'prefabs/headBarNoBorder', null, player);
    else askForSums();
  }
}
