import type { clothes, tails, weapons } from './cut-outs';

/** How a monster's skeleton differs from a bare drawing. */
export interface Gear {
  weapon?: keyof typeof weapons;
  clothes?: keyof typeof clothes;
  tail?: keyof typeof tails;
  /** Side of the square of the drawing, in units. */
  size?: number;
  /** Clockwise turn of the drawing. */
  turn?: number;
  /** Where the shoulders of a monster without a body of its own are: it gets arms, and feet unless it flies. */
  shoulders?: readonly [x: number, y: number];
  wings?: true;
  /** Clips without a blow: the fights of some monsters start something at every blow of these. */
  harmless?: readonly string[];
}

/** By bone id. */
export const gear: Readonly<Record<number, Gear>> = {
  1001: { weapon: 'club', clothes: 'fur', tail: 'round' },
  1002: { weapon: 'slingshot', clothes: 'leaves', tail: 'thin' },
  1003: { size: 130 },
  1004: { weapon: 'spear', clothes: 'hide', tail: 'thin' },
  1005: { weapon: 'hammer', clothes: 'hide' },
  1006: { weapon: 'bamboo', clothes: 'leaves', tail: 'round' },
  1007: { weapon: 'boomerang', clothes: 'leaves' },
  1008: { weapon: 'staff', clothes: 'hide', tail: 'bushy' },
  1009: { size: 148 },
  1010: { size: 138, shoulders: [20, 26], weapon: 'staff' },
  1011: { size: 124 },
  1012: { size: 134 },
  1013: { weapon: 'torch', clothes: 'fur', tail: 'bushy' },
  1014: { weapon: 'bomb', clothes: 'hide', tail: 'bushy' },
  1015: { weapon: 'spear', clothes: 'leaves' },
  1567: { weapon: 'bone', clothes: 'fur', tail: 'thin' },
  10006: { size: 140 },
  10009: { weapon: 'staff', clothes: 'leaves', tail: 'round', harmless: ['skill2'] },
  10014: { weapon: 'torch', clothes: 'hide', tail: 'bushy' },
  10016: { size: 128 },
  10020: { size: 136 },
  10021: { size: 142 },
  10027: { size: 138, wings: true, harmless: ['skill1'] },
  10032: { weapon: 'axe', clothes: 'hide', tail: 'bushy' },
  10033: { size: 122, harmless: ['skill1'] },
  10035: { size: 132 },
  10036: { weapon: 'club', clothes: 'leaves', tail: 'round' },
  10037: { weapon: 'bone', clothes: 'fur', tail: 'thin' },
  10038: { size: 138 },
  10039: { weapon: 'hammer', clothes: 'fur', tail: 'thin' },
  10040: { weapon: 'axe', clothes: 'fur', tail: 'thin', harmless: ['skill2'] },
  10041: { weapon: 'spear', clothes: 'leaves', tail: 'thin' },
  10042: { weapon: 'slingshot', clothes: 'leaves', tail: 'thin' },
  10043: { size: 146, harmless: ['skill2'] },
  10044: { size: 132, turn: 40, wings: true, harmless: ['skill2'] },
  10049: { weapon: 'hammer', clothes: 'leaves' },
  10051: { size: 126 },
  30001: { size: 104 },
  30002: { size: 104 },
  30003: { size: 104 },
  40001: { size: 150, shoulders: [50, 40], weapon: 'club' },
  60104: { size: 156 },
  70004: { size: 160 },
  80013: { size: 124 },
  80016: { weapon: 'hammer', clothes: 'hide' },
  80025: { weapon: 'bone', clothes: 'leaves', tail: 'round' },
  80026: { size: 142 },
  80027: { weapon: 'staff', clothes: 'hide', harmless: ['skill1'] },
  80030: { size: 138 },
  80033: { weapon: 'torch', clothes: 'leaves', harmless: ['skill1'] },
  80035: { size: 96, shoulders: [52, 34], weapon: 'staff' },
  80038: { weapon: 'axe', clothes: 'hide', tail: 'round' },
};
