import { blend, box, tones } from '../pictures/look';
import { cutOut } from './cut-outs';
import { at, type Figure } from './rig';

const width = 500;
const height = 680;

/** A gate of two leaves, as large as the screen. */
function doorFigure(): Figure {
  const leaf = cutOut(width, height, [width, height / 2], drawLeaf);
  return {
    drawings: { leaf },
    rig: () => ({
      box: [-width, -height / 2, 2 * width, height],
      bones: [
        { name: 'root' },
        { name: 'left', parent: 'root' },
        { name: 'right', parent: 'root', turn: 180 },
      ],
      parts: [
        { name: 'left', bone: 'left', drawing: 'leaf' },
        { name: 'right', bone: 'right', drawing: 'leaf' },
      ],
      clips: {
        wait: { length: 0.5 },
        letsgo: {
          length: 0.7,
          bones: {
            left: { move: [at(0.1, 0, 0, 'faster'), at(0.7, -width - 20, 0)] },
            right: { move: [at(0.1, 0, 0, 'faster'), at(0.7, width + 20, 0)] },
          },
        },
      },
    }),
  };
}

/** The left leaf. Turned by half a circle it is the right one. */
function drawLeaf(): string {
  const { wood, bark, gold } = tones;
  const planks = [0, 1, 2, 3, 4].map((index) => {
    const [definition, face] = blend(index % 2 ? wood.main : '#b57238', wood.dark, true);
    return (
      definition +
      box(index * 100, 0, 100, height, 0, `fill="${face}" stroke="${bark.line}" stroke-width="4"`)
    );
  });
  const beam = (y: number) =>
    box(-10, y, width + 10, 60, 0, `fill="${bark.main}" stroke="${bark.line}" stroke-width="5"`) +
    [50, 150, 250, 350, 450]
      .map(
        (x) =>
          `<circle cx="${x}" cy="${y + 30}" r="9" fill="${gold.main}" stroke="${bark.line}" stroke-width="4"/>`,
      )
      .join('');
  const ring = (colour: string, thickness: number) =>
    `<circle cx="420" cy="${height / 2}" r="44" fill="none" stroke="${colour}" stroke-width="${thickness}"/>`;
  return [
    ...planks,
    beam(90),
    beam(height - 150),
    ring(bark.line, 22),
    ring(gold.main, 12),
    box(width - 14, 0, 14, height, 0, `fill="${bark.dark}"`),
  ].join('');
}

export const dragonBonesFigures = () => new Map([['Copy/door/door', doorFigure()]]);
