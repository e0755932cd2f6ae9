import { type Label, ProgressBar, type Spine } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { type PetRecord, PetState, type ReplyRecord } from '../../core/records';
import { Rarity } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { showFigure } from '../cells/refill';
import type { AniProgress } from '../effects/AniProgress';
import { FeedLayer, rarityOf } from './FeedLayer';
import type { ChoicePet } from './lvupTableViewCell';
import { isTooMuch, mealOf } from './meal';
import {
  type Attributes,
  attributesAt,
  isLastLevel,
  type Standing,
  shareOf,
  standingOf,
} from './monster-growth';

declare module '../../core/records' {
  interface GameReplies {
    2003: Pick<RosterReply, 'Player' | 'Items' | 'SkillBookItems'>;
  }
}

/** Slimes that are no food here. */
const KEPT_SLIMES = [30001, 30002];
/** Skeletons of monsters that are food anyway, however rare. */
const SLIME_BONES = [30001, 30002, 30003, 30004];

/** How often the bar fills up at most, whatever the number of new levels. */
const MOST_FILLS = 2;

/**
 * Here a monster gains levels by eating others. The screen behind takes the server's answer, and shows the monster
 * anew with `initData`.
 */
export class levupLayer extends FeedLayer {
  nameLabel!: Label;
  lvBefore!: Label;
  lvAfter!: Label;
  progressBar!: AniProgress;
  barLabel!: Label;
  /** Attack, health, and the defences against physical and magic attacks: now, and after the meal. */
  valuesBefore: Label[] = [];
  valuesAfter: Label[] = [];
  /** The price. */
  sunValue!: Label;
  /** What the monster looks like. */
  petNode!: Spine;
  /** Plays when the monster has reached a new level. */
  skeleton!: Spine;

  /** The levels shown last, while the popup is open: the monster's own, and the one it would reach. */
  private _beforeLvData: number | null = null;
  private _beforeLvData2: number | null = null;

  initData(pet: PetRecord, all: readonly ChoicePet[]): void {
    const hasRisen = this._beforeLvData !== null && this._beforeLvData !== pet.Level;
    this._curPet = pet;
    this._dataList = all;
    this.skeleton.node.active = hasRisen;
    if (hasRisen) this.skeleton.play('animation');
    this.setInfo(pet);
    this.showNextLevel(pet);
    this._beforeLvData = pet.Level;
    this._beforeLvData2 = pet.Level;
    this.setAllMonster(all);
  }

  override onClose(): void {
    this._beforeLvData = null;
    this._beforeLvData2 = null;
    super.onClose();
  }

  override onClickOK(): void {
    const { sun } = mealOf(this._curSelectList);
    if (this.coins < sun) toast(this, phrase('PetScene.ygbz'));
    else super.onClickOK();
  }

  protected override isMax(): boolean {
    return isLastLevel(this._curPet.Level);
  }

  protected override isFood({ Id, MonsterId, IsLock, ST }: ChoicePet): boolean {
    return !IsLock && ST !== PetState.defending && Id !== this._curPet.Id && !KEPT_SLIMES.includes(MonsterId);
  }

  protected override isAdvanced(pet: ChoicePet): boolean {
    const bone = tables.MonsterData[pet.MonsterId]?.boneid ?? 0;
    return rarityOf(pet) === Rarity.sr && !SLIME_BONES.includes(bone);
  }

  protected override NewisCanAddSelectItem(pet: ChoicePet): boolean {
    return !isTooMuch(this._curPet, [...this._curSelectList, pet]);
  }

  protected override culLevelUpValue(): void {
    const { experience, sun } = mealOf(this._curSelectList);
    const standing = standingOf(this._curPet.Exp + experience);
    this.setInfoAfter(standing, attributesAt(this._curPet, standing.level), sun);
  }

  protected override send(ids: readonly number[]): Promise<ReplyRecord> {
    return Scut.send({ ActionId: 2003, PetId: this._curPet.Id, Ids: JSON.stringify(ids) });
  }

  private get coins(): number {
    return CommonData.getPlayerInfo()?.Coin ?? 0;
  }

  private setInfo(pet: PetRecord): void {
    const row = tables.MonsterData[pet.MonsterId];
    this.nameLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.lvBefore.text = `Lv.${pet.Level}`;
    this.progressBar.node.need(ProgressBar).progress = pet.CurExp / pet.NextExp;
    const { MAttack, FAttack, Hp, FDef, MDef } = pet;
    writeAll(this.valuesBefore, [MAttack + FAttack, Hp, FDef, MDef]);
    this.petNode.node.scale = row?.cardScale ?? 1;
    showFigure(this.petNode, pet.MonsterId);
  }

  /** Before anything is selected, the popup shows what the next level would bring. */
  private showNextLevel(pet: PetRecord): void {
    const { Level: level, CurExp: experience } = pet;
    const need = tables.MonsterUpgradeData[level]?.exp ?? 0;
    const standing = { level, experience, need, isLast: isLastLevel(level) };
    this.setInfoAfter(standing, attributesAt(pet, level + 1), 0);
  }

  private setInfoAfter(standing: Standing, { attack, hp, fdef, mdef }: Attributes, sun: number): void {
    const { level, experience, need, isLast } = standing;
    this.lvAfter.text = `LV.${level}`;
    this.sunValue.text = sun;
    this.sunValue.color = sun < this.coins ? '#FFFFFF' : '#FF0000';
    this.barLabel.text = isLast ? phrase('AutoTrans.3002019') : `${experience}/${need}`;
    writeAll(this.valuesAfter, isLast ? [0, 0, 0, 0] : [attack, hp, fdef, mdef]);
    const gained = level - (this._beforeLvData2 ?? level);
    this._beforeLvData2 = level;
    const { progress } = this.progressBar.node.need(ProgressBar);
    this.progressBar.play(progress, shareOf(standing), Math.max(0, Math.min(gained, MOST_FILLS)));
  }
}

function writeAll(labels: readonly Label[], values: readonly number[]): void {
  for (const [index, label] of labels.entries()) label.text = values[index] ?? '';
}
