/** Where the eyes of a drawing are, in its square of 32 units, and what it takes to draw others over them. */
interface Eyes {
  at: readonly (readonly [x: number, y: number])[];
  /** The colour around them: one for all, or one for each. */
  skin: string | readonly string[];
  /** Half the width and height of what has to be covered. */
  cover: readonly [number, number];
  /** How wide each new eye is. */
  size: number;
  ink: string;
}

const dark = '#2b1a24';
const light = '#ffffff';

/** Eyes side by side, as most have them. */
function pair(
  x1: number,
  x2: number,
  y: number,
  skin: Eyes['skin'],
  more: Partial<Pick<Eyes, 'cover' | 'size' | 'ink'>> = {},
): Eyes {
  return {
    at: [
      [x1, y],
      [x2, y],
    ],
    skin,
    cover: [1.35, 1.85],
    size: Math.min(4.4, 0.92 * (x2 - x1)),
    ink: dark,
    ...more,
  };
}

/** The eye of one that is seen from the side. */
function one(x: number, y: number, skin: string, more: Partial<Eyes> = {}): Eyes {
  return { at: [[x, y]], skin, cover: [1, 1.2], size: 3, ink: dark, ...more };
}

const eyesOf: Readonly<Record<string, Eyes>> = {
  bear: pair(12, 20, 16.5, '#a56953'),
  'monkey-face': pair(13, 19, 15.5, '#e39d89'),
  'living-octopus': pair(6.3, 25.6, 13.5, light, { cover: [1.9, 1.9], size: 3 }),
  'tiger-face': pair(12, 20, 15.5, '#ff822d'),
  ogre: pair(11, 21, 16, light, { cover: [2.9, 2.9], size: 4.2 }),
  hedgehog: one(7.8, 22.8, '#f3ad61'),
  panda: pair(12, 20, 16.5, '#635994', { ink: light }),
  koala: pair(10, 22, 17.5, '#9b9b9b'),
  'rabbit-face': pair(12, 20, 18.5, '#cdc4d6'),
  unicorn: one(12, 13.5, '#efd5ff', { cover: [1.3, 1.8], size: 4.4 }),
  mammoth: one(8.5, 13.5, '#a56953', { size: 2.8 }),
  'living-mushroom': pair(13.8, 18.2, 22.6, '#ffce7c', { cover: [1, 1.3] }),
  owl: pair(10.3, 21.5, 9.5, '#fcd53f', { cover: [2.3, 2.3], size: 4.6 }),
  fox: pair(12, 19, 18.5, '#ff822d'),
  'living-sunflower': pair(13.8, 18.8, 12.4, light, { cover: [1.5, 1.5], size: 2.7 }),
  'living-jellyfish': pair(12.5, 19.5, 13, light, { cover: [1.8, 1.8], size: 3.2 }),
  'dragon-face': one(15, 15, '#00d26a', { cover: [1.3, 2.3], size: 4.6 }),
  raccoon: pair(12, 20, 19.5, '#636363', { ink: light }),
  frog: pair(9.5, 22.5, 8.5, '#fff478', { cover: [2.7, 2.7], size: 4.6 }),
  'living-cactus': pair(14, 18.4, 9.5, light, { cover: [1.45, 1.45], size: 2.6 }),
  turtle: one(4.5, 22.5, '#c3ef3c', { cover: [0.7, 0.7], size: 2.4 }),
  'cat-face': pair(12, 20, 18.5, '#ffb02e'),
  penguin: pair(14.5, 17.5, 7.8, light, { cover: [0.8, 1.1] }),
  robot: pair(10, 21.5, 14.5, '#212121', { cover: [1.6, 2.9], size: 5, ink: '#4fd8ff' }),
  hamster: pair(12, 20, 19.5, '#f3ad61'),
  gorilla: one(5.8, 6.1, '#9b9b9b', { cover: [0.8, 0.8], size: 2.6 }),
  'phoenix-bird': one(15.6, 10.3, '#ff6723', { cover: [0.8, 0.8], size: 2.8 }),
  skull: pair(9.5, 22.5, 17, '#402a32', { size: 5.6, ink: light }),
  'living-spider': pair(13, 19, 17, light, { cover: [2.1, 2.1], size: 3.6 }),
  'jack-o-lantern': pair(10.5, 21.5, 14, '#ff8257', { cover: [1.9, 1.5], size: 5, ink: '#321b41' }),
  'new-moon-face': pair(11.6, 20.2, 11.5, '#9f70b8', { cover: [3, 1.9], size: 5 }),
  wolf: pair(12, 20, 15.5, '#9b9b9b'),
  ghost: pair(12.5, 19.5, 8.5, light, { cover: [1.9, 1.9], size: 4.4 }),
  'polar-bear': pair(12, 20, 16.5, '#f4f4f4'),
  squid: pair(13.8, 18.7, 22.6, '#f70a8d', { cover: [1, 1], size: 3.6 }),
  'pig-face': pair(12, 20, 15.5, '#ff8687'),
  'dog-face': pair(13, 19, 13.5, '#f3c07b'),
  'living-crab': pair(13.2, 19.6, 17.6, '#f8312f', { cover: [1.3, 1.7] }),
  'cow-face': pair(12, 20, 14.5, ['#636363', '#d3d3d3']),
  boar: one(13, 15, '#6d4534', { cover: [1.3, 2.3], size: 4.6, ink: light }),
  lion: pair(12, 20, 14.5, '#ffb02e'),
  'mouse-face': pair(12, 20, 22.5, '#cdc4d6'),
  't-rex': one(9, 6, '#00d26a'),
  bat: {
    ...pair(17.5, 19.5, 18.5, '#6d4534', { cover: [0.8, 0.8], size: 2.2, ink: light }),
    at: [
      [17.5, 19.5],
      [19.5, 17.5],
    ],
  },
  moai: one(15.5, 9, '#636363', { cover: [0.1, 0.1], size: 3.6, ink: light }),
  'snowman-without-snow': pair(14.5, 17.5, 9, light, { cover: [0.8, 1.3] }),
  'slime-gold': pair(11.5, 20.5, 20, '#ffc42e', { cover: [2.3, 2.3], size: 5 }),
  'slime-blue': pair(11.5, 20.5, 20, '#35a7ff', { cover: [2.3, 2.3], size: 5 }),
  'slime-green': pair(11.5, 20.5, 20, '#62d13c', { cover: [2.3, 2.3], size: 5 }),
  'living-volcano': pair(12.5, 19.6, 20.6, '#ffe14a', { cover: [1.8, 1.8], size: 3.2 }),
  dragon: one(10.5, 8.6, '#00d26a', { cover: [0.8, 1.3] }),
  sauropod: one(6.5, 3.5, '#00d26a', { cover: [0.7, 0.7], size: 2.4 }),
};

/** Strokes in a square of 10 units; -1 is the left eye, 1 the right one. */
const moods = {
  /** For a moment. */
  shut: () => 'M1 4Q5 8 9 4',
  hurt: (side: number) => (side < 0 ? 'M1.500 1L8.500 5L1.500 9' : 'M8.500 1L1.500 5L8.500 9'),
  dizzy: () => 'M5 0.500A4.500 4.500 0 1 0 5.010 0.500M5 4.200A0.800 0.800 0 1 0 5.010 4.200',
  dead: () => 'M1.500 1.500L8.500 8.500M8.500 1.500L1.500 8.500',
} as const;

export type Mood = keyof typeof moods;
export const everyMood = Object.keys(moods) as Mood[];

/** Whether the eyes of a drawing are known. */
export function hasEyes(motif: string): boolean {
  return Object.hasOwn(eyesOf, motif);
}

/** Left, top, width and height of the other eyes of a drawing, in its square of 32 units. */
export function eyeBox(motif: string): readonly [number, number, number, number] {
  const { at, cover, size } = eyesOf[motif];
  const [rx, ry] = [Math.max(cover[0], size / 2) + 0.8, Math.max(cover[1], size / 2) + 0.8];
  const [xs, ys] = [at.map(([x]) => x), at.map(([, y]) => y)];
  const [left, top] = [Math.min(...xs) - rx, Math.min(...ys) - ry];
  return [left, top, Math.max(...xs) + rx - left, Math.max(...ys) + ry - top];
}

/** Other eyes for a drawing, which cover its own. */
export function drawEyes(motif: string, mood: Mood): string {
  const { at, skin, cover, size, ink } = eyesOf[motif];
  return at
    .map(([x, y], index) => {
      const colour = typeof skin === 'string' ? skin : skin[index];
      const side = at.length === 1 || index === 0 ? -1 : 1;
      return (
        `<ellipse cx="${x}" cy="${y}" rx="${cover[0]}" ry="${cover[1]}" fill="${colour}"/>` +
        `<path transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 10})" d="${moods[mood](side)}" fill="none" stroke="${ink}" stroke-width="2.200" stroke-linecap="round" stroke-linejoin="round"/>`
      );
    })
    .join('');
}
