import { type Arrange, type Node, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { type DnaNode, type PetRecord, PetState, type ReplyRecord } from '../../core/records';
import { type ConstantName, Rarity } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { FeedLayer, rarityOf } from '../../ui/monsters/FeedLayer';
import type { ChoicePet } from '../../ui/monsters/lvupTableViewCell';
import type { NewPetScene } from '../NewPetScene';
import type { DnaRow } from '../tables';
import { dnaRow, levelWith, PAGE, valuesOf } from './dna';
import type { jinhuaLvUpRigth } from './jinhuaLvUpRigth';

/** Every node eats the blue slime, whatever its role; the golden one is never food. */
const BLUE_SLIME = 30002;
const GOLD_SLIME = 30001;
/** Skeletons of slimes. */
const SLIME_BONES = [30001, 30003, 30004];

/** The roles that `DnaRow.needtype` asks for, as `MonsterRow.pos` names them. */
const roles: Partial<Record<number, number>> = { 1: 1, 2: 0, 3: 2 };

/** What a monster is worth, by its rarity. */
const worths: readonly ConstantName[] = [
  'EvolutionExp_N',
  'EvolutionExp_R',
  'EvolutionExp_SR',
  'EvolutionExp_SSR',
];

/** The level of a big node that has eaten enough. */
const LAST_LEVEL = 1;

/** Wider than what it holds. */
const FRAME = 90;

/** Here the big node of a page of evolution eats monsters. The page shows it anew with `initData` after that. */
export class jinhuaLvUp extends FeedLayer {
  rigth!: jinhuaLvUpRigth;
  /** The frame, and in it the row of the food and of what the node gains. */
  left1!: Node;
  parts!: Arrange;
  /** The food. */
  left2!: Node;
  /** Takes its place when the node needs nothing more. */
  MaxLabel!: Node;

  private dna!: DnaNode;
  private _curCfg!: DnaRow;

  initData(pet: PetRecord, node: DnaNode, all: readonly ChoicePet[]): void {
    const row = dnaRow(node);
    if (!row) return;
    this._curPet = pet;
    this.dna = node;
    this._curCfg = row;
    this.node.active = true;
    this.updataLayer(all);
  }

  /** Shows the food that is left. */
  updataLayer(all: readonly ChoicePet[]): void {
    const isFull = valuesOf(this._curCfg, this.dna.EvolveLv).isLast;
    this._dataList = all;
    this.MaxLabel.active = isFull;
    this.left2.active = !isFull;
    this.parts.arrange();
    this.left1.width = this.parts.node.width + FRAME;
    if (!isFull) this.setAllMonster(all);
    this.culLevelUpValue();
  }

  protected override isFood({ Id, MonsterId, IsLock, ST }: ChoicePet): boolean {
    const isWanted = MonsterId === BLUE_SLIME || tables.MonsterData[MonsterId]?.pos === this.role;
    const isFree = !IsLock && ST !== PetState.defending;
    return isWanted && isFree && MonsterId !== GOLD_SLIME && Id !== this._curPet.Id;
  }

  protected override isAdvanced(pet: ChoicePet): boolean {
    const bone = tables.MonsterData[pet.MonsterId]?.boneid ?? 0;
    if (rarityOf(pet) === Rarity.n) return bone === BLUE_SLIME;
    return rarityOf(pet) === Rarity.sr && !SLIME_BONES.includes(bone);
  }

  /** One that goes beyond the level is welcome, none after it. */
  protected override NewisCanAddSelectItem(pet: ChoicePet): boolean {
    const before = this.levelWith(this._curSelectList);
    return before < LAST_LEVEL && this.levelWith([...this._curSelectList, pet]) <= LAST_LEVEL;
  }

  protected override culLevelUpValue(): void {
    const food = this._curSelectList;
    const EvolveExp = this.experienceWith(food);
    const EvolveLv = Math.max(this.dna.EvolveLv, this.levelWith(food));
    this.rigth.updataLayer({ ...this.dna, EvolveExp, EvolveLv }, this._curCfg, this.role);
  }

  protected override send(ids: readonly number[]): Promise<ReplyRecord> {
    const scene = scenes.running.at('Game').need<NewPetScene>('NewPetScene');
    return scene.raise(this._curPet, this.dna, PAGE, ids);
  }

  private get role(): number {
    return roles[this._curCfg.needtype] ?? 0;
  }

  private levelWith(food: readonly ChoicePet[]): number {
    return levelWith(this._curCfg, this.experienceWith(food)).level;
  }

  private experienceWith(food: readonly ChoicePet[]): number {
    return food.reduce((sum, pet) => sum + worthOf(pet), this.dna.EvolveExp);
  }
}

function worthOf(pet: ChoicePet): number {
  const constant = pet.MonsterId === BLUE_SLIME ? 'EvolutionExp_Slim' : worths[rarityOf(pet)];
  return constant ? Number(CommonData.getConstantData(constant)) : 0;
}
