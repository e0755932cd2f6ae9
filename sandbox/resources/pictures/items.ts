import { items, pictureOf } from '../../items';
import { totems } from '../../tables/TotemData';
import { blend, ink, sticker, type Tone, type ToneName, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

/** The signs of the totem sets, by their number, and of the offerings. */
const setSigns: Record<number, string> = {
  1: 'fire',
  2: 'droplet',
  3: 'maple-leaf',
  4: 'high-voltage',
  5: 'snowflake',
  6: 'wind-face',
  7: 'paw-prints',
  8: 'eye',
  96: 'rock',
  97: 'large-blue-diamond',
  98: 'crystal-ball',
  99: 'sparkles',
};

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

/** A carved stone with the sign of a totem set, its rim in the tone of its quality. */
function totem(sign: string, { light, main, line }: Tone): Picture {
  return picture(80, 80, () => {
    const [definition, face] = blend(light, main);
    return (
      `${definition}<path d="M24 5H56L75 24V56L56 75H24L5 56V24Z" fill="${face}" stroke="${line}" stroke-width="4" stroke-linejoin="round"/>` +
      '<path d="M27 12H53L68 27V53L53 68H27L12 53V27Z" fill="#8b7a68" stroke="#6d5d4c" stroke-width="2" stroke-linejoin="round"/>' +
      sticker(sign, 20, 20, 40, ink, 2)
    );
  });
}

/**
 * A totem as a piece of the totem ring. Screens turn it to its place there, so its sign is drawn turned back and
 * ends upright.
 */
function ringPiece(sign: string, place: number, { light, main, dark, line }: Tone): Picture {
  return picture(80, 80, () => {
    const [definition, face] = blend(light, main);
    return (
      `${definition}<path d="M8 13H72L57 69H23Z" fill="${line}" stroke="${line}" stroke-width="12" stroke-linejoin="round"/>` +
      `<path d="M8 13H72L57 69H23Z" fill="${face}" stroke="${dark}" stroke-width="5" stroke-linejoin="round"/>` +
      `<g transform="rotate(${-60 * (place - 1)} 40 38)">${sticker(sign, 18, 16, 44, line, 2.5)}</g>`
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

function totemPictures(): Pictures {
  const found: Pictures = {};
  for (const [set, sign] of Object.entries(setSigns)) {
    found[`tutengIcon/tuteng${set.padStart(2, '0')}`] = totem(sign, tones.parchment);
  }
  for (const { id, set, quality, place } of totems) {
    found[`wztotem/tut${id}`] = ringPiece(setSigns[set], place, tones[qualities[quality - 1]]);
  }
  for (let location = 1; location <= 6; location++) {
    qualities.forEach((quality, i) => {
      found[`tutengIcon/tutengdi_${location}${i ? `_${i}` : ''}`] = wedge(location, quality);
    });
  }
  return found;
}

export function pictures(): Pictures {
  return {
    ...Object.fromEntries([...items.values()].map((item) => [pictureOf(item), icon(item.motif)])),
    ...totemPictures(),
    'goods/ui_10003_': icon('glowing-star'),
    'goods/ui_10018': coin('gold', 'shield'),
    'goods/ui_10020': coin('blue', 'dagger'),
    'goods/ui_sucai_huobi': icon('gem-stone'),
    'goods/ui_sucai_power': icon('meat-on-bone'),
    'goods/ui_sucai_xdl': icon('hiking-boot'),
  };
}
