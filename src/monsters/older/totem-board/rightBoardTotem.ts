import type { Label } from '#engine';
import type { PetRecord, TotemRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { statNames } from '../../stat-names';
import { isAtLastLevel } from '../../totems/strengthening';
import { WornTotems } from '../../totems/WornTotems';
import type { totemChooseLayer } from './totemChooseLayer';
import type { totemLevelUpLayer } from './totemLevelUpLayer';

/**
 * The totems that a monster wears, and what they add to it. The screen that it is part of hands on the monster and
 * all totems whenever the server tells them.
 */
export class rightBoardTotem extends WornTotems {
  /** Attack, health, and the defences against physical and magic attacks. */
  rankLabel: Label[] = [];
  rankValue: Label[] = [];
  totemChooseLayer!: totemChooseLayer;
  totemLevelUpLayer!: totemLevelUpLayer;

  protected override readonly bonusY = { 2: 183, 4: 122, 6: 62 };

  override onLoad(): void {
    this.totemChooseLayer.onLevelUp = () => this.onClickLevelUp();
  }

  initData(pet: PetRecord, _all: readonly PetRecord[]): void {
    this._curPet = pet;
    this.initTotemList();
  }

  protected override initTotemList(): void {
    super.initTotemList();
    this.updateLayers();
  }

  protected override showGains({ FAttack, AddValueList }: PetRecord): void {
    const [hp = 0, physical = 0, defence = 0, magic = 0, magicDefence = 0] = AddValueList;
    const names = statNames(FAttack > 0);
    for (const [index, label] of this.rankLabel.entries()) label.text = names[index]!;
    const values = [magic + physical, hp, defence, magicDefence];
    for (const [index, label] of this.rankValue.entries())
      label.text = `+${Number(values[index]!.toFixed(2))}`;
  }

  protected override openChoice(): void {
    this.totemChooseLayer.node.active = true;
    this.fillChoice();
  }

  /** Strengthens the totem that is selected in the popup. */
  private onClickLevelUp(): void {
    const totem = this.totemChooseLayer.getCurSelect();
    if (!totem) return;
    if (isAtLastLevel(totem)) {
      toast(this, phrase('AutoTrans.3e3a530'));
      return;
    }
    this.totemLevelUpLayer.node.active = true;
    this.fillStrengthening();
  }

  /** Shows the open popups as things are now. */
  private updateLayers(): void {
    const { totemChooseLayer: choice, totemLevelUpLayer: strengthening } = this;
    if (choice.node.active) this.fillChoice(choice.getCurSelect()?.Id);
    if (strengthening.node.active) this.fillStrengthening();
  }

  private fillChoice(selected?: number): void {
    const { _curPet: pet, totemAllList: all, totemChooseLayer: popup } = this;
    const totem = all?.find(({ Id }) => Id === selected);
    if (pet) popup.initData(pet, this.getTotemListFromPos(), this.getCurEquipTotem(), totem);
  }

  private fillStrengthening(): void {
    const totem = this.totemChooseLayer.getCurSelect();
    if (totem) this.totemLevelUpLayer.initData(totem, this.getCanBeLevelUpList(totem));
  }

  /** What a totem can eat. */
  private getCanBeLevelUpList(totem: TotemRecord): readonly TotemRecord[] {
    return (this.totemAllList ?? []).filter((other) => other.MonsterId === 0 && other !== totem);
  }
}
