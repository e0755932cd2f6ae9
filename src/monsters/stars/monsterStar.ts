/*
 * Shows what a chosen meal would make of a monster's stars before it is eaten. `initData` hands
 * the food list the monsters that may be eaten, and the list reports the energy of a choice
 * through `onChange`. `preview` turns that energy into a standing with `standingWith`, and the
 * title, label, growth lines and bar all follow from it. The standing is kept in `shown`, so the
 * next preview can move the bar on from there. The monster's record is read here, not written.
 */
import { Component, type Label, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';
import type { AniProgress } from '../../ui/effects/AniProgress';
import type { growUpAttri } from '../../ui/monsters/growUpAttri';
import type { ChoicePet } from '../../ui/monsters/lvupTableViewCell';
import { statNames } from '../stat-names';
import type { NewMonsterStarBagLayer } from './NewMonsterStarBagLayer';
import { MOST_STARS, type StarStanding, standingWith } from './star-energy';
import { growthOf } from './star-growth';

/** Slimes that only feed levels. */
const SLIMES = [30002, 30003];

/** The stars of a monster: it gains them by eating others of its kind. */
export class monsterStar extends Component {
  /** Attack, health, and the defences against physical and magic attacks. */
  growUpList: growUpAttri[] = [];
  richText!: RichText;
  exp!: AniProgress;
  expLabel!: Label;
  food!: NewMonsterStarBagLayer;

  private pet!: PetRecord;
  /** What shows now, for the bar to go on from. */
  private shown: StarStanding | null = null;

  override onLoad(): void {
    this.food.onChange = (energy) => this.preview(energy);
  }

  initData({ curPet, dataList }: { curPet: PetRecord; dataList: readonly ChoicePet[] }): void {
    this.pet = curPet;
    // Cleared so that the bar does not go on from the standing of the monster before.
    this.shown = null;
    this.food.initData(dataList.filter((pet) => isFood(pet, curPet)).sort(byWorth), curPet);
  }

  /** Shows what so much energy would make of the monster. */
  private preview(energy: number): void {
    const next = standingWith(energy, this.pet);
    const { star } = next;
    const isHighest = star === MOST_STARS;
    this.richText.text = isHighest ? phrase(HIGHEST) : CommonData.replaceStr(phrase(GOAL), star + 1);
    this.expLabel.text = this.describe(next);
    this.showGrowth(star);
    this.moveBar(next);
    this.shown = next;
  }

  private describe({ star, energy, need }: StarStanding): string {
    if (star < MOST_STARS) return `${energy}/${need}`;
    // The saved star decides, not the previewed one: a monster that would only now reach the last
    // star shows what is wasted.
    return this.pet.Star === MOST_STARS ? 'MAX' : phrase(['溢出:', '溢出:', 'Too much: ']) + energy;
  }

  /** The bar fills up once for each new star. With less energy than before it begins anew. */
  private moveBar(next: StarStanding): void {
    const { shown } = this;
    // The stars decide first, and energy only where they are equal. From 5/10 at star 1 to 15/20
    // at star 2 the difference is 1, so the bar goes on and fills up once.
    const goesOn = shown && (next.star - shown.star || next.energy - shown.energy) >= 0;
    const last = goesOn ? shown : standingWith(0, this.pet);
    const gained = next.star - last.star;
    this.exp.play(shareOf(last), shareOf(next), next.star === MOST_STARS ? Math.min(gained, 1) : gained);
  }

  private showGrowth(star: number): void {
    const names = statNames(this.pet.FAttack > 0);
    const now = growthOf(this.pet, star);
    // Capped, since `growthOf` answers four zeros for a star without a row.
    const next = growthOf(this.pet, Math.min(star + 1, MOST_STARS));
    for (const [index, line] of this.growUpList.entries()) {
      const name = names[index]! + phrase(['成长', '成長', '']);
      line.initData(name, now[index]!, next[index]!, star === MOST_STARS ? '?' : '');
    }
  }
}

function shareOf({ star, energy, need }: StarStanding): number {
  // `need` is 0 at the last star, so dividing by it would give no usable share.
  return star === MOST_STARS ? 1 : energy / need;
}

/**
 * Both must be of one kind, so a slime as the eater gets an empty list.
 */
function isFood(pet: PetRecord, eater: PetRecord): boolean {
  return (
    pet.Id !== eater.Id &&
    pet.MonsterId === eater.MonsterId &&
    !SLIMES.includes(pet.MonsterId) &&
    pet.Star < MOST_STARS &&
    !pet.IsLock &&
    pet.State === 0
  );
}

function byWorth(one: PetRecord, other: PetRecord): number {
  return one.Star - other.Star || one.Level - other.Level;
}

const GOAL = [
  '<color=#000000 >突破到</c><color=red>{0}</c><color=#000000 >星成长属性提升</color>',
  '<color=#000000 >突破到</c><color=red>{0}</c><color=#000000 >星成長屬性提升</color>',
  '<color=#000000 >Growth with</c><color=red> {0} </c><color=#000000 >stars</color>',
] as const;

const HIGHEST = [
  '<color=#000000 >当前已达到最高星级</color>',
  '<color=#000000 >當前已達到最高星級</color>',
  '<color=#000000 >Growth with all stars</color>',
] as const;
