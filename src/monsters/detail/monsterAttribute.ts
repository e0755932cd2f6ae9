import { Component, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { showPicture } from '../../ui/cells/refill';
import type { PreviewRecord, StatSheet } from '../records';
import type { monsterAttTip } from './monsterAttTip';

type Shown = PetRecord | PreviewRecord;

/** The place of each bonus in `AddValueList`. */
const BONUS = { hp: 0, attack: 1, fdef: 2, magic: 3, mdef: 4 } as const;

/** What a monster can do, in four numbers and a few words. */
export class monsterAttribute extends Component {
  /** Of health, attack and the defences against physical and magic attacks; and what its totems add to each. */
  values: Label[] = [];
  bonuses: Label[] = [];
  /** How it attacks. */
  actPic!: Sprite;
  /** The heights that it can attack, the ground first. */
  actType: Node[] = [];
  Des!: Label;
  /** Tells all that there is to know; previews have none. */
  sheet: monsterAttTip | null = null;

  private pet: Shown | null = null;

  initData(pet: Shown): void {
    this.show(
      pet,
      (value) => Number(value).toFixed(2),
      (bonus) => (Number(bonus) > 0 ? `+${Number(bonus).toFixed(2)}` : ''),
    );
  }

  /** The same with all values as they are. */
  initData_2(pet: Shown): void {
    this.show(pet, String, String);
  }

  /** Asks for all that the monster can do. */
  seed_attInfo(): void {
    const { ownId: Id } = this;
    Scut.send({ ActionId: 2212, Id }, (sheet) => {
      // By now the player may look at another monster.
      if (this.running && this.ownId === Id) this.show_attInfo(sheet);
    });
  }

  /** Which of the player's monsters it shows. */
  private get ownId(): number | undefined {
    return this.pet && 'Id' in this.pet ? this.pet.Id : undefined;
  }

  show_attInfo(sheet: StatSheet): void {
    this.sheet?.initData(sheet);
  }

  private show(
    pet: Shown,
    value: (amount: number) => string,
    bonus: (amount: number | string) => string,
  ): void {
    this.pet = pet;
    const isMagic = pet.FAttack === 0;
    const lines = [
      [pet.Hp, BONUS.hp],
      isMagic ? [pet.MAttack, BONUS.magic] : [pet.FAttack, BONUS.attack],
      [pet.FDef, BONUS.fdef],
      [pet.MDef, BONUS.mdef],
    ] as const;
    for (const [index, [amount, place]] of lines.entries()) {
      this.values[index]!.text = value(amount);
      this.bonuses[index]!.text = bonus(pet.AddValueList[place] ?? 0);
    }
    const row = tables.MonsterData[pet.MonsterId];
    this.Des.text = row ? CommonData.set_lg_func(row.DesId) : '';
    showPicture(this.actPic, `petIcon/${isMagic ? 'LA_Q' : 'LA_G'}`);
    for (const [height, mark] of this.actType.entries()) mark.active = pet.AttackHeighType >= height;
  }
}
