import {
  Arrange,
  Component,
  copy,
  type Label,
  type Node,
  type RichText,
  type ScrollView,
  type Spine,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { Forecast } from '../../core/common/Forecast';
import { Scut } from '../../core/net/Scut';
import type { GoodsEntry, PetRecord, ReplyRecord, RosterReply } from '../../core/records';
import { readSkillId } from '../../core/tables/read-skill';
import type { SkillRow } from '../../core/tables/rows';
import { phrase } from '../../texts/phrases';
import type { AniProgress } from '../../ui/effects/AniProgress';
import type { monsterSkillBtn } from './monsterSkillBtn';
import { canRise, learn, roomOf, rowOf, type Skill } from './skill-growth';
import { touchItem } from './touchItem';

export interface SkillTabData {
  info: PetRecord;
  /** The player's books. */
  skillBook: readonly GoodsEntry[];
  /** The place of the skill to show, 0 to 2; without it the one shown last. */
  selectSkillId?: number;
}

/**
 * The skills of a monster, and the books that it learns from. It shows at once what books bring, and sends them
 * when the finger has left them.
 */
export class monsterSkill extends Component {
  buttons: monsterSkillBtn[] = [];
  skillName!: Label;
  level!: Label;
  /** What the skill does in general, on its level, and on the next one. */
  richText!: RichText;
  nowText!: RichText;
  nextText!: RichText;
  skillProgerss!: AniProgress;
  expLabel!: Label;
  /** Plays when the skill has reached a new level. */
  skeleton!: Spine;
  /** Holds the books, copies of `expBookItem`. */
  expBookNode!: ScrollView;
  expBookItem!: Node;
  /** Tells what to do with the books. */
  hint!: Label;

  private pet!: PetRecord;
  private skills: Skill[] = [];
  private selectSkillId = 0;
  private readonly lessons = new Forecast(
    this,
    () => this.askRoster(),
    (roster) => Scut.events.trigger(2002, roster),
  );
  /** What was shown last. */
  private shown: { pet: number; slot: number; skill: Skill } | null = null;

  override onLoad(): void {
    for (const [slot, button] of this.buttons.entries()) {
      button.set_finish_fun(() => {
        this.endPresses();
        this.show(slot);
      });
    }
  }

  initData({ info: pet, skillBook, selectSkillId = this.selectSkillId }: SkillTabData): void {
    this.endPresses();
    this.pet = pet;
    this.skills = [
      { id: pet.Skill1Id, experience: pet.Skill1Exp },
      { id: pet.Skill2Id, experience: pet.Skill2Exp },
      { id: pet.Skill3Id, experience: pet.Skill3Exp },
    ];
    for (const [slot, { id }] of this.skills.entries()) {
      const button = this.buttons[slot]!;
      button.node.active = id !== 0;
      if (id !== 0) button.initData(id);
    }
    this.show(this.skills[selectSkillId]?.id ? selectSkillId : 0);
    this.showBooks(skillBook);
  }

  /** The experience that the skill shown can still take. */
  getMaxExp(): number {
    return roomOf(this.skill);
  }

  /** Lets the skill shown learn, before the server knows. */
  addExp(experience: number): void {
    const skill = learn(this.skill, experience);
    this.skills[this.selectSkillId] = skill;
    this.buttons[this.selectSkillId]!.initData(skill.id);
    this.show(this.selectSkillId);
  }

  seedPost(book: number, Count: number): void {
    const SkillId = this.selectSkillId + 1;
    this.lessons.send(Scut.send({ ActionId: 2087, PetId: this.pet.Id, SkillId, Id: book, Count }));
  }

  /** What a finger has given by then comes after the answer. */
  private async askRoster(): Promise<ReplyRecord<RosterReply>> {
    const reply = await Scut.ask({ ActionId: 2002 });
    if (this.running) this.endPresses();
    return reply;
  }

  /** Another finger may still stay on a book: what it has given is for the skill shown until now. */
  private endPresses(): void {
    for (const book of this.expBookNode.content!.children) book.need(touchItem).endPress();
  }

  private get skill(): Skill {
    return this.skills[this.selectSkillId]!;
  }

  private show(slot: number): void {
    this.selectSkillId = slot;
    for (const [other, button] of this.buttons.entries()) button.set_sprite(other === slot);
    const { skill } = this;
    const { level, skill: main } = readSkillId(skill.id);
    this.skillName.text = main ? CommonData.set_lg_func(main.NameId) : '';
    this.level.text = `LV.${level}`;
    this.richText.text = aboutOf(main);
    this.nowText.text = aboutOf(rowOf(skill));
    const next = rowOf({ id: skill.id + 1 });
    this.nextText.node.active = next !== undefined;
    this.nextText.text = `${phrase('AutoTrans.3002017')} ${aboutOf(next)}`;
    this.showProgress(skill);
  }

  /** What the monster has learned since the last time is seen; another skill shows as it is. */
  private showProgress(skill: Skill): void {
    const { shown, pet, selectSkillId: slot } = this;
    const isSame = shown !== null && shown.pet === pet.Id && shown.slot === slot;
    const last = isSame ? shown.skill : skill;
    const gained = Math.max(0, skill.id - last.id);
    if (gained > 0) {
      this.buttons[slot]!.show_up();
      this.skeleton.node.active = true;
      this.skeleton.play('animation');
    }
    this.expLabel.text = canRise(skill)
      ? `${skill.experience}/${rowOf(skill)?.NeedExp}`
      : phrase('AutoTrans.3002019');
    this.skillProgerss.play(shareOf(last), shareOf(skill), gained);
    this.shown = { pet: pet.Id, slot, skill };
  }

  private showBooks(books: readonly GoodsEntry[]): void {
    this.hint.text = phrase(books.length > 0 ? USE : NONE);
    const row = this.expBookNode.content!;
    row.destroyChildren();
    for (const book of books) {
      const cell = copy(this.expBookItem);
      cell.active = true;
      row.add(cell);
      cell.need(touchItem).initData(book);
    }
    // A few of them stand in the middle.
    const arrange = row.need(Arrange);
    arrange.padding = 0;
    arrange.arrange();
    arrange.padding = Math.max(0, (this.expBookNode.node.width - row.width) / 2);
    arrange.arrange();
  }
}

function shareOf(skill: Skill): number {
  return canRise(skill) ? skill.experience / (rowOf(skill)?.NeedExp ?? 1) : 1;
}

function aboutOf(row: SkillRow | undefined): string {
  return row ? CommonData.set_lg_func(row.SkillDesId) : '';
}

const USE = ['点击或按住技能书升级', '點擊或按住技能書升級', 'Tap or hold a book'] as const;
const NONE = ['暂无技能书', '暫無技能書', 'You have no skill books'] as const;
