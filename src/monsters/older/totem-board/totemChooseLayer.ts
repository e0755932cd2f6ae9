import type { Label, Node, Toggle } from '#engine';
import { Scut } from '../../../core/net/Scut';
import type { PetRecord, TotemRecord } from '../../../core/records';
import { allRows, tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { SetBonusRow } from '../../tables';
import { gain, mainFirst } from '../../totems/attributes';
import { detailDialog } from '../../totems/detailDialog';
import type { BonusTeller, skillInfoItem } from '../../totems/skillInfoItem';
import { isOffering, setOf } from '../../totems/strengthening';
import type { MDItem } from './MDItem';
import type { TotemCmpItem } from './TotemCmpItem';
import { nameOf, sorted, TotemLayer } from './TotemLayer';

/** Where the text about a set bonus stands, by how many totems it takes. */
const BONUS_X: Partial<Record<number, number>> = { 2: -47, 4: 48, 6: 136 };

/** Here the player compares the totems for a place of a monster, and puts one on or takes it off. */
export class totemChooseLayer extends TotemLayer implements BonusTeller {
  /** Whether high levels, and high qualities, stand first. */
  toggleList: Toggle[] = [];
  /** Shows while the player looks at what the monster wears. */
  curEquipNode!: Node;
  totemCmpList: TotemCmpItem[] = [];
  skillList: skillInfoItem[] = [];
  /** Holds the text about a set bonus. */
  detailDialog!: Node;
  /** What the button that puts a totem on says. */
  equipLabel!: Label;

  /** Makes the selected totem stronger. */
  onLevelUp = (): void => {};
  private _curPet!: PetRecord;
  private _dataList: readonly TotemRecord[] = [];
  /** What the monster wears in this place. */
  private _curEquipTotem: TotemRecord | null = null;
  private _curSelectItem: TotemRecord | null = null;

  /** Shows the free totems for a place, and the worn one before them, which is selected unless another one is given. */
  initData(
    pet: PetRecord,
    free: readonly TotemRecord[],
    worn: TotemRecord | null,
    selected: TotemRecord | null = null,
  ): void {
    this._curPet = pet;
    this._dataList = free;
    this._curEquipTotem = worn;
    this.setCurSelect(selected ?? this.getAllList(free)[0] ?? null);
    this.setAllMonster(free);
  }

  getCurSelect(): TotemRecord | null {
    return this._curSelectItem;
  }

  override getAllList(free: readonly TotemRecord[]): readonly TotemRecord[] {
    const [levels, qualities] = this.toggleList.map(({ on }) => (on ? -1 : 1));
    const list = sorted(free, qualities ?? -1, levels ?? -1);
    return this._curEquipTotem ? [this._curEquipTotem, ...list] : list;
  }

  override isSelected(totem: TotemRecord): boolean {
    return totem === this._curSelectItem;
  }

  override onSelectCellItem(item: MDItem): void {
    this.setCurSelect(item.getData());
    this.initList();
  }

  onClickTottle(): void {
    this.currentArray = this.getAllList(this._dataList);
    this.initList();
  }

  onClickLevelUp(): void {
    this.onLevelUp();
  }

  /** The screen behind takes the server's answer. */
  onClickEquip(): void {
    const totem = this._curSelectItem;
    if (!totem) return;
    if (isOffering(totem)) {
      toast(this, phrase('AutoTrans.3dcddb8'));
      return;
    }
    Scut.send({
      ActionId: totem === this._curEquipTotem ? 2036 : 2035,
      PetId: this._curPet.Id,
      TotemId: totem.Id,
      PosId: tables.TotemData[totem.TotemId]?.location,
    });
    this.onClose();
  }

  showDialog(bonus: SetBonusRow): void {
    this.detailDialog.active = true;
    this.detailDialog.at('box', detailDialog).initData(bonus);
    this.detailDialog.x = BONUS_X[bonus.count] ?? 0;
  }

  unShowDialog(): void {
    this.detailDialog.active = false;
  }

  private setCurSelect(totem: TotemRecord | null): void {
    this._curSelectItem = totem;
    if (totem) this.setInfo(totem);
  }

  private setInfo(totem: TotemRecord): void {
    const worn = this._curEquipTotem;
    this.nameLabel.text = `Lv.${totem.Level}  ${nameOf(totem)}`;
    this.curEquipNode.active = totem === worn;
    const gains = mainFirst(gain(totem, worn));
    for (const [index, line] of this.totemCmpList.entries()) line.initData(gains[index]);
    const bonuses = allRows('TutenSkillData').filter((row) => row.type === setOf(totem));
    for (const [index, icon] of this.skillList.entries()) icon.initData(this, bonuses[index]);
    this.equipLabel.text = phrase(
      totem === worn ? 'PetScene.xxia' : worn ? 'RobParkingScene.ts14' : 'PetScene.cdai',
    );
  }
}
