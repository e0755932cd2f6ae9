import {
  animate,
  Component,
  forever,
  Label,
  type Node,
  type ProgressBar,
  type Spine,
  type Sprite,
  stopMotions,
  type Toggle,
  to,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import type { DebrisRecord, PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { showOnCard } from './card-figure';
import { monsterState } from './monster-state';
import { priceOf } from './price';
import { showPicture } from './refill';
import { lightStars } from './stars';

/** What screens add to the records of their cards. */
export interface CardMarks {
  isSelect?: boolean;
  /** 1 while the player has not looked at it yet. */
  IsNewItem?: number;
}

export type CardRecord = (PetRecord | DebrisRecord) & CardMarks;

/** The large card of a monster that the player owns, or has fragments of. */
export class mCardItem extends Component {
  bone!: Spine;
  nameLabel!: Label;
  fightLabel!: Label;
  levelLabel!: Label;
  chipAmountLabel!: Label;
  stateLabel!: Label;
  bgSp!: Sprite;
  flyHeightSp!: Sprite;
  posSp!: Sprite;
  proSp!: Sprite;
  lockSp!: Sprite;
  chipAmountProgress!: ProgressBar;
  startList!: Node;
  stateNode!: Node;
  selNode!: Node;
  sellNode!: Node;
  newNode!: Node;
  /** The face of an owned monster, and that of fragments. */
  toggleList: Toggle[] = [];

  private _data: CardRecord | null = null;
  /** The height at which the skeleton stands in the layout. */
  private floor: number | null = null;

  initData(record: CardRecord | null | undefined, isFragment = false): void {
    this.node.active = Boolean(record);
    if (!record) return;
    this._data = record;
    this.showMonster(record.MonsterId);
    this.bone.speed = isFragment ? 0 : 1;
    this.toggleList[isFragment ? 1 : 0]!.on = true;
    if ('NeedCount' in record) this.showFragments(record);
    else this.showPet(record);
  }

  getData(): CardRecord | null {
    return this._data;
  }

  /** What a monster is sold for. */
  getCellCoin(record: CardRecord | null): number {
    return record && 'Star' in record ? priceOf(record) : 0;
  }

  setSellMode(isOn: boolean): void {
    this.sellNode.active = isOn;
    const [price] = this.sellNode.getAllBelow(Label);
    if (isOn && price) price.text = this.getCellCoin(this._data);
  }

  setIsSelect(selected: boolean): void {
    this.selNode.active = selected;
  }

  private showMonster(id: number): void {
    const row = tables.MonsterData[id];
    this.nameLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
    showPicture(this.bgSp, row && `monsterFrame/MFBGS_${row.pro}`);
    showPicture(this.flyHeightSp, row && `monsterFrame/MFFH_${row.flyheightype}`);
    showPicture(this.posSp, row && `monsterFrame/MFPOS_${row.pos}`);
    showPicture(this.proSp, row && `monsterFrame/MFPRO_${row.pro}`);
    this.floor ??= this.bone.node.y;
    showOnCard(this.bone, id, this.floor);
  }

  private showPet({ Star, CE, Level, ST, IsLock, IsNewItem }: PetRecord & CardMarks): void {
    lightStars(this.startList, Star);
    this.fightLabel.text = CE;
    this.levelLabel.text = Level;
    this.stateLabel.text = monsterState(ST);
    this.stateNode.active = this.stateLabel.text !== '';
    this.lockSp.node.active = IsLock;
    this.newNode.active = Boolean(IsNewItem);
  }

  private showFragments({ Count, NeedCount }: DebrisRecord): void {
    this.chipAmountProgress.progress = Count / NeedCount;
    this.chipAmountLabel.text = `${Count}/${NeedCount}`;
    const mark = this.toggleList[1]!.node.at('checkmark/sp');
    stopMotions(mark);
    mark.opacity = 255;
    if (Count < NeedCount) return;
    animate(mark, forever(to(2.2, { opacity: 0 }, 'sineIn'), to(2.3, { opacity: 255 }, 'sineIn')));
  }
}
