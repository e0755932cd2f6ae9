/*
 * Builds the opening figure, in which five monsters arrive, a title falls among them and everyone
 * jumps as stars fly out. The table of greeters supplies the drawings, bones, parts and tracks of
 * the monsters, joined by names made from their ids. One landing time drives the title, the rays,
 * the stars and the jumps, so they shift together when it changes. The arrivals have their own
 * start times and must be over by then.
 */
import { monsters } from '../../monsters';
import { logo } from '../pictures/logo';
import { cutOut, effects } from './cut-outs';
import { hops, jumps } from './hops';
import { figureOf } from './monster';
import { at, type Clip, type Figure, type Track } from './rig';
import { still } from './still';

/** Who greets the player: monster id, where it ends up, when it sets off, and from where. */
const greeters = [
  { id: 10007, x: -300, start: 0, from: -820 },
  { id: 10004, x: 300, start: 0.04, from: 820 },
  { id: 10012, x: -155, start: 0.08, from: -820 },
  { id: 10032, x: 155, start: 0.12, from: 820 },
  { id: 10001, x: 0, start: 0.2, from: 0 },
];

const ground = -205;
/** When the title lands and all jump. */
const landing = 0.75;
/**
 * The jumps set the lower limit: their last size key comes 0.88 s after the landing, at 1.63 s.
 */
const length = 1.65;

/** The opening: monsters hop in from both sides, and the title drops between them. */
function logoFigure(): Figure {
  // Each id has to be in monsters, as the exclamation mark only quiets the compiler.
  const stills = greeters.map(({ id }) => [`monster${id}`, still(figureOf(monsters.get(id)!))]);
  return {
    drawings: {
      ...Object.fromEntries(stills),
      title: cutOut(logo.width, logo.height, [logo.width / 2, logo.height / 2], logo.draw),
      rays: effects.aura(),
      star: effects.star(),
    },
    rig: () => ({
      box: [-400, ground, 800, 420],
      bones: [
        { name: 'root' },
        { name: 'rays', parent: 'root', y: 90 },
        { name: 'title', parent: 'root', y: 95 },
        ...greeters.map(({ id, x }) => ({ name: `monster${id}`, parent: 'root', x, y: ground, scale: 1.15 })),
        ...sparks.map(({ name }) => ({ name, parent: 'root', y: 95 })),
      ],
      parts: [
        { name: 'rays', bone: 'rays', drawing: 'rays', scale: 4, hidden: true },
        ...greeters.map(({ id }) => ({
          name: `monster${id}`,
          bone: `monster${id}`,
          drawing: `monster${id}`,
        })),
        { name: 'title', bone: 'title', drawing: 'title' },
        ...sparks.map(({ name }) => ({
          name,
          bone: name,
          drawing: 'star',
          scale: 1.8,
          hidden: true as const,
        })),
      ],
      clips: { logodonghua: clip() },
    }),
  };
}

/** Stars fly out of the title in a ring when it lands. */
const sparks = Array.from({ length: 10 }, (_, index) => {
  // The first of the ten is at 18 degrees and ends near (428, 59) from the middle of the title,
  // after setting out from 30 per cent of that.
  const angle = (2 * Math.PI * (index + 0.5)) / 10;
  return { name: `spark${index}`, x: 450 * Math.cos(angle), y: 190 * Math.sin(angle) };
});

function clip(): Clip {
  // Moves are relative to a bone that already stands at x, hence from - x: the monster for -300
  // starts at -520 and ends at 0. A from of 0 counts as false and picks the rise from below.
  return {
    length,
    bones: {
      ...Object.fromEntries(
        greeters.map(({ id, x, start, from }) => [
          `monster${id}`,
          from ? hopIn(start, from - x) : popUp(start),
        ]),
      ),
      title: {
        move: [
          at(0, 0, 420, 'hold'),
          at(landing - 0.35, 0, 420, 'faster'),
          at(landing, 0, 0, 'slower'),
          at(landing + 0.16, 0, 22, 'faster'),
          at(landing + 0.3, 0, 0),
        ],
        size: [
          at(landing - 0.05, 0.96, 1.06),
          at(landing + 0.06, 1.07, 0.82),
          at(landing + 0.2, 0.98, 1.04),
          at(landing + 0.36, 1.02, 0.97),
          at(landing + 0.5, 1, 1),
        ],
      },
      rays: {
        turn: [at(0, 0, 'even'), at(length, 40)],
        size: [at(landing, 0.4, 0.4, 'slower'), at(length, 1, 1)],
      },
      ...Object.fromEntries(
        sparks.map(({ name, x, y }, index) => [
          name,
          {
            move: [at(landing, x * 0.3, y * 0.3, 'slower'), at(length, x, y)],
            turn: [at(length, index % 2 ? 140 : -140)],
          },
        ]),
      ),
    },
    fades: {
      rays: [at(landing - 0.05, 0), at(landing + 0.15, 0.9), at(length, 0.75)],
      ...Object.fromEntries(
        sparks.map(({ name }) => [
          name,
          [at(landing, 0), at(landing + 0.08, 1), at(landing + 0.5, 1), at(length - 0.2, 0)],
        ]),
      ),
    },
  };
}

/** Comes in two hops, then joins in the jump when the title lands. */
function hopIn(start: number, way: number): Track {
  // The keys are simply joined, so the hops have to end before the jump begins. Two hops take 0.52
  // s and the last squash 0.1 s more: the latest start, 0.12, is done at 0.74, just ahead of the
  // landing at 0.75.
  const [coming, joy] = [hops(start, way, 0, 2), jumps(landing)];
  return { move: [...coming.move, ...joy.move], size: [...coming.size, ...joy.size] };
}

/** Comes up from below. */
function popUp(start: number): Track {
  // With a start of 0.2 its own last size key falls at 0.75, and the first one of the jump at
  // 0.77.
  const joy = jumps(landing);
  return {
    move: [
      at(0, 0, -340, 'hold'),
      at(start, 0, -340, 'slower'),
      at(start + 0.25, 0, 46, 'faster'),
      at(start + 0.42, 0, 0),
      ...joy.move,
    ],
    size: [at(start + 0.25, 0.92, 1.1), at(start + 0.44, 1.14, 0.86), at(start + 0.55, 1, 1), ...joy.size],
  };
}

export const dragonBonesFigures = () => new Map([['logo/logo', logoFigure()]]);
