import type { Label, Node, Prefab } from '#engine';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';
import type { PetRecord, TotemRecord } from '../../core/records';
import { allRows, tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { ItemHolder } from '../../ui/cells/ItemHolder';
import type { SetBonusRow } from '../tables';
import { gain } from './attributes';
import { detailDialog } from './detailDialog';
import type { BonusTeller, skillInfoItem } from './skillInfoItem';
import { isOffering, qualityOf } from './strengthening';
import { TotemListBox } from './TotemListBox';
import { totemLevelUp } from './totemLevelUp';
import { showTotem, type totemLevelUpItem } from './totemLevelUpItem';

declare module '../../core/panels' {
  interface Panels {
    totemChoose: totemChoose;
  }
}

/** Where the text about a set bonus stands, by how many totems it takes. */
const BONUS_X: Partial<Record<number, number>> = { 2: 12, 4: 126, 6: 239 };

/** Here the player chooses what a monster wears in one of its places, and takes it off, or makes it stronger. */
export class totemChoose extends TotemListBox implements BonusTeller {
  itemFactory!: Prefab;
  totemIcon!: Node;
  totemName!: Label;
  totemLevel!: Label;
  toTemInfoSv!: Node;
  /** What the button that puts a totem on says. */
  btnNameLabel!: Label;
  skillList: skillInfoItem[] = [];
  /** Holds the text about a set bonus. */
  detailDialogNode!: Node;

  protected override _levelUp = false;
  private _curPet!: PetRecord;
  /** What the monster wears in this place. */
  private _totemItem: TotemRecord | null = null;
  private _totemAllList: readonly TotemRecord[] = [];
  /** What the player looks at: a totem of the list, or the one that is worn. */
  private curData: TotemRecord | null = null;
  private curItemIcon: ItemHolder | null = null;
  private strengthening: totemLevelUp | null = null;
  private _closeFunc: (() => void) | null = null;

  setcloseFunc(react: () => void): void {
    this._closeFunc = react;
  }

  /** Opens for a place, or shows it as it is now. */
  initTotemChooseData(
    pet: PetRecord,
    free: readonly TotemRecord[],
    worn: TotemRecord | null,
    all: readonly TotemRecord[],
  ): void {
    const last = this.curData;
    this.open();
    this._levelUp = false;
    this._curPet = pet;
    this._totemItem = worn;
    this._totemAllList = all;
    this.curData = worn;
    this.allList = free;
    this.applyChange();
    if (!worn) this.choose(this.curList.find(({ Id }) => Id === last?.Id) ?? this.curList[0]);
    if (this.strengthening?.isOpen) this.strengthen(this.strengthening);
  }

  onClickEquip(): void {
    const { curData, _curPet, _totemItem } = this;
    // A second tap comes while the popup closes.
    if (!this.isOpen) return;
    if (!curData) {
      toast(this, phrase('AutoTrans.3dd4ec0'));
      return;
    }
    if (isOffering(curData)) {
      toast(this, phrase('AutoTrans.3dcddb8'));
      return;
    }
    Scut.send({
      ActionId: curData === _totemItem ? 2036 : 2035,
      PetId: _curPet.Id,
      TotemId: curData.Id,
      PosId: tables.TotemData[curData.TotemId]?.location,
    });
    this.onClickClose();
  }

  async onClickLevelUp(): Promise<void> {
    if (!this.curData) {
      toast(this, phrase('AutoTrans.3dd4ec0'));
      return;
    }
    const node = await dymaicLoader.instance.load('prefabs/totemLevelUp', this);
    // Whoever has closed the choice meanwhile has no totem to strengthen.
    if (!node || !this.isOpen) return;
    node.active = true;
    this.strengthening = node.need(totemLevelUp);
    this.strengthen(this.strengthening);
  }

  showDialog(bonus: SetBonusRow): void {
    this.detailDialogNode.active = true;
    this.detailDialogNode.at('box', detailDialog).initData(bonus);
    this.detailDialogNode.x = BONUS_X[bonus.count] ?? 0;
  }

  unShowDialog(): void {
    this.detailDialogNode.active = false;
  }

  override onDisable(): void {
    this.curData = null;
    this._closeFunc?.();
  }

  /** A second tap on a totem goes back to the one that is worn. */
  protected override onClickItem({ data }: totemLevelUpItem): void {
    this.choose(this.isChosen(data) ? undefined : data);
  }

  protected override isChosen(totem: TotemRecord): boolean {
    return totem === this.curData;
  }

  /** The most precious first. */
  protected override compare(one: TotemRecord, other: TotemRecord): number {
    return qualityOf(other) - qualityOf(one) || this.byLevel(one, other) || one.TotemId - other.TotemId;
  }

  protected override applyChange(): void {
    super.applyChange();
    const { curData } = this;
    this.toTemInfoSv.active = curData !== null;
    if (curData) this.setInfo(curData);
    const set = curData && tables.TotemData[curData.TotemId]?.type;
    const bonuses = allRows('TutenSkillData').filter((row) => row.type === set);
    for (const [index, icon] of this.skillList.entries()) icon.initData(this, bonuses[index]);
  }

  private choose(totem: TotemRecord | undefined): void {
    this.curData = totem ?? this._totemItem;
    this.applyChange();
  }

  private setInfo(totem: TotemRecord): void {
    const { _totemItem: worn } = this;
    this.totemLevel.text = `Lv.${totem.Level}`;
    this.totemName.text = CommonData.set_lg_func(tables.TotemData[totem.TotemId]?.TotemNameId ?? 0);
    this.curItemIcon = showTotem(this.curItemIcon, this.totemIcon, this.itemFactory, {
      TotemId: totem.TotemId,
    });
    this.curItemIcon.scale = 0.85;
    this.btnNameLabel.text = phrase(
      totem === worn ? 'AutoTrans.D3004021' : worn ? 'AutoTrans.3001036' : ['佩戴', '佩戴', 'Wear'],
    );
    this.showAttributes(gain(totem, worn), (line, attribute) => line.initDataToCompare(attribute));
  }

  /** The worn totem comes first, whatever the player looks at. */
  private strengthen(popup: totemLevelUp): void {
    const totem = this._totemItem ?? this.curData;
    if (!totem) return;
    popup.initData(
      totem,
      this._totemAllList.filter((other) => other !== this.curData),
    );
  }
}
