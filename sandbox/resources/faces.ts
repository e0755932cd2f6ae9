interface Face {
  /** The drawing of the emoji set that gets the face. */
  on: string;
  /** The middle between the eyes, in the drawing's square of 32 units. */
  x: number;
  y: number;
  gap: number;
  size: number;
  eyes?: 'white' | 'angry' | 'own';
}

/** Things and animals that the emoji set draws without a face, brought to life. */
export const living: Readonly<Record<string, Face>> = {
  'living-cactus': { on: 'cactus', x: 16.2, y: 9.5, gap: 4.4, size: 0.75, eyes: 'white' },
  'living-crab': { on: 'crab', x: 16.4, y: 17.6, gap: 6.5, size: 1 },
  'living-jellyfish': { on: 'jellyfish', x: 16, y: 13, gap: 7, size: 0.9, eyes: 'white' },
  'living-mushroom': { on: 'mushroom', x: 16, y: 22.6, gap: 4.4, size: 0.72 },
  'living-octopus': { on: 'octopus', x: 16, y: 10.5, gap: 0, size: 1.2, eyes: 'own' },
  'living-spider': { on: 'spider', x: 16, y: 17, gap: 6, size: 1, eyes: 'white' },
  'living-sunflower': { on: 'sunflower', x: 16.3, y: 12.4, gap: 5, size: 0.8, eyes: 'white' },
  'living-volcano': { on: 'volcano', x: 16, y: 20.5, gap: 7, size: 1.1, eyes: 'angry' },
};

const ink = '#1f1520';
const smile = `fill="none" stroke="${ink}" stroke-width=".9" stroke-linecap="round"`;

/** Two eyes and a mouth. */
export function drawFace({ x, y, gap, size, eyes }: Face): string {
  const place = (side: number, shape: string) =>
    `<g transform="translate(${x + (side * gap) / 2} ${y}) scale(${size})">${shape}</g>`;
  const both = (eye: (side: number) => string) => place(-1, eye(-1)) + place(1, eye(1));
  switch (eyes) {
    case 'own':
      return place(0, `<path ${smile} d="M-1.3 1.7c.7 1 1.9 1 2.6 0"/>`);
    case 'angry': {
      const brow = (side: number) =>
        `<path stroke="${ink}" stroke-width="1.3" stroke-linecap="round" d="M${2.2 * side}-2.2 ${-1.8 * side}-.7"/>`;
      const glow = `<circle r="1.7" fill="#ffe14a"/><circle cx=".3" cy=".3" r=".8" fill="${ink}"/>`;
      const teeth = '<path fill="#ffb02e" d="M-3 3.4h6l-.8 1.9-1.1-.9-1.1 1.3-1.1-1.3-1.1.9z"/>';
      return both((side) => glow + brow(side)) + place(0, teeth);
    }
    case 'white': {
      const ball = `<circle r="1.9" fill="#fff" stroke="${ink}" stroke-width=".4"/>`;
      const pupil = `<circle cx=".5" cy=".1" r="1.05" fill="${ink}"/><circle cx=".9" cy="-.4" r=".35" fill="#fff"/>`;
      return both(() => ball + pupil) + place(0, `<path ${smile} d="M-1.3 2.6c.7 1 1.9 1 2.6 0"/>`);
    }
    default: {
      const eye = `<ellipse rx="1.05" ry="1.4" fill="${ink}"/><circle cx=".35" cy="-.5" r=".4" fill="#fff"/>`;
      return both(() => eye) + place(0, `<path ${smile} d="M-1.3 1.7c.7 1 1.9 1 2.6 0"/>`);
    }
  }
}
