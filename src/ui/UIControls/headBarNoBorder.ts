import { Arrange, animate, Component, type Node, type Prefab, scenes, to } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { PlayerRecord } from '../../core/records';
import { addBar, askWhereLeftOut } from './bars';
import { currenciesOf, currencyEntries, type ResourceId, USUAL } from './currencies';
import { type CurrencyBar, playerShowItem } from './playerShowItem';

declare module '../../core/panels' {
  interface Panels {
    headBarNoBorder: headBarNoBorder;
  }
}

/**
 * The currencies at the top of a screen. Screens hand it the player of each reply, and it hands that on to the
 * game's state.
 */
export class headBarNoBorder extends Component implements CurrencyBar {
  /** Holds the entries. */
  layoutNode!: Node;
  headBarItem!: Prefab;
  attrList: readonly ResourceId[] = USUAL;

  override onLoad(): void {
    addBar(this);
  }

  /** A reply that lacks the player leaves it as it is. */
  initData(player: PlayerRecord | undefined): void {
    if (!player) return;
    CommonData.setPlayerInfo(player);
    if (this.layoutNode.children.length === 0) this.initList();
    for (const [at, entry] of currencyEntries(this.attrList, player).entries()) {
      this.layoutNode.children[at]?.need(playerShowItem).initData(entry, this);
    }
    this.onInitData(player);
    askWhereLeftOut(player);
  }

  /** A purchase changes what the bar tells, not what the screen wants of it. */
  refresh(player: PlayerRecord): void {
    this.initData(player);
  }

  /** Chooses the currencies anew, for scenes whose parts want different ones. */
  refreshList(player: PlayerRecord): void {
    this.layoutNode.destroyChildren();
    this.initData(player);
  }

  /** Lets the entries come in one after the other. */
  show_opacityInfo(): void {
    for (const [at, entry] of this.layoutNode.children.entries()) {
      entry.opacity = 0;
      animate(entry, to(0.2 * at, { opacity: 255 }, 'sineIn'));
    }
  }

  onClose(): void {
    this.node.active = false;
  }

  /** Bars with more than currencies fill the rest here. */
  onInitData(_player: PlayerRecord): void {}

  /** This bar has no room to explain its entries. */
  showInfo(_text: string, _x: number): void {}
  unShowInfo(): void {}

  protected chooseCurrencies(): readonly ResourceId[] {
    return currenciesOf(scenes.running.name);
  }

  private initList(): void {
    this.attrList = this.chooseCurrencies();
    for (const _ of this.attrList) this.layoutNode.add(this.headBarItem.create());
    this.layoutNode.get(Arrange)?.arrange();
    this.show_opacityInfo();
  }
}
