import { type Monster, monsters, skillsOf } from '../../monsters';
import { blend, box, ink, sticker, type Tone, type ToneName, tones } from './look';
import { type Picture, type Pictures, picture, stretching } from './picture';

/** A monster's head, or all of a small one, looking to the right. */
function figure({ motif: name, looks }: Monster, x: number, y: number, size: number, line = 3): string {
  const drawing = sticker(name, 0, 0, size, ink, line);
  const turn = looks === 'left' ? `translate(${x + size} ${y}) scale(-1 1)` : `translate(${x} ${y})`;
  return `<g transform="${turn}">${drawing}</g>`;
}

function head(monster: Monster): Picture {
  return picture(90, 90, () => figure(monster, 8, 8, 74));
}

/** The same head as a carving, for monsters of which the player has only fragments. */
function carving(monster: Monster): Picture {
  return picture(90, 90, () => {
    const grey =
      '<filter id="stone" color-interpolation-filters="sRGB"><feColorMatrix values=".21 .47 .09 0 .16 .19 .43 .08 0 .13 .17 .38 .07 0 .1 0 0 0 1 0"/></filter>';
    return `${grey}<g filter="url(#stone)">${figure(monster, 8, 8, 74)}</g>`;
  });
}

/** A monster in the limelight, for the briefing before a stage. */
function poster(monster: Monster): Picture {
  return picture(320, 300, () => {
    const { main, light, dark } = tones[(['green', 'blue', 'orange', 'purple'] as const)[monster.id % 4]];
    const [definition, ground] = blend(light, main);
    const rays = Array.from(
      { length: 12 },
      (_, i) => `<path d="M160 150L130-150H190Z" transform="rotate(${i * 30} 160 150)"/>`,
    );
    return (
      `${definition}<clipPath id="card">${box(4, 4, 312, 292, 20, '')}</clipPath>${box(1, 1, 318, 298, 22, `fill="${ink}"`)}` +
      `<g clip-path="url(#card)"><path d="M0 0H320V300H0Z" fill="${ground}"/><g fill="#fff" opacity=".18">${rays.join('')}</g>` +
      `<ellipse cx="160" cy="258" rx="104" ry="20" fill="${dark}" opacity=".5"/></g>${figure(monster, 60, 46, 200, 5)}`
    );
  });
}

/** What a monster's normal attack, passive and star skill look like. */
const skills: Record<number, string> = {
  10001: 'oncoming-fist rock raised-fist',
  10002: 'banana peanuts bullseye',
  10003: 'droplet drop-of-blood bubbles',
  10004: 'paw-prints high-voltage wind-face',
  10005: 'axe anger-symbol heart-on-fire',
  10006: 'sewing-needle cactus comet',
  10007: 'tanabata-tree shield dashing-away',
  10008: 'boomerang spiral-shell cyclone',
  10009: 'carrot moon-cake green-heart',
  10010: 'magic-wand rainbow sparkling-heart',
  10011: 'tooth mountain volcano',
  10012: 'brown-mushroom petri-dish biohazard',
  10013: 'feather eyes new-moon',
  10014: 'fire dashing-away fireworks',
  10015: 'sunflower seedling sun',
  10016: 'high-voltage electric-plug cloud-with-rain',
  10017: 'fire hot-pepper volcano',
  10018: 'bomb eyes firecracker',
  10019: 'tongue fly droplet',
  10020: 'cactus potted-plant bullseye',
  10021: 'turtle shield rock',
  10022: 'paw-prints crescent-moon dagger',
  10023: 'snowflake musical-note musical-notes',
  10024: 'high-voltage gear atom-symbol',
  10025: 'peanuts dashing-away yarn',
  10026: 'raised-fist flexed-biceps rock',
  10027: 'feather egg heart-on-fire',
  10028: 'bone skull-and-crossbones test-tube',
  10029: 'spider-web knot skull-and-crossbones',
  10030: 'candle jack-o-lantern fireworks',
  10031: 'crescent-moon sleeping-face dizzy',
  10032: 'paw-prints wind-face tornado',
  10033: 'candle balloon ghost',
  10034: 'raised-fist snowflake ice',
  10035: 'droplet face-with-spiral-eyes speak-no-evil-monkey',
  10036: 'droplet potato pig-nose',
  10037: 'bone dog-face cut-of-meat',
  10038: 'scissors shield water-wave',
  10039: 'drum glass-of-milk long-drum',
  10040: 'tooth anger-symbol dashing-away',
  10041: 'paw-prints crown loudspeaker',
  10042: 'chestnut cheese-wedge peanuts',
  10043: 'tooth meat-on-bone footprints',
  10044: 'wing full-moon cyclone',
  10049: 'rock mountain comet',
  10051: 'snowflake ice snowman',
  30001: 'coin money-bag sparkles',
  30002: 'droplet bubbles water-wave',
  30003: 'seedling leafy-green bubbles',
  60001: 'fire rock volcano',
  60104: 'fire wing tornado',
  70004: 'footprints leafy-green comet',
};

function skill(monster: Monster, slot: number): Picture {
  return picture(80, 80, () => {
    const tone = [tones.wood, tones.blue, tones.orange][slot];
    const [definition, ground] = blend(tone.dark, tone.main);
    const rim = slot === 2 ? tones.gold : tone;
    return (
      definition +
      box(1, 1, 78, 78, 20, `fill="${ink}"`) +
      box(4, 4, 72, 72, 17, `fill="${rim.light}"`) +
      box(8, 8, 64, 64, 13, `fill="${ground}"`) +
      sticker(skills[monster.id].split(' ')[slot], 17, 17, 46, ink, 2.5)
    );
  });
}

/** Letters drawn with a thick pen. */
function badge(width: number, { light, main, line }: Tone, letters: string): Picture {
  return picture(width, 44, () => {
    const pen = `d="${letters}" fill="none" stroke-linecap="round" stroke-linejoin="round"`;
    return (
      `<path ${pen} stroke="${line}" stroke-width="14"/><path ${pen} stroke="${main}" stroke-width="8"/>` +
      `<path ${pen} stroke="${light}" stroke-width="3" transform="translate(-1 -1.5)"/>`
    );
  });
}

const letterN = 'M10 35V9L26 35V9';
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

/** The ground of a monster's card. */
function card(width: number, height: number, { light, main, dark, line }: Tone): Picture {
  return stretching(width, height, 30, 30, () => {
    const [definition, ground] = blend(light, dark);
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

function monsterFrames(): Pictures {
  const found: Pictures = {
    'monsterFrame/MFPOS_0': round(tones.blue, 'shield'),
    'monsterFrame/MFPOS_1': round(tones.red, 'crossed-swords'),
    'monsterFrame/MFPOS_2': round(tones.green, 'red-heart'),
    'monsterFrame/MFFH_0': round(tones.wood, 'footprints'),
    'monsterFrame/MFFH_1': round(tones.blue, 'feather'),
    'monsterFrame/MFFH_2': round(tones.purple, 'wing'),
  };
  const rows = ['H', 'B', 'G', 'R'];
  rarities.forEach(({ tone, badge: picture }, rarity) => {
    found[`monsterFrame/MFBG_${rarity}`] = card(220, 300, tones[tone]);
    found[`monsterFrame/MFBGS_${rarity}`] = card(160, 200, tones[tone]);
    found[`monsterFrame/MFPRO_${rarity}`] = picture;
    found[`monsterFrame/TK_${rows[rarity]}`] = rowFrame(tones[tone], true);
    found[`monsterFrame/TK_${rows[rarity]}${rarity ? 'Q' : 'R'}`] = rowFrame(tones[tone], false);
  });
  return found;
}

/** The faces that players can show, by the number of the head. */
const faces =
  'boy girl man-curly-hair woman-curly-hair person-with-crown princess man-beard woman-blonde-hair old-man old-woman ninja woman-mage man-elf woman-elf cowboy-hat-face santa-claus'.split(
    ' ',
  );

function portrait(face: string, index: number): Picture {
  return picture(90, 90, () => {
    const { light, main } = tones[(['green', 'orange', 'blue', 'purple', 'red', 'gold'] as const)[index % 6]];
    const [definition, ground] = blend(light, main);
    return `${definition}<path d="M0 0H90V90H0Z" fill="${ground}"/><circle cx="45" cy="40" r="36" fill="#fff" opacity=".25"/>${sticker(face, 9, 12, 72, ink, 2.5)}`;
  });
}

function ofMonsters(): Pictures {
  const found: Pictures = {};
  const all = [...monsters.values()];
  // Numbers between them, which no monster has yet, show one of the others.
  for (let id = 10001; id <= 10060; id++) found[`head/monster_head${id}`] = head(all[id % all.length]);
  for (const monster of all) {
    for (const id of [monster.boneid, monster.id]) {
      found[`head/monster_head${id}`] = head(monster);
      found[`jy/monster_jy_head${id}`] = carving(monster);
    }
    found[`evo/${monster.id}`] = poster(monster);
    found[`tileMap/monster/zhudiyeguai_${monster.id}`] = picture(110, 110, () => figure(monster, 8, 8, 94));
    skillsOf(monster).forEach((id, slot) => {
      found[`monsterKill/${id}`] = skill(monster, slot);
    });
  }
  return found;
}

export function creaturePictures(): Pictures {
  return {
    ...ofMonsters(),
    ...monsterFrames(),
    'head/monster_head100': head(monsters.get(10001)!),
    ...Object.fromEntries(faces.map((face, i) => [`enemyWIXINhead/${i + 1}`, portrait(face, i)])),
  };
}
