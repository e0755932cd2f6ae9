import { Component, type Label, type Node, type ProgressBar } from '#engine';
import { ask } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { GameReplies, PetRecord, ReplyRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { MEitem } from '../../../ui/cells/MEitem';
import { lightStars } from '../../../ui/cells/stars';
import { mealOf } from '../../../ui/monsters/meal';
import { shareOf, standingOf } from '../../../ui/monsters/monster-growth';
import { celebrate, celebrateElsewhere } from '../../../ui/rewards/celebrate';
import { type GoodsReply, goodsOf } from '../../records';
import { energyOf, standingWith } from '../../stars/star-energy';
import { canRise, ownSkills } from '../own-skills';
import { fillIcon } from './fill-icon';
import type { mainPetBG } from './mainPetBG';
import type { PetScene } from './PetScene';
import { capOf } from './star-cap';
import { Change } from './upBoxNode';

/** Here the selected monster eats others, for levels, skills or stars. */
export class rightUpBoxBG extends Component {
  PetScene!: PetScene;
  mainPetBG!: mainPetBG;
  petIcon!: MEitem;
  petname!: Label;
  /** How far the meal takes the monster, and its price. */
  levelLabel!: Label;
  levelBar!: ProgressBar;
  sunLabel!: Label;
  /** The stars that the meal gives. */
  stars!: Node;
  /** The places for what is to be eaten. "bg" shows what is there. */
  layoutNode!: Node;
  foodIcons: MEitem[] = [];

  /** In the order in which they were chosen. */
  food: PetRecord[] = [];
  private pet: PetRecord | null = null;
  private readonly meals = new OneAtATime();

  initData(pet: PetRecord | null): void {
    this.pet = pet;
    this.food = [];
    this.petIcon.node.active = pet !== null;
    if (pet) fillIcon(this.petIcon, pet);
    const row = pet && tables.MonsterData[pet.MonsterId];
    this.petname.text = row ? CommonData.set_lg_func(row.NameId) : '';
    this.showMeal();
  }

  addItem(pet: PetRecord): void {
    this.food.push(pet);
    this.showMeal();
  }

  deletItem(pet: PetRecord): void {
    this.food = this.food.filter((one) => one !== pet);
    this.showMeal();
  }

  /** Whether the monster has to gain a star before further levels. */
  jugleMaxValue(): boolean {
    return this.pet !== null && this.pet.Level >= capOf(this.pet);
  }

  /** How many stars the monster has after the meal. */
  starsAfter(pet: PetRecord): number {
    const energy = this.food.reduce((sum, { Star }) => sum + energyOf(Star), 0);
    return standingWith(energy, pet).star;
  }

  // Buttons

  levelUp(): void {
    const SkillId = this.lesson;
    if (SkillId === 0) toast(this, phrase('PetScene.ts9'));
    else if (this.price > (CommonData.getPlayerInfo()?.Coin ?? 0)) toast(this, phrase('PetScene.ygbz'));
    else this.confirm((meal) => Scut.ask({ ActionId: 2003, ...meal, SkillId }));
  }

  starUp(): void {
    this.confirm((meal) => Scut.ask({ ActionId: 2004, ...meal }));
  }

  private confirm(eat: (meal: Meal) => Promise<ReplyRecord<Outcome>>): void {
    const { pet, food } = this;
    if (!pet || food.length === 0) {
      toast(this, phrase('PetScene.ts1'));
      return;
    }
    const meal = { PetId: pet.Id, Ids: JSON.stringify(food.map(({ Id }) => Id)) };
    const begin = () =>
      this.meals.run(async () => {
        const { ErrorCode, Data } = await eat(meal);
        if (ErrorCode !== 0) return;
        celebrateElsewhere(this, goodsOf(Data), Data);
        if (!this.exists) return;
        this.PetScene.showPlayer(Data.Player);
        this.mainPetBG.successUp_Or_Star_way(Data.Items);
        this.tellOutcome(pet, Data);
      });
    ask(this, phrase('PetScene.ts2'), begin);
  }

  /** What has become of the monster, and then what has come back of those that it has eaten: one box after the other. */
  private async tellOutcome(before: PetRecord, reply: Outcome): Promise<void> {
    const after = reply.Items.find(({ Id }) => Id === before.Id);
    if (after) {
      // A box that cannot be loaded keeps no other one back.
      await this.tellGrowth(before, after).catch(() => {});
      await this.tellLessons(before, after).catch(() => {});
    }
    celebrate(this, goodsOf(reply));
  }

  private async tellGrowth(before: PetRecord, after: PetRecord): Promise<void> {
    if (before.Level === after.Level && before.Star === after.Star) return;
    const change = before.Star === after.Star ? Change.level : Change.star;
    await KovData.panelLoadFunc(this, 'prefabs/upBoxNode', 'initData', change, before, after);
    await new Promise<void>((seen) => {
      KovData.panelLoadFunc(this, 'prefabs/upBoxNode', 'set_isUpLevel_box', seen);
    });
  }

  private async tellLessons(before: PetRecord, after: PetRecord): Promise<void> {
    const [old, learned] = [ownSkills(before), ownSkills(after)];
    const raised = [0, 1, 2].filter((slot) => old[slot] !== learned[slot]);
    if (raised.length === 0) return;
    const ids = (all: readonly number[]) => raised.map((slot) => all[slot]!);
    await KovData.panelLoadFunc(this, 'prefabs/skillUpBox', 'initContent', after, ids(old), ids(learned));
  }

  // What the meal would bring

  /** The skill, from 1, that the monster learns from its kind at its cap; 0 when it can learn no more. */
  private get lesson(): number | undefined {
    const { pet } = this;
    if (!pet || !this.jugleMaxValue()) return undefined;
    return ownSkills(pet).findIndex(canRise) + 1;
  }

  private get price(): number {
    return this.lesson === undefined ? mealOf(this.food).sun : 0;
  }

  private showMeal(): void {
    for (const [place, icon] of this.foodIcons.entries()) {
      const pet = this.food[place];
      icon.node.parent!.active = pet !== undefined;
      if (pet) fillIcon(icon, pet);
    }
    const { pet } = this;
    if (!pet) return;
    this.sunLabel.text = this.price;
    this.showLevel(pet);
    lightStars(this.stars, this.starsAfter(pet));
  }

  private showLevel(pet: PetRecord): void {
    const isLearning = this.lesson !== undefined;
    const standing = standingOf(pet.Exp + mealOf(this.food).experience);
    this.levelLabel.text = isLearning ? phrase('PetScene.jnup') : `Lv.${pet.Level} → Lv.${standing.level}`;
    this.levelBar.progress = isLearning ? 1 : shareOf(standing);
  }
}

type Outcome = GameReplies[2003] & GoodsReply;

/** Who eats whom, as the server is told. */
interface Meal {
  PetId: number;
  Ids: string;
}
