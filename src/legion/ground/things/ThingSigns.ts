import { Component, copy, Label, Node, ProgressBar, Sprite } from '#engine';
import { phrase } from '../../../texts/phrases';
import { nameWithLegion } from '../../../ui/information/player-texts';
import { Side, type WarMapItem } from '../records';

/** By side. */
const icons: Record<number, string> = {
  [Side.own]: 'tileMap/ui_icon_ziji',
  [Side.enemy]: 'tileMap/ui_icon_diren',
  [Side.allied]: 'tileMap/ui_icon_tongmeng',
};

const NEUTRAL = '#02ac16';
const nameColors: Record<number, string> = { [Side.own]: '#0060ff', [Side.enemy]: '#ac1602' };

/** Percent. A boss with less is past counting. */
const BADLY_HURT = 20;

/** What is written on the things of the war map: copies of the signs below this node. */
export class ThingSigns extends Component {
  LevelNode!: Node;
  playerNameNode!: Node;
  hpProgressNode!: Node;
  hpProgressNode2!: Node;

  addBuilding(thing: Node, { Level }: WarMapItem): void {
    this.put(thing, this.LevelNode, -25).at('label', Label).text = `${Level}`;
  }

  /** Whose a mine is. */
  addBuildingType(thing: Node, { State }: WarMapItem): void {
    const image = icons[State];
    if (!image) return;
    const icon = Object.assign(new Node('spType'), { x: -30, y: 15, order: 1 });
    icon.attach(Sprite, { image });
    thing.add(icon);
  }

  addPlayerName(thing: Node, { State, AbbName, NickName }: WarMapItem, y: number): void {
    const label = this.put(thing, this.playerNameNode, y).at('playerName', Label);
    label.text = nameWithLegion({ AbbName, Name: NickName || phrase('AutoTrans.3dd28c0') });
    label.color = nameColors[State] ?? NEUTRAL;
  }

  addPlayerhpProgress(thing: Node, { HpPercent }: WarMapItem): void {
    fill(this.put(thing, this.hpProgressNode, 40), HpPercent, `${HpPercent}%`);
  }

  /** Wounds show while somebody stands there, too. */
  updateHealth(thing: Node, { HpPercent }: WarMapItem): void {
    const sign = thing.find(this.hpProgressNode.name);
    if (sign) fill(sign, HpPercent, `${HpPercent}%`);
  }

  addPlayerhpProgress2(thing: Node, { HpPercent }: WarMapItem): void {
    const isCounted = HpPercent >= BADLY_HURT;
    const text = isCounted ? `${HpPercent}%` : phrase(['重伤', '重傷', 'Badly hurt']);
    fill(this.put(thing, this.hpProgressNode2, -110), Math.max(HpPercent, BADLY_HURT), text);
  }

  private put(thing: Node, sign: Node, y: number): Node {
    const own = Object.assign(copy(sign), { y, active: true });
    thing.add(own);
    return own;
  }
}

function fill(sign: Node, percent: number, text: string): void {
  sign.at('hpProgressBar', ProgressBar).progress = percent / 100;
  sign.at('hpProgressBar/hpLabel', Label).text = text;
}
