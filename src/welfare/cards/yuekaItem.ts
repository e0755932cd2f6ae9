import { Component, copy, Label, type Node, type RichText, type Sprite, type TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import { readList } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { type CardEntry, type CardRow, GiftState } from '../records';
import type { welfareLayer } from '../welfareLayer';
import { yuekaTipItem } from './yuekaTipItem';

/** A card can be renewed in its last days. */
const xufeiNum = 3;

export interface Card extends CardEntry {
  cfg: CardRow;
}

/** What the button does, by the card's state. */
const actions: readonly TextKey[] = [
  ['购买', '購買', 'Buy '],
  ['领取', '領取', 'Claim '],
  ['续费', '續費', 'Renew '],
];

const TAB = 3;

/** A card on offer, or one that the player has. */
export class yuekaItem extends Component {
  sceneLayer!: welfareLayer;
  titileName!: Label;
  /** The days left, the discount and the price of a renewal. Each hides with its parent. */
  tipRichText: readonly RichText[] = [];
  /** Holds what the card brings, in copies of a template: at once, and every day. */
  bg!: Node;
  yuekaTipItem!: Node;
  btn!: Node;
  ylq!: Node;
  moneyLabel!: Label;
  picture!: Sprite;
  /** The pictures behind the words, by the cards' places. */
  spFrame: readonly string[] = [];

  private card: Card | null = null;

  initData(card: Card, place: number): void {
    this.card = card;
    const { cfg, State } = card;
    const name = CommonData.set_lg_func(cfg.nameid);
    const canRenew = isEnding(card);
    this.picture.image = this.spFrame[place % this.spFrame.length] ?? '';
    this.titileName.text = name;
    this.showTime(card, canRenew);
    this.moneyLabel.text = State === GiftState.notMet || canRenew ? `￥${priceOf(card)}` : '';
    this.showGains(cfg);

    const isTaken = State === GiftState.claimed && !canRenew;
    this.btn.active = !isTaken;
    this.ylq.active = isTaken;
    this.btn.at('New Label', Label).text = phrase(actions[State]!) + name;
  }

  /** The price on the card is that of the entry that is bought. */
  onBtnClick(): void {
    if (!this.card) return;
    const { Id, State } = this.card;
    if (State === GiftState.claimable) this.sceneLayer.claim(TAB, Id);
    else this.sceneLayer.buy(TAB, Id);
  }

  private showTime(card: Card, canRenew: boolean): void {
    const { LeftTime, Rate } = card;
    const days = phrase(['剩余:{0}天', '剩餘:{0}天', 'Days left: {0}']);
    const discount = phrase(['续费打{0}', '續費打{0}', 'Renew at {0}']);
    const tenths = phrase(['{0}折!', '{0}折!', '{0}0% of the price!']);
    const price = phrase(['只需{0}', '只需{0}', 'Only {0}']);
    const isCheaper = canRenew && Rate > 0;
    const lines = [
      hasEnd(card) && CommonData.replaceStr(days, canRenew ? gold(LeftTime) : LeftTime),
      isCheaper && CommonData.replaceStr(discount, gold(CommonData.replaceStr(tenths, Rate))),
      isCheaper && CommonData.replaceStr(price, gold(`￥${priceOf(card)}!`)),
    ];
    for (const [index, label] of this.tipRichText.entries()) {
      const line = lines[index];
      label.node.parent!.active = Boolean(line);
      label.text = line || '';
    }
  }

  private showGains({ forever, effective, getgoods, getgoods2 }: CardRow): void {
    const lasts = phrase(['总共持续{0}天', '總共持續{0}天', 'Lasts {0}days']);
    const duration = forever
      ? CommonData.replaceStr(lasts, gold(`${effective} `))
      : gold(phrase(['永久有效', '永久有效', 'Lasts for good']));
    this.addGains([
      ...goodsLines(phrase(['购买立即获得', '購買立即獲得', 'At once: ']), getgoods2),
      duration,
    ]);
    this.addGains(goodsLines(phrase(['每天可领取', '每天可領取', 'Every day: ']), getgoods));
  }

  private addGains(lines: readonly string[]): void {
    const block = copy(this.yuekaTipItem);
    block.active = true;
    this.bg.add(block);
    block.need(yuekaTipItem).initData(lines);
  }
}

/** Whether it is the player's for some days only. */
function hasEnd({ cfg, State, LeftTime }: Card): boolean {
  return cfg.forever !== 0 && LeftTime >= 0 && State !== GiftState.notMet;
}

function isEnding(card: Card): boolean {
  return hasEnd(card) && card.LeftTime <= xufeiNum;
}

function priceOf({ Price, Rate }: Card): number {
  return Math.floor(Rate ? (Price * Rate) / 10 : Price);
}

function goodsLines(before: string, goods: string): string[] {
  return readList<{ id: number; count: number }>(goods).flatMap(({ id, count }) => {
    const row = CommonData.getItemCfg(id);
    return row
      ? `${before}${gold(`${CommonData.getValueStr(count)} `)}${CommonData.set_lg_func(row.NameId)}`
      : [];
  });
}

function gold(value: string | number): string {
  return `<color=#ffe133>${value}</color>`;
}
