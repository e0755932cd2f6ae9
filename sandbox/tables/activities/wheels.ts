import { Activity } from '../../../src/activities/records';
import type { ActivityPlan } from '../activities';

/** A prize of a wheel, and how many of a hundred spins bring it. */
type Prize = readonly [item: number, count: number, chance: number];

interface Wheel {
  /** Stamina that a spin takes. */
  stamina: number;
  /** Clockwise from the top. */
  prizes: readonly Prize[];
}

/** The wheels of the events, by their numbers from 1 on. */
export const wheels: readonly Wheel[] = [
  {
    stamina: 60,
    prizes: [
      [10004, 1000, 16],
      [10014, 300, 12],
      [20101, 1, 12],
      [10001, 5, 6],
      [10015, 300, 12],
      [20401, 1, 12],
      [10004, 3000, 8],
      [10023, 3, 6],
      [10014, 800, 6],
      [10006, 1, 2],
      [10015, 800, 6],
      [10001, 30, 2],
    ],
  },
  {
    stamina: 150,
    prizes: [
      [10004, 5000, 16],
      [20102, 1, 12],
      [10001, 20, 10],
      [10014, 1500, 12],
      [20402, 1, 10],
      [10006, 1, 5],
      [10004, 12000, 7],
      [10015, 1500, 12],
      [10023, 10, 8],
      [10007, 1, 2],
      [20103, 1, 4],
      [10001, 100, 2],
    ],
  },
];

/** The group in which `actKData` lists the prizes of a wheel. */
export function prizeGroup(wheel: number): number {
  return 10000 + wheel;
}

export const activity: ActivityPlan = {
  id: Activity.wheels,
  name: ['冒险的馈赠', '冒險的饋贈', 'Gifts of adventure'],
  tag: 'plain',
  entries: wheels.flatMap(({ prizes }, index) =>
    prizes.map(([Item, Count], at) => ({
      type: prizeGroup(index + 1),
      place: at + 1,
      prize: { Item, Count },
    })),
  ),
};
