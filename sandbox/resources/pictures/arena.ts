import { ink, sticker } from './look';
import { type Pictures, picture } from './picture';

const sign = (name: string, size: number) => picture(size, size, () => sticker(name, 4, 3, size - 8, ink, 3));

export function pictures(): Pictures {
  return {
    'arena/power': sign('crossed-swords', 48),
    'arena/streak': sign('fire', 72),
    'arena/crown': sign('crown', 110),
    'arena/blade': sign('dagger', 180),
    'arena/legions': sign('shield', 180),
  };
}
