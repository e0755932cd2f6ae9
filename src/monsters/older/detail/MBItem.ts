import { Component, type Label, type Node, type Prefab, type ProgressBar, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { type DebrisRecord, type PetRecord, PetState } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { monsterState } from '../../../ui/cells/monster-state';
import { newMonsItem } from '../../../ui/cells/newMonsItem';
import { priceOf } from '../../../ui/cells/price';
import { showPicture } from '../../../ui/cells/refill';

declare module '../../../core/panels' {
  interface Panels {
    MBItem: MBItem;
  }
}

/** The older card of a monster that the player owns, or has fragments of. */
export class MBItem extends Component {
  nameLabel!: Label;
  /** Holds the cell of a monster, which is made from `newItem`. */
  MeItem!: Node;
  newItem!: Prefab;
  newNode!: Node;
  suoNode!: Node;
  selectNode!: Node;
  /** Tells what the monster is sold for. */
  cellNode!: Node;
  priceLabel!: Label;

  // The face of fragments

  chipNode!: Node;
  header!: Sprite;
  boxBounder!: Sprite;
  /** Frames by rarity. */
  monsterBoxUI: string[] = [];
  bar!: ProgressBar;
  barLabel!: Label;
  barsp!: Sprite;
  /** While fragments are missing, and when there are enough. */
  barFrames: string[] = [];
  New3Sprite!: Node;

  private _data: PetRecord | DebrisRecord | null = null;
  private _newMonsItem: newMonsItem<PetRecord> | null = null;

  initData(pet: PetRecord | null): void {
    this.show(pet);
    if (pet) this.setNewHead(pet);
  }

  initData2(fragments: DebrisRecord | null): void {
    this.show(fragments);
    if (fragments) this.setChip(fragments);
  }

  getData(): PetRecord | DebrisRecord | null {
    return this._data;
  }

  setIsSelect(isSelected: boolean): void {
    this.selectNode.active = isSelected;
  }

  setSellMode(isOn: boolean): void {
    this.cellNode.active = isOn;
    this.priceLabel.text = this.getCellCoin(this._data);
  }

  /** What a monster is sold for. */
  getCellCoin(record: PetRecord | DebrisRecord | null): number {
    return record && 'Star' in record ? priceOf(record) : 0;
  }

  private show(record: PetRecord | DebrisRecord | null): void {
    this.node.active = record !== null;
    this._data = record;
    const row = record && tables.MonsterData[record.MonsterId];
    this.nameLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
  }

  private setNewHead(pet: PetRecord): void {
    this.turnTo(this.MeItem);
    this._newMonsItem ??= this.createMonster();
    this._newMonsItem.initData(pet);
    this._newMonsItem.set_ztLabel(monsterState(pet.ST));
    this.newNode.active = pet.ST === PetState.defending;
    this.suoNode.active = pet.IsLock;
  }

  private setChip({ MonsterId, Count, NeedCount }: DebrisRecord): void {
    this.turnTo(this.chipNode);
    this.newNode.active = false;
    this.suoNode.active = false;
    const row = tables.MonsterData[MonsterId];
    const isEnough = Count >= NeedCount;
    this.boxBounder.image = this.monsterBoxUI[row?.pro ?? 0] ?? '';
    showPicture(this.header, row && `jy/monster_jy_head${row.boneid}`);
    this.barsp.image = this.barFrames[Number(isEnough)] ?? '';
    this.bar.progress = Count / NeedCount;
    this.barLabel.text = `${Count}/${NeedCount}`;
    this.New3Sprite.active = isEnough;
  }

  private turnTo(face: Node): void {
    for (const other of [this.MeItem, this.chipNode]) other.active = other === face;
  }

  private createMonster(): newMonsItem<PetRecord> {
    const node = this.newItem.create();
    this.MeItem.add(node);
    return node.need<newMonsItem<PetRecord>>(newMonsItem);
  }
}
