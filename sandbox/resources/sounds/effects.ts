/*
 * Holds the short sounds of the local world as note patterns: clips of the interface, the hits of
 * a fight and the calls of monsters. Shorthand tuples are turned into the tunes that the synth
 * performs, and the three groups are then joined into one table by resource path. sounds/index.ts
 * asks for that table once, keeps it, and makes audio from a tune only when its file is requested.
 */
import { type Monster, monsters } from '../../monsters';
import type { Part, Tune } from './synth';

/**
 * Octave and volume are both numbers, so the compiler does not notice when they are swapped. Every
 * character of the notes takes one step: in logoAudio the flute and the kalimba have six dots
 * first, so they enter at 6 * 0.125 = 0.75.
 */
type PartInShort = [voice: Part['voice'], octave: number, volume: number, notes: string];

/**
 * All parts share one step and start together, so only leading dots can delay a part: in
 * buttonAudio the marimba sounds one step, 0.04, after the wood. No peak is set here, which leaves
 * the tune with the 0.45 that sounds/index.ts falls back to.
 */
function effect(step: number, ...parts: PartInShort[]): Tune {
  return { step, parts: parts.map(([voice, octave, volume, notes]) => ({ voice, octave, volume, notes })) };
}

/**
 * Each part of the loops built here is as long as the longest one or divides it evenly, like the 2
 * steps of the shaker against the 8 of the wood in chilun. A pattern that did not fit would drift
 * against the others when repeated.
 */
function loop(step: number, ...parts: PartInShort[]): Tune {
  return { ...effect(step, ...parts), loops: true };
}

/** The sounds of the interface, named like the clips of the sound component. */
const clips: Record<string, Tune> = {
  buttonAudio: effect(0.04, ['wood', 5, 0.7, 'g'], ['marimba', 5, 0.5, '.C']),
  cancelAudio: effect(0.06, ['marimba', 5, 0.7, 'e.c'], ['wood', 4, 0.4, 'g']),
  upgradeAudio: effect(
    0.08,
    ['kalimba', 4, 0.6, 'cegCEG'],
    ['bell', 5, 0.3, '......C'],
    ['drum', 2, 0.6, 'g.....C'],
  ),
  radarAudioc: loop(
    0.2,
    ['bell', 5, 0.4, 'e.......'],
    ['bell', 5, 0.15, '..e.....'],
    ['bell', 5, 0.06, '....e...'],
  ),
  alertAudio: effect(0.11, ['marimba', 5, 0.7, 'a.a.E']),
  winAudio: effect(
    0.11,
    ['flute', 4, 0.4, 'c.ceg_C_____'],
    ['kalimba', 4, 0.5, 'c.ceg.CEG'],
    ['drum', 2, 0.8, 'g.ggC.g'],
  ),
  loseAudio: effect(
    0.17,
    ['flute', 4, 0.45, 'a_g_e_c_____'],
    ['marimba', 3, 0.5, 'a.e.c.a.....'],
    ['drum', 2, 0.5, 'g.....e'],
  ),
  // Monsters hop in for six steps, then the title lands.
  logoAudio: effect(
    0.125,
    ['drum', 2, 0.9, 'g.g.ggC...g'],
    ['marimba', 4, 0.6, 'c.e.gaC'],
    ['kalimba', 5, 0.4, '......cegCE'],
    ['flute', 4, 0.3, '......G_______'],
    ['bell', 5, 0.2, '...........G'],
  ),
  battlebossAudio: effect(
    0.14,
    ['drum', 2, 1, 'e.e.eeg.....'],
    ['throat', 2, 0.5, '....c_______'],
    ['flute', 3, 0.2, 'a_______e___'],
  ),
  battlestartAudio: effect(
    0.1,
    ['drum', 2, 1, 'g.g.gggC'],
    ['flute', 4, 0.35, 'g_..g_.C_____'],
    ['shaker', 4, 0.2, 'cccccccc'],
  ),
  attackAudio: effect(0.05, ['wind', 5, 0.5, 'g__'], ['drum', 3, 0.8, '..c'], ['wood', 4, 0.5, '..g']),
  composeAudio: effect(0.07, ['kalimba', 5, 0.5, 'cdegaC'], ['bell', 5, 0.3, '......E']),
  goodsAudio: effect(0.07, ['kalimba', 5, 0.6, 'gC']),
  ssrAudio: effect(
    0.09,
    ['kalimba', 4, 0.5, 'cegCEGCEG'],
    ['bell', 5, 0.35, '.........C.E.G'],
    ['flute', 4, 0.3, '.........G_____'],
    ['drum', 2, 0.8, 'g.g.g.gggC'],
  ),
  srAudio: effect(
    0.09,
    ['kalimba', 4, 0.5, 'cegCEG'],
    ['bell', 5, 0.3, '......C.E'],
    ['drum', 2, 0.6, 'g.....C'],
  ),
  seziAudio: effect(0.055, ['wood', 5, 0.7, 'c.e.d.g..c...e....c'], ['wood', 4, 0.4, '.g..a..e...g......g']),
  walkAudio: effect(0.09, ['drum', 3, 0.5, 'c.e'], ['shaker', 4, 0.3, 'c.c']),
  zhiWenAudio: effect(0.08, ['kalimba', 5, 0.4, 'cecegeCE'], ['flute', 5, 0.15, 'c_______']),
  singsongAudio: effect(0.13, ['throat', 4, 0.5, 'e_g_a_g_C__']),
  rewardAudio: effect(
    0.09,
    ['kalimba', 5, 0.5, 'egCE'],
    ['bell', 5, 0.3, '....G'],
    ['drum', 2, 0.5, 'g...C'],
  ),
  harvestAudio: effect(0.06, ['kalimba', 5, 0.5, 'gCEG'], ['shaker', 4, 0.3, 'c.c']),
  openAudio: effect(0.06, ['wind', 4, 0.25, 'c___'], ['marimba', 4, 0.6, 'g.C']),
  chilun: loop(0.12, ['wood', 4, 0.5, 'c.e.c.g.'], ['shaker', 4, 0.05, 'cc']),
  daotaAudio: effect(0.08, ['wood', 4, 0.5, 'g.e.c'], ['wind', 3, 0.3, 'g____'], ['drum', 2, 1, '.....C.g']),
  flowerAudio: effect(0.1, ['bell', 5, 0.35, 'e.g.C']),
  mcAudio: effect(0.1, ['wood', 4, 0.7, 'c.e'], ['drum', 3, 0.4, 'c.c']),
  fubenWin: effect(
    0.12,
    ['flute', 4, 0.4, 'g_g_C___E_D_E_______'],
    ['marimba', 4, 0.5, 'e.e.g...C.b.C.EGC'],
    ['bell', 5, 0.25, '..............C.E.G'],
    ['drum', 2, 0.8, 'g.g.C...g.g.C'],
  ),
  fubenLose: effect(
    0.2,
    ['flute', 4, 0.4, 'e_d_c_a_____'],
    ['marimba', 3, 0.5, 'a...f...e...'],
    ['drum', 2, 0.5, 'g...g...e'],
  ),
  bigOpenAudio: effect(
    0.07,
    ['wind', 4, 0.35, 'g_______'],
    ['marimba', 4, 0.5, 'c.e.g.C'],
    ['drum', 2, 0.6, 'g.....C'],
  ),
  zhuangbeiAudio: effect(0.07, ['wood', 4, 0.6, 'g'], ['bell', 5, 0.4, '.e'], ['bell', 5, 0.2, '..b']),
  openDoorAudio: effect(
    0.12,
    ['throat', 2, 0.3, 'c___'],
    ['drum', 2, 0.9, '....g'],
    ['wind', 3, 0.3, '.c____'],
  ),
  xrkAudio: loop(0.14, ['kalimba', 5, 0.35, 'c.e.g.e.'], ['shaker', 4, 0.12, '..c.']),
  ebzAudio: loop(0.13, ['wood', 3, 0.5, 'c..e.c..'], ['shaker', 4, 0.3, 'c..c.c..']),
  bxdlAudio: effect(
    0.07,
    ['kalimba', 5, 0.4, 'GEC'],
    ['drum', 2, 0.9, '....C.g'],
    ['shaker', 4, 0.4, '....c'],
  ),
  jinHuaAudio: effect(
    0.12,
    ['flute', 4, 0.3, 'c___e___g___C_______'],
    ['kalimba', 4, 0.4, 'cegCegCEgCEGCEGC'],
    ['bell', 5, 0.3, '................C.G'],
    ['wind', 4, 0.25, 'c_______________'],
  ),
  jinHuaItemAudio: effect(0.08, ['bell', 5, 0.4, 'e.b.E'], ['kalimba', 5, 0.3, 'e.b.E']),
};

/** What is heard when a skill starts or hits. */
const fights: Record<string, Tune> = {
  normal_near: effect(0.05, ['wind', 5, 0.4, 'c__'], ['drum', 3, 0.9, '..e'], ['wood', 4, 0.5, '..c']),
  normal_far: effect(0.05, ['kalimba', 5, 0.4, 'e'], ['wind', 5, 0.5, '.g___']),
  normal_blade: effect(0.04, ['wind', 5, 0.6, 'G__'], ['bell', 5, 0.22, '..E'], ['drum', 3, 0.6, '..g']),
  normal_claw: effect(0.035, ['wind', 5, 0.4, 'g__'], ['shaker', 5, 0.6, 'c.c.c'], ['drum', 3, 0.6, '....e']),
  normal_wing: effect(0.06, ['wind', 5, 0.5, 'c_g_'], ['wood', 5, 0.3, '...g']),
  normal_fire: effect(0.06, ['wind', 4, 0.6, 'c_____'], ['shaker', 4, 0.3, '.cccc'], ['drum', 2, 0.8, '..C']),
  normal_ice: effect(0.05, ['bell', 5, 0.3, 'E.g.G'], ['shaker', 5, 0.3, 'c.c'], ['wood', 5, 0.3, '....C']),
  normal_storm: effect(
    0.035,
    ['shaker', 5, 0.7, 'cc.cc.c'],
    ['bell', 5, 0.2, 'G.e.G'],
    ['drum', 2, 0.9, '..C.g'],
  ),
  normal_poison: effect(0.06, ['marimba', 3, 0.6, 'e.c.g'], ['wind', 4, 0.3, '..c__']),
  normal_leaf: effect(0.05, ['kalimba', 5, 0.4, 'g.e'], ['wind', 5, 0.4, '.g__'], ['shaker', 5, 0.3, 'c.c']),
  normal_ink: effect(0.06, ['marimba', 3, 0.7, 'g.c'], ['drum', 3, 0.5, '..c']),
  normal_dream: effect(0.07, ['kalimba', 5, 0.4, 'c.g.E'], ['flute', 5, 0.15, 'c___']),
  star: effect(0.07, ['kalimba', 5, 0.4, 'cegCEG'], ['wind', 4, 0.4, 'c_______']),
  star_near: effect(0.07, ['drum', 2, 1, 'C.g'], ['wood', 3, 0.6, 'g.c'], ['wind', 4, 0.5, 'g____']),
  star_far: effect(0.06, ['bell', 5, 0.3, 'C.g.e'], ['wind', 5, 0.5, 'c______'], ['drum', 2, 0.8, '.....C']),
};

/** The call of a monster: the small ones squeak, the big ones growl. */
function call({ id, flies }: Monster): Tune {
  // The id picks the pattern, so a monster has the same call in every run. Monster 10025 has 10025
  // % 7 = 1 and gets 'e_.g_'. Adding or removing a pattern changes the divisor and gives many
  // monsters another call.
  const calls = ['c_', 'e_.g_', 'g_.e_', 'c_e__', 'a_.a_.', 'g__', 'e_.c__'];
  const boss = id >= 60000;
  // The boss test comes first, so even a boss that flies growls in octave 2. Other flying monsters
  // get 5, and the rest get 3 to 5 by their id: an id of 10025 without wings gives 3 + 2 = 5.
  const octave = boss ? 2 : flies ? 5 : 3 + (id % 3);
  const tune = effect(boss ? 0.22 : 0.1, ['throat', octave, 1, calls[id % calls.length]]);
  // A call is a single part at full volume, and this peak keeps it lower than the clips and hits
  // with their 0.45.
  return { ...tune, peak: 0.28 };
}

/**
 * The folder of each path is added here, so the tables above must hold bare names. The result is
 * merged with the one from music.ts, where a path used by both would keep only the tune merged
 * last.
 */
export function tunes(): Record<string, Tune> {
  const found: Record<string, Tune> = {};
  for (const [name, tune] of Object.entries(clips)) found[`audio/${name}`] = tune;
  for (const [name, tune] of Object.entries(fights)) found[`BattleEffect/${name}`] = tune;
  // Monsters that share a boneid share a path, and the last of them decides the call. No name in
  // fights begins with bt_, so a call cannot replace a hit.
  for (const monster of monsters.values()) found[`BattleEffect/bt_${monster.boneid}`] = call(monster);
  return found;
}
