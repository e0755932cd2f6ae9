import { type Deed, deeds } from '../task-kinds';
import { filled, type Rows, type WriteText } from './write';

interface LegionTask {
  id: number;
  deed: Deed;
  /** How often it counts in a day. */
  target: number;
  /** What it brings the legion each time. */
  activity: number;
  experience: number;
  /** How often a neighbour does it in a day. His donations count when he makes them. */
  zeal?: number;
}

/** What all members of a legion work on each day. */
export const legionTasks: readonly LegionTask[] = [
  { id: 1, deed: 'victories', target: 40, activity: 2, experience: 4, zeal: 5 },
  { id: 2, deed: 'donations', target: 40, activity: 3, experience: 4 },
  { id: 3, deed: 'harvests', target: 40, activity: 1, experience: 2, zeal: 4 },
  { id: 4, deed: 'meals', target: 40, activity: 1, experience: 2, zeal: 4 },
  { id: 5, deed: 'rolls', target: 40, activity: 1, experience: 2, zeal: 4 },
  { id: 6, deed: 'climbs', target: 20, activity: 2, experience: 4, zeal: 1 },
  { id: 7, deed: 'constructions', target: 10, activity: 3, experience: 6, zeal: 1 },
  { id: 8, deed: 'hunts', target: 10, activity: 3, experience: 6, zeal: 1 },
  { id: 9, deed: 'gatherings', target: 20, activity: 2, experience: 4, zeal: 2 },
  { id: 10, deed: 'legionBossFights', target: 20, activity: 2, experience: 4, zeal: 1 },
  { id: 11, deed: 'skirmishes', target: 20, activity: 2, experience: 4, zeal: 2 },
];

export function BingTuanMissionData(text: WriteText): Rows<'BingTuanMissionData'> {
  return Object.fromEntries(
    legionTasks.map(({ id, deed, target, activity, experience }) => {
      const nameid = text(...filled(deeds[deed].name, target));
      return [id, { nameid, active: activity, btexp: experience, tot: target }];
    }),
  );
}
