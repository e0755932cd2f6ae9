/*
 * Draws what surrounds a monster on its card and in lists: grounds, frames, letter badges and
 * round signs. A rarity's index picks its tone, its badge and the keys under which its pictures
 * are stored. Badges are made once, when the module loads, and each call of pictures() hands out
 * the same ones, while cards, row frames and round signs are made anew.
 */
import { blend, box, sticker, type Tone, type ToneName, tones } from './look';
import { type Picture, type Pictures, picture, stretching } from './picture';

/** Letters drawn with a thick pen. */
function badge(width: number, { light, main, line }: Tone, letters: string): Picture {
  return picture(width, 44, () => {
    // The letters are the path of a pen, not outlines to fill. The same path is drawn three times,
    // 14, 8 and 3 wide, which leaves an edge of 3 units and a thin light on top.
    const pen = `d="${letters}" fill="none" stroke-linecap="round" stroke-linejoin="round"`;
    return (
      `<path ${pen} stroke="${line}" stroke-width="14"/><path ${pen} stroke="${main}" stroke-width="8"/>` +
      `<path ${pen} stroke="${light}" stroke-width="3" transform="translate(-1 -1.5)"/>`
    );
  });
}

const letterN = 'M10 35V9L26 35V9';
/**
 * An R is 17 units wide and an S 15, without the pen, which adds 7 on each side. In the widest
 * badge they start at 9, 34 and 59, so the ink ends at 83 of 86.
 */
const letterR = (x: number) => `M${x} 35V9H${x + 9}A7 7 0 0 1 ${x + 9} 23H${x}M${x + 8} 23L${x + 17} 35`;
const letterS = (x: number) =>
  `M${x + 15} 12Q${x + 10} 8 ${x + 6} 9Q${x} 10 ${x} 15T${x + 8} 22T${x + 15} 29Q${x + 14} 35 ${x + 7} 35Q${x + 3} 35 ${x} 32`;

/** Monster rarities from the most common on: N, R, SR, SSR. */
const rarities: { tone: ToneName; badge: Picture }[] = [
  { tone: 'green', badge: badge(36, tones.green, letterN) },
  { tone: 'blue', badge: badge(38, tones.blue, letterR(10)) },
  { tone: 'purple', badge: badge(62, tones.purple, letterS(9) + letterR(35)) },
  { tone: 'orange', badge: badge(86, tones.orange, letterS(9) + letterS(34) + letterR(59)) },
];

/** Grades from the lowest on: D, C, B, A, S. */
const grades: Picture[] = [
  badge(40, tones.grey, 'M11 9V35H16A13 13 0 0 0 16 9Z'),
  badge(40, tones.green, 'M29 14A12 13 0 1 0 29 30'),
  badge(38, tones.blue, 'M11 9V35H20A6.5 6.5 0 0 0 20 22H11M11 9H18A6.5 6.5 0 0 1 18 22'),
  badge(42, tones.purple, 'M10 35L21 9L32 35M14 27H28'),
  badge(36, tones.orange, letterS(10)),
];

/** The ground of a monster's card. */
function card(width: number, height: number, { light, main, dark, line }: Tone): Picture {
  return stretching(width, height, 30, 30, () => {
    const [definition, ground] = blend(light, dark);
    // The coloured hill starts at 74% of the height on both sides and rises to 70% in the middle:
    // 222 and 210 on a card 300 high. Its lower corners repeat the radius of 11 of the ground, so
    // it does not spill over the frame.
    const cx = width / 2;
    return (
      definition +
      box(1, 1, width - 2, height - 2, 18, `fill="${line}"`) +
      box(4, 4, width - 8, height - 8, 15, `fill="${light}"`) +
      box(9, 9, width - 18, height - 18, 11, `fill="${ground}"`) +
      `<ellipse cx="${cx}" cy="${height * 0.42}" rx="${width * 0.34}" ry="${height * 0.28}" fill="#fff" opacity=".25"/>` +
      `<path d="M9 ${height * 0.74}Q${cx} ${height * 0.66} ${width - 9} ${height * 0.74}V${height - 20}A11 11 0 0 1 ${width - 20} ${height - 9}H20A11 11 0 0 1 9 ${height - 20}Z" fill="${main}" opacity=".8"/>`
    );
  });
}

/** The frame of a row in the list of monsters, lit when the row is chosen. */
function rowFrame({ light, main, dark, line }: Tone, lit: boolean): Picture {
  return stretching(110, 110, 30, 30, () => {
    // A lit row gets a gold frame 6 units wide and a ground that begins with the light colour.
    // Otherwise the frame is 4 wide in the tone's light colour and the ground begins dark. Both
    // grounds are centred on 55.
    const [definition, ground] = blend(lit ? light : dark, main);
    return (
      definition +
      box(1, 1, 108, 108, 20, `fill="${lit ? tones.gold.line : line}"`) +
      box(4, 4, 102, 102, 17, `fill="${lit ? tones.gold.main : light}"`) +
      box(lit ? 10 : 8, lit ? 10 : 8, lit ? 90 : 94, lit ? 90 : 94, 12, `fill="${ground}"`)
    );
  });
}

function round(tone: Tone, name: string): Picture {
  return picture(44, 44, () => {
    const [definition, face] = blend(tone.light, tone.main);
    return `${definition}<circle cx="22" cy="22" r="21" fill="${tone.line}"/><circle cx="22" cy="22" r="18" fill="${face}"/>${sticker(name, 10, 10, 24, tone.line, 1.5)}`;
  });
}

/** The grounds, frames and signs of monster cards. */
export function pictures(): Pictures {
  const found: Pictures = {
    'monsterFrame/MFPOS_0': round(tones.blue, 'shield'),
    'monsterFrame/MFPOS_1': round(tones.red, 'crossed-swords'),
    'monsterFrame/MFPOS_2': round(tones.green, 'red-heart'),
    'monsterFrame/MFFH_0': round(tones.wood, 'footprints'),
    'monsterFrame/MFFH_1': round(tones.blue, 'feather'),
    'monsterFrame/MFFH_2': round(tones.purple, 'wing'),
    // How a monster attacks, and that one wears a totem.
    'ui/physical': round(tones.orange, 'oncoming-fist'),
    'ui/magic': round(tones.purple, 'sparkles'),
    'ui/worn': round(tones.green, 'paw-prints'),
    // What a monster is doing, by its state: at work, on guard, at the altar, hired out.
    'ui/state_2': round(tones.orange, 'hammer'),
    'ui/state_3': round(tones.blue, 'shield'),
    'ui/state_4': round(tones.purple, 'moai'),
    'ui/state_5': round(tones.green, 'handshake'),
  };
  // Grades count from 1, so D is MFGRADE_1 and S is MFGRADE_5, while rarities count from 0. The
  // loop variable hides the imported picture function.
  for (const [index, picture] of grades.entries()) found[`monsterFrame/MFGRADE_${index + 1}`] = picture;
  // One letter for each rarity, in the order of rarities; a rarity added there needs a letter
  // here, or its key would contain undefined.
  const rows = ['H', 'B', 'G', 'R'];
  rarities.forEach(({ tone, badge: picture }, rarity) => {
    found[`monsterFrame/MFBG_${rarity}`] = card(220, 300, tones[tone]);
    found[`monsterFrame/MFBGS_${rarity}`] = card(160, 200, tones[tone]);
    found[`monsterFrame/MFPRO_${rarity}`] = picture;
    found[`monsterFrame/TK_${rows[rarity]}`] = rowFrame(tones[tone], true);
    // The unlit row of the first rarity ends in R, the others in Q: TK_HR, then TK_BQ, TK_GQ and
    // TK_RQ.
    found[`monsterFrame/TK_${rows[rarity]}${rarity ? 'Q' : 'R'}`] = rowFrame(tones[tone], false);
  });
  return found;
}
