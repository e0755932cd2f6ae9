import { hatcheryEggs } from './eggs';
import { blend, box, ink, sticker, type ToneName, tones } from './look';
import { chance } from './nature';
import { type Pictures, picture } from './picture';

const [width, height] = [1400, 640];

/** The warm room below the radar, where eggs lie in straw along the walls. */
function room(): string {
  const [wallColours, wall] = blend('#6a4a8c', '#a8606e');
  const [floorColours, floor] = blend('#d9a561', '#9a6230');
  const next = chance(11);
  const boards = Array.from({ length: 20 }, (_, i) => `M${i * 74} 0V430`).join('');
  const straw = Array.from({ length: 150 }, (_, i) => {
    const [x, y, turn] = [next() * width, 450 + next() * 190, next() * 40 - 20];
    const colour = [tones.rope.main, tones.rope.light, tones.rope.dark][i % 3];
    return `<path d="M${x.toFixed()} ${y.toFixed()}l44 ${turn.toFixed()}" stroke="${colour}"/>`;
  });
  const lamp = (x: number, y: number) =>
    `<path d="M${x} 0V${y}" stroke="${ink}" stroke-width="7"/><circle cx="${x}" cy="${y + 34}" r="150" fill="#ffb347" opacity=".12"/><circle cx="${x}" cy="${y + 34}" r="80" fill="#ffd76a" opacity=".22"/>` +
    `<path d="M${x - 46} ${y + 34}Q${x - 40} ${y - 8} ${x} ${y - 8}T${x + 46} ${y + 34}Z" fill="${tones.red.main}" stroke="${ink}" stroke-width="6" stroke-linejoin="round"/><ellipse cx="${x}" cy="${y + 36}" rx="26" ry="12" fill="#fff3b0" stroke="${ink}" stroke-width="4"/>`;
  const shelf = (x: number, y: number) => {
    const eggs = hatcheryEggs.map(
      (draw, i) => `<g transform="translate(${x + 14 + i * 82} ${y - 86}) scale(.55)">${draw()}</g>`,
    );
    return (
      `${eggs.join('')}<path d="M${x} ${y - 16}q130 22 260 0v18H${x}Z" fill="${tones.rope.main}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
      box(x - 12, y, 284, 18, 7, `fill="${tones.wood.main}" stroke="${ink}" stroke-width="5"`)
    );
  };
  return (
    `${wallColours}${floorColours}<path d="M0 0H${width}V450H0Z" fill="${wall}"/><path d="${boards}" stroke="${ink}" stroke-width="4" opacity=".22"/>` +
    `<path d="M0 70H${width}" stroke="${ink}" stroke-width="34"/><path d="M0 68H${width}" stroke="${tones.wood.main}" stroke-width="23"/><path d="M0 62H${width}" stroke="${tones.wood.light}" stroke-width="5"/>` +
    [shelf(90, 230), shelf(60, 370), shelf(1050, 230), shelf(1080, 370)].join('') +
    [lamp(450, 80), lamp(950, 80)].join('') +
    `<path d="M0 430H${width}V640H0Z" fill="${floor}"/><path d="M0 430H${width}" stroke="${ink}" stroke-width="7"/><g stroke-width="5" stroke-linecap="round" opacity=".75">${straw.join('')}</g>`
  );
}

/** The incubator: a vessel of glass on a foot of wood, with light that keeps warm what is in it. */
function jar(): string {
  const [glassColours, glass] = blend('#fff2b8', '#ff9f5a');
  const [footColours, foot] = blend(tones.wood.light, tones.wood.dark);
  const vessel = 'M70 64H290Q330 150 330 210T290 330H70Q30 280 30 210T70 64Z';
  return (
    `${glassColours}${footColours}<ellipse cx="180" cy="384" rx="170" ry="16" fill="#2b1206" opacity=".3"/>` +
    `<path d="${vessel}" fill="${glass}" opacity=".62"/><path d="M44 262Q180 300 316 262Q306 306 290 330H70Q52 306 44 262Z" fill="#ffdf8a" opacity=".6"/>` +
    `<path d="${vessel}" fill="none" stroke="${ink}" stroke-width="9"/><path d="${vessel}" fill="none" stroke="#e8f8ff" stroke-width="3"/>` +
    `<path d="M40 326H320L340 382H20Z" fill="${foot}" stroke="${ink}" stroke-width="8" stroke-linejoin="round"/>` +
    `<circle cx="180" cy="354" r="17" fill="${tones.gold.main}" stroke="${ink}" stroke-width="5"/><path d="M180 354l8-9" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>` +
    [90, 128, 232, 270]
      .map(
        (x, i) =>
          `<circle cx="${x}" cy="354" r="8" fill="${i % 2 ? '#7be04a' : '#ff6b4a'}" stroke="${ink}" stroke-width="4"/>`,
      )
      .join('') +
    box(56, 36, 248, 32, 13, `fill="${tones.steel.main}" stroke="${ink}" stroke-width="7"`) +
    box(70, 41, 220, 7, 3, `fill="${tones.steel.light}"`) +
    `<path d="M180 36V16" stroke="${ink}" stroke-width="10"/><circle cx="180" cy="14" r="11" fill="${tones.red.main}" stroke="${ink}" stroke-width="5"/>`
  );
}

/** The light on the glass, in front of what is in the incubator. */
function shine(): string {
  const bubbles = [
    [250, 180, 7],
    [272, 226, 5],
    [92, 236, 6],
    [240, 110, 5],
  ];
  return (
    '<path d="M84 92Q54 150 54 206" fill="none" stroke="#fff" stroke-width="15" stroke-linecap="round" opacity=".7"/><path d="M108 86Q100 96 96 106" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" opacity=".6"/>' +
    bubbles
      .map(([x, y, size]) => `<circle cx="${x}" cy="${y}" r="${size}" fill="#fff" opacity=".55"/>`)
      .join('')
  );
}

/** Big leaves and lanterns that hang in from the edge of the screen. */
function side(): string {
  const leaf = (x: number, y: number, turn: number, size: number, tone: 'green' | 'blue') => {
    const { main, dark, line } = tones[tone];
    return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})"><path d="M0 0Q70-60 170 0Q70 60 0 0Z" fill="${main}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/><path d="M10 0H140M50 0l24-20M50 0l24 20M90 0l20-16M90 0l20 16" stroke="${dark}" stroke-width="4" fill="none" stroke-linecap="round"/></g>`;
  };
  return (
    leaf(110, -10, 62, 1.1, 'green') +
    leaf(60, 20, 30, 1.2, 'green') +
    leaf(100, 60, 80, 0.9, 'blue') +
    leaf(70, 650, -30, 1.25, 'green') +
    leaf(100, 660, -62, 1.2, 'green') +
    leaf(40, 560, -14, 1.05, 'blue') +
    sticker('red-paper-lantern', 150, 110, 84, ink, 4)
  );
}

function glow(): string {
  return '<radialGradient id="glow"><stop stop-color="#fff3b0" stop-opacity=".95"/><stop offset=".5" stop-color="#ffc95a" stop-opacity=".45"/><stop offset="1" stop-color="#ffb347" stop-opacity="0"/></radialGradient><circle cx="300" cy="300" r="300" fill="url(#glow)"/>';
}

/** Eggs of one kind in their nest. */
function clutch(draw: () => string): string {
  const eggs = [
    [12, 34, 0.8, -10],
    [142, 34, 0.8, 10],
    [66, 6, 1, 0],
  ].map(
    ([x, y, size, turn]) =>
      `<g transform="translate(${x} ${y}) scale(${size}) rotate(${turn} 60 78)">${draw()}</g>`,
  );
  const straw = Array.from({ length: 17 }, (_, i) => {
    const colour = [tones.rope.main, tones.rope.dark, tones.rope.light][i % 3];
    const d = `M${i * 14 - 6} ${158 - ((i * 37) % 16)}l40 ${((i * 53) % 24) - 12}`;
    return `<path d="${d}" stroke="${tones.rope.line}" stroke-width="10"/><path d="${d}" stroke="${colour}" stroke-width="6"/>`;
  });
  return `${eggs.join('')}<path d="M4 136Q125 176 246 136Q236 184 125 184T4 136Z" fill="${tones.rope.dark}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/><g stroke-linecap="round">${straw.join('')}</g>`;
}

/** The ground of a choice, in the colour of its eggs. */
function card(tone: ToneName): string {
  const { light, main, dark, line } = tones[tone];
  const [definition, face] = blend(light, main);
  return (
    definition +
    box(0, 4, 250, 206, 26, 'fill="#2b1206" opacity=".3"') +
    box(1, 1, 248, 204, 26, `fill="${line}"`) +
    box(6, 6, 238, 194, 22, `fill="${tones.wood.main}"`) +
    box(14, 14, 222, 178, 16, `fill="${dark}"`) +
    box(16, 18, 218, 174, 15, `fill="${face}"`) +
    '<path d="M125 90L16 60V30Z M125 90L70 18H110Z M125 90L150 18H192Z M125 90L234 40V76Z M125 90L234 130V166Z M125 90L16 116V150Z" fill="#fff" opacity=".25"/>'
  );
}

export function pictures(): Pictures {
  const [plain, nuclear, best] = hatcheryEggs;
  return {
    'hatchery/room': picture(width, height, room),
    'hatchery/jar': picture(360, 400, jar),
    'hatchery/shine': picture(360, 400, shine),
    'hatchery/side': picture(300, 640, side),
    'hatchery/glow': picture(600, 600, glow),
    'hatchery/card_1': picture(250, 210, () => card('orange')),
    'hatchery/card_2': picture(250, 210, () => card('green')),
    'hatchery/card_3': picture(250, 210, () => card('purple')),
    'hatchery/clutch_1': picture(250, 190, () => clutch(plain!)),
    'hatchery/clutch_2': picture(250, 190, () => clutch(nuclear!)),
    'hatchery/clutch_3': picture(250, 190, () => clutch(best!)),
    'hatchery/egg_1': picture(120, 156, plain!),
    'hatchery/egg_2': picture(120, 156, nuclear!),
    'hatchery/egg_3': picture(120, 156, best!),
  };
}
