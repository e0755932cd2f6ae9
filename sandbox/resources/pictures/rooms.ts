import { beam, palisade, post } from '../skeletons/buildings/masonry';
import { blend, box, cream, ink, sticker, type ToneName, tones } from './look';
import { bush, chance, cloud, grass, hills, mountain, pine, sky, stone, sun, tree } from './nature';
import { type Picture, type Pictures, picture, stretching } from './picture';

// The places that the town's buildings lead to: the research centre and the training camp.

const [width, height] = [1400, 640];

function shelf(x: number, y: number, wide: number, things: readonly string[]): string {
  const step = wide / things.length;
  const stand = things.map((name, i) => sticker(name, x + i * step + step / 2 - 24, y - 47, 48, ink, 2.5));
  return (
    `${stand.join('')}${box(x - 8, y - 2, wide + 16, 16, 6, `fill="#c98d56" stroke="${ink}" stroke-width="4"`)}` +
    `<path d="M${x + 16} ${y + 14}v16l14-16zM${x + wide - 16} ${y + 14}v16l-14-16z" fill="#8d5226" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`
  );
}

/** The round room of the observatory at night, with its window to the stars in the middle. */
function observatory(): string {
  const [wallpaper, wall] = blend('#3a4f8f', '#5a3f7f');
  const [night, stars] = blend('#14205a', '#6a4fb0');
  const [boards, floor] = blend('#c98a50', '#8a5228');
  const next = chance(8);
  const points = Array.from({ length: 60 }, (_, i) => {
    const [x, y] = [470 + next() * 460, 20 + next() * 250];
    return `<circle cx="${x.toFixed()}" cy="${y.toFixed()}" r="${(1 + next() * (i % 9 ? 1.6 : 3.4)).toFixed(1)}"/>`;
  });
  const stones = Array.from({ length: 90 }, () => {
    const [x, y] = [next() * width, next() * 400];
    return `<rect x="${x.toFixed()}" y="${y.toFixed()}" width="${(30 + next() * 26).toFixed()}" height="14" rx="6"/>`;
  });
  const planks = Array.from(
    { length: 17 },
    (_, i) => `M${700 + (i - 8) * 90} 440L${700 + (i - 8) * 170} 640`,
  ).join('');
  const frame = 'M450 300V200A250 210 0 0 1 950 200V300Z';
  const lamp = (x: number) =>
    `<circle cx="${x}" cy="150" r="110" fill="#ffd76a" opacity=".12"/><circle cx="${x}" cy="150" r="62" fill="#ffd76a" opacity=".2"/><path d="M${x} 0V118" stroke="${ink}" stroke-width="7"/>${sticker('light-bulb', x - 26, 112, 52, ink, 2.5)}`;
  const gear = (x: number, y: number, size: number) =>
    `<g opacity=".9">${sticker('gear', x - size / 2, y - size / 2, size, ink, 3)}</g>`;
  return (
    `${wallpaper}${night}${boards}<path d="M0 0H${width}V460H0Z" fill="${wall}"/><g fill="#fff" opacity=".06">${stones.join('')}</g>` +
    `<path d="${frame}" fill="${stars}" stroke="${ink}" stroke-width="34"/><path d="${frame}" fill="none" stroke="#c98d56" stroke-width="24"/><path d="${frame}" fill="none" stroke="#eab778" stroke-width="5"/>` +
    `<g fill="#fff">${points.join('')}</g>${sticker('ringed-planet', 500, 150, 70, '#2a1f5a', 2)}${sticker('crescent-moon', 830, 70, 70, '#2a1f5a', 2)}${sticker('comet', 690, 30, 46, '#2a1f5a', 2)}` +
    shelf(60, 180, 300, ['books', 'test-tube', 'globe-showing-americas', 'hourglass-done', 'amphora']) +
    shelf(40, 310, 320, ['alembic', 'scroll', 'microscope', 'blue-book', 'abacus']) +
    shelf(1040, 180, 300, ['crystal-ball', 'books', 'petri-dish', 'feather', 'compass']) +
    shelf(1040, 310, 320, ['green-book', 'magnet', 'dna', 'candle', 'old-key']) +
    lamp(405) +
    lamp(995) +
    `<path d="M0 430H${width}V640H0Z" fill="${floor}"/><path d="${planks}" stroke="#6b3f1f" stroke-width="4" opacity=".4"/><path d="M0 418H${width}V440H0Z" fill="#7f4a26" stroke="${ink}" stroke-width="4"/>` +
    '<ellipse cx="700" cy="550" rx="470" ry="76" fill="#3a5aa8" stroke="#22326b" stroke-width="9"/><ellipse cx="700" cy="550" rx="420" ry="60" fill="none" stroke="#ffcb3a" stroke-width="6" stroke-dasharray="30 14"/>' +
    gear(110, 520, 120) +
    gear(190, 580, 84) +
    sticker('telescope', 1170, 440, 170, ink, 4)
  );
}

/** The board on which the researches are drawn up: chalk on slate in a frame of wood. */
function slate(): string {
  const [definition, board] = blend('#24535a', '#1b3f4c');
  const grid = [
    ...Array.from({ length: 28 }, (_, i) => `M${i * 50} 0V640`),
    ...Array.from({ length: 13 }, (_, i) => `M0 ${i * 50}H1400`),
  ].join('');
  const chalk = (name: string, x: number, y: number, size: number) =>
    `<g opacity=".13" filter="url(#chalk)">${sticker(name, x, y, size, '#fff', 2)}</g>`;
  return (
    `${definition}<filter id="chalk"><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 .4 .4 .4 0 0"/></filter>` +
    `<path d="M0 0H1400V640H0Z" fill="${board}"/><path d="${grid}" stroke="#8fd6d0" stroke-width="1.5" opacity=".14"/>` +
    chalk('compass', 90, 380, 190) +
    chalk('gear', 1130, 90, 220) +
    chalk('tiger-face', 610, 420, 180) +
    chalk('dna', 130, 70, 150) +
    chalk('castle', 1120, 410, 180) +
    `<path d="M0 0H1400V640H0Z" fill="none" stroke="${ink}" stroke-width="44"/><path d="M0 0H1400V640H0Z" fill="none" stroke="#c07c3f" stroke-width="34"/><path d="M0 0H1400V640H0Z" fill="none" stroke="#e3a565" stroke-width="8"/>`
  );
}

/** The way into one of the branches: a banner with its sign. */
function branch(tone: ToneName, sign: string, small: readonly [string, string]): Picture {
  return picture(230, 290, () => {
    const { light, main, dark, line } = tones[tone];
    const [definition, cloth] = blend(light, dark);
    const shape = 'M20 26H210V232L115 276L20 232Z';
    const rays = Array.from(
      { length: 12 },
      (_, i) => `<path d="M115 128L102-20H128Z" transform="rotate(${i * 30} 115 128)"/>`,
    );
    return (
      `${definition}<clipPath id="cloth"><path d="${shape}"/></clipPath>` +
      `<path d="${shape}" transform="translate(0 8)" fill="#1d0c04" opacity=".3"/><path d="${shape}" fill="${line}" stroke="${line}" stroke-width="10" stroke-linejoin="round"/>` +
      `<path d="${shape}" fill="${cloth}"/><g clip-path="url(#cloth)" fill="#fff" opacity=".13">${rays.join('')}</g>` +
      `<path d="M34 40H196V224L115 260L34 224Z" fill="none" stroke="${tones.gold.main}" stroke-width="5" stroke-linejoin="round"/>` +
      `<circle cx="115" cy="128" r="66" fill="${line}"/><circle cx="115" cy="126" r="60" fill="${main}"/><circle cx="115" cy="126" r="60" fill="#fff" opacity=".22"/>` +
      sticker(sign, 65, 74, 100, ink, 4) +
      sticker(small[0], 44, 176, 46, ink, 3) +
      sticker(small[1], 140, 176, 46, ink, 3) +
      `<path d="M10 20H220" stroke="${ink}" stroke-width="24" stroke-linecap="round"/><path d="M10 20H220" stroke="#c07c3f" stroke-width="15" stroke-linecap="round"/><path d="M12 16H218" stroke="#e9b075" stroke-width="4" stroke-linecap="round"/>`
    );
  });
}

/** The ring around a research, and the veil of one that cannot begin yet. */
function node(): string {
  const { main, light, line } = tones.gold;
  return `<circle cx="56" cy="58" r="52" fill="#000" opacity=".25"/><circle cx="56" cy="55" r="53" fill="${line}"/><circle cx="56" cy="55" r="49" fill="${main}"/><circle cx="56" cy="55" r="43" fill="${line}"/><path d="M16 36A46 46 0 0 1 56 8" fill="none" stroke="${light}" stroke-width="4" stroke-linecap="round"/>`;
}

function nodeVeil(): string {
  return `<circle cx="50" cy="49" r="48" fill="#14232e" opacity=".66"/>${sticker('locked', 27, 24, 46, ink, 2.5)}`;
}

/** A piece of the way from one research to the next. */
function link(lit: boolean): Picture {
  return stretching(32, 16, 10, 7, () => {
    const [colour, light] = lit ? ['#ffd23c', '#fff6b0'] : ['#55808a', '#7fa6ad'];
    const glow = lit ? box(0, 0, 32, 16, 8, 'fill="#ffe27a" opacity=".45"') : '';
    return (
      glow +
      box(2, 2, 28, 12, 6, `fill="${lit ? '#7a4506' : '#16303a'}"`) +
      box(4, 4, 24, 8, 4, `fill="${colour}"`) +
      box(6, 5, 20, 2.5, 1.2, `fill="${light}"`)
    );
  });
}

/** The yard where monsters train: sand between fences, with tents, targets and things to lift. */
function yard(): string {
  const next = chance(23);
  const prints = Array.from({ length: 46 }, () => {
    const [x, y] = [200 + next() * 1000, 440 + next() * 120];
    return `<ellipse cx="${x.toFixed()}" cy="${y.toFixed()}" rx="${(5 + next() * 9).toFixed()}" ry="${(2 + next() * 3).toFixed()}"/>`;
  });
  const tufts = Array.from({ length: 30 }, (_, i) => {
    const [x, y] = [(i % 2 ? 0 : width - 130) + next() * 130, 470 + next() * 160];
    return grass(x, y, 0.6 + next() * 0.5, i % 2 ? '#4f9e35' : '#5fae3a');
  });
  const tent = (x: number, y: number, size: number, colour: string, shade: string) =>
    `<g transform="translate(${x} ${y}) scale(${size})"><ellipse cx="0" cy="2" rx="112" ry="12" fill="#000" opacity=".16"/><path d="M0-150L104 0H-104Z" fill="${colour}" stroke="${ink}" stroke-width="6" stroke-linejoin="round"/><path d="M0-150L104 0H62Z" fill="${shade}"/><path d="M0-150L-62 0H-30Z" fill="${cream}"/><path d="M0-104L34 0H-34Z" fill="#54270f" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/><path d="M-12-170L4-140M12-170L-4-140" stroke="${ink}" stroke-width="10" stroke-linecap="round"/><path d="M-12-170L4-140M12-170L-4-140" stroke="#c98d56" stroke-width="5" stroke-linecap="round"/></g>`;
  const dummy = (x: number, y: number) =>
    `${post(x, y, 92, 11)}${beam(x - 34, y - 62, x + 34, y - 62, 9)}<circle cx="${x}" cy="${y - 104}" r="19" fill="#f0d39a" stroke="${ink}" stroke-width="4"/><path d="M${x - 8} ${y - 108}l5 5m0-5l-5 5M${x + 3} ${y - 108}l5 5m0-5l-5 5M${x - 6} ${y - 95}h12" stroke="${ink}" stroke-width="2.5" stroke-linecap="round"/><path d="M${x - 20} ${y - 84}H${x + 20}L${x + 15} ${y - 36}H${x - 15}Z" fill="#e9b867" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>${sticker('bullseye', x - 15, y - 76, 30, ink, 2)}`;
  return (
    sky(width, height, ['#3fa9ec', '#9be0fb', '#fff3cf']) +
    sun(1120, 110, 46, '#fff6bf') +
    cloud(220, 90, 1) +
    cloud(620, 60, 0.7) +
    cloud(920, 120, 0.8) +
    mountain(330, 320, 1, '#a9c6e3') +
    mountain(1230, 320, 1.1, '#a9c6e3') +
    hills(width, height, 290, 34, 3, ['#b4dfa0', '#8ccb78']) +
    Array.from({ length: 22 }, (_, i) => {
      const at = [20 + i * 65 + next() * 20, 330 + next() * 10, 0.42 + next() * 0.16] as const;
      return i % 3 ? pine(...at) : tree(...at);
    }).join('') +
    hills(width, height, 336, 10, 9, ['#bfe96c', '#62b038']) +
    palisade(-6, width + 6, 384, 62) +
    tent(190, 420, 1, '#ffa23a', '#d9741c') +
    tent(1210, 420, 1, '#4fb0f2', '#1f6fbf') +
    tent(1040, 404, 0.7, '#f0563f', '#b92d26') +
    `<path d="M60 640Q110 430 330 418H1070Q1290 430 1340 640Z" fill="#cfa062"/><path d="M76 640Q126 440 336 426H1064Q1274 440 1324 640Z" fill="#f0d8a2"/><g fill="#c99f63" opacity=".45">${prints.join('')}</g>` +
    '<ellipse cx="700" cy="500" rx="360" ry="58" fill="none" stroke="#fff" stroke-width="7" opacity=".65"/>' +
    dummy(396, 432) +
    dummy(1004, 434) +
    sticker('long-drum', 490, 350, 66, ink, 3) +
    sticker('boxing-glove', 850, 366, 54, ink, 3) +
    stone(1270, 560, 0.7) +
    bush(60, 640, 1) +
    bush(1350, 646, 1.1) +
    tufts.join('')
  );
}

/** A place for a monster in training. */
function slot(): string {
  const { dark, main, light } = tones.wood;
  return (
    box(2, 5, 104, 104, 20, 'fill="#2b1206" opacity=".3"') +
    box(2, 1, 104, 104, 20, `fill="${ink}"`) +
    box(5, 4, 98, 98, 17, `fill="${light}"`) +
    box(7, 7, 94, 95, 15, `fill="${main}"`) +
    box(13, 13, 82, 82, 11, `fill="${ink}"`) +
    box(15, 16, 78, 77, 9, `fill="${dark}"`) +
    `<ellipse cx="54" cy="78" rx="30" ry="9" fill="#000" opacity=".2"/>`
  );
}

function plus(): string {
  const path = 'M30 12V48M12 30H48';
  return `<path d="${path}" stroke="${ink}" stroke-width="21" stroke-linecap="round"/><path d="${path}" stroke="${tones.green.main}" stroke-width="13" stroke-linecap="round"/><path d="M28 12V20M12 28H24" stroke="${tones.green.light}" stroke-width="4" stroke-linecap="round"/>`;
}

export function pictures(): Pictures {
  return {
    'home/tech/background': picture(width, height, observatory),
    'home/tech/slate': picture(width, height, slate),
    'home/tech/branch1': branch('green', 'house-with-garden', ['hammer', 'wood']),
    'home/tech/branch2': branch('purple', 'tiger-face', ['red-heart', 'glowing-star']),
    'home/tech/branch3': branch('red', 'crossed-swords', ['shield', 'triangular-flag']),
    'home/tech/node': picture(112, 112, node),
    'home/tech/node_locked': picture(100, 100, nodeVeil),
    'home/tech/researching': picture(52, 52, () => sticker('gear', 4, 4, 43, ink, 2.5)),
    'home/tech/link': link(false),
    'home/tech/link_lit': link(true),
    'home/camp/background': picture(width, height, yard),
    'home/camp/slot': stretching(108, 110, 24, 24, slot),
    'home/camp/lock': picture(60, 60, () => sticker('locked', 6, 5, 48, ink, 3)),
    'home/camp/plus': picture(60, 60, plus),
  };
}
