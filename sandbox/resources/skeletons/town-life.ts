/*
 * Builds the figures that give the town its life, and the monsters for the town and the older
 * battle, in two maps keyed by resource path. The town pieces go through `figure`, which turns a
 * table of named drawings and a table of clips into a rig with one bone per drawing. Monsters take
 * another way: `stroller` starts from their finished rig, drops the weapon, adapts the clips and
 * adds one. The bear on the scaffold links the two, being a monster without its weapon that is
 * flattened into a single drawing.
 */
import { monsters } from '../../monsters';
import { ink, sticker, tones } from '../pictures/look';
import { balloon } from './balloon';
import { beam, palisade } from './buildings/masonry';
import { cutOut, effects, motifCutOut, outlined } from './cut-outs';
import { figureOf } from './monster';
import { skills } from './motions/skills';
import {
  at,
  type Clip,
  type Drawing,
  type Figure,
  type NumberKey,
  type Part,
  type Track,
  withClips,
} from './rig';
import { still } from './still';

/** What moves between the buildings of the town, and what happens to them, by resource path. */
export function spineFigures(): Map<string, Figure> {
  return new Map([
    ['Spine/buildup/buildup', finished()],
    ['home/scaffold/scaffold', scaffold()],
    ['home/visitor/visitor', visitor()],
    ['home/bird/bird', bird()],
    ['home/butterfly/butterfly', butterfly()],
    ['home/roses/roses', roses()],
  ]);
}

/** The world boss on its button, and the monsters that stroll through the town, walk in teams and fight in the older battle. */
export function dragonBonesFigures(): Map<string, Figure> {
  const found = new Map([['allBones/btnBoss/btnBoss', worldBoss()]]);
  for (const monster of monsters.values()) {
    // Some screens ask for a monster by its own id, others by that of its skeleton.
    const figure = stroller(figureOf(monster));
    // Both names lead to the same figure object. Setting a name again replaces what was there, so
    // of several monsters with one `boneid` the last in the table keeps that path.
    for (const name of [monster.id, monster.boneid]) found.set(`monster/${name}/${name}`, figure);
  }
  return found;
}

/** One drawing on a bone of its own. */
interface Piece {
  drawing: Drawing;
  x?: number;
  y?: number;
  /** Shows only while a clip fades it in. */
  hidden?: true;
}

/**
 * The key of a piece becomes the name of its bone, part and drawing, so tracks and fades in
 * `clips` must use it too. The order of the keys is the order of the parts, from back to front.
 * All bones hang directly on the root, so moving one piece never carries another along.
 */
function figure(
  box: readonly [number, number, number, number],
  pieces: Record<string, Piece>,
  clips: Record<string, Clip>,
): Figure {
  const names = Object.keys(pieces);
  return {
    drawings: Object.fromEntries(names.map((name) => [name, pieces[name].drawing])),
    rig: () => ({
      box,
      bones: [
        { name: 'root' },
        ...names.map((name) => ({ name, parent: 'root', x: pieces[name].x, y: pieces[name].y })),
      ],
      parts: names.map((name): Part => ({ name, bone: name, drawing: name, hidden: pieces[name].hidden })),
      clips,
    }),
  };
}

/** A building is finished: dust flies to both sides, light breaks out behind it, stars rain down. */
function finished(): Figure {
  const length = 1.6;
  // The rays are entered before dust and bits, which keeps them behind both.
  const pieces: Record<string, Piece> = { rays: { drawing: effects.aura(), y: 96, hidden: true } };
  const bones: Record<string, Track> = {
    rays: {
      size: [at(0, 0.3, 0.3, 'slower'), at(0.4, 1.9, 1.9), at(length, 2.1, 2.1)],
      turn: [at(length, 50)],
    },
  };
  const fades: Record<string, NumberKey[]> = { rays: [at(0, 0), at(0.12, 1), at(0.8, 0.9), at(1.4, 0)] };
  // The sign gives the direction and the size the distance: -0.55 flies from -22 to -82.5, while 1
  // flies from 40 to 150.
  [-1, -0.55, 0.55, 1].forEach((side, i) => {
    const name = `dust${i}`;
    pieces[name] = { drawing: effects.puff(), y: 4, hidden: true };
    bones[name] = {
      move: [at(0, side * 40, 0, 'slower'), at(0.9, side * 150, 12)],
      size: [at(0, 0.7, 0.7, 'slower'), at(0.9, 2, 1.8), at(length, 2, 1.8)],
    };
    fades[name] = [at(0, 0.95), at(0.3, 0.9), at(0.9, 0)];
  });
  const colours = ['#ff6f9c', '#ffcb3a', '#5fd0ff', '#8fe04a', '#c79bff'];
  for (let i = 0; i < 16; i++) {
    const name = `bit${i}`;
    // Spreads the bits evenly from -1 for the first to 1 for the last. With 16 of them none gets
    // exactly 0, so each one flies clearly to the left or to the right.
    const side = (i - 7.5) / 7.5;
    // Four waves, starting at 0.08, 0.13, 0.18 and 0.23. A bit needs 1.1 to come down, so the last
    // wave ends at 1.33, before the clip does at 1.6.
    const start = 0.08 + (i % 4) * 0.05;
    pieces[name] = { drawing: i % 2 ? effects.star() : confetti(colours[i % 5]), hidden: true };
    // The bit shoots up for 0.45 and then falls. Its peak lies between 100 and 240: bit 0 reaches
    // 240, bit 1 reaches 140 and bit 3 reaches 100. As 5 and 8 share no factor, eight bits in a
    // row get eight different heights. Those on the right spin clockwise, those on the left the
    // other way.
    bones[name] = {
      move: [
        at(start, side * 30, 90, 'slower'),
        at(start + 0.45, side * 130, 240 - ((i * 5) % 8) * 20, 'faster'),
        at(start + 1.1, side * 165, 40 + (i % 3) * 20),
      ],
      turn: [at(length, side > 0 ? -420 : 420)],
      size: [at(start, 0.5, 0.5), at(start + 0.3, 1.3, 1.3), at(length, 1.1, 1.1)],
    };
    // Unseen until its start, then gone at the very moment at which the fall ends.
    fades[name] = [at(0, 0), at(start, 0), at(start + 0.06, 1), at(start + 0.8, 1), at(start + 1.1, 0)];
  }
  return figure([-120, 0, 240, 220], pieces, { animation: { length, bones, fades } });
}

function confetti(colour: string): Drawing {
  return cutOut(18, 14, [9, 7], () =>
    outlined(`<path fill="${colour}" d="M4 4Q9 1 14 5V10Q9 7 4 10z"/>`, ink),
  );
}

/** Poles and planks before a building that grows, with a bear who hammers on them. */
function scaffold(): Figure {
  const frame = cutOut(250, 180, [125, 172], () => {
    // The poles lean inwards by 4 at the top: the left one from 22 to 26, the right one from 228
    // to 224. The middle one at 125 is not below 125 and so leans to the left.
    const upright = (x: number) => beam(x, 170, x + (x < 125 ? 4 : -4), 26, 9);
    const lash = (x: number, y: number) =>
      `<path d="M${x - 7} ${y - 5}L${x + 7} ${y + 5}M${x - 7} ${y + 5}L${x + 7} ${y - 5}" stroke="${tones.rope.line}" stroke-width="8" stroke-linecap="round"/><path d="M${x - 7} ${y - 5}L${x + 7} ${y + 5}M${x - 7} ${y + 5}L${x + 7} ${y - 5}" stroke="${tones.rope.main}" stroke-width="4" stroke-linecap="round"/>`;
    const plank = (y: number) =>
      `${outlined(`<rect x="10" y="${y}" width="230" height="13" rx="4" fill="#dba268"/>`, ink)}<path d="M20 ${y + 4}H90M120 ${y + 9}H226" stroke="#b97c44" stroke-width="2.5" stroke-linecap="round"/>`;
    // Later pieces cover earlier ones: braces, poles, planks, then the ropes that seem to tie
    // them. The ropes sit 6 below the upper edges of the planks, at 104 and 46, so they must move
    // with the planks.
    return (
      beam(24, 166, 110, 104, 6) +
      beam(226, 166, 140, 104, 6) +
      upright(22) +
      upright(125) +
      upright(228) +
      plank(98) +
      plank(40) +
      [24, 125, 226].map((x) => lash(x, 104) + lash(x, 46)).join('') +
      palisade(182, 222, 172, 18)
    );
  });
  const length = 1.2;
  // The hammer is raised to 46, strikes down to -34 at 0.28 after the start and springs back a
  // little. It strikes twice in a round, at 0.28 and 0.88, and the fades of `spark` repeat these
  // two times, so they have to change together.
  const blow = (start: number) => [
    at(start, 0),
    at(start + 0.16, 46, 'faster'),
    at(start + 0.28, -34),
    at(start + 0.4, -26),
  ];
  // The bear stretches and squashes at the same 0.16 and 0.28 as the hammer, so that body and blow
  // belong together.
  const hop = (start: number) => [
    at(start, 1, 1),
    at(start + 0.16, 0.95, 1.06),
    at(start + 0.28, 1.08, 0.92),
    at(start + 0.42, 1, 1),
  ];
  // The dust comes first and stays behind the frame. The bear's 73 puts him on the lower plank,
  // whose upper edge is 172 - 98 = 74 above the ground. His hammer is a piece of its own because
  // he is one flat drawing whose arms cannot move.
  return figure(
    [-125, 0, 250, 180],
    {
      dustLeft: { drawing: effects.puff(), x: -70, y: 0, hidden: true },
      dustRight: { drawing: effects.puff(), x: 60, y: 0, hidden: true },
      frame: { drawing: frame },
      worker: { drawing: builder(), x: -58, y: 73 },
      hammer: { drawing: motifCutOut('hammer', 44, { mirrored: true, pivot: [0.18, 0.86] }), x: -32, y: 92 },
      spark: { drawing: effects.star(), x: 2, y: 92, hidden: true },
    },
    {
      animation: {
        length,
        bones: {
          worker: { size: [...hop(0), ...hop(0.6)] },
          hammer: { turn: [...blow(0), ...blow(0.6), at(length, 0)] },
          spark: {
            size: [at(0.28, 0.4, 0.4), at(0.42, 1.6, 1.6), at(0.88, 0.4, 0.4), at(1.02, 1.6, 1.6)],
            turn: [at(length, 90)],
          },
          dustLeft: {
            move: [at(0, 0, 0, 'slower'), at(0.9, -36, 26)],
            size: [at(0, 0.5, 0.5), at(0.9, 1.5, 1.4)],
          },
          dustRight: {
            move: [at(0.3, 0, 0, 'slower'), at(length, 40, 24)],
            size: [at(0.3, 0.5, 0.5), at(length, 1.5, 1.4)],
          },
        },
        fades: {
          spark: [at(0, 0), at(0.27, 0), at(0.28, 1), at(0.42, 0), at(0.87, 0), at(0.88, 1), at(1.02, 0)],
          dustLeft: [at(0, 0.9), at(0.9, 0), at(length, 0)],
          dustRight: [at(0, 0), at(0.3, 0.9), at(length, 0)],
        },
      },
    },
  );
}

/** A bear with empty hands, at half its size. */
function builder(): Drawing {
  // The weapon is taken away before the figure is flattened; afterwards it could no longer be
  // separated from the rest.
  const { width, height, pivot, draw } = still(unarmed(figureOf(monsters.get(10001)!)));
  const size = 0.56;
  // Size and pivot have to shrink by the same factor as the content, or the feet would leave the
  // bone. From the default box of `still`, the pivot [72, 150] becomes [40.32, 84].
  return cutOut(
    width * size,
    height * size,
    [pivot[0] * size, pivot[1] * size],
    () => `<g transform="scale(${size})">${draw()}</g>`,
  );
}

function unarmed(monster: Figure): Figure {
  // Copies all drawings but the weapon and leaves the given figure as it was. The rig is not
  // changed, so whoever reads it must cope with a part whose drawing is gone.
  const { weapon: _, ...drawings } = monster.drawings;
  return { ...monster, drawings };
}

/** Brings the stamina of the day by balloon, waits with it, and waves when it leaves. */
function visitor(): Figure {
  const length = 2;
  // The tilt is the same at the beginning and the end, so the loop closes. The single key of
  // `move` in the middle is the highest point.
  const sway = (high: number, turn: number): Track => ({
    move: [at(length / 2, 0, high)],
    turn: [at(0, -turn), at(length / 2, turn), at(length, -turn)],
  });
  const waving: Track = {
    turn: [
      at(0, -10),
      at(0.25, 22),
      at(0.5, -10),
      at(0.75, 22),
      at(1, -10),
      at(1.25, 22),
      at(1.5, -10),
      at(1.75, 22),
      at(length, -10),
    ],
  };
  // The pieces share one sway, so they float together though their bones are not joined. A `turn`
  // in `clip` replaces the pilot's alone; without one he tilts like the rest. Each piece turns
  // about its own bone, so a large tilt would pull the rabbit and the meat out of the basket.
  const flying = (clip: Track, high: number, turn: number): Clip => {
    const whole = sway(high, turn);
    return {
      length,
      bones: {
        balloon: whole,
        pilot: { ...whole, turn: clip.turn ?? whole.turn },
        basket: whole,
        meat: whole,
      },
    };
  };
  const big = balloon(tones.red, '#ffe27a');
  // The 165 by 225 and the pivot already include the scale: they are 1.5 times 110 by 150 and [55,
  // 146]. Another scale needs other numbers here.
  const large = cutOut(165, 225, [82.5, 219], () => `<g transform="scale(1.5)">${big.draw()}</g>`);
  // The rim of the basket once more, so that the pilot sits behind it.
  const basket = cutOut(
    64,
    46,
    [32, 40],
    () =>
      `${outlined(`<path fill="${tones.wood.main}" d="M6 4H58L52 40H12z"/>`, ink)}<path d="M9 15H55M11 27H53" stroke="${tones.wood.dark}" stroke-width="4"/>`,
  );
  return figure(
    [-82, 0, 165, 225],
    {
      balloon: { drawing: large },
      pilot: { drawing: motifCutOut('rabbit-face', 56, { pivot: [0.5, 0.9] }), x: -8, y: 34 },
      meat: { drawing: motifCutOut('meat-on-bone', 40, { pivot: [0.4, 0.9] }), x: 20, y: 30 },
      basket: { drawing: basket },
    },
    { animation1: flying({}, 8, 2), animation2: flying(waving, 14, 4) },
  );
}

/** A white bird that flies to the right. */
function bird(): Figure {
  const body = cutOut(
    74,
    40,
    [37, 20],
    () =>
      `${outlined('<path fill="#fff" d="M4 16L18 14Q30 4 48 8Q60 8 62 17Q60 30 40 32Q24 32 14 24z"/><path fill="#ffb02e" d="M61 13L72 18L61 22z"/>', ink)}<circle cx="54" cy="15" r="2.6" fill="${ink}"/><path fill="#cfe0f2" d="M16 24Q30 32 48 30Q30 38 14 24z"/>`,
  );
  // The pivot is at the lower end, where the wing joins the body, so the flap swings the tip and
  // not the shoulder.
  const wing = (colour: string) =>
    cutOut(
      40,
      48,
      [20, 44],
      () =>
        `${outlined(`<path fill="${colour}" d="M10 44Q2 20 10 4Q34 18 32 44z"/>`, ink)}<path d="M14 34Q12 22 14 14M22 38Q22 28 20 20" stroke="#a9c1dc" stroke-width="2.5" stroke-linecap="round" fill="none"/>`,
    );
  // The height goes from 1 through 0 to -0.75, which turns the wing over and shows it below the
  // body. Both wings use this track, and the body is lifted by 5 at the same 0.22.
  const flap: Track = { size: [at(0, 1, 1), at(0.22, 1, -0.75), at(0.5, 1, 1)], turn: [at(0.22, 10)] };
  return figure(
    [-37, -20, 74, 50],
    {
      far: { drawing: wing('#dbe7f5'), x: 4, y: 6 },
      body: { drawing: body },
      near: { drawing: wing('#fff'), x: -4, y: 4 },
    },
    { animation: { length: 0.5, bones: { far: flap, near: flap, body: { move: [at(0.22, 0, 5)] } } } },
  );
}

/**
 * The wings fold by narrowing the whole picture, twice in a round, to 0.35 and 0.4 of its width.
 * The pivot in the middle lets both sides close evenly.
 */
function butterfly(): Figure {
  return figure(
    [-18, -18, 36, 36],
    { wings: { drawing: motifCutOut('butterfly', 34, { pivot: [0.5, 0.5] }) } },
    {
      animation: {
        length: 0.6,
        bones: {
          wings: { size: [at(0.15, 0.35, 1), at(0.3, 1, 1), at(0.45, 0.4, 1)], move: [at(0.3, 0, 5)] },
        },
      },
    },
  );
}

/** Roses fall like rain. */
function roses(): Figure {
  const length = 3;
  const count = 12;
  const pieces: Record<string, Piece> = {};
  const bones: Record<string, Track> = {};
  const fades: Record<string, NumberKey[]> = {};
  for (let i = 0; i < count; i++) {
    const name = `rose${i}`;
    // Spreads the roses evenly from -260 to 260. The division needs a `count` of at least 2.
    const x = -260 + (i * 520) / (count - 1);
    // Shuffles the starts so that neighbours do not fall together: the first four begin at 0,
    // about 0.58, 1.17 and 0.35. All twelve differ because 5 and 12 share no factor; a `count`
    // divisible by 5 would give several roses the same start. The latest begins at about 1.28 and
    // has fallen after 1.6 more, at 2.88, just within the length of 3.
    const start = ((i * 5) % count) * (1.4 / count);
    pieces[name] = { drawing: motifCutOut('rose', 34 + (i % 3) * 8, { pivot: [0.5, 0.5] }), x, hidden: true };
    bones[name] = {
      move: [at(start, 0, 230, 'even'), at(start + 1.6, i % 2 ? 40 : -40, -230)],
      turn: [at(start, -40), at(start + 1.6, i % 2 ? 120 : -160)],
    };
    fades[name] = [at(0, 0), at(start, 0), at(start + 0.15, 1), at(start + 1.3, 1), at(start + 1.6, 0)];
  }
  return figure([-280, -230, 560, 460], pieces, { animation: { length, bones, fades } });
}

/** It snores until its hour has come. */
function worldBoss(): Figure {
  const boss = motifCutOut('living-volcano', 78, { pivot: [0.5, 0.94] });
  // Size and pivot are taken from the waking boss, so that both stand in exactly the same place.
  const asleep = cutOut(boss.width, boss.height, boss.pivot, () => {
    // Mixes the colours into one another to dull them and leaves the transparency as it is. The id
    // must match the `url(#sleep)` below.
    const grey =
      '<filter id="sleep" color-interpolation-filters="sRGB"><feColorMatrix values=".5 .3 .1 0 .02 .3 .45 .15 0 .03 .2 .35 .5 0 .1 0 0 0 1 0"/></filter>';
    // The closed eyes stay outside the filtered group, so they keep their bright colour, and come
    // last, so they lie on top.
    const lids =
      '<path d="M26 53q5 5 10 0M46 53q5 5 10 0" fill="none" stroke="#ffe0b0" stroke-width="3" stroke-linecap="round"/>';
    return `${grey}<g filter="url(#sleep)">${sticker('volcano', 2.5, 2.5, 78, '#4a2b1a', 2.5)}</g>${lids}`;
  });
  const snore = motifCutOut('zzz', 30, { pivot: [0.5, 0.5] });
  // Everything is hidden, and the two clips fade in different pieces: `bossoff` the sleeper and
  // his snore, `bosson` the rays and the waking boss. The snore is invisible at both ends of its
  // round, so its leap back to the start is not seen.
  return figure(
    [-42, -40, 84, 84],
    {
      rays: { drawing: effects.aura(), hidden: true },
      asleep: { drawing: asleep, y: -38, hidden: true },
      awake: { drawing: boss, y: -38, hidden: true },
      snore: { drawing: snore, x: 24, y: 24, hidden: true },
    },
    {
      bossoff: {
        length: 2.4,
        bones: {
          asleep: { size: [at(1.2, 1.05, 0.93)] },
          snore: {
            move: [at(0, -6, -8, 'even'), at(2.4, 10, 16)],
            size: [at(0, 0.4, 0.4), at(2.4, 1.1, 1.1)],
          },
        },
        fades: { asleep: [at(0, 1), at(2.4, 1)], snore: [at(0, 0), at(0.5, 1), at(1.7, 1), at(2.4, 0)] },
      },
      bosson: {
        length: 1.2,
        bones: {
          rays: {
            size: [at(0, 0.55, 0.55), at(0.6, 0.64, 0.64), at(1.2, 0.55, 0.55)],
            turn: [at(0, 0, 'even'), at(1.2, 30)],
          },
          awake: {
            size: [at(0.15, 1.08, 0.92), at(0.3, 0.95, 1.08), at(0.45, 1.06, 0.95), at(0.6, 1, 1)],
            turn: [at(0.6, 0), at(0.7, 6), at(0.8, -6), at(0.9, 5), at(1, -4)],
          },
        },
        fades: { rays: [at(0, 1), at(1.2, 1)], awake: [at(0, 1), at(1.2, 1)] },
      },
    },
  );
}

/** A monster that walks about, cheers, idles, strikes, and kicks when it is carried. */
function stroller(monster: Figure): Figure {
  // Made for monsters whose rig has bones with these names. Each track ends as it begins, so the
  // kicking can go on for as long as the monster is held, and the feet swing in opposite
  // directions.
  const fall: Clip = {
    length: 0.5,
    bones: {
      mover: { turn: [at(0, -9), at(0.25, 9), at(0.5, -9)] },
      armFront: { turn: [at(0, 100), at(0.25, 130), at(0.5, 100)] },
      armBack: { turn: [at(0, -100), at(0.25, -130), at(0.5, -100)] },
      footFront: { turn: [at(0, -30), at(0.25, 24), at(0.5, -30)] },
      footBack: { turn: [at(0, 24), at(0.25, -30), at(0.5, 24)] },
    },
  };
  const rig = monster.rig();
  // Later entries win: the adapted blows replace the monster's own clips of the same names, and
  // `fall` replaces one that it may already have.
  const clips = { ...rig.clips, ...blowsOf(rig.clips), fall };
  const whole: Figure = { ...unarmed(monster), density: 1, rig: () => ({ ...rig, clips }) };
  // The blows are listed by the keys of `blows`, so one added there is asked for here as well. The
  // other names, except `fall`, have to come from the monster's own rig.
  return withClips(whole, ['walk', 'wait', 'win', ...Object.keys(blows), 'underattack', 'die', 'fall']);
}

/** What strikes in the older battle, which tells blows apart by the names of their events. */
const blows: Readonly<Record<string, string>> = {
  attack: 'release',
  skill1: 'skill1release',
  skill2: 'skill2release',
};

/** Skills that only prepare others have no blow: a whirl takes their place. */
function blowsOf(clips: Record<string, Clip>): Record<string, Clip> {
  return Object.fromEntries(
    Object.entries(blows).map(([name, event]) => {
      // The monster must have a clip for each name in `blows`, as a missing one throws here. It is
      // the absence of `events` that marks a skill as having no blow.
      const clip = clips[name].events ? clips[name] : skills.whirl;
      // Copies the clip and leaves the original alone. Its events are replaced by a single one
      // that keeps the times of `hit` under the new name: a `hit` of `skill1` becomes
      // `skill1release`. Other events are dropped, and without a `hit` the list is empty.
      return [name, { ...clip, events: { [event]: clip.events?.hit ?? [] } }];
    }),
  );
}
