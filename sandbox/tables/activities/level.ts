/*
 * Makes an entry for each listed level, with rewards that grow along the list.
 */
import { Activity } from '../../../src/activities/records';
import type { ActivityPlan } from '../activities';
import { filled, type Words } from '../write';

const levels = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 70];

const words: Words = ['冒险者达到{0}级', '冒險者達到{0}級', 'Reach level {0}'];

/**
 * Levels 15, 30, 45 and 60 bring 1 to 4 of 20102, the others one 20402.
 */
export const activity: ActivityPlan = {
  id: Activity.level,
  name: ['等级之路', '等級之路', 'Road of levels'],
  tag: 'permanent',
  entries: levels.map((level, at) => ({
    words: filled(words, level),
    amount: level,
    goods: {
      10001: 5 + 2 * at,
      10024: 10 + 5 * at,
      10004: 50 * level,
      ...(at % 3 === 2 ? { 20102: (at + 1) / 3 } : { 20402: 1 }),
    },
  })),
};
