/*
 * The pages of the stage map: where the stages of each chapter lie on them, and the ids that the data tables give
 * these stages.
 */

/** From the middle of a page, which is 1400 by 640. */
export type Place = readonly [x: number, y: number];

export const pageSize = { width: 1400, height: 640 } as const;

/** Every third stage is that of a boss; only those have an elite side too. */
export const isBossPlace = (place: number): boolean => place % 3 === 0;

export function stageId(chapter: number, place: number): number {
  return 1000 + 10 * chapter + place;
}

/** `place` counts the bosses of the chapter. */
export function eliteStageId(chapter: number, place: number): number {
  return 20000 + 10 * chapter + place;
}

/** The adventures of the older map have ids of their own; the elite side of a boss has that of the boss and 100. */
export function copyId(chapter: number, place: number): number {
  return 9 * (chapter - 1) + place;
}

/**
 * Ways through the land, with room for the boss at each third place, and for the buttons in the corners. Tablets show
 * no more of a land than these.
 */
const ways: readonly (readonly Place[])[] = [
  [
    [-386, -120],
    [-322, -28],
    [-212, 62],
    [-118, -30],
    [-52, -128],
    [78, -150],
    [188, -78],
    [142, 24],
    [292, 66],
  ],
  [
    [-386, 24],
    [-290, 112],
    [-166, 66],
    [-236, -34],
    [-344, -92],
    [-214, -158],
    [-86, -112],
    [34, -40],
    [172, 34],
  ],
  [
    [-44, -178],
    [-160, -134],
    [-296, -96],
    [-386, 0],
    [-284, 74],
    [-138, 62],
    [-12, -24],
    [96, -84],
    [246, -30],
  ],
  [
    [-386, 4],
    [-306, -86],
    [-186, -156],
    [-74, -76],
    [-144, 26],
    [-8, 82],
    [132, 12],
    [176, -86],
    [312, -16],
  ],
  [
    [-386, -144],
    [-274, -150],
    [-150, -98],
    [-270, -20],
    [-366, 66],
    [-216, 96],
    [-86, 40],
    [46, 84],
    [196, 46],
  ],
];

/** Every other chapter leads from right to left. */
export function wayThrough(chapter: number): readonly Place[] {
  const way = ways[(chapter - 1) % ways.length]!;
  return chapter % 2 ? way : way.map(([x, y]): Place => [-x, y]);
}

export const chapterCount = 15;
