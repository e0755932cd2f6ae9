import { blend, box, ink, sticker, tones } from './look';
import { chance } from './nature';
import { type Pictures, picture, stretching } from './picture';

const { wood, bark, rope, green, gold } = tones;

/** A slice of a trunk with its bark, on which a sign of the menu lies. */
function slice(size: number, leaves: boolean): string {
  const [middle, radius] = [size / 2, size / 2 - 5];
  const next = chance(size);
  const edge = Array.from({ length: 30 }, (_, i) => {
    const angle = (2 * Math.PI * i) / 30;
    const r = radius - next() * size * 0.015;
    return `${(middle + r * Math.cos(angle)).toFixed(1)} ${(middle - 1 + r * Math.sin(angle)).toFixed(1)}`;
  });
  const shape = `M${edge.join('L')}Z`;
  const [definition, face] = blend('#f7cf93', '#dba05c');
  const rings = [0.66, 0.47, 0.28].map(
    (share, i) =>
      `<ellipse cx="${middle + i}" cy="${middle - 2}" rx="${radius * share}" ry="${radius * share * 0.97}" fill="none" stroke="#b9773c" stroke-width="2" stroke-dasharray="${30 + i * 8} 5" opacity=".55"/>`,
  );
  const leaf = (x: number, y: number, turn: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 110})"><path d="M0 0C4-12 16-16 30-10C26 4 12 10 0 0Z" fill="${green.main}" stroke="${green.line}" stroke-width="2.5" stroke-linejoin="round"/><path d="M3-1Q14-7 25-8" stroke="${green.light}" stroke-width="2" stroke-linecap="round" fill="none"/></g>`;
  return (
    definition +
    `<path d="${shape}" transform="translate(0 4)" fill="#2b1206" opacity=".3" stroke="#2b1206" stroke-width="4" stroke-linejoin="round"/>` +
    `<path d="${shape}" fill="${bark.main}" stroke="${ink}" stroke-width="6" stroke-linejoin="round"/><path d="${shape}" fill="${bark.main}" stroke="${bark.light}" stroke-width="2" stroke-linejoin="round"/>` +
    `<circle cx="${middle}" cy="${middle - 2}" r="${radius * 0.84}" fill="${face}"/>${rings.join('')}` +
    `<path d="M${middle - radius * 0.62} ${middle - radius * 0.42}A${radius * 0.76} ${radius * 0.76} 0 0 1 ${middle + radius * 0.1} ${middle - radius * 0.76}" fill="none" stroke="#fff" stroke-width="${size * 0.04}" stroke-linecap="round" opacity=".55"/>` +
    (leaves ? leaf(size * 0.3, size * 0.84, 215) + leaf(size * 0.3, size * 0.83, 165) : '')
  );
}

/** The long board at the lower edge of the screen, bound with rope at its ends. */
function shelf(): string {
  const [definition, face] = blend(wood.light, wood.dark);
  const bind = (x: number) =>
    [0, 9]
      .map(
        (by) =>
          `<path d="M${x + by} 8V78" stroke="${rope.line}" stroke-width="9" stroke-linecap="round"/><path d="M${x + by} 9V77" stroke="${rope.main}" stroke-width="5" stroke-linecap="round"/><path d="M${x + by - 1} 12V72" stroke="${rope.light}" stroke-width="1.5" stroke-linecap="round"/>`,
      )
      .join('');
  return (
    definition +
    box(2, 16, 196, 66, 18, 'fill="#2b1206" opacity=".3"') +
    box(2, 11, 196, 64, 18, `fill="${ink}"`) +
    box(5, 14, 190, 58, 15, `fill="${wood.dark}"`) +
    box(5, 14, 190, 52, 15, `fill="${face}"`) +
    `<path d="M12 38H188" stroke="${wood.dark}" stroke-width="3" opacity=".6"/><path d="M16 19H184" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".4"/>` +
    bind(22) +
    bind(169)
  );
}

/** The board that slides in from the right edge; its right side lies beyond the screen. */
function drawer(): string {
  const [definition, face] = blend('#8a552c', '#6b3d1d');
  return (
    definition +
    box(2, 2, 116, 116, 22, `fill="${ink}"`) +
    box(5, 5, 110, 110, 19, `fill="${wood.light}"`) +
    box(8, 8, 104, 105, 16, `fill="${wood.main}"`) +
    box(14, 14, 92, 92, 11, `fill="${ink}"`) +
    box(16, 16, 88, 88, 10, `fill="${face}"`)
  );
}

/** The knob by which the drawer is pulled; the arrow on it turns round. */
function handle(): string {
  const [definition, face] = blend(wood.light, wood.main, true);
  return (
    definition +
    `<path d="M44 3H20Q3 3 3 22V62Q3 81 20 81H44Z" fill="${face}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`
  );
}

function arrow(): string {
  const line = (color: string, width: number) =>
    `<path d="M18 8L6 22L18 36" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
  return line(ink, 11) + line('#fff8e6', 5.5);
}

/** The board of the story: a scroll, and room for words on dark wood. Gold frames a chapter that is done. */
function story(isDone: boolean): string {
  const { light, dark } = isDone ? gold : wood;
  const [definition, face] = blend('#6b3d1d', '#4a2812');
  return (
    definition +
    box(2, 6, 250, 56, 20, 'fill="#2b1206" opacity=".3"') +
    box(2, 2, 250, 56, 20, `fill="${ink}"`) +
    box(5, 5, 244, 50, 17, `fill="${dark}"`) +
    box(5, 5, 244, 46, 17, `fill="${light}"`) +
    box(10, 10, 234, 39, 12, `fill="${face}"`) +
    `<circle cx="32" cy="31" r="29" fill="${ink}"/><circle cx="32" cy="31" r="26" fill="${dark}"/><circle cx="32" cy="29" r="25" fill="${light}"/>` +
    sticker(isDone ? 'trophy' : 'scroll', 12, 9, 40, ink, 2.5)
  );
}

/** What the buttons of the main menu lie on. */
export function pictures(): Pictures {
  return {
    'home/menu/plate': picture(92, 92, () => slice(92, false)),
    'home/menu/plate_big': picture(124, 124, () => slice(124, true)),
    'home/menu/shelf': stretching(200, 86, 50, 20, shelf),
    'home/menu/drawer': stretching(120, 120, 30, 30, drawer),
    'home/menu/handle': picture(44, 84, handle),
    'home/menu/arrow': picture(24, 44, arrow),
    'home/menu/story': picture(254, 64, () => story(false)),
    'home/menu/story_done': picture(254, 64, () => story(true)),
    // The sign of new features, which stands at the side of the screen.
    'home/menu/new': picture(92, 92, () => slice(92, false) + sticker('wrapped-gift', 20, 16, 52)),
  };
}
