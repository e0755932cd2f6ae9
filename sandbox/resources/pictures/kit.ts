import { blend, box, cream, ink, slab, sticker, type Tone, type ToneName, tones } from './look';
import { type Picture, type Pictures, picture, stretching } from './picture';

const { wood, bark, parchment, rope, green, orange, blue, red, gold, grey, clay } = tones;

/** A wooden pole lying in a box, with light along its upper (or left) side. */
function pole(x: number, y: number, width: number, height: number, upright = false): string {
  const [definition, fill] = blend(wood.light, wood.dark, upright);
  const radius = Math.min(width, height) / 2;
  const shine = upright
    ? box(x + 6, y + 10, 3, height - 20, 1.5, 'fill="#fff" opacity=".35"')
    : box(x + 10, y + 6, width - 20, 3, 1.5, 'fill="#fff" opacity=".35"');
  return (
    definition + box(x, y, width, height, radius, `fill="${fill}" stroke="${ink}" stroke-width="3"`) + shine
  );
}

/** Rope wound around two crossing poles, rising to the right or to the left. */
function lashing(x: number, y: number, rise: 1 | -1): string {
  const turns = [-8, 0, 8]
    .map((at) => `M${x - 13} ${y + at + 4 * rise}L${x + 13} ${y + at - 4 * rise}`)
    .join('');
  return (
    `<path d="${turns}" stroke="${rope.line}" stroke-width="10" stroke-linecap="round"/>` +
    `<path d="${turns}" stroke="${rope.main}" stroke-width="6" stroke-linecap="round"/>` +
    `<path d="${turns}" stroke="${rope.light}" stroke-width="2" stroke-linecap="round" transform="translate(0 -1.5)"/>`
  );
}

function leaf(x: number, y: number, angle: number, size = 1): string {
  return (
    `<g transform="translate(${x} ${y}) rotate(${angle}) scale(${size})">` +
    `<path d="M0 0C4-12 16-16 30-10C26 4 12 10 0 0Z" fill="${green.main}" stroke="${green.line}" stroke-width="2.5" stroke-linejoin="round"/>` +
    `<path d="M3-1Q14-7 25-8" stroke="${green.light}" stroke-width="2" stroke-linecap="round" fill="none"/></g>`
  );
}

function panel(): string {
  const size = 200;
  const [definition, paper] = blend(parchment.light, parchment.main);
  const near = 24;
  const far = size - near;
  return (
    definition +
    box(14, 18, size - 28, size - 28, 10, 'fill="#2b1206" opacity=".3"') +
    box(18, 18, size - 36, size - 36, 6, `fill="${parchment.dark}"`) +
    box(40, 42, size - 70, size - 72, 8, `fill="${paper}"`) +
    pole(13, 5, 22, size - 10, true) +
    pole(size - 35, 5, 22, size - 10, true) +
    pole(3, 13, size - 6, 22) +
    pole(3, size - 35, size - 6, 22) +
    lashing(near, near, 1) +
    lashing(far, near, -1) +
    lashing(near, far, -1) +
    lashing(far, far, 1) +
    leaf(near - 2, near - 4, -14, 0.9) +
    leaf(near - 4, near - 1, 52, 0.75) +
    leaf(far + 6, far + 6, 190, 0.8)
  );
}

/** A carved board with ends cut to a point, hung at the head of a panel. */
function titleBoard(): string {
  const [definition, face] = blend('#d9582f', '#a9341c');
  const outline = (by: number) =>
    `M${4 + by * 1.6} ${6 + by}H${336 - by * 1.6}L${322 - by} 32L${336 - by * 1.6} ${58 - by}H${4 + by * 1.6}L${18 + by} 32Z`;
  const peg = (x: number) =>
    `<circle cx="${x}" cy="32" r="6.5" fill="${gold.main}" stroke="${ink}" stroke-width="2.5"/><circle cx="${x - 1.5}" cy="30" r="2" fill="${gold.light}"/>`;
  return (
    definition +
    `<path d="${outline(0)}" transform="translate(0 4)" fill="#2b1206" opacity=".3" stroke="#2b1206" stroke-width="3" stroke-linejoin="round"/>` +
    `<path d="${outline(0)}" fill="${gold.dark}" stroke="${ink}" stroke-width="3.5" stroke-linejoin="round"/>` +
    `<path d="${outline(4.5)}" fill="${face}" stroke="#6e1d0d" stroke-width="2" stroke-linejoin="round"/>` +
    box(30, 13, 280, 5, 2.5, 'fill="#fff" opacity=".22"') +
    peg(36) +
    peg(304)
  );
}

function card(fill: Tone, radius: number, sunk: boolean): string {
  const size = 64;
  const [definition, face] = sunk ? blend(fill.dark, fill.main) : blend(fill.light, fill.main);
  const body = box(1, 1, size - 2, size - 2, radius, `fill="${fill.line}"`);
  if (sunk) {
    return `${definition}${body}${box(3, 3, size - 6, size - 6, radius - 2, `fill="${fill.dark}"`)}${box(3, 7, size - 6, size - 10, radius - 3, `fill="${fill.main}"`)}`;
  }
  return `${definition}${body}${box(3, 3, size - 6, size - 6, radius - 2, `fill="${fill.dark}"`)}${box(3, 3, size - 6, size - 10, radius - 2, `fill="${face}"`)}`;
}

function button(tone: Tone): Picture {
  return stretching(160, 60, 28, 26, () => slab(160, 60, 20, tone));
}

function round(tone: Tone, sign: string): string {
  return slab(64, 64, 30, tone) + sign;
}

/** A sign in cream with a line around it. */
function sign(path: string, line: string, width = 7): string {
  const stroke = `fill="none" stroke-linecap="round" stroke-linejoin="round"`;
  return (
    `<path d="${path}" ${stroke} stroke="${line}" stroke-width="${width + 5}"/>` +
    `<path d="${path}" ${stroke} stroke="${cream}" stroke-width="${width}"/>`
  );
}

function bar(tone: Tone): Picture {
  return stretching(60, 20, 10, 9, () => {
    const [definition, face] = blend(tone.light, tone.main);
    return (
      definition +
      box(0, 0, 60, 20, 10, `fill="${tone.dark}"`) +
      box(0, 0, 60, 17, 8.5, `fill="${face}"`) +
      box(6, 3, 48, 4, 2, 'fill="#fff" opacity=".5"')
    );
  });
}

/** The frame around an item or a monster, by quality. */
function frame({ light, main, dark, line }: Tone, grand: boolean): string {
  const [definition, ground] = blend(dark, main);
  const [rim, edge] = blend(light, main);
  const corner = (x: number, y: number, turn: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M15 0H25Q23 12 13 13Q12 23 0 25V15A15 15 0 0 1 15 0Z" fill="${light}" stroke="${line}" stroke-width="2" stroke-linejoin="round"/><circle cx="9" cy="9" r="2.5" fill="${line}"/></g>`;
  return (
    definition +
    rim +
    box(1, 1, 98, 98, 18, `fill="${line}"`) +
    box(4, 4, 92, 92, 15, `fill="${edge}"`) +
    box(10, 10, 80, 80, 10, `fill="${line}"`) +
    box(12, 12, 76, 76, 8, `fill="${ground}"`) +
    `<path d="M12 60V20a8 8 0 0 1 8-8H64Z" fill="#fff" opacity=".16"/>` +
    (grand ? corner(3, 3, 0) + corner(97, 3, 90) + corner(97, 97, 180) + corner(3, 97, 270) : '')
  );
}

const frames: ToneName[] = ['grey', 'green', 'blue', 'purple', 'orange', 'red', 'gold'];

function arrow(turn: number): Picture {
  return picture(56, 56, () => {
    const path = 'M20 10L40 28L20 46Z';
    const [definition, face] = blend(gold.light, gold.main);
    return (
      definition +
      `<g transform="rotate(${turn} 28 28)"><path d="${path}" fill="${ink}" stroke="${ink}" stroke-width="15" stroke-linejoin="round"/>` +
      `<path d="${path}" fill="${gold.dark}" stroke="${gold.dark}" stroke-width="8" stroke-linejoin="round"/></g>` +
      `<g transform="translate(0 -2) rotate(${turn} 28 28)"><path d="${path}" fill="${face}" stroke="${gold.main}" stroke-width="5" stroke-linejoin="round"/></g>`
    );
  });
}

function star(fill: Tone, shine: boolean): string {
  const path = 'M24 5L29.8 17.2L43 19L33.4 28.3L35.8 41.6L24 35.2L12.2 41.6L14.6 28.3L5 19L18.2 17.2Z';
  return (
    `<path d="${path}" fill="${fill.line}" stroke="${fill.line}" stroke-width="8" stroke-linejoin="round"/>` +
    `<path d="${path}" fill="${fill.main}" stroke="${fill.main}" stroke-width="3" stroke-linejoin="round"/>` +
    (shine
      ? `<path d="M24 5L29.8 17.2L43 19L24 25L5 19L18.2 17.2Z" fill="${fill.light}" opacity=".85"/>`
      : '')
  );
}

function toggle(on: boolean): string {
  const tone = on ? green : grey;
  const x = on ? 62 : 24;
  return (
    box(1, 1, 84, 44, 22, `fill="${tone.line}"`) +
    box(4, 4, 78, 38, 19, `fill="${tone.dark}"`) +
    box(4, 8, 78, 34, 17, `fill="${tone.main}"`) +
    knob(x, 22, 19)
  );
}

function knob(x: number, y: number, radius: number): string {
  const [definition, face] = blend(parchment.light, parchment.dark);
  return (
    definition +
    `<circle cx="${x}" cy="${y + 1}" r="${radius}" fill="${ink}"/>` +
    `<circle cx="${x}" cy="${y}" r="${radius - 3}" fill="${face}"/>` +
    `<circle cx="${x}" cy="${y}" r="${radius * 0.4}" fill="${wood.main}" stroke="${wood.dark}" stroke-width="2"/>`
  );
}

function radio(on: boolean): string {
  return (
    `<circle cx="24" cy="24" r="22" fill="${ink}"/><circle cx="24" cy="24" r="19" fill="${parchment.dark}"/><circle cx="24" cy="26" r="17" fill="${parchment.light}"/>` +
    (on
      ? `<circle cx="24" cy="25" r="11" fill="${green.line}"/><circle cx="24" cy="25" r="8.5" fill="${green.main}"/><ellipse cx="22" cy="22" rx="4" ry="2.5" fill="${green.light}"/>`
      : '')
  );
}

function speaker(on: boolean): string {
  const waves = on ? 'M39 20Q45 28 39 36M46 13Q57 28 46 43' : 'M40 21L52 35M52 21L40 35';
  const horn = 'M9 21H18L31 10V46L18 35H9Z';
  return (
    `<path d="${horn}" fill="${ink}" stroke="${ink}" stroke-width="10" stroke-linejoin="round"/>` +
    sign(waves, ink, 5) +
    `<path d="${horn}" fill="${cream}" stroke="${cream}" stroke-width="2" stroke-linejoin="round"/>` +
    `<path d="M18 21V35" stroke="${wood.main}" stroke-width="3"/>`
  );
}

function hand(): string {
  const shape =
    'M27 8C31 8 33 11 33 15V33L36 31C39 30 42 32 42 34C45 32 49 34 49 37C52 35 56 37 56 41V54C56 65 49 71 40 71C31 71 27 67 23 60L13 44C11 40 15 35 19 38L22 41V15C22 11 24 8 27 8Z';
  return (
    `<path d="${shape}" fill="${ink}" stroke="${ink}" stroke-width="7" stroke-linejoin="round"/>` +
    `<path d="${shape}" fill="#ffd3a6" stroke="#ffe6cb" stroke-width="1.5"/>` +
    `<path d="M34 33V45M42 35V46M49 38V47" stroke="#c98451" stroke-width="2.5" stroke-linecap="round"/>` +
    `<path d="M25 60C29 66 33 68 40 68C48 68 54 63 54 54V60C54 68 47 72 40 72S27 67 25 60Z" fill="#eeb184"/>`
  );
}

/** A wide ribbon with folded ends, for the results of battles and other great moments. */
function ribbon({ light, main, dark, line }: Tone): Picture {
  return stretching(420, 96, 110, 40, () => {
    const [definition, face] = blend(light, main);
    const tail =
      `<path d="M70 30H10L30 56L10 84H96V46Z" fill="${main}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/>` +
      `<path d="M52 68L96 84V68Z" fill="${line}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/>`;
    return (
      `${definition}${tail}<g transform="translate(420 0) scale(-1 1)">${tail}</g>` +
      `<path d="M52 8H368V68H52Z" fill="${dark}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/><path d="M55 11H365V61H55Z" fill="${face}"/>` +
      '<path d="M60 16H360V20H60Z" fill="#fff" opacity=".5"/>' +
      `<path d="M62 56H358" stroke="${light}" stroke-width="3" stroke-dasharray="10 8"/>`
    );
  });
}

function glow(): string {
  return (
    '<radialGradient id="glow"><stop stop-color="#fff7c9" stop-opacity=".95"/><stop offset=".35" stop-color="#ffe27a" stop-opacity=".6"/>' +
    '<stop offset="1" stop-color="#ffc93a" stop-opacity="0"/></radialGradient><circle cx="100" cy="100" r="100" fill="url(#glow)"/>'
  );
}

/** A board for a member of a legion. The parchment shines through, which keeps it friendly in grey. */
function memberBoard(line: string, main: string, dark: string): Picture {
  return stretching(
    64,
    64,
    20,
    20,
    () => `<g opacity=".85">${card({ ...bark, main, dark, line }, 14, true)}</g>`,
  );
}

/** The pictures that all screens are built from. */
export const kit: Pictures = {
  panel: stretching(200, 200, 64, 64, panel),
  panel_title: stretching(340, 66, 60, 30, titleBoard),
  box: stretching(64, 64, 20, 20, () => card(parchment, 14, false)),
  box_dark: stretching(64, 64, 20, 20, () =>
    card({ ...parchment, main: '#e9cf9f', dark: '#cfa86a' }, 14, true),
  ),
  board: stretching(64, 64, 20, 20, () => card({ ...bark, main: '#51301a', dark: '#371e0e' }, 14, true)),
  board_selected: stretching(64, 64, 20, 20, () =>
    card({ ...bark, main: '#7a4a24', dark: '#4c2c13', line: gold.main }, 14, true),
  ),
  board_gold: memberBoard(gold.main, '#5f3f0e', '#3c2705'),
  board_silver: memberBoard('#d5dbe2', '#3f4656', '#272c38'),
  board_bronze: memberBoard('#d98a4c', '#5c2d18', '#3a190a'),
  board_plain: memberBoard(bark.line, '#51301a', '#371e0e'),
  row: stretching(64, 64, 20, 20, () => card({ ...parchment, light: '#fffaf0', main: '#fdf0d5' }, 14, false)),
  row_selected: stretching(64, 64, 20, 20, () =>
    card({ light: '#fffbd0', main: '#ffe98a', dark: gold.main, line: '#d97a12' }, 14, false),
  ),
  toast: stretching(360, 56, 120, 20, () => {
    const stops = [0, 0.35, 0.65, 1].map(
      (at, i) => `<stop offset="${at}" stop-color="#2e1709" stop-opacity="${i % 3 ? 0.92 : 0}"/>`,
    );
    const lines = [0, 0.35, 0.65, 1].map(
      (at, i) => `<stop offset="${at}" stop-color="${gold.main}" stop-opacity="${i % 3 ? 0.9 : 0}"/>`,
    );
    return (
      `<linearGradient id="band">${stops.join('')}</linearGradient><linearGradient id="line">${lines.join('')}</linearGradient>` +
      '<path d="M0 0H360V56H0Z" fill="url(#band)"/><path d="M0 0H360V2H0ZM0 54H360V56H0Z" fill="url(#line)"/>'
    );
  }),
  ribbon_win: ribbon(orange),
  ribbon_lose: ribbon(tones.steel),
  /** The ground of a number: dark, with room for an icon at its left. */
  pill: stretching(64, 40, 20, 18, () =>
    [
      box(0, 0, 64, 40, 20, `fill="${ink}"`),
      box(3, 3, 58, 34, 17, `fill="${bark.dark}"`),
      box(3, 7, 58, 30, 15, `fill="${bark.main}"`),
    ].join(''),
  ),
  /** The ground of a level. */
  level: picture(48, 52, () => {
    const [definition, face] = blend(blue.light, blue.main);
    const shield = 'M24 4L42 10V28Q40 42 24 48Q8 42 6 28V10Z';
    return (
      `${definition}<path d="${shield}" fill="${blue.line}" stroke="${blue.line}" stroke-width="6" stroke-linejoin="round"/>` +
      `<path d="${shield}" fill="${face}" stroke="${gold.main}" stroke-width="2.5" stroke-linejoin="round"/>`
    );
  }),
  shade: picture(4, 4, () => '<path d="M0 0H4V4H0Z"/>'),
  veil: picture(4, 4, () => '<path d="M0 0H4V4H0Z" fill="#1d0c04" opacity=".6"/>'),
  white: picture(4, 4, () => '<path d="M0 0H4V4H0Z" fill="#fff"/>'),

  button_green: button(green),
  button_orange: button(orange),
  button_blue: button(blue),
  button_red: button(red),
  button_clay: button(clay),
  button_round: picture(64, 64, () => round(orange, '')),
  close: picture(64, 64, () => round(red, sign('M22 19L42 39M42 19L22 39', red.line))),
  back: picture(64, 64, () => round(orange, sign('M28 16L17 27L28 38M18 27H38Q47 28 46 40', orange.line, 6))),

  input: stretching(64, 52, 18, 18, () =>
    [
      box(1, 1, 62, 50, 14, `fill="${ink}"`),
      box(4, 4, 56, 44, 11, `fill="${parchment.dark}"`),
      box(4, 8, 56, 40, 10, 'fill="#fffdf6"'),
    ].join(''),
  ),
  tab_on: stretching(150, 56, 26, 24, () => slab(150, 56, 18, orange)),
  tab_off: stretching(150, 56, 26, 24, () => slab(150, 56, 18, bark)),

  check_box: picture(48, 48, () =>
    [
      box(2, 2, 44, 44, 12, `fill="${ink}"`),
      box(5, 5, 38, 38, 9, `fill="${parchment.dark}"`),
      box(5, 9, 38, 34, 8, `fill="${parchment.light}"`),
    ].join(''),
  ),
  check_mark: picture(48, 48, () =>
    [
      `<path d="M11 24L21 34L39 12" fill="none" stroke="${green.line}" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/>`,
      `<path d="M11 24L21 34L39 12" fill="none" stroke="${green.main}" stroke-width="7.5" stroke-linecap="round" stroke-linejoin="round"/>`,
      `<path d="M12 23L21 32L38 11.5" fill="none" stroke="${green.light}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`,
    ].join(''),
  ),
  radio_off: picture(48, 48, () => radio(false)),
  radio_on: picture(48, 48, () => radio(true)),
  switch_off: picture(86, 46, () => toggle(false)),
  switch_on: picture(86, 46, () => toggle(true)),

  progress_track: stretching(72, 28, 14, 13, () =>
    [
      box(0, 0, 72, 28, 14, `fill="${ink}"`),
      box(3, 3, 66, 22, 11, `fill="${bark.dark}"`),
      box(3, 7, 66, 18, 9, `fill="${bark.main}"`),
    ].join(''),
  ),
  progress_bar: bar(gold),
  progress_bar_green: bar(green),
  progress_bar_blue: bar(blue),
  progress_bar_orange: bar(orange),
  progress_bar_red: bar(red),
  /** For bars that code colours. */
  progress_bar_white: bar({ ...grey, light: '#ffffff', main: '#ededed', dark: '#c4c4c4' }),
  slider_knob: picture(48, 48, () => knob(24, 23, 22)),
  scroll_bar: stretching(14, 48, 6, 12, () =>
    [box(0, 0, 14, 48, 7, `fill="${ink}"`), box(2.5, 2.5, 9, 43, 4.5, `fill="${wood.light}"`)].join(''),
  ),

  star: picture(48, 48, () => star(gold, true)),
  star_empty: picture(48, 48, () => star({ ...bark, main: '#6b4a33', line: '#38200f' }, false)),
  lock: picture(56, 56, () => sticker('locked', 5, 4, 46)),
  unlocked: picture(56, 56, () => sticker('unlocked', 5, 4, 46)),
  new_mark: picture(64, 36, () => {
    const letters = 'M10 25V11L20 25V11M36 11H27V25H36M27 18H34M42 11L45.5 25L49.5 14L53.5 25L57 11';
    return (
      box(0, 0, 64, 36, 12, `fill="${red.line}"`) +
      box(3, 3, 58, 28, 9, `fill="${red.main}"`) +
      box(7, 5, 50, 8, 4, `fill="${red.light}" opacity=".6"`) +
      `<path d="${letters}" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`
    );
  }),
  red_dot: picture(28, 28, () =>
    [
      '<circle cx="14" cy="14" r="13" fill="#fff"/><circle cx="14" cy="14" r="10.5" fill="#d81f1f"/>',
      '<ellipse cx="11.5" cy="10" rx="4.5" ry="3" fill="#ff9a8c"/>',
    ].join(''),
  ),
  select_frame: stretching(112, 112, 32, 32, () => {
    const corners =
      'M6 34V20A14 14 0 0 1 20 6H34M78 6H92A14 14 0 0 1 106 20V34M106 78V92A14 14 0 0 1 92 106H78M34 106H20A14 14 0 0 1 6 92V78';
    return (
      box(6, 6, 100, 100, 14, `fill="none" stroke="${gold.light}" stroke-width="4" opacity=".8"`) +
      `<path d="${corners}" fill="none" stroke="${ink}" stroke-width="12" stroke-linecap="round"/>` +
      `<path d="${corners}" fill="none" stroke="${gold.main}" stroke-width="7" stroke-linecap="round"/>`
    );
  }),
  arrow_right: arrow(0),
  arrow_down: arrow(90),
  arrow_left: arrow(180),
  arrow_up: arrow(270),
  plus: picture(48, 48, () => slab(48, 48, 22, green) + sign('M24 12V31M14.5 21.5H33.5', green.line, 6)),
  minus: picture(48, 48, () => slab(48, 48, 22, orange) + sign('M14.5 21.5H33.5', orange.line, 6)),
  bubble: {
    width: 120,
    height: 84,
    border: [44, 22, 24, 34],
    draw: () => {
      const shape =
        'M20 4H100A16 16 0 0 1 116 20V48A16 16 0 0 1 100 64H40L24 80V64H20A16 16 0 0 1 4 48V20A16 16 0 0 1 20 4Z';
      return (
        `<path d="${shape}" fill="${cream}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
        `<path d="M8 46A13 13 0 0 0 21 59H99A13 13 0 0 0 112 46V49A13 13 0 0 1 99 62H21A13 13 0 0 1 8 49Z" fill="${parchment.dark}"/>`
      );
    },
  },

  ...Object.fromEntries(
    frames.map((name, quality) => [
      `frame_${quality}`,
      stretching(100, 100, 28, 28, () => frame(tones[name], quality > 2)),
    ]),
  ),
  frame_round: picture(120, 120, () =>
    [
      `<circle cx="60" cy="60" r="51" fill="none" stroke="${ink}" stroke-width="17"/>`,
      `<circle cx="60" cy="60" r="51" fill="none" stroke="${gold.dark}" stroke-width="11"/>`,
      `<circle cx="60" cy="59" r="51" fill="none" stroke="${gold.main}" stroke-width="7"/>`,
      `<path d="M16 40A50 50 0 0 1 60 9" fill="none" stroke="${gold.light}" stroke-width="4" stroke-linecap="round"/>`,
    ].join(''),
  ),
  /** Lies on a square portrait. */
  frame_head: picture(100, 100, () => {
    const ring = (inset: number, width: number, colour: string) =>
      box(
        inset + width / 2,
        inset + width / 2,
        100 - 2 * inset - width,
        100 - 2 * inset - width,
        17 - inset,
        `fill="none" stroke="${colour}" stroke-width="${width}"`,
      );
    return ring(1, 13, ink) + ring(3.5, 8, gold.dark) + ring(4, 5, gold.main);
  }),
  page_dot_on: picture(24, 24, () =>
    [
      `<circle cx="12" cy="12" r="11" fill="${ink}"/><circle cx="12" cy="12" r="8" fill="${gold.main}"/>`,
    ].join(''),
  ),
  page_dot_off: picture(24, 24, () =>
    [`<circle cx="12" cy="12" r="9" fill="${ink}"/><circle cx="12" cy="12" r="6" fill="${wood.main}"/>`].join(
      '',
    ),
  ),
  sound_on: picture(60, 56, () => speaker(true)),
  sound_off: picture(60, 56, () => speaker(false)),
  gear: picture(56, 56, () => sticker('gear', 5, 5, 46)),
  mail: picture(56, 56, () => sticker('envelope', 5, 5, 46)),
  glow: picture(200, 200, glow),
  sparkle: picture(64, 64, () =>
    [
      '<path d="M32 2Q35 29 62 32Q35 35 32 62Q29 35 2 32Q29 29 32 2Z" fill="#ffe98a"/>',
      '<path d="M32 14Q34 30 50 32Q34 34 32 50Q30 34 14 32Q30 30 32 14Z" fill="#fff"/>',
    ].join(''),
  ),
  arrow_hand: picture(68, 80, hand),
};

export function pictures(): Pictures {
  return Object.fromEntries(Object.entries(kit).map(([name, one]) => [`ui/${name}`, one]));
}
