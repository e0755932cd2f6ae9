/*
 * Builds the five figures of the older battle anew whenever the exported function is called. Each
 * builder hands over its drawings, its clips by name, and in most cases a box that gives a corner
 * and the size of the area. Sprites refer to drawings by key, so keys and sprite names must agree.
 * Some clips depend on moments elsewhere: the event of the banner on the unrolling of its ribbon,
 * and the steady glow of the button on how its flare ends.
 */
import { ink, type ToneName, tones } from '../../pictures/look';
import { cutOut, effects, motifCutOut } from '../cut-outs';
import type { Drawing, Figure } from '../rig';
import { effectFigure, type Scene, type Sprite, several, sprite } from '../sprites';
import { bit, claws, flash, glow, ring, streak } from './drawings';

/** What the older battle shows: how it begins, who has fallen, who casts a star skill, and where a blow lands. */
export const dragonBonesFigures = () =>
  new Map([
    ['allBones/battleBegins/battleBegins', begins()],
    ['allBones/fallen/fallen', fallen()],
    ['allBones/skillBanner/skillBanner', banner()],
    ['allBones/buttonGlow/buttonGlow', buttonGlow()],
    ['monster/jida/jida', hit()],
  ]);

/** Two signs clash, or the sign of a boss falls from the sky. */
function begins(): Figure {
  // Both clips share the ring, the flash and the stars; only the rays and the sign differ, and
  // these are passed to clash by their keys.
  return effectFigure(
    {
      rays: effects.aura(),
      bossRays: effects.aura('red'),
      ring: ring('orange', 220),
      flash: flash('orange', 280),
      swords: motifCutOut('crossed-swords', 170, { pivot: [0.5, 0.5] }),
      boss: motifCutOut('ogre', 190, { pivot: [0.5, 0.5], dark: tones.red.line }),
      star: effects.star(),
    },
    { putongzhan: clash('rays', 'swords'), bosszhan: clash('bossRays', 'boss') },
    [-240, -140, 480, 280],
  );
}

function clash(rays: string, sign: string): Scene {
  // The sign lands at "meets", and the ring, flash, rays and stars are timed from there, so one
  // number moves them together. It must stay above 0.05, as the rays start that much earlier, and
  // the sign has to settle, 0.24 after landing, before "ends".
  const [meets, ends, length] = [0.22, 1.15, 1.4];
  return {
    length,
    sprites: [
      sprite(
        rays,
        [meets - 0.05, { size: 0.5, alpha: 0 }],
        [meets + 0.1, { size: 1.9, alpha: 0.9 }],
        [ends, { size: 2, turn: 30 }],
        [length, { size: 2.3, turn: 36, alpha: 0 }],
      ),
      sprite('ring', [meets, { size: 0.4, ease: 'slower' }], [meets + 0.4, { size: 2.1, alpha: 0 }]),
      sprite(
        'flash',
        [meets, { size: 0.2, ease: 'slower' }],
        [meets + 0.1, { size: 1.1 }],
        [meets + 0.35, { size: 0.8, alpha: 0 }],
      ),
      sprite(
        sign,
        [0, { y: 130, size: 2.2, alpha: 0, turn: -16, ease: 'faster' }],
        [meets, { y: 0, size: 0.88, alpha: 1, turn: 0, ease: 'slower' }],
        [meets + 0.12, { size: 1.12 }],
        [meets + 0.24, { size: 1 }],
        [ends, { size: 1.06 }],
        [length, { size: 1.7, alpha: 0 }],
      ),
      ...several(9, (share) => {
        const [x, y] = [Math.cos(2 * Math.PI * share), Math.sin(2 * Math.PI * share)];
        // Stars fly out on a flat ellipse, 230 by 120, so that their centres stay within the box
        // of 480 by 280. At the end they sink by 40 while they fade.
        return sprite(
          'star',
          [meets, { x: 50 * x, y: 40 * y, size: 1.5, ease: 'slower' }],
          [meets + 0.55, { x: 230 * x, y: 120 * y, turn: 200, size: 1.2 }],
          [meets + 0.8, { y: 120 * y - 40, alpha: 0 }],
        );
      }),
    ],
  };
}

/** Claws strike out a portrait, and a skull stays on it. */
function fallen(): Figure {
  const length = 0.7;
  // The skull comes down from 0.22 on, while the claws are still to be seen, and has no fading
  // key. Its last key is at the end of the clip, so the final pose shows the skull alone.
  return effectFigure(
    {
      claws: claws('red'),
      skull: motifCutOut('skull', 26, { pivot: [0.5, 0.5] }),
    },
    {
      guaiwusiwangbiaoxian: {
        length,
        sprites: [
          sprite(
            'claws',
            [0, { size: [0.45, 0.1], y: 16, ease: 'slower' }],
            [0.14, { size: 0.5, y: 0 }],
            [0.3, { size: 0.5 }],
            [0.5, { alpha: 0, y: -8 }],
          ),
          sprite(
            'skull',
            [0.22, { x: 12, y: 30, size: 1.8, alpha: 0, ease: 'faster' }],
            [0.38, { x: 12, y: -12, size: 0.9, alpha: 1 }],
            [0.48, { size: 1.2 }],
            [length, { size: 1 }],
          ),
        ],
      },
    },
    [-26, -26, 52, 52],
  );
}

/** A ribbon that rolls out to the right. */
function ribbon(): Drawing {
  const shape = 'M4 10H232L216 30L232 50H4Z';
  const { light, main, dark } = tones.orange;
  // The pivot is the middle of the left edge, so a change of width makes the ribbon grow to the
  // right and leaves its left end in place.
  return cutOut(240, 60, [4, 30], () =>
    [
      `<path d="${shape}" fill="${ink}" stroke="${ink}" stroke-width="7" stroke-linejoin="round"/>`,
      `<path d="${shape}" fill="${main}"/><path d="M4 10H232L228 15H4Z" fill="${light}"/><path d="M4 45H228L232 50H4Z" fill="${dark}"/>`,
    ].join(''),
  );
}

/** Its event tells when the name of the skill may show on it. It rolls up again at its end. */
function banner(): Figure {
  const length = 1.9;
  // The event comes at 0.2, just when the ribbon reaches its full width; the two times must be
  // changed together. Rolling up takes the last 0.15, from 1.75 on. The streaks start 0.06 apart
  // at heights of 22, 2 and -18 and are gone by 0.38.
  return effectFigure(
    { ribbon: ribbon(), streak: streak('gold', 120, 14) },
    {
      jinengshuoming: {
        length,
        sprites: [
          sprite(
            'ribbon',
            [0, { size: [0.05, 0.8], ease: 'slower' }],
            [0.2, { size: [1.05, 1.04] }],
            [0.3, { size: 1 }],
            [length - 0.15, { size: 1, ease: 'faster' }],
            [length, { size: [0.05, 0.8], alpha: 0 }],
          ),
          ...several(3, (share, index) =>
            sprite(
              'streak',
              [0.06 * index, { x: 10, y: 22 - 60 * share, alpha: 0.9, ease: 'even' }],
              [0.06 * index + 0.26, { x: 220, alpha: 0 }],
            ),
          ),
        ],
        events: { release: [0.2] },
      },
    },
    [0, -30, 240, 60],
  );
}

/** A frame of light around a button of 80. */
function frameOfLight(tone: ToneName): Drawing {
  const { light, main } = tones[tone];
  // The stroke lies half inside and half outside the line. At its widest, 20, it reaches from 2 to
  // 106 and so still fits into the picture of 108.
  const stroke = (width: number, colour: string, alpha = 1) =>
    `<rect x="12" y="12" width="84" height="84" rx="16" fill="none" stroke="${colour}" stroke-width="${width}" stroke-opacity="${alpha}"/>`;
  // Wide faint strokes under narrow strong ones give a soft edge without a blur.
  return cutOut(108, 108, [54, 54], () =>
    [stroke(20, main, 0.25), stroke(12, main, 0.5), stroke(6, main), stroke(2.5, light)].join(''),
  );
}

/** "armature_1" flares up, "armature" goes on. */
function buttonGlow(): Figure {
  const length = 1.6;
  const sparks = (seconds: number): Sprite[] =>
    several(4, (share) => {
      // The eighth of a turn puts the four sparks at the corners: 58 at 45 degrees is about 41
      // both ways, close to the frame's 42.
      const angle = 2 * Math.PI * (share + 0.125);
      const [x, y] = [58 * Math.cos(angle), 58 * Math.sin(angle)];
      // Sparks start 0.1 apart, and the last is gone at 0.8, half of the long clip. The limit
      // keeps the last key within a shorter one.
      return sprite(
        'spark',
        [0.4 * share, { x, y, size: 0.2, alpha: 0 }],
        [0.4 * share + 0.15, { size: 1, alpha: 1, turn: 40 }],
        [Math.min(seconds, 0.4 * share + 0.5), { y: y + 10, size: 0.2, alpha: 0, turn: 90 }],
      );
    });
  // The flare leaves the frame at size 1 and in full light, exactly as the steady clip begins, so
  // one can follow the other without a jump. The steady clip also ends as it starts and can be
  // repeated.
  return effectFigure(
    { glow: glow('gold', 130), frame: frameOfLight('gold'), spark: bit('spark', 'gold', 22) },
    {
      armature_1: {
        length: 0.45,
        sprites: [
          sprite('glow', [0, { size: 0.4, alpha: 1, ease: 'slower' }], [0.4, { size: 1.3, alpha: 0 }]),
          sprite(
            'frame',
            [0, { size: 1.5, alpha: 0, ease: 'slower' }],
            [0.2, { size: 0.94, alpha: 1 }],
            [0.45, { size: 1 }],
          ),
        ],
      },
      armature: {
        length,
        sprites: [
          sprite(
            'frame',
            [0, { size: 1, alpha: 1, ease: 'smooth' }],
            [length / 2, { size: 1.04, alpha: 0.65, ease: 'smooth' }],
            [length, { size: 1, alpha: 1 }],
          ),
          ...sparks(length),
        ],
      },
    },
    [-54, -54, 108, 108],
  );
}

/** Where a blow lands. */
function hit(): Figure {
  // Unlike the bits in hits.ts, the stars here fly evenly to all sides.
  return effectFigure(
    { ring: ring('orange', 90), flash: flash('gold', 90), star: effects.star() },
    {
      jida: {
        length: 0.4,
        sprites: [
          sprite('ring', [0.03, { size: 0.3, alpha: 0.9, ease: 'slower' }], [0.34, { size: 1.1, alpha: 0 }]),
          sprite(
            'flash',
            [0, { size: 0.35, ease: 'slower' }],
            [0.08, { size: 1 }],
            [0.28, { size: 0.7, turn: 12, alpha: 0 }],
          ),
          ...several(4, (share) => {
            // The 0.6, about 34 degrees, turns the cross of four stars off the level and the
            // upright.
            const [x, y] = [Math.cos(2 * Math.PI * share + 0.6), Math.sin(2 * Math.PI * share + 0.6)];
            return sprite(
              'star',
              [0.03, { x: 14 * x, y: 14 * y, size: 0.8, ease: 'slower' }],
              [0.4, { x: 54 * x, y: 54 * y, size: 0.3, turn: 160, alpha: 0 }],
            );
          }),
        ],
      },
    },
  );
}
