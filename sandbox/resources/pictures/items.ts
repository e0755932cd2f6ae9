import { items, pictureOf } from '../../items';
import { blend, ink, sticker, type ToneName, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

/** The signs of the totem sets, by their number. */
const totemSigns =
  'fire droplet maple-leaf high-voltage snowflake wing paw-prints eye shield crescent-moon spiral-shell feather'.split(
    ' ',
  );

export function icon(motif: string): Picture {
  return picture(80, 80, () => sticker(motif, 7, 6, 66));
}

/** A coin with a small drawing struck into it. */
function coin(name: ToneName, motif: string): Picture {
  return picture(80, 80, () => {
    const { light, main, dark, line } = tones[name];
    const [definition, face] = blend(light, main);
    return (
      `${definition}<circle cx="40" cy="41" r="36" fill="${line}"/><circle cx="40" cy="42" r="32" fill="${dark}"/>` +
      `<circle cx="40" cy="38.5" r="31" fill="${face}"/><circle cx="40" cy="38.5" r="24.5" fill="${main}" stroke="${dark}" stroke-width="3"/>` +
      sticker(motif, 23, 21, 34, line, 2)
    );
  });
}

/** A round stone with the sign of a totem set. */
function totem(sign: string): Picture {
  return picture(80, 80, () => {
    const [definition, face] = blend('#efe6d8', '#b9aa97');
    return (
      `${definition}<path d="M24 5H56L75 24V56L56 75H24L5 56V24Z" fill="${face}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
      '<path d="M27 12H53L68 27V53L53 68H27L12 53V27Z" fill="#8b7a68" stroke="#6d5d4c" stroke-width="2" stroke-linejoin="round"/>' +
      sticker(sign, 20, 20, 40, ink, 2)
    );
  });
}

/** The wedge of the totem ring that a totem fits, in the tone of its quality. */
function wedge(location: number, quality: ToneName): Picture {
  return picture(90, 90, () => {
    const { light, main, dark, line } = tones[quality];
    const [definition, face] = blend(light, main);
    return (
      `${definition}<g transform="rotate(${(location - 1) * 60} 45 45) translate(6 8) scale(.86)">` +
      `<path d="M12 16L78 16L62 72L28 72Z" fill="${line}" stroke="${line}" stroke-width="12" stroke-linejoin="round"/>` +
      `<path d="M12 16L78 16L62 72L28 72Z" fill="${face}" stroke="${dark}" stroke-width="4" stroke-linejoin="round"/></g>`
    );
  });
}

const qualities: ToneName[] = ['grey', 'green', 'blue', 'purple', 'orange'];

function totems(): Pictures {
  const found: Pictures = {};
  totemSigns.forEach((sign, i) => {
    found[`tutengIcon/tuteng${String(i + 1).padStart(2, '0')}`] = totem(sign);
  });
  // Offerings, which only other totems use.
  ['rock', 'gem-stone', 'crystal-ball', 'sparkles'].forEach((sign, i) => {
    found[`tutengIcon/tuteng${96 + i}`] = totem(sign);
  });
  for (let location = 1; location <= 6; location++) {
    qualities.forEach((quality, i) => {
      found[`tutengIcon/tutengdi_${location}${i ? `_${i}` : ''}`] = wedge(location, quality);
    });
  }
  return found;
}

export function itemPictures(): Pictures {
  return {
    ...Object.fromEntries([...items.values()].map((item) => [pictureOf(item), icon(item.motif)])),
    ...totems(),
    'goods/ui_10003_': icon('glowing-star'),
    'goods/ui_10018': coin('gold', 'shield'),
    'goods/ui_10020': coin('blue', 'dagger'),
    'goods/ui_sucai_huobi': icon('gem-stone'),
    'goods/ui_sucai_power': icon('meat-on-bone'),
    'goods/ui_sucai_xdl': icon('hiking-boot'),
  };
}
