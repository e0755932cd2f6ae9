/*
 * Decides which clip a monster plays for each attack and skill. Two tables lead there: one from
 * bone id and animation to the name of a motion, the other from that name to its clip. A monster's
 * row is laid over the usual moves, so a row needs to name only what differs. clipsOf spreads the
 * result among a monster's other clips, where the animation names become clip names.
 */
import { skills } from './skills';
import { strikes } from './strikes';

/**
 * Both tables share one set of names. If a name stood in both, the skill would win without a word.
 */
const motions = { ...strikes, ...skills };

/**
 * Taken from the merged table, so a misspelt motion in a row below fails to compile.
 */
type Motion = keyof typeof motions;
/**
 * The animation names a row may use. A seventh skill has to be added here first.
 */
type Animation = 'attack' | 'attack1' | 'attack2' | `skill${1 | 2 | 3 | 4 | 5 | 6}`;

/** How a monster fights: what it does in each animation that its battles ask for. */
export type Moves = Partial<Record<Animation, Motion>>;

/**
 * Fills the gaps as well as standing in for a missing row. Bone 10037 names just its attack and
 * still gets `release`, `whirl` and `slam` for its skills.
 */
const usual: Moves = { attack: 'swing', skill1: 'release', skill2: 'whirl', skill3: 'slam' };

/** By bone id. */
// biome-ignore format: one monster a line reads like a table
const moves: Readonly<Record<number, Moves>> = {
  1001: { attack: 'swing', skill1: 'gather', skill2: 'uppercut' },
  1002: { attack: 'shoot', skill1: 'gather', skill2: 'shoot', skill3: 'cheer' },
  1003: { attack: 'spit', skill1: 'volley' },
  1004: { attack: 'thrust', attack1: 'scratch', skill1: 'roar', skill2: 'rush' },
  1005: { attack: 'swing', skill1: 'roar' },
  1006: { attack: 'swing', skill1: 'gather', skill2: 'whirl' },
  1007: { attack: 'uppercut', skill1: 'toss', skill2: 'await', skill3: 'catching' },
  1008: { attack: 'cast', skill1: 'drumming' },
  1009: { attack: 'butt', attack2: 'pound', skill1: 'slam' },
  1010: { attack: 'cast', skill1: 'gather', skill2: 'drumming', skill3: 'settle' },
  1011: { attack: 'flap', skill1: 'volley' },
  1012: { attack: 'spit', skill1: 'bless' },
  1013: { attack: 'spit', skill1: 'roar' },
  1014: { attack: 'swing', skill1: 'vanish', skill2: 'pounce' },
  1015: { attack: 'lash', skill1: 'roar', skill2: 'channel', skill3: 'settle' },
  1567: { attack: 'scratch', skill1: 'vanish', skill2: 'pounce', skill3: 'uppercut' },
  10006: { attack: 'spit', skill1: 'volley' },
  10009: { attack: 'bless', skill1: 'gather', skill2: 'channel', skill3: 'settle' },
  10014: { attack: 'swing', skill1: 'vanish', skill2: 'pounce' },
  10016: { attack: 'spit', skill1: 'conjure' },
  10020: { attack: 'spit', skill1: 'volley' },
  10021: { attack: 'butt', skill1: 'withdraw', skill2: 'shelter', skill3: 'settle', skill5: 'taunt' },
  10027: { attack: 'flap', skill1: 'gather', skill2: 'release', skill3: 'channel', skill4: 'settle', skill5: 'collapse', skill6: 'ember' },
  10032: { attack: 'bite', skill1: 'gather', skill2: 'dash', skill3: 'scratch' },
  10033: { attack: 'spit', skill1: 'gather', skill2: 'cheer', skill3: 'volley', skill4: 'collapse', skill5: 'rise' },
  10035: { attack: 'spit', skill1: 'conjure' },
  10036: { attack: 'butt' },
  10037: { attack: 'swing' },
  10038: { attack: 'scratch', skill1: 'slam' },
  10039: { attack: 'pound' },
  10040: { attack: 'uppercut', skill1: 'gather', skill2: 'dash' },
  10041: { attack: 'spit', skill1: 'roar' },
  10042: { attack: 'swing' },
  10043: { attack: 'bite', skill1: 'gather', skill2: 'devour', skill3: 'settle' },
  10044: { attack: 'swoop', skill1: 'gather', skill2: 'dash', skill3: 'settle' },
  10049: { attack: 'butt' },
  10051: { attack: 'spit' },
  30001: { attack: 'butt' },
  30002: { attack: 'butt' },
  30003: { attack: 'butt' },
  40001: { attack: 'pound' },
  60104: { attack: 'bite', skill1: 'roar' },
  70004: { attack: 'butt' },
  80013: { attack: 'spit', skill1: 'bless', skill2: 'channel', skill3: 'settle' },
  80016: { attack: 'cast', skill1: 'conjure' },
  80025: { attack: 'spit', skill1: 'vanish', skill2: 'rise' },
  80026: { attack: 'pound', attack1: 'uppercut', skill1: 'slam' },
  80027: { attack: 'cast', skill1: 'gather', skill2: 'channel', skill3: 'settle', skill4: 'collapse', skill5: 'rise', skill6: 'ember' },
  80030: { attack: 'spit', skill1: 'gather', skill2: 'volley', skill3: 'settle' },
  80033: { attack: 'hurl', skill1: 'gather', skill2: 'cheer', skill3: 'volley', skill4: 'collapse', skill5: 'rise' },
  80035: { attack: 'cast', skill1: 'conjure' },
  80038: { attack: 'pound', skill1: 'slam', skill2: 'channel', skill3: 'settle' },
};

export function movesOf(bone: number) {
  // Merges animation by animation. For 1003 this gives `spit` and `volley` from its row, then
  // `whirl` and `slam` from the usual ones. An unknown bone spreads `undefined`, which adds
  // nothing, and so has the usual moves.
  const names = Object.entries({ ...usual, ...moves[bone] });
  // Hands out the clips themselves, not copies: all monsters with the same motion share one
  // object, so a caller must copy before it changes anything.
  return Object.fromEntries(names.map(([animation, motion]) => [animation, motions[motion]]));
}
