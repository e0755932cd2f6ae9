import type { TextKey } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { PetRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { whyBusy } from '../../../ui/monsters/busy-monster';
import { isTooMuch } from '../../../ui/monsters/meal';
import { HIGHEST, MOST_STARS } from '../../stars/star-energy';
import { canLearnFrom } from '../own-skills';
import { FilteredList } from './FilteredList';
import { petKinds } from './pet-kinds';
import { strongestFirst, weakestFirst } from './pet-order';
import type { rightPetBoxBG } from './rightPetBoxBG';
import type { rightUpBoxBG } from './rightUpBoxBG';
import { capOf } from './star-cap';

/** What the list is for. */
const Page = { browse: 0, levelUp: 2, starUp: 3 } as const;
type PageNumber = (typeof Page)[keyof typeof Page];

const MOST_FOOD = 5;

/** The player's monsters: to look at, or to feed to the selected one. */
export class mainPetBG extends FilteredList<PetRecord> {
  rightPetBoxBG!: rightPetBoxBG;
  /** Knows which monsters are to be eaten. */
  rightUpBoxBG!: rightUpBoxBG;

  protected override readonly kinds = petKinds;
  protected override all: PetRecord[] = [];
  private page: PageNumber = Page.browse;
  private selected: PetRecord | null = null;

  // What the scene hands over

  /** Shows all monsters as they are now. The selected one stays selected, if it is still there. */
  set_all_Monster_number(list: readonly PetRecord[], keep = false): void {
    this.all = [...list].sort(strongestFirst);
    this.show(this.all.find(({ Id }) => Id === this.selected?.Id) ?? this.all[0] ?? null);
    this.sort();
    // What was chosen to be eaten may be gone.
    this.rightUpBoxBG.initData(this.selected);
    this.refresh(keep);
  }

  /** A monster has changed, and nothing else. The list, which may show by now, goes on with the same record. */
  updata_select_pet([change]: readonly PetRecord[]): void {
    const pet = this.all.find(({ Id }) => Id === change?.Id);
    if (!pet) return;
    Object.assign(pet, change);
    if (pet === this.selected) this.show(pet);
  }

  /** The selected monster has eaten others. */
  successUp_Or_Star_way(list: readonly PetRecord[]): void {
    this.set_all_Monster_number(list, true);
  }

  // Pages

  attributeBtn(): void {
    this.enter(Page.browse);
  }

  monsterUpLevelWay(): void {
    this.enter(Page.levelUp);
  }

  monsterUpStarWay(): void {
    this.enter(Page.starUp);
  }

  private enter(page: PageNumber): void {
    this.page = page;
    this.rightUpBoxBG.initData(this.selected);
    this.sort();
    this.fenzhuangHS();
  }

  private sort(): void {
    this.all.sort(this.page === Page.browse ? strongestFirst : weakestFirst);
  }

  // The selected monster

  get_curren_select_pet(): PetRecord | null {
    return this.selected;
  }

  set_curren_select_pet(pet: PetRecord): void {
    this.selected = pet;
  }

  get_all_pet_list(): readonly PetRecord[] {
    return this.all;
  }

  /** Selects a monster and scrolls to it. */
  soplinter_loaction(petId: number): void {
    const index = this.currentArray.findIndex(({ Id }) => Id === petId);
    const pet = this.currentArray[index];
    if (!pet) return;
    this.show(pet);
    this.initList();
    const row = Math.floor(index / 4);
    this.rows.scrollToEntry(row, 0.2);
  }

  private show(pet: PetRecord | null): void {
    this.selected = pet;
    if (pet) this.rightPetBoxBG.initData(pet);
  }

  // Taps

  isMarked(pet: PetRecord): boolean {
    return this.page === Page.browse ? pet === this.selected : this.rightUpBoxBG.food.includes(pet);
  }

  onTapPet(pet: PetRecord): void {
    if (this.page === Page.browse) this.show(pet);
    else if (this.rightUpBoxBG.food.includes(pet)) this.rightUpBoxBG.deletItem(pet);
    else {
      const refusal = whyKept(pet) ?? this.whyRefused(pet);
      if (refusal) toast(this, refusal);
      else this.rightUpBoxBG.addItem(pet);
    }
    this.initList();
  }

  /** Why the selected monster cannot eat another one. */
  private whyRefused(pet: PetRecord): string | undefined {
    const refusal = this.page === Page.levelUp ? this.whyNoLevel(pet) : this.whyNoStar();
    return refusal && phrase(refusal);
  }

  private whyNoLevel(pet: PetRecord): TextKey | undefined {
    const { selected } = this;
    if (!selected) return undefined;
    const { food } = this.rightUpBoxBG;
    const isMax = this.rightUpBoxBG.jugleMaxValue();
    if (isMax && this.skill_is_all_max()) return 'PetScene.ts9';
    if (isMax && !canLearnFrom(selected, pet)) return 'PetScene.ts10';
    if (food.length >= MOST_FOOD) return 'PetScene.ts11';
    return isMax || !isTooMuch(selected, [...food, pet]) ? undefined : 'AutoTrans.3dcd1b8';
  }

  private whyNoStar(): TextKey | undefined {
    const { selected, rightUpBoxBG: meal } = this;
    if (!meal.jugleMaxValue()) return 'PetScene.ts12';
    const stars = selected?.Star ?? 0;
    if (stars >= MOST_STARS) return HIGHEST;
    // Beyond the last star all that it eats would be lost.
    const isFull = meal.food.length >= stars || meal.starsAfter(selected!) >= MOST_STARS;
    return isFull ? 'PetScene.ts13' : undefined;
  }

  private skill_is_all_max(): boolean {
    const { Skill1Id = 0, Skill2Id = 0, Skill3Id = 0 } = this.selected ?? {};
    return [Skill1Id, Skill2Id, Skill3Id].every((id) => id % 10 === 5);
  }

  // The list

  protected override select(pets: readonly PetRecord[]): readonly PetRecord[] {
    const { selected } = this;
    if (this.page === Page.browse || !selected) return pets;
    const others = pets.filter((pet) => pet !== selected);
    if (this.page === Page.starUp) return others.filter(({ Star }) => Star === selected.Star);
    if (!pet_isMax(selected)) return others;
    const kin = others.filter((pet) => canLearnFrom(selected, pet));
    if (kin.length === 0) toast(this, phrase('PetScene.ts14'));
    return kin;
  }

  protected override tellCount(count: number): string {
    return `${phrase('PetScene.sl')}${count}/${CommonData.getMaxMonsterNum()}`;
  }
}

/** Those at their cap are offered nothing but their own kind. */
function pet_isMax(pet: PetRecord): boolean {
  return pet.Star >= 2 && pet.Level >= capOf(pet);
}

function whyKept(pet: PetRecord): string | undefined {
  if (pet.IsLock) return phrase(['怪兽已锁定，无法被添加', '怪獸已鎖定，無法加入', 'This monster is locked']);
  return whyBusy(pet);
}
