import { slab, sticker, type ToneName, tones } from './look';
import { type Pictures, picture } from './picture';

/** The dish of a radar on a plate in its colour. */
function radar(tone: ToneName) {
  return picture(150, 100, () => slab(150, 100, 30, tones[tone]) + sticker('satellite-antenna', 41, 8, 68));
}

/** What the older monster draw shows. */
export function pictures(): Pictures {
  return {
    'chouGuai/leida1': radar('green'),
    'chouGuai/leida2': radar('orange'),
    'chouGuai/leida3': radar('blue'),
    'chouGuai/siyecao': picture(72, 72, () => sticker('four-leaf-clover', 4, 4, 62)),
  };
}
