import { legionTechs } from '../../tables/GroupTecData';
import { blend, box, ink, sticker, type Tone, tones } from './look';
import { type Picture, type Pictures, picture } from './picture';

const grounds: Record<number, Tone> = { 1: tones.red, 2: tones.green, 3: tones.purple };

/** A banner of cloth on a golden rim, in the colour of the tech's category. */
function banner(drawing: string, { light, main, dark, line }: Tone): Picture {
  return picture(100, 100, () => {
    const [definition, cloth] = blend(light, dark);
    return (
      definition +
      box(2, 4, 96, 94, 26, 'fill="#2b1206" opacity=".3"') +
      box(2, 1, 96, 94, 26, `fill="${ink}"`) +
      box(5, 4, 90, 88, 23, `fill="${tones.gold.main}"`) +
      box(5, 4, 90, 84, 23, `fill="${tones.gold.light}"`) +
      box(11, 10, 78, 76, 18, `fill="${line}"`) +
      box(13, 12, 74, 72, 16, `fill="${cloth}"`) +
      `<circle cx="50" cy="48" r="29" fill="${main}" opacity=".75"/>` +
      sticker(drawing, 23, 20, 55, ink, 2.5)
    );
  });
}

export function pictures(): Pictures {
  return Object.fromEntries(
    legionTechs.map(({ id, category, drawing }) => [
      `keji/ui_keji_100${id}`,
      banner(drawing, grounds[category]!),
    ]),
  );
}
