import { Building } from '../../src/home/town/records';
import { keyed, type Rows, range, type Words } from './write';

interface Workplace {
  /** The kind of the effect, and what each worker adds to it in per mille. */
  kind: number;
  adds: number;
  /** What captives do there. */
  work: Words;
}

/** The buildings in which captives can work. */
// biome-ignore format: one building a line reads like a table
export const workplaces: ReadonlyMap<number, Workplace> = new Map([
  [Building.sunflower, { kind: 10, adds: 150, work: ['采集阳光', '採集陽光', 'Gathering sunshine'] }],
  [Building.lumberYard, { kind: 11, adds: 150, work: ['砍伐树木', '砍伐樹木', 'Felling trees'] }],
  [Building.quarry, { kind: 12, adds: 150, work: ['开采石头', '開採石頭', 'Breaking stones'] }],
  [Building.camp, { kind: 15, adds: 150, work: ['陪练怪兽', '陪練怪獸', 'Sparring with monsters'] }],
  [Building.researchCentre, { kind: 16, adds: 100, work: ['抄写图纸', '抄寫圖紙', 'Copying plans'] }],
]);

const mostWorkers = 3;

/** The powers of the crystals on the legions' ground, by their kind: how strong they can be, in per mille. */
const powers: Record<number, readonly number[]> = {
  // A fallen monster stands up again, and a hurt one gets health back.
  1: [500],
  2: [300, 500, 1000],
  // All fight better: health, both attacks, both defences, critical hits and dodging.
  3: [50, 100, 150],
  4: [50, 100, 150],
  5: [50, 100, 150],
  6: [50, 100, 150],
  7: [50, 100, 150],
  8: [30, 60, 90],
  9: [30, 60, 90],
};

export function AllBuffData(): Rows<'AllBuffData'> {
  const ofWorkers = [...workplaces.values()].flatMap(({ kind, adds }) =>
    range(1, mostWorkers).map((workers) => ({
      rowid: buffOfWorkers(kind, workers),
      typeid: kind,
      value: adds * workers,
    })),
  );
  const ofCrystals = Object.entries(powers).flatMap(([kind, values]) =>
    values.map((value, at) => ({ rowid: 10 * Number(kind) + at + 1, typeid: Number(kind), value })),
  );
  return keyed('rowid', [...ofCrystals, ...ofWorkers]);
}

/** The row for the effect of so many workers together. */
export function buffOfWorkers(kind: number, workers: number): number {
  return 10 * kind + workers;
}
