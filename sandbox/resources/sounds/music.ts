/*
 * Holds the background music as looping note patterns, one tune for each resource path, and hands
 * them to sounds/index.ts with a low peak. The parts of a tune run side by side on one step, so
 * their lengths must fit: the long parts span the whole loop, and the short rhythm patterns divide
 * it evenly. The battle tune, for example, has 12 bars or 96 steps, which its drum pattern of 16
 * fills six times; one round takes 96 * 0.18 = 17.28. The home tune is put together from separate
 * verses while the module loads, before the table that refers to it.
 */
import type { Tune } from './synth';

/** Players hear this one most, so it has four verses, and each of them its own leading voice. */
const home: Tune = {
  step: 0.27,
  loops: true,
  parts: [
    {
      voice: 'marimba',
      octave: 4,
      volume: 0.6,
      notes: verses(
        'e.g.C.g. a.g.e... d.e.g.e. d.c..... e.g.C.D. E.D.C... a.g.f.g. c.......',
        'e.g.C.g. a.C.a... g.e.d.e. g....... a.g.a.C. D.C.a.g. e.d.e.d. c.......',
        '........ ........ ........ ........ ........ ........ ......g. C.g.e...',
        '........ ....b.g. ........ ....g.e. ........ ....b.g. ........ ....b.D.',
      ),
    },
    {
      voice: 'kalimba',
      octave: 4,
      volume: 0.25,
      notes: verses(
        '..e...g. ..e...C. ..d...g. ..e...g. ..e...g. ..e...C. ..c...d. ..e...g.',
        '..e...g. ..e...C. ..g...b. ..e...g. ..f...a. ..f...a. ..g...b. ..e...g.',
        'f.a.C.a. g.b.D.b. e.g.b.g. a.C.E.C. f.a.C.a. g.b.D.b. c.e.g.e. c.e.g.e.',
        '........ ........ ........ ........ ........ ........ ........ ........',
      ),
    },
    {
      voice: 'kalimba',
      octave: 5,
      volume: 0.45,
      notes: verses(
        '........ ........ ........ ........ ........ ........ ........ ........',
        '........ ........ ........ ..e.g.C. ........ ........ ........ ..C.g.e.',
        '........ ........ ........ ........ ........ ........ ........ ........',
        'a.C.E.D. b.g.e... f.a.C.a. g.e.c... a.C.E.C. b.D.b.g. a.C.D.C. b.......',
      ),
    },
    {
      voice: 'flute',
      octave: 4,
      volume: 0.17,
      notes: verses(
        '........ ........ ........ ........ ........ ........ ........ ........',
        '........ ........ ........ ........ C___a___ a___f___ g___b___ C_______',
        'a___C___ b___g___ g_a_b___ C_____a_ a___C_D_ E___D___ C_______ ________',
        '........ ........ ........ ........ a_______ g_______ f_______ g_______',
      ),
    },
    {
      voice: 'marimba',
      octave: 3,
      volume: 0.5,
      notes: verses(
        'c...g... a...e... g...d... c...g... c...g... a...e... f...g... c...c...',
        'c...g... a...e... e...b... c...g... f...C... d...a... g...g... c...c...',
        'f....... g....... e....... a....... f....... g....... c...g... c...e...',
        'a...e... e...b... f...C... c...g... a...e... e...b... f...C... g...g...',
      ),
    },
    {
      voice: 'drum',
      octave: 2,
      volume: 0.45,
      notes: verses(
        'g..g..g. g..g.g..'.repeat(4),
        'g..g..g. g..g.g..'.repeat(4),
        '........'.repeat(7),
        '....g.gg',
        'g.....g. ..g.....'.repeat(4),
      ),
    },
    { voice: 'shaker', octave: 4, volume: 0.12, notes: '.cc..cc.' },
  ],
};

/**
 * Must stay a function declaration: home calls it further up while the module loads, which works
 * only because declarations are hoisted, and a const in its place would throw there. Nothing
 * checks the lengths, so each verse has to come to 64 steps in every part. A voice that pauses for
 * a verse therefore needs its 64 dots, or its later verses would come too early. Four verses make
 * 256 steps, or 256 * 0.27 = 69.12 for one round, and the shaker pattern of 8 fits in 32 times.
 */
function verses(...notes: string[]): string {
  // Joins without a separator, so an argument need not be a whole verse: the drum passes five
  // strings for four verses, its third verse being seven empty bars plus '....g.gg', 56 + 8 = 64
  // steps. The spaces between bars are there for the reader and must not count as steps. A
  // written-out verse has 7 of them, the drum pattern repeated four times has 4 and the seven
  // empty bars have none, so the parts line up only when spaces are left out of the count.
  return notes.join('');
}

/** Loops, mostly of eight bars, each bar eight steps. */
const music: Record<string, Tune> = {
  'BgMusic/bg_login': {
    step: 0.3,
    loops: true,
    parts: [
      {
        voice: 'flute',
        octave: 4,
        volume: 0.3,
        notes: 'a___g___ e_____d_ e___g___ a_______ C___a___ g_____e_ d___e___ d_______',
      },
      {
        voice: 'kalimba',
        octave: 3,
        volume: 0.5,
        notes: 'a.C.E.C. c.g.C.g. e.g.b.g. a.C.E.C. f.a.C.a. c.g.C.g. g.b.D.b. g.b.D.b.',
      },
      {
        voice: 'marimba',
        octave: 2,
        volume: 0.6,
        notes: 'a....... C....... e....... a....... f....... C....... g....... g...d...',
      },
      { voice: 'drum', octave: 2, volume: 0.5, notes: 'g.....g. ..g.....' },
      { voice: 'shaker', octave: 4, volume: 0.12, notes: '..c...c.' },
    ],
  },
  'BgMusic/bg_home': home,
  'BgMusic/bg_shop': {
    step: 0.22,
    loops: true,
    parts: [
      {
        voice: 'kalimba',
        octave: 5,
        volume: 0.4,
        notes: 'g.e.c.e. a.e.c... f.d.f.a. g.d.g... g.e.c.e. a.e.a.C. f.a.g.b. C.......',
      },
      {
        voice: 'marimba',
        octave: 4,
        volume: 0.25,
        notes: '..e.g.e. ..e.a.e. ..f.a.f. ..d.g.d. ..e.g.e. ..e.a.e. ..f...g. ..e.g...',
      },
      {
        voice: 'marimba',
        octave: 3,
        volume: 0.55,
        notes: 'c...g... a...e... d...a... g...d... c...g... a...e... f...g... c...g...',
      },
      { voice: 'wood', octave: 5, volume: 0.22, notes: 'c..c..e.' },
      { voice: 'drum', octave: 2, volume: 0.4, notes: 'g...g...' },
      { voice: 'shaker', octave: 4, volume: 0.12, notes: '..c...cc' },
    ],
  },
  'BgMusic/bg_adventure': {
    step: 0.24,
    loops: true,
    parts: [
      {
        voice: 'marimba',
        octave: 4,
        volume: 0.55,
        notes: 'a.a.C.D. E.D.C.a. g.g.a.b. C...a... a.a.C.D. E.G.E.D. D.b.D.g. a.......',
      },
      {
        voice: 'flute',
        octave: 4,
        volume: 0.14,
        notes: '........ ........ ........ ........ E___C___ G___E___ D___b___ C___a___',
      },
      {
        voice: 'marimba',
        octave: 2,
        volume: 0.6,
        notes: 'a..a..E. a..a..E. g..g..D. f..f..C. a..a..E. C..C..G. g..g..D. a..a..E.',
      },
      { voice: 'drum', octave: 2, volume: 0.5, notes: 'g..gg.a. g..g..aa' },
      { voice: 'shaker', octave: 4, volume: 0.13, notes: 'c.ccc.cc' },
    ],
  },
  'BgMusic/bg_battle': {
    step: 0.18,
    loops: true,
    parts: [
      {
        voice: 'marimba',
        octave: 4,
        volume: 0.45,
        notes:
          'a.aaC.a. a.aaD.C. f.ffa.f. g.ggb.D. a.aaC.a. a.aaE.D. f.aaC.a. g.bbD.b. e.eeg.e. a.aaC.a. f.aaC.a. g.bbD.E.',
      },
      {
        voice: 'flute',
        octave: 4,
        volume: 0.2,
        notes:
          '........ ........ ........ ........ E_____D_ C___a___ a___C___ b___D___ E_______ C___D_E_ F___C___ D_______',
      },
      {
        voice: 'marimba',
        octave: 2,
        volume: 0.65,
        notes:
          'a.a.a.a. a.a.a.a. f.f.f.f. g.g.g.g. a.a.a.a. a.a.a.a. f.f.f.f. g.g.g.g. e.e.e.e. a.a.a.a. f.f.f.f. g.g.g.g.',
      },
      { voice: 'drum', octave: 2, volume: 0.7, notes: 'g..gC.g. g.gg C.CC' },
      { voice: 'wood', octave: 5, volume: 0.16, notes: '..c...c.' },
      { voice: 'shaker', octave: 4, volume: 0.15, notes: 'cccc' },
    ],
  },
  'BgMusic/bg_boss': {
    step: 0.2,
    loops: true,
    parts: [
      {
        voice: 'marimba',
        octave: 3,
        volume: 0.55,
        notes: 'a.aaC.b. a.aaE.D. f.ffa.g. e.eeb.a. a.aaC.b. a.aaE.F. d.dfa.f. e.e.b.e.',
      },
      {
        voice: 'flute',
        octave: 4,
        volume: 0.16,
        notes: 'a_______ C___b___ a_____f_ e_______ a_______ E___C___ D___a___ b_______',
      },
      {
        voice: 'marimba',
        octave: 2,
        volume: 0.7,
        notes: 'a...a... a...a... f...f... e...e... a...a... a...a... d...d... e...e...',
      },
      { voice: 'drum', octave: 2, volume: 0.9, notes: 'e.e.g.ee e.eeg.g.' },
      { voice: 'shaker', octave: 4, volume: 0.12, notes: 'c.cc' },
    ],
  },
  'BgMusic/bg_arena': {
    step: 0.21,
    loops: true,
    parts: [
      {
        voice: 'marimba',
        octave: 4,
        volume: 0.5,
        notes: 'c.c.g.g. e.c.e.g. f.f.a.a. g...d... c.c.g.g. C.a.g.e. f.a.g.b. C.......',
      },
      {
        voice: 'flute',
        octave: 4,
        volume: 0.18,
        notes: 'C___g___ C_______ a___C___ b_______ C___E___ E___C___ a___b___ C_______',
      },
      {
        voice: 'marimba',
        octave: 2,
        volume: 0.6,
        notes: 'C...g... a...e... f...C... g...g... C...g... a...e... f...g... C...C...',
      },
      { voice: 'drum', octave: 2, volume: 0.7, notes: 'g..gg.CC' },
      { voice: 'shaker', octave: 4, volume: 0.13, notes: 'c.cccc.c' },
    ],
  },
  'BgMusic/bg_legion': {
    step: 0.27,
    loops: true,
    parts: [
      {
        voice: 'flute',
        octave: 4,
        volume: 0.26,
        notes: 'd___a___ g___f_e_ f___c___ d_______ d___a___ C___a_g_ g___e___ d_______',
      },
      {
        voice: 'kalimba',
        octave: 4,
        volume: 0.25,
        notes: 'd.f.a.f. c.e.g.e. f.a.C.a. d.f.a.f. d.f.a.f. c.f.a.f. c.e.g.e. d.f.a.f.',
      },
      {
        voice: 'marimba',
        octave: 2,
        volume: 0.6,
        notes: 'd...a... C...g... f...C... d...a... d...a... f...C... C...g... d...a...',
      },
      { voice: 'drum', octave: 2, volume: 0.65, notes: 'g...g.gg' },
      { voice: 'shaker', octave: 4, volume: 0.11, notes: '..c...c.' },
    ],
  },
  'BgMusic/bg_swamp': {
    step: 0.3,
    loops: true,
    parts: [
      {
        voice: 'kalimba',
        octave: 4,
        volume: 0.4,
        notes: 'e..b..a. ..g...e. d..a..g. ......e. e..b..D. ..b...a. g..f..e. ........',
      },
      {
        voice: 'flute',
        octave: 4,
        volume: 0.13,
        notes: '........ e_______ ........ d___e___ ........ g_______ ........ e_______',
      },
      {
        voice: 'marimba',
        octave: 2,
        volume: 0.6,
        notes: 'e.....b. e....... d.....a. d....... e.....b. g....... a.....e. e.......',
      },
      { voice: 'wood', octave: 5, volume: 0.12, notes: '.....c.. ...e....' },
      { voice: 'drum', octave: 2, volume: 0.4, notes: 'e....... ....e...' },
    ],
  },
  'BgMusic/bg_star': {
    step: 0.3,
    loops: true,
    parts: [
      {
        voice: 'bell',
        octave: 5,
        volume: 0.25,
        notes: 'g...e... c...d... e.....g. a....... a...g... e...c... d...e... c.......',
      },
      {
        voice: 'kalimba',
        octave: 4,
        volume: 0.3,
        notes: 'c.g.C.g. a.C.E.C. c.g.C.g. f.a.C.a. f.a.C.a. a.C.E.C. g.b.D.b. c.g.C.g.',
      },
      {
        voice: 'flute',
        octave: 4,
        volume: 0.1,
        notes: 'g_______ e_______ g_______ a_______ C_______ a_______ b_______ g_______',
      },
      {
        voice: 'marimba',
        octave: 3,
        volume: 0.35,
        notes: 'c....... a....... c....... f....... f....... a....... g....... c.......',
      },
    ],
  },
};

/**
 * The default peak stands before the spread, so a tune that sets its own peak keeps it; in the
 * other order 0.2 would overwrite it. None of the tunes above sets one, so all of them get 0.2,
 * against 0.28 for the calls of monsters and the 0.45 that sounds/index.ts uses for a tune without
 * a peak. An explicit undefined would also replace the 0.2 and end up at 0.45. The copies are new
 * objects but share their parts with the table. Its keys are full resource paths already, so no
 * folder is added as in effects.ts.
 */
export function tunes(): Record<string, Tune> {
  // It stays behind the effects.
  return Object.fromEntries(Object.entries(music).map(([path, tune]) => [path, { peak: 0.2, ...tune }]));
}
