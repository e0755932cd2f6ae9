import { Component, type Node } from '#engine';
import { Scut } from '../../core/net/Scut';
import type { PetRecord, TotemRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { SetBonusRow } from '../tables';
import { detailDialog } from './detailDialog';
import { activeBonuses } from './set-bonus';
import type { BonusTeller, skillInfoItem } from './skillInfoItem';
import type { totemItemPos } from './totemItemPos';

/** The base of the boards with the totems that a monster wears, and the bonuses of their sets. */
export abstract class WornTotems extends Component implements BonusTeller {
  /** The places, in their order. */
  totemList: totemItemPos[] = [];
  skillList: skillInfoItem[] = [];
  /** Holds the text about a set bonus. */
  detailDialog!: Node;

  /** All totems of the player; null until the server has told them. */
  protected totemAllList: readonly TotemRecord[] | null = null;
  protected _curPet: PetRecord | null = null;
  /** The place tapped last. */
  protected _curPosId = 0;

  /** Where the text about a set bonus stands, by how many totems it takes. */
  protected abstract readonly bonusY: Partial<Record<number, number>>;
  /** Shows what the monster gains by the totems that it wears. */
  protected abstract showGains(pet: PetRecord, worn: readonly TotemRecord[]): void;
  /** Opens the popup for the place tapped last. */
  protected abstract openChoice(): void;

  override onEnable(): void {
    if (!this.totemAllList) Scut.send({ ActionId: 2040 });
  }

  initTotemAllList(totems: readonly TotemRecord[]): void {
    this.totemAllList = totems;
    this.initTotemList();
  }

  onClickTotemPos(place: string): void {
    this._curPosId = Number(place);
    if (this.getTotemListFromPos().length > 0 || this.getCurEquipTotem()) this.openChoice();
    else toast(this, phrase('AutoTrans.3dd4920'));
  }

  showDialog(bonus: SetBonusRow): void {
    this.detailDialog.active = true;
    this.detailDialog.at('box', detailDialog).initData(bonus);
    this.detailDialog.y = this.bonusY[bonus.count] ?? 0;
  }

  unShowDialog(): void {
    this.detailDialog.active = false;
  }

  /** Waits for the monster and the totems, whichever comes last. */
  protected initTotemList(): void {
    const { _curPet: pet, totemAllList: all } = this;
    if (!pet || !all) return;
    const worn = all.filter(({ Id }) => pet.TotenList.includes(Id));
    for (const [index, slot] of this.totemList.entries()) {
      const place = index + 1;
      slot.initData(worn.find((totem) => placeOf(totem) === place));
      slot.setCallBack((name) => this.onClickTotemPos(name));
      slot.setAddButtonVisible(this.getTotemListFromPos(place).length);
    }
    const bonuses = activeBonuses(worn.map(({ TotemId }) => TotemId));
    for (const [index, icon] of this.skillList.entries()) icon.initData(this, bonuses[index]);
    this.showGains(pet, worn);
  }

  /** The totems that could be put on in a place. */
  protected getTotemListFromPos(place = this._curPosId): readonly TotemRecord[] {
    const all = this.totemAllList ?? [];
    return all.filter((totem) => totem.MonsterId === 0 && placeOf(totem) === place);
  }

  /** What the monster wears in the place tapped last. */
  protected getCurEquipTotem(): TotemRecord | null {
    const all = this.totemAllList ?? [];
    return (
      all.find((totem) => totem.MonsterId === this._curPet?.Id && placeOf(totem) === this._curPosId) ?? null
    );
  }
}

function placeOf({ TotemId }: TotemRecord): number | undefined {
  return tables.TotemData[TotemId]?.location;
}
