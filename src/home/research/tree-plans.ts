/** Where the techs of the trees stand, and how the links between them run. Both count by their places in these lists. */

/** Counted from the top, and from the middle to the right. */
type Place = readonly [tier: number, lane: number];
export type Line = readonly [from: Place, to: Place];

export interface TreePlan {
  places: readonly Place[];
  links: readonly Line[];
}

export const development: TreePlan = {
  // biome-ignore format: one tier a line reads like the tree
  places: [
    [0, -1], [0, 1],
    [1, -1], [1, 1],
    [2, -1], [2, 1],
    [3, -1],
    [4, -1], [4, 1],
  ],
  // biome-ignore format: one way a line reads like the tree
  links: [
    [[0, -1], [0.5, -1]], [[0, 1], [0.5, 1]], [[0.5, -1], [0.5, 0]], [[0.5, 0], [0.5, 1]], [[0.5, -1], [1, -1]], [[0.5, 1], [1, 1]],
    ...halves([1, 1], [2, 1]),
    [[2, 1], [3, 1]], [[3, 1], [3.5, 1]], [[3.5, 1], [4, 1]], [[3.5, 0], [3.5, 1]],
    ...halves([1, -1], [2, -1]),
    ...halves([2, -1], [3, -1]),
    [[3, -1], [3.5, -1]], [[3.5, -1], [3.5, 0]], ...halves([3.5, -1], [4, -1]),
  ],
};

export const monsters: TreePlan = {
  // biome-ignore format: one tier a line reads like the tree
  places: [
    [0, -1], [0, 1],
    [1, -1], [1, 1],
    [2, 0],
    [3, 0],
    [4, -1], [4, 1],
    [5, -1], [5, 1],
    [6, -1], [6, 1],
    [7, 0],
    [8, -1], [8, 1],
    [9, 0],
  ],
  links: [
    ...[-1, 1].flatMap((lane) => [straight([0, lane], 1), ...turning([1, lane], 0)]),
    straight([2, 0], 3),
    ...turning([3, 0], -1),
    straight([4, -1], 5),
    straight([5, -1], 6),
    ...turning([6, -1], 0),
    ...turning([3, 0], 1),
    straight([4, 1], 5),
    straight([5, 1], 6),
    ...turning([6, 1], 0),
    ...[-1, 1].flatMap((lane) => [...turning([7, 0], lane), ...turning([8, lane], 0)]),
  ],
};

/** The lanes of the conquest. What leads on stands in the second one. */
const lanes = [-1.5, -0.5, 0.5, 1.5] as const;
const main = lanes[1];

export const conquest: TreePlan = {
  places: [[0, main], ...tier(1), ...tier(2), [3, main], ...tier(4), ...tier(5), [6, main]],
  links: [
    ...fan(0).flatMap((line) => halves(...line)),
    ...fan(1),
    straight([2, main], 3),
    ...fan(3).flatMap((line) => halves(...line)),
    ...fan(4),
    straight([5, main], 6),
  ],
};

function tier(number: number): Place[] {
  return lanes.map((lane) => [number, lane]);
}

/** From the main lane to all lanes of the next tier. */
function fan(from: number): Line[] {
  const middle = from + 0.5;
  const others = lanes.filter((lane) => lane !== main);
  return [
    straight([from, main], from + 1),
    ...others.map(
      (lane): Line => [
        [middle, lane],
        [from + 1, lane],
      ],
    ),
    [
      [middle, lanes[0]],
      [middle, lanes[1]],
    ],
    [
      [middle, lanes[1]],
      [middle, lanes[2]],
    ],
    [
      [middle, lanes[2]],
      [middle, lanes[3]],
    ],
  ];
}

function straight([from, lane]: Place, to: number): Line {
  return [
    [from, lane],
    [to, lane],
  ];
}

/** Changes to another lane halfway to the next tier. */
function turning([from, lane]: Place, to: number): Line[] {
  const middle = from + 0.5;
  return [
    [
      [from, lane],
      [middle, lane],
    ],
    [
      [middle, lane],
      [middle, to],
    ],
    [
      [middle, to],
      [from + 1, to],
    ],
  ];
}

function halves(from: Place, to: Place): Line[] {
  const middle: Place = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
  return [
    [from, middle],
    [middle, to],
  ];
}
