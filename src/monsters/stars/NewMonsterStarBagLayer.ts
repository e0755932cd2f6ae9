import type { Label, Node } from '#engine';
import { ask, tell } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { PetRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { MCItem } from '../../ui/cells/MCItem';
import { ListLayer } from '../../ui/lists/ListLayer';
import type { ChoicePet } from '../../ui/monsters/lvupTableViewCell';
import { celebrate } from '../../ui/rewards/celebrate';
import { goodsOf } from '../records';
import { energyOf, HIGHEST, MOST_STARS, standingWith } from './star-energy';

/** The monsters that another one can eat for its stars. */
export class NewMonsterStarBagLayer extends ListLayer<ChoicePet> {
  /** Tells why there is nothing to eat. */
  label!: Label;
  /** Take all monsters, and those that are marked; where there are none, the third leads to some. */
  btn_1!: Node;
  btn_2!: Node;
  btn_3!: Node;

  /** Hears how much energy the marked ones give. */
  onChange: ((energy: number) => void) | null = null;

  private pet!: PetRecord;
  private readonly meals = new OneAtATime();

  // It is a part of a screen, not a popup.
  override onLoad(): void {}

  initData(food: readonly ChoicePet[], pet: PetRecord): void {
    if (this.pet?.Id === pet.Id) this.markAgain(food);
    else this.forget(food);
    this.pet = pet;
    const canEat = pet.Star < MOST_STARS && food.length > 0;
    this.scrollView.node.active = canEat;
    this.btn_1.active = canEat;
    this.btn_2.active = canEat;
    this.btn_3.active = !canEat;
    this.label.node.active = !canEat;
    this.label.text = phrase(pet.Star < MOST_STARS ? NOTHING : HIGHEST);
    this.reloadData(canEat ? food : [], true);
    this.tellEnergy();
  }

  override isCanAddSelectItem(): boolean {
    return this.hasRoom(this.marked);
  }

  override onSelectCellItem(_item: MCItem<ChoicePet>): void {
    this.tellEnergy();
  }

  /** Eats all monsters that it takes. */
  onClickBtn_1(): void {
    const food = this.taken(this.currentArray);
    for (const one of this.currentArray) one.isRecoverSel = food.includes(one);
    this.initList();
    this.tellEnergy();
    this.confirm(food);
  }

  onClickBtn_2(): void {
    this.confirm(this.taken(this.marked));
  }

  onClickBtn_3(): void {
    KovData.panelLoadFunc(this, 'prefabs/newMonsterInfoBox', 'open', this.pet.MonsterId, 0);
  }

  override onDisable(): void {
    this.stopTimers();
  }

  /** What was marked for one monster is not for the next, nor is a second question. */
  private forget(food: readonly ChoicePet[]): void {
    for (const one of food) one.isRecoverSel = false;
    this.stopTimers();
  }

  /** The monsters come anew, as after a refusal. */
  private markAgain(food: readonly ChoicePet[]): void {
    const marked = new Set(this.marked.map(({ Id }) => Id));
    for (const one of food) one.isRecoverSel = marked.has(one.Id);
  }

  private get marked(): ChoicePet[] {
    return this.currentArray.filter(({ isRecoverSel }) => isRecoverSel);
  }

  /** Those of a list that still add something, one after the other. */
  private taken(list: readonly ChoicePet[]): ChoicePet[] {
    const food: ChoicePet[] = [];
    for (const one of list) if (this.hasRoom(food)) food.push(one);
    return food;
  }

  private hasRoom(food: readonly PetRecord[]): boolean {
    return standingWith(sumOf(food), this.pet).star < MOST_STARS;
  }

  private tellEnergy(): void {
    this.onChange?.(sumOf(this.marked));
  }

  /** Warns of all that would be lost, and lets the monster eat. */
  private confirm(food: readonly PetRecord[]): void {
    if (food.length === 0) {
      toast(this, phrase('PetScene.ts1'));
      return;
    }
    const { star, energy } = standingWith(sumOf(food), this.pet);
    const eat = (): void => void this.eat(food);
    const hasMore = food.some(isGrown);
    const warn = (): void => tell(this, phrase(RETURNS), eat);
    if (star === MOST_STARS && energy > 0) {
      const question = CommonData.replaceStr(phrase(TOO_MUCH), energy);
      ask(this, question, hasMore ? () => this.after(1, warn) : eat);
    } else if (hasMore) warn();
    else eat();
  }

  private eat(food: readonly PetRecord[]): Promise<void> {
    const Ids = JSON.stringify(food.map(({ Id }) => Id));
    return this.meals.run(async () => {
      const { ErrorCode, Data } = await Scut.send({ ActionId: 2004, PetId: this.pet.Id, Ids });
      // A roster shows it itself, also one to which the player has come back meanwhile.
      if (ErrorCode === 0 && !Scut.events.has(2004)) celebrate(this, goodsOf(Data), Data);
    });
  }
}

function sumOf(food: readonly PetRecord[]): number {
  return food.reduce((sum, { Star }) => sum + energyOf(Star), 0);
}

/** Whether a monster has something to be given back: levels, totems, or what its skills have learned. */
function isGrown(pet: PetRecord): boolean {
  const skills = [pet.Skill1Id, pet.Skill2Id, pet.Skill3Id];
  const learned = [pet.Skill1Exp, pet.Skill2Exp, pet.Skill3Exp];
  return (
    pet.Level > 1 ||
    pet.TotenList.some((id) => id > 0) ||
    skills.some((id) => id % 10 > 1) ||
    learned.some((experience) => experience > 0)
  );
}

const NOTHING = [
  '当前暂无相同类型的怪兽\n可以点击下方按钮查看获取途径',
  '當前暫無相同類型的怪獸\n可以點擊下方按鈕查看獲取途徑',
  'You have no other monster of this kind.\nThe button below tells where to get one.',
] as const;

const TOO_MUCH = [
  '吞噬当前所有单位会有能量溢出{0}是否继续',
  '吞噬當前所有單位會有能量溢出{0}是否繼續',
  'Eating all of them wastes {0} energy. Go on all the same?',
] as const;

const RETURNS = [
  '当前吞噬目标中有等级,图腾,技能等级,被吞噬后可继承吞噬目标经验,图腾自动卸载,技能等级奖换算成技能书返还',
  '當前吞噬目標中有等級,圖騰,技能等級,被吞噬後可繼承吞噬目標經驗,圖騰自動卸下,技能等級將換算成技能書返還',
  'Some of them have levels, totems or trained skills. Their experience goes to the monster that eats them, totems come off, and skill levels come back as books.',
] as const;
