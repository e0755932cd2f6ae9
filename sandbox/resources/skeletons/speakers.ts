/*
 * Draws two speakers as SVG cut-outs and puts them on the skeleton of a borrowed monster figure.
 * `speaker` takes that figure's box, bones and parts, replaces four of its drawings, enlarges the
 * whole through the root bone and swaps in the clips written here. The drawings must therefore
 * keep the names that the borrowed parts ask for, and the clips may move only bones that the
 * borrowed rig has. `idle` and `talk` serve both speakers, the other clips one each.
 */
import { cutOut, outlined, wood } from './cut-outs';
import { type Look, monsterFigure } from './monster';
import { at, type Clip, type Drawing, type Figure, withClips } from './rig';

// Those who talk with new players: the doctor who raises monsters, and the rascal who steals them.

const ink = '#2f1a2c';

/** Only limbs and clips of a monster are used of this: all that shows is drawn anew. */
const look: Look = { motif: 'boy', form: 'head', looks: 'front', colours: wood, boneid: 0 };

/** They talk from close by, so they are larger than monsters. The dialog shows the doctor a little smaller than he is. */
const SCALE = { doctor: 2.4, rascal: 1.8 };

/**
 * A function, since the drawings and clips are constants declared further down, which cannot be
 * read until the module has run past them.
 */
export function spineFigures(): Map<string, Figure> {
  return new Map([
    ['Spine/boshi/boshi', speaker(doctor, SCALE.doctor, { idle, talk, cheer, think })],
    ['Spine/dafanpai/dafanpai', speaker(rascal, SCALE.rascal, { idle, talk, laugh, rage })],
  ]);
}

type Parts = Record<'head' | 'body' | 'arm' | 'foot', Drawing>;

function speaker(parts: Parts, scale: number, clips: Record<string, Clip>): Figure {
  const figure = withClips(monsterFigure(look, {}), ['wait']);
  // The speaker's drawings are spread last, so head, body, arm and foot win over drawings of the
  // same name; the figure's other drawings stay.
  return {
    drawings: { ...figure.drawings, ...parts },
    density: 2,
    rig() {
      // The figure's own clips are not taken over. If a new clip names a bone that is not among
      // these, Spine's reader throws.
      const { box, bones, parts: places } = figure.rig();
      // The box has to grow with the bones: [-50, -50, 100, 100] at a scale of 2.4 becomes [-120,
      // -120, 240, 240].
      const [left, bottom, width, height] = box.map((length) => length * scale);
      // Only the root is scaled and the bones below inherit it; scaling a child as well would
      // multiply, 2.4 × 2.4 = 5.76. Moves in the clips grow too, turns do not: by the root's
      // scale, a lift of 3 becomes 7.2 for the doctor and 5.4 for the rascal.
      return {
        box: [left, bottom, width, height],
        bones: bones.map((bone) => (bone.name === 'root' ? { ...bone, scale } : bone)),
        parts: places,
        clips,
      };
    },
  };
}

// ---------------------------------------------------------------------------------------------------------
// The doctor: wild white hair around a bald head, thick glasses, a white coat

const skin = '#ffd9b8';

const doctor: Parts = {
  head: cutOut(136, 122, [68, 114], () => {
    const hair =
      '<path fill="#f4f7ff" d="M22 84C4 86-2 70 8 62C-2 50 10 38 20 42C20 30 34 26 40 36L32 70z"/>' +
      '<path fill="#f4f7ff" d="M114 84C132 86 138 70 128 62C138 50 126 38 116 42C116 30 102 26 96 36L104 70z"/>';
    const skull = `<path fill="${skin}" d="M68 18C94 18 110 40 110 66S94 108 68 108 26 92 26 66 42 18 68 18z"/>`;
    // Everything is placed from x, so one shape serves both eyes: 46 and 90 lie 22 to either side
    // of 68, the middle of a picture 136 wide.
    const lens = (x: number) =>
      `<circle cx="${x}" cy="66" r="17" fill="#d8f4ff" stroke="${ink}" stroke-width="4.5"/>` +
      `<ellipse cx="${x}" cy="67" rx="5" ry="6.5" fill="${ink}"/><circle cx="${x + 2}" cy="64" r="2" fill="#fff"/>` +
      `<path d="M${x - 11} 60q3-7 9-8" stroke="#fff" stroke-width="3.5" stroke-linecap="round" fill="none"/>`;
    // SVG paints later pieces over earlier ones. The bridge of the glasses runs from x = 60 to 76
    // and comes before the lenses, whose circles reach to 63 and 73, so its ends vanish under the
    // glass.
    return (
      outlined(hair + skull, ink) +
      '<path d="M46 30Q58 20 76 24" stroke="#fff" stroke-width="5" stroke-linecap="round" fill="none" opacity=".8"/>' +
      '<path d="M62 20q-4-12 4-16M72 19q4-10-1-17" stroke="#f4f7ff" stroke-width="4" stroke-linecap="round" fill="none"/>' +
      '<path fill="#b93450" d="M56 92q12 6 24 0q-2 10-12 10t-12-10z"/>' +
      outlined(
        '<path fill="#f4f7ff" d="M68 84C58 78 44 84 40 96C50 92 60 96 68 91C76 96 86 92 96 96C92 84 78 78 68 84z"/>',
        ink,
      ) +
      `<ellipse cx="68" cy="79" rx="8" ry="6.5" fill="#ffb596" stroke="${ink}" stroke-width="2.5"/>` +
      `<path d="M60 64h16" stroke="${ink}" stroke-width="4.5"/>` +
      lens(46) +
      lens(90) +
      '<path d="M34 44q10-8 20-3M82 41q10-5 20 3" stroke="#dfe6f5" stroke-width="6" stroke-linecap="round" fill="none"/>'
    );
  }),
  body: cutOut(74, 62, [37, 56], () =>
    outlined(
      '<path fill="#f7fbff" d="M37 4C54 4 62 16 64 30C67 42 68 50 68 57H6C6 50 7 42 10 30C12 16 20 4 37 4z"/>',
      ink,
    ).concat(
      '<path fill="#4fb6e8" d="M27 6L37 26L47 6Q37 1 27 6z"/>',
      `<path fill="#e8452c" stroke="${ink}" stroke-width="1.8" stroke-linejoin="round" d="M37 11l9-5v10zM37 11l-9-5v10z"/>`,
      '<path fill="#c9d9ec" d="M8 50h58q1 4 1 7H7z" opacity=".8"/>',
      `<path d="M37 26V56M27 6L37 26L47 6" stroke="${ink}" stroke-width="2.2" fill="none"/>`,
      `<circle cx="42" cy="36" r="2" fill="${ink}"/><circle cx="42" cy="46" r="2" fill="${ink}"/>`,
      `<path d="M47 30h12v9H47z" fill="#e6f0fb" stroke="${ink}" stroke-width="1.8"/><path d="M50 32v-7M54 32v-9" stroke="#3f8f1d" stroke-width="3" stroke-linecap="round"/>`,
    ),
  ),
  arm: sleeve('#f7fbff', skin),
  foot: shoe('#6b4a35'),
};

// ---------------------------------------------------------------------------------------------------------
// T: a mask, a moustache, a tall hat and a cape

const rascal: Parts = {
  head: cutOut(150, 162, [75, 154], () => {
    const face =
      '<path fill="#e9c7f2" d="M75 58C99 58 114 76 114 100C114 122 98 148 75 148S36 122 36 100C36 76 51 58 75 58z"/>';
    // The control point at y = -4 lies outside the picture, but the curve does not: its top is at
    // 12 / 4 - 4 / 2 + 12 / 4 = 4.
    const hat =
      '<path fill="#40305f" d="M40 68L33 12Q75-4 117 12L110 68z"/><path fill="#40305f" d="M8 66Q75 42 142 66Q144 80 128 80Q75 62 22 80Q6 80 8 66z"/>';
    // `side` mirrors the shape of the eye but not the pupil. eye(55, -1) starts at x = 67 and
    // eye(95, 1) at 83, so the inner corners are both 8 away from the middle at 75.
    const eye = (x: number, side: number) =>
      `<path fill="#fff36b" d="M${x - 12 * side} 88Q${x} 84 ${x + 12 * side} 96Q${x} 106 ${x - 9 * side} 100z"/><ellipse cx="${x + 1}" cy="96" rx="3" ry="5" fill="${ink}"/>`;
    // The hat has to come after the face, whose top it covers. Its yellow mark is a stroke of 6
    // over one of 11 in ink, which leaves an edge of 2.5 on either side.
    return (
      outlined(face, ink) +
      '<path fill="#40305f" d="M35 92Q55 74 75 88Q95 74 115 92Q117 108 98 110Q84 110 75 101Q66 110 52 110Q33 108 35 92z"/>' +
      eye(55, -1) +
      eye(95, 1) +
      `<path d="M52 126Q75 140 98 124Q94 142 75 142T52 126z" fill="#7a1236" stroke="${ink}" stroke-width="2.5" stroke-linejoin="round"/>` +
      '<path fill="#fff" d="M60 130l6 6 5-4 5 5 5-5 5 3 5-7Q75 138 60 130z"/>' +
      outlined(
        '<path fill="#40305f" d="M75 118Q62 110 46 120Q34 126 30 114Q28 132 46 130Q62 130 75 121Q88 130 104 130Q122 132 120 114Q116 126 104 120Q88 110 75 118z"/>',
        ink,
      ) +
      outlined(hat, ink) +
      '<path fill="#e8452c" d="M39 60L37 46Q75 32 113 46L111 60Q75 46 39 60z"/>' +
      `<path d="M64 16h24M76 16v18" stroke="${ink}" stroke-width="11" stroke-linecap="round"/><path d="M64 16h24M76 16v18" stroke="#ffd75e" stroke-width="6" stroke-linecap="round"/>` +
      '<path d="M44 20l3 28" stroke="#7a63a8" stroke-width="5" stroke-linecap="round"/>'
    );
  }),
  body: cutOut(112, 74, [56, 66], () =>
    outlined(
      '<path fill="#8c2f6b" d="M56 4C84 2 98 22 108 66Q96 60 88 68Q78 60 68 70Q56 60 44 70Q34 60 24 68Q16 60 4 66C14 22 28 2 56 4z"/>',
      ink,
    ).concat(
      outlined(
        '<path fill="#40305f" d="M56 12C72 12 78 24 80 40Q82 54 78 62Q56 70 34 62Q30 54 32 40C34 24 40 12 56 12z"/>',
        ink,
      ),
      '<path fill="#c14f97" d="M22 24Q12 44 10 60L18 58Q22 36 34 16z"/>',
      `<path d="M46 32h20M56 32v20" stroke="${ink}" stroke-width="11" stroke-linecap="round"/><path d="M46 32h20M56 32v20" stroke="#ffd75e" stroke-width="6" stroke-linecap="round"/>`,
    ),
  ),
  arm: sleeve('#40305f', '#fff'),
  foot: shoe('#40305f'),
};

/**
 * A function declaration, so the constants above can already call it. The hand comes first and the
 * cloth covers its upper edge: the cloth ends at y = 30.5 in the middle, the hand begins at 25.5.
 * The point [15, 10] is the centre of the round top, an arc of radius 7 from x = 8 to 22.
 */
function sleeve(cloth: string, hand: string): Drawing {
  return cutOut(30, 46, [15, 10], () =>
    outlined(
      `<circle cx="15" cy="34" r="8.5" fill="${hand}"/><path fill="${cloth}" d="M8 10a7 7 0 0 1 14 0l3 18Q15 33 5 28z"/>`,
      ink,
    ),
  );
}

/**
 * The point [15, 18] lies on the sole, which runs along y = 18 from x = 5 to 32, so the shoe
 * reaches 17 to the front and 10 to the back.
 */
function shoe(leather: string): Drawing {
  return cutOut(36, 22, [15, 18], () =>
    outlined(`<path fill="${leather}" d="M5 18C4 10 5 6 8 4H20C21 8 31 8 32 18z"/>`, ink),
  );
}

// ---------------------------------------------------------------------------------------------------------
// What they do while they talk

const idle: Clip = {
  length: 2.4,
  bones: {
    torso: { size: [at(0.6, 1.02, 0.98), at(1.8, 0.99, 1.02)] },
    head: { turn: [at(1.2, 3)], move: [at(0.6, 0, -1.5), at(1.8, 0, 1)] },
    armFront: { turn: [at(1.2, 6)] },
    armBack: { turn: [at(1.2, -6)] },
  },
};

const talk: Clip = {
  length: 1.8,
  bones: {
    head: { turn: [at(0.2, 5), at(0.5, -3), at(0.8, 4), at(1.2, -2)], move: [at(0.2, 0, 3), at(0.8, 0, 3)] },
    armFront: { turn: [at(0.3, 62), at(0.7, 44), at(1.1, 66), at(1.4, 40)] },
    armBack: { turn: [at(0.5, -18), at(1.1, -6)] },
  },
};

/**
 * Two hops, 22 and then 14 high. The size goes with them: wide and low at 0.15 before the jump,
 * narrow and tall at its top at 0.35. Width times height stays near 1 (1.07 × 0.93 = 0.995), so
 * the body seems to keep its volume.
 */
const cheer: Clip = {
  length: 1.6,
  bones: {
    mover: {
      move: [
        at(0.15, 0, 0, 'slower'),
        at(0.35, 0, 22, 'faster'),
        at(0.55, 0, 0),
        at(0.75, 0, 14),
        at(0.95, 0, 0),
      ],
      size: [at(0.15, 1.07, 0.93), at(0.35, 0.96, 1.05), at(0.56, 1.07, 0.93), at(0.95, 1.02, 0.98)],
    },
    armFront: { turn: [at(0.3, 110), at(0.6, 90), at(0.9, 115), at(1.2, 80)] },
    armBack: { turn: [at(0.3, -110), at(0.6, -90), at(0.9, -115), at(1.2, -80)] },
  },
};

const think: Clip = {
  length: 2,
  bones: {
    head: { turn: [at(0.4, -9), at(1.5, -7)], move: [at(0.4, -2, -2), at(1.5, -2, -2)] },
    armFront: { turn: [at(0.4, 96), at(0.8, 90), at(1.2, 97), at(1.6, 92)] },
  },
};

/**
 * Two keys of the same value hold a pose: torso and head stay turned from 0.3 to 1.4 s while the
 * head's move bobs between 0 and 4 or 5.
 */
const laugh: Clip = {
  length: 1.8,
  bones: {
    torso: { turn: [at(0.3, 7), at(1.4, 7)] },
    head: {
      turn: [at(0.3, 12), at(1.4, 12)],
      move: [at(0.3, 0, 4), at(0.5, 0, 0), at(0.7, 0, 5), at(0.9, 0, 0), at(1.1, 0, 5), at(1.3, 0, 0)],
    },
    armFront: { turn: [at(0.3, 50), at(1.4, 46)] },
    armBack: { turn: [at(0.3, -50), at(1.4, -46)] },
  },
};

/**
 * In the shaking, `turn` is the index of the time and not an angle. Even ones go to x = 4, odd
 * ones to -4, and y is 6 at indexes 0 and 4: 0.1 s gives (4, 6), 0.2 s (-4, 0), 0.3 s (4, 0) and
 * 0.5 s (4, 6) again.
 */
const rage: Clip = {
  length: 1.6,
  bones: {
    mover: {
      move: [0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8].map((time, turn) =>
        at(time, turn % 2 ? -4 : 4, turn % 4 ? 0 : 6),
      ),
    },
    head: { turn: [at(0.3, -8), at(0.9, -8)] },
    armFront: { turn: [at(0.2, 120), at(0.5, 90), at(0.8, 120), at(1.1, 80)] },
    armBack: { turn: [at(0.3, -120), at(0.6, -90), at(0.9, -115)] },
  },
};
