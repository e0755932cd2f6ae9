import type { ToneName } from '../pictures/look';
import type { clothes, tails, weapons } from './cut-outs';
import type { entries } from './motions/fates';
import type { Gait } from './motions/gaits';

/** How a monster's skeleton differs from a bare drawing. */
export interface Gear {
  weapon?: keyof typeof weapons;
  /** Its blows cut, so that they are seen in the air. */
  cuts?: true;
  clothes?: keyof typeof clothes;
  tail?: keyof typeof tails;
  /** Side of the square of the drawing, in units. */
  size?: number;
  /** Clockwise turn of the drawing. */
  turn?: number;
  /** Where the shoulders of a monster without a body of its own are: it gets arms, and feet unless it flies. */
  shoulders?: readonly [x: number, y: number];
  /** When left out, it walks on its feet or floats. */
  gait?: Gait;
  entry?: keyof typeof entries;
  /** The colour of its magic: gold when left out. */
  magic?: ToneName;
  tongue?: true;
  /** How high above its neck stars circle when it is dizzy, unless it is as tall as most. */
  crown?: number;
}

/** By bone id. */
export const gear: Readonly<Record<number, Gear>> = {
  1001: { weapon: 'rock', clothes: 'fur', tail: 'round' },
  1002: { weapon: 'slingshot', clothes: 'leaves', tail: 'thin' },
  1003: { size: 130, gait: 'scuttles', magic: 'purple' },
  1004: { weapon: 'spear', cuts: true, clothes: 'hide', tail: 'thin' },
  1005: { weapon: 'hammer', clothes: 'hide', magic: 'red' },
  1006: { weapon: 'bamboo', clothes: 'leaves', tail: 'round' },
  1007: { weapon: 'boomerang', clothes: 'leaves' },
  1008: { weapon: 'staff', clothes: 'hide', tail: 'bushy', magic: 'purple' },
  1009: { size: 148, gait: 'trots' },
  1010: { size: 138, shoulders: [20, 26], weapon: 'staff', magic: 'green' },
  1011: { size: 124, gait: 'flaps', magic: 'purple' },
  1012: { size: 134, gait: 'hops' },
  1013: { clothes: 'fur', tail: 'bushy', magic: 'orange' },
  1014: { weapon: 'bomb', clothes: 'hide', tail: 'bushy' },
  1015: { clothes: 'leaves', tongue: true, magic: 'green' },
  1567: { cuts: true, clothes: 'fur', tail: 'thin' },
  10006: { size: 140, gait: 'trots', crown: 44 },
  10009: { weapon: 'staff', clothes: 'leaves', tail: 'round', magic: 'blue' },
  10014: { weapon: 'torch', clothes: 'hide', tail: 'bushy', magic: 'orange' },
  10016: { size: 128, magic: 'blue' },
  10020: { size: 136, gait: 'hops', entry: 'sprouts' },
  10021: { size: 142, gait: 'trots', magic: 'green', crown: 26 },
  10027: { size: 138, gait: 'flaps', magic: 'orange' },
  10032: { cuts: true, clothes: 'hide', tail: 'bushy', magic: 'blue' },
  10033: { size: 122, magic: 'purple' },
  10035: { size: 132, gait: 'scuttles', magic: 'purple' },
  10036: { clothes: 'leaves', tail: 'round' },
  10037: { weapon: 'bone', clothes: 'fur', tail: 'thin' },
  10038: { size: 138, gait: 'scuttles', cuts: true, magic: 'blue', crown: 60 },
  10039: { clothes: 'fur', tail: 'thin' },
  10040: { cuts: true, clothes: 'fur', tail: 'thin', magic: 'red' },
  10041: { clothes: 'leaves', tail: 'thin' },
  10042: { weapon: 'nut', clothes: 'leaves', tail: 'thin' },
  10043: { size: 146, gait: 'waddles', magic: 'red' },
  10044: { size: 132, turn: 40, gait: 'flaps', cuts: true, magic: 'purple', crown: 30 },
  10049: { clothes: 'leaves' },
  10051: { size: 126, gait: 'hops', magic: 'blue' },
  30001: { size: 104, gait: 'hops', crown: 44 },
  30002: { size: 104, gait: 'hops', crown: 44 },
  30003: { size: 104, gait: 'hops', crown: 44 },
  40001: { size: 150, shoulders: [50, 40], weapon: 'club', magic: 'orange' },
  60104: { size: 156, gait: 'trots', magic: 'green' },
  70004: { size: 160, gait: 'trots', magic: 'blue' },
  80013: { size: 124, gait: 'waddles', magic: 'blue' },
  80016: { clothes: 'hide', magic: 'blue' },
  80025: { clothes: 'leaves', tail: 'round' },
  80026: { size: 142, gait: 'waddles' },
  80027: { weapon: 'staff', clothes: 'hide', magic: 'green' },
  80030: { size: 138, gait: 'scuttles', magic: 'green' },
  80033: { weapon: 'lantern', clothes: 'leaves', magic: 'orange' },
  80035: { size: 96, shoulders: [52, 34], weapon: 'staff', magic: 'purple' },
  80038: { weapon: 'ice', clothes: 'hide', tail: 'round', magic: 'blue' },
};
