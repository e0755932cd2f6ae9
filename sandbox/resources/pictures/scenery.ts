import { land, landCount } from './lands';
import { blend, ink, tones } from './look';
import {
  bush,
  campFire,
  chance,
  cloud,
  flower,
  grass,
  hills,
  hut,
  mountain,
  palm,
  peeping,
  pine,
  sky,
  stone,
  sun,
  totem,
  tree,
  volcano,
} from './nature';
import { type Picture, type Pictures, picture } from './picture';

/** Backgrounds are wider than the screen of 960, so that wide windows are filled too. */
const width = 1400;
const height = 640;

/** Grass and flowers from a height down to the lower edge, sparing a path. */
function meadow(
  seed: number,
  across: number,
  top: number,
  path: readonly [from: number, to: number],
): string {
  const next = chance(seed);
  const colours = ['#ff8fb1', '#fff', '#ffcb3a', '#c79bff'];
  return Array.from({ length: Math.round(across / 22) }, () => [
    next() * across,
    top + next() * (height - top - 10),
  ])
    .filter(([x]) => x < path[0] || x > path[1])
    .sort((a, b) => a[1] - b[1])
    .map(([x, y], i) =>
      i % 5 < 3
        ? grass(x, y, 0.6 + next() * 0.5, '#4f9e35')
        : flower(x, y, 0.7 + next() * 0.4, colours[i % 4]),
    )
    .join('');
}

/** The tribe's valley, where the game begins. What matters stands beside the middle, which panels cover. */
function valley(evening: boolean): string {
  const light = evening
    ? sky(width, height, ['#27306f', '#8a5aa8', '#ffb27a']) + sun(980, 190, 54, '#ffe3a0')
    : sky(width, height, ['#3fa9ec', '#8ad8fa', '#fff3cf']) + sun(980, 150, 54, '#fff3b0');
  const land =
    cloud(190, 110, 1.1) +
    cloud(520, 70, 0.8) +
    cloud(860, 120, 0.7) +
    cloud(1230, 90, 1.2) +
    volcano(1130, 380, 0.95, '#9a8fc4') +
    hills(width, height, 350, 60, 3, ['#a9d8c0', '#8cc9a8']) +
    hills(width, height, 400, 56, 8, ['#a8dc72', '#7cc255']) +
    [440, 480, 530, 610, 668, 716, 905, 950]
      .map((x, i) => pine(x, 414 + ((i * 7) % 18), 0.34 + (i % 3) * 0.07))
      .join('') +
    hills(width, height, 455, 34, 12, ['#b9e56a', '#74bf3c']) +
    hut(330, 478, 0.78) +
    hut(200, 500, 1) +
    tree(70, 520, 1.35) +
    tree(1350, 520, 1.4) +
    palm(1240, 520, 1.15) +
    '<path d="M560 640Q600 560 520 520T620 470Q640 462 700 462T840 640Z" fill="#ecd094" opacity=".85"/>' +
    meadow(5, width, 500, [500, 850]) +
    totem(1115, 540, 0.95) +
    stone(1010, 600, 0.6);
  // Dusk lies on everything but the sky, the fire and those around it.
  const dusk =
    '<filter id="dusk" color-interpolation-filters="sRGB"><feColorMatrix values=".56 0 .06 0 .03 0 .46 .08 0 .02 .06 .06 .7 0 .14 0 0 0 1 0"/></filter>';
  return (
    light +
    (evening ? `${dusk}<g filter="url(#dusk)">${land}</g>` : land) +
    campFire(330, 590, evening ? 1 : 0.72) +
    peeping('fox', 470, 632, 0.95) +
    peeping('panda', 1245, 640, 1.1) +
    peeping('frog', 60, 640, 1) +
    peeping('tiger-face', 950, 646, 0.85) +
    bush(1330, 650, 1.2) +
    bush(210, 654, 0.9)
  );
}

/** A hall of the tribe: wooden walls hung with banners, torches and a wide floor. */
function hall(): string {
  const [wall, wood] = blend('#8d5226', '#5a3118');
  const [floor, boards] = blend('#e0a468', '#a8673a');
  const planks = Array.from(
    { length: 15 },
    (_, i) => `<path d="M${i * 100} 0V380" stroke="#43220f" stroke-width="5" opacity=".5"/>`,
  );
  const joints = Array.from(
    { length: 15 },
    (_, i) =>
      `<path d="M${700 + (i - 7) * 96} 380L${700 + (i - 7) * 190} 640" stroke="#6b3f1f" stroke-width="4" opacity=".45"/>`,
  );
  const banner = (x: number, { light, main, line }: (typeof tones)['red']) =>
    `<path d="M${x - 52} 60H${x + 52}V260L${x} 226L${x - 52} 260Z" fill="${main}" stroke="${line}" stroke-width="6" stroke-linejoin="round"/><path d="M${x - 36} 66V236L${x - 20} 226V66Z" fill="${light}" opacity=".6"/>` +
    `<path d="M${x - 66} 56H${x + 66}" stroke="${ink}" stroke-width="18" stroke-linecap="round"/><path d="M${x - 66} 56H${x + 66}" stroke="#c07c3f" stroke-width="10" stroke-linecap="round"/>`;
  const torch = (x: number) =>
    `<circle cx="${x}" cy="170" r="110" fill="#ffb74a" opacity=".14"/><circle cx="${x}" cy="170" r="66" fill="#ffd76a" opacity=".2"/>` +
    `<path d="M${x - 14} 200H${x + 14}L${x + 7} 290H${x - 7}Z" fill="#a5683a" stroke="${ink}" stroke-width="5"/><path d="M${x - 20} 200Q${x - 34} 160 ${x} 116Q${x + 34} 160 ${x + 20} 200Z" fill="#ff8a3c" stroke="#b3330f" stroke-width="4"/><path d="M${x - 9} 198Q${x - 14} 176 ${x} 152Q${x + 14} 176 ${x + 9} 198Z" fill="#fff0a0"/>`;
  return (
    `${wall}${floor}<path d="M0 0H${width}V380H0Z" fill="${wood}"/>${planks.join('')}` +
    banner(330, tones.red) +
    banner(700, tones.blue) +
    banner(1070, tones.red) +
    torch(515) +
    torch(885) +
    torch(150) +
    torch(1250) +
    `<path d="M0 380H${width}V640H0Z" fill="${boards}"/>${joints.join('')}<path d="M0 366H${width}V388H0Z" fill="#7f4a26" stroke="${ink}" stroke-width="4"/>` +
    '<ellipse cx="700" cy="540" rx="420" ry="70" fill="#d9582f" stroke="#8a2c14" stroke-width="8"/><ellipse cx="700" cy="540" rx="370" ry="54" fill="none" stroke="#ffcb3a" stroke-width="6"/>'
  );
}

/** A map on old leather, on which the radar finds monsters and players. */
function radarMap(): string {
  const [definition, paper] = blend('#f3dca8', '#d9b06c');
  const rings = [90, 180, 270].map(
    (r) =>
      `<circle cx="700" cy="320" r="${r}" fill="none" stroke="#8a552c" stroke-width="4" stroke-dasharray="16 12" opacity=".5"/>`,
  );
  return (
    `${definition}<path d="M0 0H${width}V${height}H0Z" fill="${paper}"/>` +
    '<path d="M120 420Q200 300 330 350T520 300Q600 240 760 290T1010 250Q1160 220 1280 300Q1330 420 1180 470T880 470Q760 560 560 500T290 540Q140 520 120 420Z" fill="#b9d98a" stroke="#7a9a4a" stroke-width="6"/>' +
    '<path d="M300 120Q420 60 520 130T420 210Q300 210 300 120ZM980 110Q1060 60 1150 110T1080 180Q980 180 980 110Z" fill="#b9d98a" stroke="#7a9a4a" stroke-width="6"/>' +
    `<g opacity=".8">${mountain(430, 410, 0.35, '#a98d62')}${mountain(520, 420, 0.28, '#a98d62')}${volcano(1030, 400, 0.32, '#a98d62')}${pine(740, 400, 0.5)}${pine(780, 410, 0.42)}${pine(705, 415, 0.4)}${palm(1130, 430, 0.45)}${hut(620, 470, 0.4)}</g>` +
    `${rings.join('')}<path d="M700 20V620M400 320H1000" stroke="#8a552c" stroke-width="3" opacity=".4"/>` +
    `<path d="M0 0H${width}V${height}H0Z" fill="none" stroke="#6b3f1f" stroke-width="26" opacity=".35"/>`
  );
}

/** The altar's clearing under the stars, before the hill on which the altar stands. */
function altar(): string {
  return (
    land(4, width, height) +
    altarHill(700, 262) +
    '<ellipse cx="700" cy="520" rx="460" ry="86" fill="#24576a" opacity=".55"/>' +
    '<ellipse cx="700" cy="510" rx="440" ry="78" fill="#a9b8b4" stroke="#4d6a70" stroke-width="8"/><ellipse cx="700" cy="504" rx="340" ry="54" fill="none" stroke="#6f8f92" stroke-width="6" stroke-dasharray="40 16"/>' +
    totem(150, 560, 1.1) +
    totem(1250, 560, 1.1)
  );
}

/** Stairs lead up to its top, which lies at this point. */
function altarHill(x: number, y: number): string {
  const [definition, grassy] = blend('#5cc08c', '#2b7f72');
  const stairs = Array.from({ length: 11 }, (_, step) => {
    const half = 62 + 5 * step;
    const top = y + 6 + 17 * step;
    return `<path d="M${x - half} ${top}h${2 * half}v17h${-2 * half}z" fill="#8ea5a4"/><path d="M${x - half} ${top}h${2 * half}v7h${-2 * half}z" fill="#c3d2cb"/>`;
  });
  const side = (sign: number) =>
    `<path d="M${x + sign * 64} ${y + 2}L${x + sign * 122} ${y + 196}" stroke="#4d6a70" stroke-width="9" stroke-linecap="round"/>`;
  return (
    `${definition}<path d="M${x - 196} ${y}Q${x} ${y - 26} ${x + 196} ${y}Q${x + 262} ${y + 120} ${x + 420} ${y + 210}H${x - 420}Q${x - 262} ${y + 120} ${x - 196} ${y}Z" fill="${grassy}" stroke="#1d5560" stroke-width="7" stroke-linejoin="round"/>` +
    `<path d="M${x - 184} ${y + 8}Q${x} ${y - 16} ${x + 184} ${y + 8}" fill="none" stroke="#a5e2a0" stroke-width="7" stroke-linecap="round" opacity=".7"/>` +
    stairs.join('') +
    side(-1) +
    side(1)
  );
}

function background(draw: () => string): Picture {
  return picture(width, height, draw);
}

export function pictures(): Pictures {
  const found: Pictures = {
    'ui/start': background(() => valley(true)),
    'homeScene/ui_beijing_login': background(() => valley(false)),
    'homeScene/home_floor': background(hall),
    'homeScene/home_crawler_scene': background(() => land(0, width, height)),
    'homeScene/ui_icon_beijing_qchw': background(altar),
    'chouGuai/map_chouguai': background(radarMap),
    'Copy/bg_jjc': background(hall),
  };
  for (let i = 0; i < landCount; i++) {
    found[`Copy/zhanchang${i + 1}`] = background(() => land(i, width, height));
    found[`talkBg/land${i + 1}`] = background(() => land(i, width, height));
  }
  return found;
}
