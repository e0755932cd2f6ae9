import { ink } from './look';
import { grass, mushroom, placed, type Shades, stone, tree } from './nature';
import { type Pictures, picture } from './picture';

// The mines of the war map, as its panels show them.

export function pictures(): Pictures {
  return {
    'tileMap/mine_wood': mine(tree(44, 92, 0.52) + log(84, 108) + log(112, 108) + log(98, 84) + axe(58, 112)),
    'tileMap/mine_stone': mine(
      stone(52, 90, 0.95) +
        stone(100, 98, 0.75, ['#f1ece2', '#c2bbb0', '#8a8177']) +
        stone(72, 112, 0.5) +
        pick(94, 70),
    ),
    'tileMap/mine_sunflower': mine(
      sunflower(40, 108, 0.82) +
        sunflower(106, 108, 0.9) +
        sunflower(73, 114, 1.05) +
        grass(56, 118, 0.6) +
        grass(94, 118, 0.6),
    ),
    'tileMap/mine_spores': mine(
      mushroom(98, 104, 0.72, ['#fff1fb', '#d98be0', '#9a4fb0']) +
        mushroom(56, 112, 0.9, ['#f3f9ff', '#7fb4f2', '#4a78c4']) +
        [
          [26, 34],
          [58, 14],
          [84, 30],
          [114, 20],
          [124, 48],
        ]
          .map(([x, y], at) => spore(x!, y!, 3 + (at % 3)))
          .join(''),
    ),
  };
}

function mine(things: string): Pictures[string] {
  return picture(
    144,
    130,
    () => `<ellipse cx="72" cy="108" rx="66" ry="18" fill="#6b4a22" opacity=".28"/>${things}`,
  );
}

const line = `stroke="${ink}" stroke-width="4" stroke-linejoin="round"`;

/** The end of a trunk. */
function log(x: number, y: number): string {
  return placed(
    x,
    y,
    1,
    `<circle r="14" fill="#e9b877" ${line}/><circle r="8" fill="none" stroke="#b77d45" stroke-width="3"/><circle r="2.5" fill="#b77d45"/>`,
  );
}

function axe(x: number, y: number): string {
  return placed(
    x,
    y,
    1,
    `<g transform="rotate(24)"><path d="M-3 2V-50H3V2Z" fill="#a5683a" ${line}/><path d="M3-50Q22-56 24-38Q22-28 3-34Z" fill="#dfe8ee" ${line}/></g>`,
  );
}

function pick(x: number, y: number): string {
  return placed(
    x,
    y,
    1,
    `<g transform="rotate(28)"><path d="M-4 26V-36H4V26Z" fill="#a5683a" ${line}/><path d="M-36-18Q0-58 36-18Q0-32-36-18Z" fill="#dfe8ee" ${line}/></g>`,
  );
}

function sunflower(x: number, y: number, size: number): string {
  const [light, main, dark]: Shades = ['#ffd94a', '#f7a91f', '#7a4a22'];
  const petals = Array.from({ length: 10 }, (_, at) => at * 36)
    .map((turn) => `<path d="M0-12Q9-24 0-32Q-9-24 0-12Z" transform="rotate(${turn})"/>`)
    .join('');
  return placed(
    x,
    y,
    size,
    `<path d="M0 0Q5-26 0-56" fill="none" stroke="#3f9130" stroke-width="6"/><path d="M2-18Q22-36 30-20Q18-8 2-18ZM0-28Q-20-44-28-28Q-16-16 0-28Z" fill="#63b535"/>` +
      `<g transform="translate(0 -62)"><g fill="${light}" stroke="${main}" stroke-width="2.5">${petals}</g><circle r="14" fill="${dark}"/><circle cx="-4" cy="-4" r="5" fill="#a5683a"/></g>`,
  );
}

function spore(x: number, y: number, radius: number): string {
  return `<circle cx="${x}" cy="${y}" r="${radius * 2.2}" fill="#ffe9a0" opacity=".35"/><circle cx="${x}" cy="${y}" r="${radius}" fill="#fff6cf"/>`;
}
