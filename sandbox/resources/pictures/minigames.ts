import { blend, box, ink, sticker, tones } from './look';
import { bush, chance, cloud, grass, hills, mountain, sky, sun, tree } from './nature';
import { type Pictures, picture } from './picture';

// Where the small games of the adventure are played.

const [width, height] = [1400, 640];

/** A field of sunflowers, under a wide sky from which the suns fall. */
function field(): string {
  const next = chance(4);
  const [definition, ground] = blend('#b7e45f', '#5fae36');
  const row = (count: number, y: number, size: number) =>
    Array.from({ length: count }, (_, i) => {
      const x = ((i + 0.5) * width) / count + (next() - 0.5) * 30;
      return sticker('sunflower', x - size / 2, y - size + next() * 16, size, '#3f5f16', 2.5);
    }).join('');
  const tufts = Array.from({ length: 34 }, () =>
    grass(next() * width, 548 + next() * 80, 0.7 + next() * 0.5),
  );
  return (
    `${definition}${sky(width, height, ['#2f9fe8', '#8fdcff', '#fff6cf'])}${sun(936, 120, 58, '#ffe98a')}` +
    cloud(250, 120, 1.2) +
    cloud(1130, 90, 1) +
    cloud(620, 190, 0.6) +
    cloud(400, 250, 0.5) +
    mountain(260, 420, 0.8, '#a8cfe0') +
    mountain(1180, 420, 1, '#9cc6da') +
    hills(width, height, 400, 34, 5, ['#c4e78a', '#93cf6a']) +
    tree(120, 452, 0.7) +
    tree(1290, 456, 0.8) +
    hills(width, height, 452, 20, 9, ['#a5db5a', '#78bf45']) +
    row(17, 500, 62) +
    `<path d="M0 500Q350 484 700 500T1400 500V640H0Z" fill="${ground}"/><path d="M0 500Q350 484 700 500T1400 500" fill="none" stroke="#fff" stroke-width="5" opacity=".3"/>` +
    tufts.join('') +
    row(11, 596, 92) +
    bush(30, 660, 1.2) +
    bush(1370, 660, 1.2)
  );
}

/** A round basket of bamboo in which buns are steamed. x, y is the middle of its lower edge. */
export function steamer(x: number, y: number, wide: number, high: number): string {
  const { light, main, dark } = tones.rope;
  const [left, right, top, curve] = [x - wide / 2, x + wide / 2, y - high, wide * 0.07];
  const side = `M${left} ${top}V${y - curve}Q${x} ${y + curve} ${right} ${y - curve}V${top}Z`;
  const band = (at: number) =>
    `<path d="M${left} ${at}Q${x} ${at + 2 * curve} ${right} ${at}" fill="none" stroke="${dark}" stroke-width="5"/><path d="M${left} ${at - 3}Q${x} ${at + 2 * curve - 3} ${right} ${at - 3}" fill="none" stroke="${light}" stroke-width="2.5"/>`;
  const slats = Array.from({ length: 9 }, (_, i) => {
    const at = left + ((i + 1) * wide) / 10;
    return `M${at} ${top + 4}V${y}`;
  });
  return (
    `<path d="${side}" fill="${ink}" stroke="${ink}" stroke-width="9" stroke-linejoin="round"/><path d="${side}" fill="${main}"/>` +
    `<path d="${slats.join('')}" stroke="${dark}" stroke-width="2" opacity=".4"/>${band(y - high * 0.28)}` +
    `<ellipse cx="${x}" cy="${top}" rx="${wide / 2}" ry="${curve * 1.6}" fill="${dark}" stroke="${ink}" stroke-width="4.5"/><ellipse cx="${x}" cy="${top + 2}" rx="${wide / 2 - 12}" ry="${curve * 1.1}" fill="#8a5a2a"/>`
  );
}

/** The inside of a snack bar, with lanterns and steaming baskets on its shelves. */
function snackBar(): string {
  const [paint, wall] = blend('#f9d58f', '#d98a4c');
  const planks = Array.from({ length: 20 }, (_, i) => `M${i * 72 + 16} 60V640`);
  const stripe = 100;
  const awning = Array.from({ length: width / stripe }, (_, i) => {
    const x = i * stripe;
    const colour = i % 2 ? '#fff1d6' : '#e8553c';
    return `<path d="M${x} 0H${x + stripe}V58A50 34 0 0 1 ${x} 58Z" fill="${colour}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`;
  });
  const lantern = (x: number, size: number) =>
    `<circle cx="${x}" cy="${92 + size / 2}" r="${size}" fill="#fff0a8" opacity=".35"/><path d="M${x} 60V100" stroke="${ink}" stroke-width="5"/>${sticker('red-paper-lantern', x - size / 2, 92, size, ink, 3)}`;
  const shelf = (x: number, y: number) =>
    `${steamer(x - 66, y, 116, 46)}${steamer(x - 66, y - 44, 116, 44)}${steamer(x + 66, y, 116, 46)}` +
    cloud(x - 66, y - 120, 0.5, '#fff', 0.55) +
    cloud(x + 70, y - 78, 0.42, '#fff', 0.5) +
    box(x - 150, y + 3, 300, 18, 7, `fill="#c07c3f" stroke="${ink}" stroke-width="5"`) +
    `<path d="M${x - 120} ${y + 21}v20l20-20zM${x + 120} ${y + 21}v20l-20-20z" fill="#8d5226" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`;
  const curtain = Array.from({ length: 4 }, (_, i) => {
    const x = 548 + i * 76;
    return `<path d="M${x} 70H${x + 76}V214Q${x + 38} 236 ${x} 214Z" fill="${i % 2 ? '#3a8fd0' : '#3583c4'}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`;
  });
  return (
    `${paint}<path d="M0 0H${width}V${height}H0Z" fill="${wall}"/><path d="${planks.join('')}" stroke="#a8622f" stroke-width="4" opacity=".3"/>` +
    '<circle cx="700" cy="330" r="330" fill="#fff3c4" opacity=".35"/><circle cx="700" cy="330" r="210" fill="#fff3c4" opacity=".35"/>' +
    `${curtain.join('')}` +
    shelf(250, 330) +
    shelf(1150, 330) +
    awning.join('') +
    lantern(452, 72) +
    lantern(948, 72) +
    lantern(90, 84) +
    lantern(1310, 84)
  );
}

/** The counter before whoever eats. */
function counter(): string {
  const [definition, top] = blend('#e9ad6b', '#c07c3f');
  const grain = 'M60 40H300M420 62H760M900 34H1180M1220 76H1360M130 96H480M640 104H1010';
  return (
    `${definition}<path d="M0 14H${width}V240H0Z" fill="${top}"/><path d="${grain}" stroke="#8d5226" stroke-width="4" stroke-linecap="round" opacity=".4"/>` +
    `<path d="M0 136H${width}V240H0Z" fill="#9a5f30"/><path d="M0 12H${width}M0 136H${width}" stroke="${ink}" stroke-width="6"/><path d="M0 20H${width}M0 144H${width}" stroke="#fff" stroke-width="4" opacity=".28"/>`
  );
}

/** A sun that is worth catching, in its glow. */
function fallingSun(): string {
  return `<circle cx="60" cy="60" r="58" fill="#fff3a0" opacity=".4"/><circle cx="60" cy="60" r="50" fill="#ffe27a" opacity=".55"/>${sticker('sun-with-face', 14, 14, 92, '#a5480a', 3.5)}`;
}

/** An old tree that knows much, and asks about it. */
function wiseTree(): string {
  const crown =
    'M40 170A52 52 0 0 1 26 84A58 58 0 0 1 84 26A66 66 0 0 1 190 24A58 58 0 0 1 238 88A50 50 0 0 1 226 168Q132 206 40 170Z';
  const trunk = 'M86 150Q96 240 64 318H202Q170 240 180 150Z';
  const eye = (x: number) =>
    `<circle cx="${x}" cy="206" r="17" fill="#fff8e6" stroke="${ink}" stroke-width="4.500"/><circle cx="${x + 3}" cy="208" r="7" fill="${ink}"/><circle cx="${x + 5}" cy="205" r="2.500" fill="#fff"/>`;
  const outline = (path: string) =>
    `<path d="${path}" fill="${ink}" stroke="${ink}" stroke-width="10" stroke-linejoin="round"/>`;
  return (
    `<g transform="translate(0 22)"><ellipse cx="133" cy="320" rx="110" ry="12" fill="#000" opacity=".2"/>${outline(trunk)}${outline(crown)}<path d="${trunk}" fill="#a5683a"/><path d="M150 150H180Q170 240 202 318H160Q158 230 150 150Z" fill="#7f4a26"/>` +
    `<path d="${crown}" fill="#4f9e35"/><path d="${crown}" transform="translate(6 -4) scale(.95 .93)" fill="#74c23c"/>` +
    '<path d="M44 104A44 44 0 0 1 92 48A54 54 0 0 1 150 34Q110 58 104 84T44 104Z" fill="#b4e85a"/>' +
    sticker('red-apple', 42, 104, 36, ink, 2.5) +
    sticker('red-apple', 188, 76, 36, ink, 2.5) +
    `${eye(112)}${eye(156)}<path d="M90 186Q108 172 126 184M144 184Q162 172 180 186" fill="none" stroke="#e9e2d2" stroke-width="9" stroke-linecap="round"/>` +
    '<path d="M124 222Q134 214 144 222L140 238Q134 244 128 238Z" fill="#c98d56" stroke="#4a2412" stroke-width="4" stroke-linejoin="round"/>' +
    '<path d="M100 246Q116 236 134 246Q152 236 168 246Q166 296 134 310Q102 296 100 246Z" fill="#f4efe4" stroke="#4a2412" stroke-width="4.500" stroke-linejoin="round"/><path d="M120 262Q134 272 148 262" fill="none" stroke="#4a2412" stroke-width="4.500" stroke-linecap="round"/><path d="M118 280Q124 292 132 298M150 280Q146 290 140 296" fill="none" stroke="#cfc4ae" stroke-width="4" stroke-linecap="round"/></g>'
  );
}

/** A fire under the stars, between tents. */
function camp(): string {
  const [wide, high] = [580, 140];
  const [definition, night] = blend('#1b2a63', '#6a4f9a');
  const next = chance(3);
  const stars = Array.from(
    { length: 40 },
    () =>
      `<circle cx="${(next() * wide).toFixed()}" cy="${(next() * 80).toFixed()}" r="${(0.8 + next() * 1.6).toFixed(1)}"/>`,
  );
  return (
    `${definition}<clipPath id="frame">${box(0, 0, wide, high, 16, '')}</clipPath><g clip-path="url(#frame)"><path d="M0 0H${wide}V${high}H0Z" fill="${night}"/><g fill="#fff">${stars.join('')}</g>` +
    `${sticker('crescent-moon', 474, 8, 40, '#2a1f5a', 2)}<path d="M0 92Q140 70 290 90T580 84V140H0Z" fill="#2c5a3a"/>` +
    '<circle cx="290" cy="84" r="96" fill="#ff9a3a" opacity=".25"/><circle cx="290" cy="84" r="60" fill="#ffd45a" opacity=".3"/>' +
    sticker('tent', 92, 28, 84, ink, 3) +
    sticker('tent', 404, 28, 84, ink, 3) +
    sticker('wood', 252, 76, 42, ink, 2.5) +
    sticker('wood', 288, 76, 42, ink, 2.5) +
    `${sticker('fire', 256, 16, 70, ink, 3)}</g>` +
    box(2, 2, wide - 4, high - 4, 14, `fill="none" stroke="${ink}" stroke-width="5"`)
  );
}

export function pictures(): Pictures {
  return {
    'Copy/games/field': picture(width, height, field),
    'Copy/games/snackBar': picture(width, height, snackBar),
    'Copy/games/counter': picture(width, 240, counter),
    'Copy/games/sun': picture(120, 120, fallingSun),
    'Copy/games/wiseTree': picture(266, 356, wiseTree),
    'Copy/games/camp': picture(580, 140, camp),
  };
}
