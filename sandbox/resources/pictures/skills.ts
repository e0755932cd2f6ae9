/*
 * Draws a square icon for each monster skill that has a motif in the table. pictures() goes
 * through the monsters, splits the row of each and matches its words by position with the ids from
 * skillsOf. skill() picks the frame by that position and leaves the inside of a star skill to
 * face(), which shows the owner.
 */
import { type Monster, monsters, skillsOf } from '../../monsters';
import { blend, box, ink, sticker, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

/** The drawings of each monster's normal attack, passive and star skill; a dash stands for none. */
const drawings: Record<number, string> = {
  10001: 'oncoming-fist bear rock',
  10002: 'chestnut eyes firecracker',
  10003: 'droplet paintbrush octopus',
  10004: 'paw-prints tiger-face tornado',
  10005: 'raised-fist anger-symbol bullseye',
  10006: 'sewing-needle - hedgehog',
  10007: 'tanabata-tree - cyclone',
  10008: 'boomerang - tornado',
  10009: 'pill red-heart full-moon',
  10010: 'sparkles crystal-ball rainbow',
  10011: 'raised-back-of-hand - footprints',
  10012: 'brown-mushroom - biohazard',
  10013: 'feather - eyes',
  10014: 'fire dashing-away fox',
  10015: 'cherry-blossom shield sun',
  10016: 'jellyfish high-voltage cloud-with-lightning',
  10017: 'fire dragon-face volcano',
  10018: 'bomb - party-popper',
  10019: 'tongue - frog',
  10020: 'cactus - fireworks',
  10021: 'turtle loudspeaker shield',
  10022: 'paw-prints crescent-moon dagger',
  10023: 'musical-note long-drum snowflake',
  10024: 'atom-symbol high-voltage cyclone',
  10025: 'hamster electric-plug high-voltage',
  10026: 'oncoming-fist crown mountain',
  10027: 'feather egg phoenix-bird',
  10028: 'bone coffin skull-and-crossbones',
  10029: 'thread yarn spider-web',
  10030: 'red-paper-lantern candle candy',
  10031: 'zzz face-with-spiral-eyes new-moon-face',
  10032: 'tooth - wind-face',
  10033: 'candle see-no-evil-monkey ghost',
  10034: 'raised-fist snowflake ice',
  10035: 'water-wave melting-face shushing-face',
  10036: 'pig-nose - -',
  10037: 'bone - -',
  10038: 'crab - water-wave',
  10039: 'drum - -',
  10040: 'tooth - boar',
  10041: 'lion - high-voltage',
  10042: 'chestnut - -',
  10043: 'tooth - meat-on-bone',
  10044: 'wing - full-moon',
  10049: 'moai - -',
  10051: 'snowflake - -',
  30001: 'slime-gold - -',
  30002: 'slime-blue - -',
  30003: 'slime-green - -',
  60001: 'fire - -',
  60104: 'paw-prints - tornado',
  70004: 'high-voltage - -',
};

/** A star skill shows whose it is, for the buttons of a battle. */
function skill(motif: string, slot: number, owner: Monster): Picture {
  return picture(80, 80, () => {
    // The slot is the position in the row: 0 takes wood, 1 blue and 2 orange. There is no tone for
    // a further slot, so skillsOf may give at most three ids for these drawings.
    const tone = [tones.wood, tones.blue, tones.orange][slot];
    const [definition, ground] = blend(tone.dark, tone.main);
    // Only the rim of a star skill turns gold; its ground keeps the blend of orange.
    const rim = slot === 2 ? tones.gold : tone;
    return (
      definition +
      box(1, 1, 78, 78, 20, `fill="${ink}"`) +
      box(4, 4, 72, 72, 17, `fill="${rim.light}"`) +
      box(8, 8, 64, 64, 13, `fill="${ground}"`) +
      (slot === 2 ? face(owner, motif) : sticker(motif, 17, 17, 46, ink, 2.5))
    );
  });
}

/** With a sign of what it does, unless that is the monster itself. */
function face({ motif }: Monster, sign: string): string {
  // The test looks for part of a name, so a sign 'fox' would also be dropped for a motif
  // 'fox-face'. The sign is added after the monster, because it overlaps the upper left of it.
  const ownSign = motif.includes(sign) ? '' : sticker(sign, 2, 2, 30, ink, 2);
  return sticker(motif, 13, 14, 54, ink, 2.5) + ownSign;
}

export function pictures(): Pictures {
  const found: Pictures = {};
  for (const monster of monsters.values()) {
    // Every monster needs a row, even one of dashes, since split on a missing row throws and no
    // picture would be made at all.
    const motifs = drawings[monster.id].split(' ');
    skillsOf(monster).forEach((id, slot) => {
      // A dash holds the place of a skill without a drawing, so that later words keep their slot:
      // in 'feather - eyes' the eyes stay at slot 2, and slot 1 gets no entry.
      if (motifs[slot] !== '-') found[`monsterKill/${id}`] = skill(motifs[slot], slot, monster);
    });
  }
  return found;
}
