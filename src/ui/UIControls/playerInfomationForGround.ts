import { Component, copy, type Label, type Node, scenes, type TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { phrase } from '../../texts/phrases';
import type { playerInfoBox } from '../information/playerInfoBox';
import { addBar, askWhereLeftOut } from './bars';
import { type CurrencyEntry, currenciesOf, currencyEntries } from './currencies';
import { type CurrencyBar, playerShowItem } from './playerShowItem';

const SLOTS = 5;

/** Scenes that show other currencies than the usual ones. */
const OWN_CURRENCIES = ['NewLegionGround', 'NewLegionScene', 'NewShopScene', 'NewArena'];

/** Where the row begins in the shop and the arena, so that it ends where it always does. */
const ROW_X = 46;
const SHORT_ROW_X = 451;

const TITLES: TextKey[] = ['associationScene.zd', 'AutoTrans.3ce6cb0', 'Home_tribal_scene.yj'];

/** The currencies at the top of the older scenes, which have it among their own nodes. */
export class playerInfomationForGround extends Component implements CurrencyBar {
  /** What entries are copied from. */
  prefabItem!: Node;
  nodeList!: Node;
  /** Explains the currency that the player presses. */
  infoBox!: playerInfoBox;
  labelTitleBtn!: Label;

  /** What a tap on the title does; it gets the number of the title. */
  ClickBack: ((title: number) => void) | null = null;

  private title = 0;
  private titles: string[] | null = null;

  override onLoad(): void {
    addBar(this);
  }

  refresh(player: PlayerRecord): void {
    this.initData(player);
  }

  /** A reply that lacks the player leaves it as it is. */
  initData(player: PlayerRecord | undefined): void {
    if (!player) return;
    CommonData.setPlayerInfo(player);
    this.show_NodeList(true);
    this.initList();
    const { name } = scenes.running;
    const entries = OWN_CURRENCIES.includes(name) ? this.bandingData(name, player) : this.getAutoList(player);
    for (const [at, item] of this.nodeList.children.entries()) {
      const entry = entries[at];
      item.active = entry !== undefined;
      if (entry) item.need(playerShowItem).initData(entry, this);
    }
    askWhereLeftOut(player);
  }

  initList(): void {
    while (this.nodeList.children.length < SLOTS) this.nodeList.add(copy(this.prefabItem));
  }

  bandingData(scene: string, player: PlayerRecord): CurrencyEntry[] {
    const ids = currenciesOf(scene);
    if (scene === 'NewShopScene' || scene === 'NewArena') {
      this.nodeList.x = ids.length === SLOTS ? ROW_X : SHORT_ROW_X;
    }
    return currencyEntries(ids, player);
  }

  getAutoList(player: PlayerRecord): CurrencyEntry[] {
    return currencyEntries([ItemId.sun, ItemId.wood, ItemId.stone, ItemId.stamina, ItemId.diamonds], player);
  }

  show_NodeList(shown: boolean): void {
    this.nodeList.active = shown;
  }

  showInfo(text: string, x: number): void {
    this.infoBox.showAt(x, text);
  }

  unShowInfo(): void {
    this.infoBox.hide();
  }

  set_hidden_thound_box(): void {
    this.unShowInfo();
  }

  setTitleNames(titles: string[]): void {
    this.titles = titles;
  }

  setTitleBtnInfo(title: number): void {
    this.title = title;
    this.labelTitleBtn.text = (this.titles ?? TITLES.map(phrase))[title] ?? '';
  }

  onClickTitleBtn(): void {
    this.ClickBack?.(this.title);
    this.setTitleBtnInfo(0);
  }
}
