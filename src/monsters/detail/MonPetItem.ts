import { Component, type Label, type Node, Sprite } from '#engine';
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { showPicture } from '../../ui/cells/refill';
import { rarityOf } from '../../ui/monsters/FeedLayer';
import { getMMaxLv } from '../../ui/monsters/monster-growth';

/** By rarity: the frames, lit and plain, and the light around the monster that is looked at. */
const LOOKS = [
  { lit: 'TK_H', plain: 'TK_HR', light: '#47d560' },
  { lit: 'TK_B', plain: 'TK_BQ', light: '#4087cb' },
  { lit: 'TK_G', plain: 'TK_GQ', light: '#b838d5' },
  { lit: 'TK_R', plain: 'TK_RQ', light: '#cd9b25' },
] as const;

/** A monster in the list beside the one that is looked at. */
export class MonPetItem extends Component {
  Item!: Sprite;
  Lv!: Label;
  /** The frame while the monster is looked at, and otherwise; the light belongs to the first. */
  sprite!: Node;
  sprite2!: Node;
  BX_2!: Node;

  initData(pet: PetRecord): void {
    const { lit, plain, light } = LOOKS[rarityOf(pet)] ?? LOOKS[0];
    const highest = getMMaxLv();
    this.Lv.text = Number.isFinite(highest) ? `Lv.${pet.Level}/${highest}` : `Lv.${pet.Level}`;
    showPicture(this.Item, tables.MonsterData[pet.MonsterId]?.pic);
    this.sprite.need(Sprite).image = `monsterFrame/${lit}`;
    this.sprite2.need(Sprite).image = `monsterFrame/${plain}`;
    this.BX_2.color = light;
  }

  setChosen(isChosen: boolean): void {
    this.sprite.active = isChosen;
    this.BX_2.active = isChosen;
    this.sprite2.active = !isChosen;
  }
}
