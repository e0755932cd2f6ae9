import { type Button, Component, type Node } from '#engine';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';
import type { PetRecord, TotemRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { toast } from '../../ui/boxes/toast';
import type { SetBonusRow } from '../tables';
import { detailDialog } from './detailDialog';
import { activeBonuses } from './set-bonus';
import type { BonusTeller, skillInfoItem } from './skillInfoItem';
import type { TotemGains } from './TotemGains';
import { totemChoose } from './totemChoose';
import type { totemItemPos } from './totemItemPos';

/** Where the text about a set bonus stands, by how many totems it takes. */
const BONUS_Y: Partial<Record<number, number>> = { 2: 158, 4: 67, 6: -25 };

/** The totems that a monster wears. */
export class newMonsterTotem extends Component implements BonusTeller {
  /** The places, in their order. */
  totemList: totemItemPos[] = [];
  skillList: skillInfoItem[] = [];
  /** Holds the text about a set bonus. */
  detailDialog!: Node;
  gains!: TotemGains;
  /** Takes off all totems. */
  takeOff!: Button;

  /** All totems of the player; null until the server has told them. */
  private totemAllList: readonly TotemRecord[] | null = null;
  private _curPet: PetRecord | null = null;
  /** The place tapped last. */
  private _curPosId = 0;
  /** While the popup for a place is on its way, or open. */
  private _oneClick = false;
  private totemChooseLayer: totemChoose | null = null;

  override onEnable(): void {
    if (!this.totemAllList) Scut.send({ ActionId: 2040 });
  }

  initData({ info }: { info: PetRecord }): void {
    this._curPet = info;
    this.initTotemList();
  }

  initTotemAllList(totems: readonly TotemRecord[]): void {
    this.totemAllList = totems;
    this.initTotemList();
  }

  /** Shows the open popup as its place is now. */
  updateLayers(): void {
    if (this.totemChooseLayer?.isOpen) this.fill(this.totemChooseLayer);
  }

  async onClickTotemPos(place: string): Promise<void> {
    if (this._oneClick) return;
    this._curPosId = Number(place);
    if (this.getTotemListFromPos().length === 0 && !this.getCurEquipTotem()) {
      toast(this, phrase('AutoTrans.3dd4920'));
      return;
    }
    this._oneClick = true;
    const node = await dymaicLoader.instance.load('prefabs/totemChoose', this);
    if (!node) {
      this._oneClick = false;
      return;
    }
    node.active = true;
    this.totemChooseLayer = node.need(totemChoose);
    this.totemChooseLayer.setcloseFunc(() => {
      this._oneClick = false;
    });
    this.fill(this.totemChooseLayer);
  }

  onClickAllTakeAway(): void {
    if (this._curPet) Scut.send({ ActionId: 2036, PetId: this._curPet.Id });
  }

  showDialog(bonus: SetBonusRow): void {
    this.detailDialog.active = true;
    this.detailDialog.at('box', detailDialog).initData(bonus);
    this.detailDialog.y = BONUS_Y[bonus.count] ?? 0;
  }

  unShowDialog(): void {
    this.detailDialog.active = false;
  }

  private initTotemList(): void {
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
    this.gains.initData(pet);
    this.takeOff.interactable = worn.length > 0;
  }

  private fill(popup: totemChoose): void {
    const { _curPet: pet, totemAllList: all } = this;
    if (pet && all) popup.initTotemChooseData(pet, this.getTotemListFromPos(), this.getCurEquipTotem(), all);
  }

  /** The totems that could be put on in a place. */
  private getTotemListFromPos(place = this._curPosId): readonly TotemRecord[] {
    const all = this.totemAllList ?? [];
    return all.filter((totem) => totem.MonsterId === 0 && placeOf(totem) === place);
  }

  /** What the monster wears in the place tapped last. */
  private getCurEquipTotem(): TotemRecord | null {
    const all = this.totemAllList ?? [];
    return (
      all.find((totem) => totem.MonsterId === this._curPet?.Id && placeOf(totem) === this._curPosId) ?? null
    );
  }
}

function placeOf({ TotemId }: TotemRecord): number | undefined {
  return tables.TotemData[TotemId]?.location;
}
