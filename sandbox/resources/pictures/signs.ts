/*
 * Draws buttons, icons, battle effects, flags, chests, rings and map marks, and names each by a
 * path. Small tables pair a name with a motif, and folder turns such a table into pictures with
 * the drawing function it is given. pictures() gathers these in one object first, then adds the
 * effects and the numbered sets in loops, where a place in a list becomes part of the name. A
 * later entry replaces an earlier one of the same name.
 */
import { isHarm, looks } from '../../tables/buffs';
import { featureDrawings } from '../../tables/MainOpenData';
import { wayDrawings } from '../../tables/SkipData';
import { icon } from './items';
import { blend, box, ink, slab, sticker, type Tone, type ToneName, tones } from './look';
import { type Picture, type Pictures, picture, stretching } from './picture';

/** Icons of one folder, by name. */
function folder(
  path: string,
  drawings: Readonly<Record<string, string>>,
  draw: (motif: string) => Picture,
): Pictures {
  // The path is put before the name as it stands, with no slash added, so it may end in the start
  // of a file name: 'petIcon/LA_' and 'T' give 'petIcon/LA_T'. Number keys turn into text the same
  // way.
  return Object.fromEntries(Object.entries(drawings).map(([name, motif]) => [path + name, draw(motif)]));
}

/**
 * Takes the size first and returns the function that takes the motif, which is the shape folder
 * needs for its draw. For a size of 56 the sticker is 47 wide, with 4 free before it and 5 after.
 */
function small(size: number): (motif: string) => Picture {
  return (motif) => picture(size, size, () => sticker(motif, 4, 4, size - 9, ink, 2.5));
}

/** An icon on a round plate of wood. */
function plate(motif: string): Picture {
  // The motif is centred across, 21 + 58 + 21 = 100, but sits high, with 16 above it and 26 below.
  return picture(100, 100, () => slab(100, 100, 48, tones.wood) + sticker(motif, 21, 16, 58));
}

/** A feature as it stands in the landscape. */
function view(motif: string): Picture {
  // The motif is 100 wide and centred in 280. Its foot at 118 reaches below the hill's edge, which
  // is at 104 in the middle, so it stands in the grass and does not float. The hill's lower
  // corners are rounded to follow the sky box.
  return picture(280, 150, () => {
    // blend gives markup that has to be part of the output and a value to fill shapes with.
    // Leaving out the definition would leave the fill without its colours.
    const [definition, sky] = blend('#bfe6f2', '#e9f6df');
    return (
      definition +
      box(0, 0, 280, 150, 18, `fill="${ink}"`) +
      box(3, 3, 274, 144, 15, `fill="${sky}"`) +
      `<path d="M3 112Q70 84 140 104T277 96V132Q277 147 262 147H18Q3 147 3 132Z" fill="${tones.green.main}"/>` +
      sticker(motif, 90, 18, 100)
    );
  });
}

/** The ground of a row that leads to a place where an item is found. */
function way(motif: string): Picture {
  return picture(320, 72, () => {
    // The dark box is 64 high and the face over it 60, so a strip of 4 stays visible below as the
    // thickness of the row.
    const [definition, face] = blend(tones.parchment.light, '#f3d595');
    return (
      definition +
      box(1, 1, 318, 70, 16, `fill="${ink}"`) +
      box(4, 4, 312, 64, 13, `fill="${tones.parchment.dark}"`) +
      box(4, 4, 312, 60, 13, `fill="${face}"`) +
      sticker(motif, 14, 10, 50)
    );
  });
}

/** A small square sign for what lasts on a unit in battle. */
function effect(motif: string, helps: boolean): Picture {
  return picture(36, 36, () => {
    // The outline of the motif takes the same dark line colour as the rim, in place of ink, so the
    // whole sign reads as green or red even at this size.
    const { main, line } = helps ? tones.green : tones.red;
    return (
      box(0, 0, 36, 36, 9, `fill="${line}"`) +
      box(2.5, 2.5, 31, 31, 7, `fill="${main}"`) +
      sticker(motif, 7, 7, 22, line, 1.5)
    );
  });
}

/** The same as a banner that rises from the unit. */
function effectBanner(motif: string, helps: boolean): Picture {
  return picture(110, 48, () => {
    const { light, main, line } = helps ? tones.green : tones.red;
    // The second arrow is the first one mirrored about the middle height of 24: the tip moves from
    // 9 to 39 and the shoulders from 27 to 21. Up means help and down means harm. A change to one
    // shape has to be mirrored in the other.
    const arrow = helps ? 'M78 9L96 27H86V39H70V27H60Z' : 'M78 39L96 21H86V9H70V21H60Z';
    return (
      sticker(motif, 6, 5, 38, line, 3) +
      `<path d="${arrow}" fill="${line}" stroke="${line}" stroke-width="8" stroke-linejoin="round"/><path d="${arrow}" fill="${main}" stroke="${light}" stroke-width="2" stroke-linejoin="round"/>`
    );
  });
}

/**
 * The key type ties this table to looks, so a look without a drawing fails to compile. Drawings
 * may repeat, as crossed-swords does for attackUp and attackDown; then only the answer of isHarm
 * can tell the two signs apart.
 */
const effectDrawings: Record<keyof typeof looks, string> = {
  attackUp: 'crossed-swords',
  defenceUp: 'shield',
  magicDefenceUp: 'nazar-amulet',
  haste: 'rocket',
  heal: 'red-heart',
  healingUp: 'growing-heart',
  healthUp: 'flexed-biceps',
  armourBreak: 'hammer',
  charge: 'high-voltage',
  hidden: 'dashing-away',
  taunt: 'loudspeaker',
  focus: 'bullseye',
  song: 'microphone',
  damageCut: 'shield',
  stun: 'dizzy',
  freeze: 'snowflake',
  confusion: 'face-with-spiral-eyes',
  root: 'seedling',
  silence: 'shushing-face',
  ground: 'down-arrow',
  burn: 'fire',
  poison: 'biohazard',
  bleed: 'drop-of-blood',
  shock: 'high-voltage',
  attackDown: 'crossed-swords',
  defenceDown: 'shield',
  magicDefenceDown: 'nazar-amulet',
  aimDown: 'fog',
  slow: 'snail',
  curse: 'skull',
  healingDown: 'broken-heart',
  bomb: 'bomb',
  pull: 'magnet',
  cage: 'chains',
};

/** The buttons of the main menu. */
const menuDrawings = {
  achievements: 'sports-medal',
  activities: 'party-popper',
  bag: 'backpack',
  bargains: 'alarm-clock',
  battle: 'crossed-swords',
  boss: 'volcano',
  chat: 'speech-balloon',
  date: 'rose',
  draw: 'hatching-chick',
  encyclopedia: 'open-book',
  event: 'fireworks',
  firstRecharge: 'gem-stone',
  formation: 'shield',
  friends: 'handshake',
  fund: 'money-bag',
  gift: 'wrapped-gift',
  home: 'hut',
  littlePacks: 'wrapped-gift',
  mail: 'envelope',
  missions: 'scroll',
  monsters: 'tiger-face',
  more: 'gear',
  ranking: 'trophy',
  shop: 'shopping-bags',
  signIn: 'spiral-calendar',
  topUp: 'admission-tickets',
  vip: 'crown',
  war: 'castle',
  welfare: 'four-leaf-clover',
};

/** What research improves. */
const techDrawings = {
  attack: 'crossed-swords',
  build: 'hammer',
  capture: 'chains',
  critical: 'bullseye',
  defence: 'shield',
  experience: 'glowing-star',
  food: 'meat-on-bone',
  health: 'red-heart',
  magic: 'magic-wand',
  magicDefence: 'nazar-amulet',
  research: 'alembic',
  speed: 'high-voltage',
  stone: 'rock',
  store: 'package',
  sun: 'sun-with-face',
  team: 'panda',
  wood: 'wood',
};

/** The flags of the legions. */
const emblems =
  'lion wolf bear eagle dragon-face tiger-face phoenix-bird boar fire high-voltage crescent-moon sun crossed-swords crown shield volcano'.split(
    ' ',
  );

/**
 * The length follows the list above, now 16. The order there matters too: it sets the number and
 * the colour of each flag, so a new emblem belongs at the end.
 */
export const flagCount = emblems.length;

/**
 * pictures() also calls draw() on a flag to nest its markup in the legion button. Scaled by .76,
 * the 90 by 100 become 68.4 by 76, and the shift by 6 and 2 keeps that inside 80 by 80. A new flag
 * size needs new numbers there.
 */
function flag(emblem: string, index: number): Picture {
  return picture(90, 100, () => {
    // The five colours repeat along the list: index 0 is red, 4 is orange and 5 is red again. The
    // gold rim is the same for all, and only the inner field and the lines change.
    const { light, main, dark, line } =
      tones[(['red', 'blue', 'green', 'purple', 'orange'] as const)[index % 5]];
    const [definition, face] = blend(light, main);
    return (
      `${definition}<path d="M8 10H82V62Q80 84 45 96Q10 84 8 62Z" fill="${tones.gold.main}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/>` +
      `<path d="M15 17H75V61Q73 78 45 88Q17 78 15 61Z" fill="${face}" stroke="${dark}" stroke-width="3" stroke-linejoin="round"/>${sticker(emblem, 22, 24, 46, line, 2.5)}`
    );
  });
}

/** What is left of the time is given for nothing. */
function doneAtOnce(): string {
  const tick = 'M17 30L26 39L40 21';
  // The three strokes share this pen and lie on one another from wide to narrow, 12, 7 and 2.5,
  // which gives the tick an edge and a shine. Round caps make the widest reach 6 past the points,
  // to 46 of the 48 available.
  const pen = `d="${tick}" fill="none" stroke-linecap="round" stroke-linejoin="round"`;
  return (
    sticker('stopwatch', 1, 1, 40, ink, 2.5) +
    `<path ${pen} stroke="${tones.green.line}" stroke-width="12"/><path ${pen} stroke="${tones.green.main}" stroke-width="7"/><path ${pen} stroke="${tones.green.light}" stroke-width="2.5" transform="translate(0 -1.5)"/>`
  );
}

/** A folded map with the way to a cross on it. */
function treasureMap(): string {
  // The corners step up and down at 28 and 52, where the folds are; the shaded middle panel and
  // the patches of land and water use the same folds, so they have to move together.
  const sheet = 'M7 20L28 12L52 20L73 12V60L52 68L28 60L7 68Z';
  // Within this function the name means the dotted route and hides the function way above. The
  // dashes are 1 long with round caps on a 4.5 stroke, so they show as dots, and the route stops
  // at 52, short of the cross.
  const way = 'M17 54Q18 40 30 44T42 34T52 46';
  return (
    `<path d="${sheet}" fill="${ink}" stroke="${ink}" stroke-width="7" stroke-linejoin="round"/><path d="${sheet}" fill="#ffe9b8"/>` +
    '<path d="M28 12L52 20V68L28 60Z" fill="#f3cf8c"/><path d="M9 23Q18 30 27 24V14L8 21ZM53 62Q62 52 72 56V60L53 67Z" fill="#7fd05a"/><path d="M12 62Q20 56 27 59L9 66ZM53 22Q60 30 72 22V14L53 21Z" fill="#6cc7f2"/>' +
    `<path d="${way}" fill="none" stroke="#b9521c" stroke-width="4.5" stroke-linecap="round" stroke-dasharray="1 8"/>` +
    `<path d="M57 34L67 45M67 34L57 45" stroke="${ink}" stroke-width="11" stroke-linecap="round"/><path d="M57 34L67 45M67 34L57 45" stroke="#ff4f3a" stroke-width="5.5" stroke-linecap="round"/>` +
    `<path d="M36 20L28 34H46Z" fill="#9a7bd0" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/><path d="M36 20L33 26L37 28L40 26Z" fill="#fff"/>`
  );
}

/** A treasure chest, closed or open. */
export function chest({ light, main, dark }: Tone, open: boolean): Picture {
  return picture(90, 84, () => {
    const [definition, wood] = blend(light, main);
    const stroke = `stroke="${ink}" stroke-width="4" stroke-linejoin="round"`;
    // An open lid is tilted back and brings a glow, a gem and a coin; a closed one is a plain
    // dome. Both go before the body in the output, so the body and its gold band, from 38 to 46,
    // cover the lower edge of the lid and its contents.
    const lid = open
      ? `<path d="M12 38L6 14Q44-4 84 14L78 38Z" fill="${dark}" ${stroke}/><path d="M14 40Q20 20 45 18T76 40Z" fill="#fff0a0"/>${sticker('gem-stone', 18, 14, 26, ink, 2)}${sticker('coin', 44, 13, 27, ink, 2)}`
      : `<path d="M10 40V30Q12 10 32 10H58Q78 10 80 30V40Z" fill="${wood}" ${stroke}/>`;
    return (
      `${definition}${lid}<path d="M10 40H80V74Q80 78 76 78H14Q10 78 10 74Z" fill="${main}" ${stroke}/>` +
      `<path d="M12 66H78V74Q78 76 76 76H14Q12 76 12 74Z" fill="${dark}"/><path d="M8 38H82V46H8Z" fill="${tones.gold.main}" stroke="${ink}" stroke-width="3"/>` +
      `<path d="M37 36H53V54Q53 60 45 60T37 54Z" fill="${tones.gold.light}" stroke="${ink}" stroke-width="3.5"/><circle cx="45" cy="47" r="3.5" fill="${ink}"/>`
    );
  });
}

/** The ring around the head of a player, by how long the player has been a friend of the house. */
function vipRing({ light, main, dark }: Tone, grand: boolean): Picture {
  return picture(130, 130, () => {
    // The gem is drawn once at the top, and turning it about the centre 65 65 puts it elsewhere on
    // the ring: 90 is the right side, 180 the bottom.
    const gem = (turn: number) =>
      `<path d="M65 4L73 13L65 24L57 13Z" transform="rotate(${turn} 65 65)" fill="${light}" stroke="${ink}" stroke-width="3" stroke-linejoin="round"/>`;
    // The brightest circle lies 1 higher than the two below it, so more of the dark one shows
    // beneath it and the ring looks round.
    return (
      `<circle cx="65" cy="65" r="52" fill="none" stroke="${ink}" stroke-width="16"/><circle cx="65" cy="65" r="52" fill="none" stroke="${dark}" stroke-width="10"/><circle cx="65" cy="64" r="52" fill="none" stroke="${main}" stroke-width="6"/>` +
      gem(0) +
      (grand ? gem(90) + gem(180) + gem(270) : '')
    );
  });
}

/** A tile of the war map that can or cannot be walked onto. */
function tileMark(tone: Tone): Picture {
  // The fill is mostly clear, at .35, so that what lies under the mark still shows through.
  return picture(
    120,
    104,
    () =>
      `<path d="M60 4L114 30V74L60 100L6 74V30Z" fill="${tone.main}" fill-opacity=".35" stroke="${tone.light}" stroke-width="5" stroke-linejoin="round"/>`,
  );
}

/** How a team lines up: who guards, who strikes and who helps. */
function lineUp(): string {
  // Everything is placed from the centre x: the figure is 124 wide from x - 62, and its sign of 40
  // starts at x - 20.
  const place = (x: number, tone: ToneName, sign: string, motif: string) =>
    `<ellipse cx="${x}" cy="318" rx="84" ry="24" fill="${tones[tone].dark}" opacity=".35"/>${sticker(motif, x - 62, 190, 124, ink, 4)}` +
    `<circle cx="${x}" cy="134" r="36" fill="${tones[tone].line}"/><circle cx="${x}" cy="132" r="31" fill="${tones[tone].main}"/>${sticker(sign, x - 20, 112, 40, tones[tone].line, 2.5)}`;
  // Here x is the left end, not the centre, and the arrow is 62 long. The first figure ends at
  // 212, the arrow runs from 234 to 296 and the next figure starts at 318, so 22 stay free on both
  // sides.
  const arrow = (x: number) =>
    `<path d="M${x} 236H${x + 34}V220L${x + 62} 248L${x + 34} 276V260H${x}Z" fill="${tones.gold.main}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`;
  const [definition, paper] = blend(tones.parchment.light, tones.parchment.main);
  return (
    definition +
    box(2, 2, 756, 416, 28, `fill="${ink}"`) +
    box(8, 8, 744, 404, 23, `fill="${tones.wood.main}"`) +
    box(22, 22, 716, 376, 14, `fill="${paper}" stroke="${tones.wood.dark}" stroke-width="4"`) +
    place(150, 'green', 'red-heart', 'rabbit-face') +
    arrow(234) +
    place(380, 'red', 'crossed-swords', 'tiger-face') +
    arrow(464) +
    place(610, 'blue', 'shield', 'bear')
  );
}

export function pictures(): Pictures {
  const button = (tone: ToneName) => stretching(150, 56, 26, 24, () => slab(150, 56, 18, tones[tone]));
  // Entries written after a folder win over it. A key named adventure or legion in menuDrawings
  // would therefore be lost to the drawings set further down under the same names.
  const found: Pictures = {
    'newBtn/BT_SX': button('green'),
    'newBtn/BT_SXN': button('grey'),
    'newBtn/BT_SXR': button('green'),
    'newBtn/BT_SXSR': button('purple'),
    'newBtn/BT_SXSSR': button('gold'),
    'newBtn/BT_R': button('red'),
    'newBtn/BT_Y': button('orange'),
    'newBtn/BT_T': button('green'),
    'newBtn/BT_1': button('blue'),

    ...folder(
      'ui/',
      {
        boy: 'male-sign',
        girl: 'female-sign',
        dice: 'game-die',
        person: 'bust-in-silhouette',
        people: 'busts-in-silhouette',
        key: 'old-key',
        language: 'globe-with-meridians',
        talk: 'speech-balloon',
        loudspeaker: 'loudspeaker',
        letter: 'love-letter',
        bag: 'backpack',
        trophy: 'trophy',
        clock: 'stopwatch',
        battle: 'crossed-swords',
        gift: 'wrapped-gift',
        warning: 'warning',
        magnifier: 'magnifying-glass-tilted-left',
        dead: 'skull',
        boss: 'crown',
        fragment: 'puzzle-piece',
        heart: 'red-heart',
      },
      small(56),
    ),
    ...folder(
      'petIcon/LA_',
      { T: 'red-heart', Q: 'magic-wand', G: 'crossed-swords', W: 'shield', F: 'nazar-amulet' },
      small(44),
    ),
    ...folder('petIcon/set_', { 2: 'star', 4: 'crescent-moon', 6: 'sun' }, small(44)),
    ...folder('LevelActivity/Icon/', featureDrawings, plate),
    ...folder('LevelActivity/', featureDrawings, view),
    ...folder(
      'yuehui/',
      {
        1: 'duck',
        2: 'fishing-pole',
        3: 'sandwich',
        4: 'kite',
        5: 'hot-springs',
        6: 'fire',
        7: 'shooting-star',
        8: 'volcano',
      },
      plate,
    ),
    'yuehui/heart': picture(160, 160, () => sticker('revolving-hearts', 10, 10, 138, ink, 5)),
    ...folder('getWayBg/', wayDrawings, way),
    ...folder('ui_SeneBtn/', menuDrawings, icon),
    ...folder('techSkill/', techDrawings, plate),
    'ui_SeneBtn/adventure': picture(80, 80, treasureMap),
    'ui_SeneBtn/legion': picture(
      80,
      80,
      () => `<g transform="translate(6 2) scale(.76)">${flag('lion', 0).draw()}</g>`,
    ),
    // The ground of the words on the button of the world boss.
    'ui_SeneBtn/JT_Z': stretching(
      64,
      32,
      16,
      14,
      () =>
        box(0, 0, 64, 32, 14, `fill="${tones.red.line}"`) +
        box(2.5, 2.5, 59, 25, 12, `fill="${tones.red.main}"`),
    ),
    ...folder(
      'homeBtn/ui_icon_',
      {
        bt_qingbao: 'scroll',
        bt_duiwu: 'pick',
        'fy-fjx': 'envelope',
        bt_zhandui: 'crossed-swords',
        bt_huicheng: 'castle',
        bt_buff: 'magic-wand',
      },
      icon,
    ),
    ...folder(
      'rankSp/ui_icon_no',
      { 1: '1st-place-medal', 2: '2nd-place-medal', 3: '3rd-place-medal' },
      small(60),
    ),
    'Copy/ui_icon_mianfei': picture(48, 48, doneAtOnce),
    'Copy/ui_icon_qiuzhu': small(48)('handshake'),
    ...folder(
      'tileMap/ui_icon_',
      { tongmeng: 'handshake', ziji: 'triangular-flag', diren: 'crossed-swords', caiji: 'pick', zzz: 'zzz' },
      small(44),
    ),
    // The powers of crystals, as `AllBuffData` numbers their kinds.
    ...folder(
      'crystalBuff/',
      {
        1: 'phoenix-bird',
        2: 'red-heart',
        3: 'flexed-biceps',
        4: 'crossed-swords',
        5: 'magic-wand',
        6: 'shield',
        7: 'nazar-amulet',
        8: 'bullseye',
        9: 'dashing-away',
      },
      plate,
    ),
    'tileMap/grid2': tileMark(tones.green),
    'tileMap/grid3': tileMark(tones.red),
    'homeScene/petlead': picture(760, 420, lineUp),
  };

  // Object.keys is typed as plain strings, so the cast is needed to look up effectDrawings. Each
  // look gets two pictures from one motif, a square sign and a banner.
  for (const look of Object.keys(looks) as (keyof typeof looks)[]) {
    const helps = !isHarm(look);
    found[`buffIcon/${look}`] = effect(effectDrawings[look], helps);
    found[`battleBuffText/${look}`] = effectBanner(effectDrawings[look], helps);
  }
  'hammer rock drum crystal-ball feather spiral-shell amphora crown tooth sun volcano cyclone snowflake'
    .split(' ')
    .forEach((relic, i) => {
      // These names count from 1, unlike the rings and chests below: hammer is S_1 and snowflake
      // S_13.
      found[`sanItem/S_${i + 1}`] = plate(relic);
    });
  emblems.forEach((emblem, i) => {
    // The numbers start at 1001, so lion is 1001 and volcano 1016.
    found[`ghhuizhang/ui_icon_ghhuizhang_${1001 + i}`] = flag(emblem, i);
  });
  // The semicolon before this line is needed: without it the opening bracket would be read as a
  // call on the result of the forEach above.
  (['wood', 'green', 'blue', 'purple', 'gold'] as const).forEach((tone, period) => {
    // Periods 0 and 1 have a single gem, and from 2 on the ring carries four.
    found[`vipBg/huiyundt_${period}`] = vipRing(tones[tone], period > 1);
  });
  // The place in the list is the number of the chest, and wood stands twice so that 0 and 1 look
  // alike. Each number gets a closed, a grey and an open chest; the grey one is the same for all
  // of them.
  (['wood', 'wood', 'green', 'blue', 'purple', 'orange', 'red', 'gold'] as const).forEach((tone, i) => {
    found[`hydbx/bao${i}`] = chest(tones[tone], false);
    found[`hydbx/bao${i}_H`] = chest(tones.grey, false);
    found[`hydbx/open${i}`] = chest(tones[tone], true);
  });
  return found;
}
