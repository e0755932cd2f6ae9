import { Component, type Spine } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { PetRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';
import type { Words } from '../../texts/section';
import { MOST_STARS } from '../stars/star-energy';
import type { monsterLockTip } from './monsterLockTip';

/** Where the next form stands, and where one of them that reaches lower does. */
const FEET = -158.441;
const feetOf: Partial<Record<number, number>> = { 80016: -108.441 };

/** Brings the conditions to the middle. */
const MIDDLE = 130;

/** Tells what opens the path of evolution of a monster, and shows what the monster could become. */
export class PathConditions extends Component {
  lines: monsterLockTip[] = [];
  /** The next form. It does not move yet. */
  lock_Img!: Spine;

  /** Answers whether the path is open. A limit of 0 is never met. */
  initData({ Level, Star }: PetRecord, limits: readonly number[], nextForm: number | undefined): boolean {
    const [level = 0, stars = 0, skills = 0] = limits;
    const conditions: { text: Words; needs: number; isMet: boolean }[] = [
      {
        text: ['1.本怪兽等级达到{0}级', '1.本怪獸等級達到{0}級', '1. The monster reaches level {0}'],
        needs: level,
        isMet: level > 0 && Level >= level,
      },
      {
        text:
          stars < MOST_STARS
            ? ['2.星级达到{0}星', '2.星級達到{0}星', '2. It has {0} stars']
            : ['2.星级达到满级', '2.星級達到滿級', '2. It has all its stars'],
        needs: stars,
        isMet: stars > 0 && Star >= stars,
      },
      {
        text: [
          '3.所有初始技能达到满级',
          '3.所有初始技能達到滿級',
          '3. Its first skills reach their top level',
        ],
        needs: skills,
        isMet: skills > 0,
      },
    ];
    for (const [index, { text, needs, isMet }] of conditions.entries()) {
      this.lines[index]?.initData(CommonData.replaceStr(phrase(text), needs), isMet);
    }
    const { lock_Img } = this;
    lock_Img.node.active = nextForm !== undefined;
    // Otherwise the conditions have all the room.
    this.node.y = nextForm === undefined ? MIDDLE : 0;
    if (nextForm !== undefined) {
      lock_Img.node.y = feetOf[nextForm] ?? FEET;
      KovData._set_loader_monsterSpine(lock_Img, nextForm, 'walk', true);
    }
    return conditions.every(({ isMet }) => isMet);
  }
}
