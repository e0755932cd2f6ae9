/*
 * Makes an entry for each listed power, with rewards that follow its place and not the power.
 */
import { Activity } from '../../../src/activities/records';
import type { ActivityPlan } from '../activities';
import { filled, type Words } from '../write';

/**
 * A value put in between raises the rewards of those after it.
 */
const powers = [10000, 15000, 20000, 30000, 40000, 55000, 70000, 90000, 120000, 160000, 200000];

const words: Words = ['战力达到{0}', '戰力達到{0}', 'Power of {0}'];

export const activity: ActivityPlan = {
  id: Activity.power,
  name: ['战力之路', '戰力之路', 'Road of power'],
  tag: 'permanent',
  entries: powers.map((power, at) => ({
    words: filled(words, power),
    amount: power,
    goods: { 10001: 5 + 2 * at, 10023: 2 * (at + 1), 20101: 2 + at, 10024: 10 + 5 * at },
  })),
};
