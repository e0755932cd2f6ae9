/*
 * Draws what lies on top of the stage map: stones, boss faces, locks, name badges, card frames,
 * the star chest, buttons and the table behind the cards. Small functions return the SVG inside a
 * picture, most of them tinted by a tone, and the last function gives them sizes and names. It
 * then adds boss pictures from the chapter and adventure tables, in gold or purple. Where blend is
 * used, its definition has to stand in the same picture as the fill that refers to it.
 */
import { eliteStageId, stageId } from '../../../src/adventure/stages/places';
import { monsters } from '../../monsters';
import { copyBosses } from '../../tables/CopyDetailsData';
import { chapters } from '../../tables/stage-chapters';
import { blend, box, ink, slab, sticker, type Tone, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

// What stands on the stage map: its stages, badges, cards and buttons.

/** A flat stone on the way, with a paw on it. */
function spot(): string {
  // The brown ellipse sits 4 lower than the yellow one of the same size, which gives the stone its
  // thickness. The paw is squeezed to .62 of its height so that it lies flat on the stone.
  return (
    '<ellipse cx="36" cy="38" rx="34" ry="20" fill="#2b1206" opacity=".28"/>' +
    `<ellipse cx="36" cy="33" rx="33" ry="21" fill="${ink}"/><ellipse cx="36" cy="33" rx="29" ry="17" fill="#a9742f"/><ellipse cx="36" cy="29" rx="29" ry="17" fill="#ffcb3a"/><ellipse cx="36" cy="28" rx="23" ry="12.5" fill="#fff0a0"/>` +
    `<g fill="#d98f13" transform="translate(36 30) scale(1 .62)"><path d="M-10 8Q-8-4 0-4T10 8Q6 13 0 10T-10 8Z"/><circle cx="-12" cy="-5" r="4"/><circle cx="-4.5" cy="-11" r="4.2"/><circle cx="4.5" cy="-11" r="4.2"/><circle cx="12" cy="-5" r="4"/></g>`
  );
}

/** The face of a boss in a ring between two torches, on the stump that he guards. */
function boss(monster: number, { light, main, dark, line }: Tone): Picture {
  return picture(116, 128, () => {
    // The monster must be in the table: a missing one makes this destructuring throw.
    const { motif, colours } = monsters.get(monster)!;
    const [definition, ring] = blend(light, dark);
    // Painted from the ground up: shadow, stump, torches, ring, face. The rings share the middle
    // 58 54, and the motif, 54 wide from 31 27, is centred on it. The arc from 24 to 92 runs below
    // the middle, so it shades the lower half of the face.
    return (
      `${definition}<ellipse cx="58" cy="112" rx="50" ry="13" fill="#2b1206" opacity=".3"/>` +
      `<path d="M22 84H94L104 110Q58 128 12 110Z" fill="#9a6234" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/><path d="M70 88H92L100 108Q84 116 72 117Z" fill="#6f4222"/>` +
      `<g stroke-linecap="round"><path d="M8 78L13 114M108 78L103 114" stroke="${ink}" stroke-width="11"/><path d="M8 78L13 114M108 78L103 114" stroke="#c07c3f" stroke-width="6"/></g>` +
      `<circle cx="58" cy="54" r="50" fill="${line}"/><circle cx="58" cy="54" r="46" fill="${ring}"/><circle cx="58" cy="54" r="37" fill="${line}"/><circle cx="58" cy="54" r="34" fill="${colours.light}"/><path d="M24 54A34 34 0 0 0 92 54Z" fill="${colours.main}" opacity=".45"/>` +
      `<path d="M18 36A44 44 0 0 1 50 11" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".7"/><circle cx="58" cy="5" r="5" fill="${main}" stroke="${line}" stroke-width="3"/>` +
      sticker(motif, 31, 27, 54, ink, 2.5)
    );
  });
}

/** A chain and a lock before the face of a boss. */
function lock(): string {
  // Uses the measures of a boss picture, so that it can lie exactly over one: its dark disc has
  // the same middle and a radius of 48, just short of the ring's 50. The chain is one path drawn
  // twice, a broad dark stroke under a dashed light one.
  return (
    '<circle cx="58" cy="54" r="48" fill="#1b1430" opacity=".66"/>' +
    `<g fill="none" stroke-linecap="round"><path d="M16 36L100 74M16 74L100 36" stroke="${ink}" stroke-width="13"/><path d="M16 36L100 74M16 74L100 36" stroke="#b9c3d6" stroke-width="7" stroke-dasharray="7 6"/></g>${sticker('locked', 32, 24, 54, ink, 3)}`
  );
}

/** The ground of a name, with a place for a number. */
function badge({ light, main, dark, line }: Tone): Picture {
  return picture(164, 38, () => {
    const [definition, face] = blend(main, dark);
    // The face lies 3 inside the line on all sides, which leaves an even rim. The disc for the
    // number comes last, since it overlaps the left end of the plate.
    return (
      definition +
      box(10, 5, 152, 30, 13, `fill="${line}"`) +
      box(13, 8, 146, 24, 10, `fill="${face}"`) +
      `<circle cx="19" cy="19" r="18" fill="${line}"/><circle cx="19" cy="19" r="14.5" fill="${light}"/><circle cx="19" cy="20" r="11.5" fill="${dark}"/>`
    );
  });
}

/** A board on two ropes for the name of a chapter. */
function sign(): string {
  const { light, main, dark, line } = tones.wood;
  const [definition, face] = blend(light, main);
  // The ropes start at -4, above the picture, so they seem to hang from something higher. They
  // come before the board, which covers their lower ends.
  return (
    `${definition}<path d="M70-4V16M290-4V16" stroke="${tones.rope.line}" stroke-width="9"/><path d="M70-4V16M290-4V16" stroke="${tones.rope.main}" stroke-width="5"/>` +
    `<path d="M14 14H346L332 36L346 58H14L28 36Z" fill="${line}" stroke="${line}" stroke-width="8" stroke-linejoin="round"/><path d="M16 16H344L331 36L344 56H16L29 36Z" fill="${face}"/>` +
    `<path d="M40 38H320" stroke="${dark}" stroke-width="2.5" opacity=".5"/><path d="M24 19H336" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".4"/><circle cx="48" cy="25" r="3" fill="${line}"/><circle cx="312" cy="25" r="3" fill="${line}"/>`
  );
}

/** The frame of a chapter's card: a ribbon above for its number, one below for its name, and room for its stars. */
function frame({ light, main, dark, line }: Tone, isSelected: boolean): string {
  // Draws one outline of the card. A positive inset moves it inwards and tightens the corners, a
  // negative one widens it: -6 gives 226 by 338 with corners of 25.
  const edge = (inset: number, width: number, colour: string) =>
    box(
      18 + inset,
      22 + inset,
      214 - 2 * inset,
      326 - 2 * inset,
      22 - inset / 2,
      `fill="none" stroke="${colour}" stroke-width="${width}"`,
    );
  const [definition, cloth] = blend(light, dark);
  // Adds the opacity by changing the first '/>', so it relies on box returning one element closed
  // that way. Without that ending the glow would be fully opaque.
  const glow = isSelected ? edge(-6, 14, '#fff0a0').replace('/>', ' opacity=".55"/>') : '';
  // The glow comes first, so the frame covers its inner part. The edges leave the middle open for
  // the card below; only the strip from 272 down is filled, for the name. A stroke of 9 over one
  // of 15 leaves 3 of the line on both sides.
  return (
    `${definition}${glow}<path d="M20 272H230V326Q230 348 208 348H42Q20 348 20 326Z" fill="${tones.bark.dark}"/><path d="M20 276H230" stroke="${line}" stroke-width="5"/>` +
    edge(0, 15, line) +
    edge(0, 9, main) +
    edge(-2, 2, light) +
    `<path d="M46 20H204L194 40L204 60H46L56 40Z" transform="translate(0 -8)" fill="${cloth}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/>`
  );
}

/** A stamp on the card of a cleared chapter. */
function passed(): string {
  // The turn is around 44 44, the middle of the circles, so the stamp tilts without moving from
  // its place.
  return `<g transform="rotate(-14 44 44)"><circle cx="44" cy="44" r="36" fill="#fff8e6" opacity=".9"/><circle cx="44" cy="44" r="36" fill="none" stroke="#3f8f1d" stroke-width="6"/><circle cx="44" cy="44" r="28" fill="none" stroke="#3f8f1d" stroke-width="2.5"/><path d="M28 45L40 57L61 31" fill="none" stroke="#3f8f1d" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/></g>`;
}

/** The chest for all the stars of a chapter. */
function chest(): string {
  const { light, main, dark, line } = tones.gold;
  const [definition, wood] = blend('#d9793a', '#a04a1c');
  // The straps are drawn twice, 14 and then 8 thick, which leaves a rim of 3. They must follow the
  // body and the lid, since they run across both, and the clasp covers the place where lid and
  // strap meet.
  return (
    `${definition}<ellipse cx="50" cy="82" rx="44" ry="8" fill="#2b1206" opacity=".3"/>` +
    `<path d="M8 40H92V72Q92 80 84 80H16Q8 80 8 72Z" fill="${wood}" stroke="${ink}" stroke-width="5"/><path d="M8 42V32Q8 10 32 10H68Q92 10 92 32V42Z" fill="#e8904c" stroke="${ink}" stroke-width="5"/>` +
    `<path d="M20 14V78M80 14V78" stroke="${line}" stroke-width="14"/><path d="M20 13V78M80 13V78" stroke="${main}" stroke-width="8"/><path d="M8 42H92" stroke="${line}" stroke-width="10"/><path d="M10 41H90" stroke="${main}" stroke-width="5"/>` +
    `<path d="M32 17H66" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".5"/><circle cx="50" cy="44" r="17" fill="${line}"/><circle cx="50" cy="44" r="13" fill="${light}"/>${sticker('star', 39, 32, 22, dark, 1.5)}`
  );
}

function fight(): string {
  // The faint ring lies between the slab and the swords, so the swords cross over it.
  return `${slab(132, 120, 54, tones.orange)}<circle cx="66" cy="56" r="45" fill="none" stroke="#fff" stroke-width="3" opacity=".4"/>${sticker('crossed-swords', 30, 18, 72, ink, 3.5)}`;
}

/** A table on which the cards lie, with a map under them. */
function table(): string {
  // Seven planks of 92 make 644, just enough for the height of 640; a taller table needs another
  // row.
  const planks = [0, 1, 2, 3, 4, 5, 6].map((row) => {
    const [definition, wood] = blend(row % 2 ? '#9a5f34' : '#a5683a', row % 2 ? '#82502a' : '#8d5830');
    // The remainders scatter the grain without chance, so the table looks the same each time: row
    // 4 has its marks at 168 and 824.
    return `${definition}<path d="M0 ${row * 92}H1400V${row * 92 + 92}H0Z" fill="${wood}"/><path d="M0 ${row * 92 + 90}H1400" stroke="#5a3118" stroke-width="5"/><path d="M${(row * 217) % 700} ${row * 92 + 40}h240M${700 + ((row * 131) % 400)} ${row * 92 + 60}h190" stroke="#5a3118" stroke-width="3" stroke-linecap="round" opacity=".35"/>`;
  });
  const [paper, sheet] = blend('#fbe9c6', '#ecd2a0');
  // The dark sheet has nearly the outline of the paper, 8 to 10 lower, and serves as its shadow.
  // Both run past the left and right edges, so no side of the map shows.
  return (
    `${planks.join('')}${paper}<path d="M-20 92Q340 74 700 90T1420 84V566Q1060 584 700 568T-20 576Z" fill="#2b1206" opacity=".35"/><path d="M-20 84Q340 66 700 82T1420 76V556Q1060 574 700 558T-20 566Z" fill="${sheet}" stroke="#c2965c" stroke-width="5"/>` +
    '<path d="M40 470Q240 360 420 440T820 400T1160 450T1400 380" fill="none" stroke="#c2965c" stroke-width="7" stroke-dasharray="4 20" stroke-linecap="round"/><path d="M60 160Q200 130 300 180M980 150Q1120 120 1300 170" stroke="#d9b884" stroke-width="6" fill="none"/>' +
    `<g opacity=".9">${sticker('compass', 40, 536, 84, ink, 3)}${sticker('magnifying-glass-tilted-left', 262, 532, 88, ink, 3)}${sticker('candle', 1190, 540, 84, ink, 3)}</g>`
  );
}

export function pictures(): Pictures {
  // Sizes belong together here: the lock is as large as a boss picture, and card_shade has the 214
  // by 300 of a chapter's card, so that it covers the card fully.
  const found: Pictures = {
    spot: picture(72, 60, spot),
    lock: picture(116, 128, lock),
    badge: badge(tones.blue),
    badge_elite: badge(tones.purple),
    sign: picture(360, 66, sign),
    frame: picture(250, 370, () => frame(tones.wood, false)),
    frame_selected: picture(250, 370, () => frame(tones.gold, true)),
    card_shade: picture(214, 300, () => '<path d="M0 0H214V300H0Z" fill="#1b1430" opacity=".68"/>'),
    passed: picture(88, 88, passed),
    chest: picture(100, 92, chest),
    fight: picture(132, 120, fight),
    table: picture(1400, 640, table),
  };
  for (const [index, { bosses }] of chapters.entries()) {
    for (const [at, monster] of bosses.entries()) {
      // Bosses hold every third stage: the first of a chapter is at stage 3, the second at 6, the
      // third at 9.
      found[`boss_${stageId(index + 1, 3 * at + 3)}`] = boss(monster, tones.gold);
      // Elite stages have no steps between their bosses, so the same monsters count 1, 2, 3, now
      // in purple.
      found[`boss_${eliteStageId(index + 1, at + 1)}`] = boss(monster, tones.purple);
    }
  }
  // Runs after the chapters, so an id that occurs in both keeps the picture made here. Ids up to
  // 100 are gold, those above it purple.
  for (const [id, monster] of copyBosses())
    found[`boss_${id}`] = boss(monster, id > 100 ? tones.purple : tones.gold);
  // The names above are short; the folder is put before all of them here, so a new entry must not
  // bring its own.
  return Object.fromEntries(Object.entries(found).map(([name, one]) => [`newStageCopy/${name}`, one]));
}
