/*
 * Draws the plates and round emblems for the titles of adventures, in tones that tell near from
 * far. Plates are made with stretching and emblems with picture, as only the plates are meant to
 * change their size.
 */
import { blend, ink, sticker, type Tone, tones } from './look';
import { type Pictures, picture, stretching } from './picture';

/** The plate of a title, with a point at its right end. */
function plate({ light, main, dark, line }: Tone): string {
  const [definition, face] = blend(light, main);
  const shape = 'M6 6H262L294 30L262 54H6Z';
  // The dark shape is covered by the lighter face down to 36, which leaves a shaded lower edge. At
  // that height the slanted side has come back from 294 to 286, hence the extra corner.
  return (
    `${definition}<path d="${shape}" fill="${line}" stroke="${line}" stroke-width="8" stroke-linejoin="round"/><path d="${shape}" fill="${dark}"/>` +
    `<path d="M6 6H262L294 30L286 36H6Z" fill="${face}"/><path d="M12 12H258" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".45"/>`
  );
}

function emblem({ light, main, dark, line }: Tone, sign: string): string {
  // The discs move up by 2 as they shrink, so the rim is 2 wide above and 6 below. The sticker, 44
  // wide from 16 14, shares the middle 38 36 of the top disc.
  return (
    `<circle cx="38" cy="40" r="35" fill="${line}"/><circle cx="38" cy="38" r="31" fill="${dark}"/><circle cx="38" cy="36" r="29" fill="${main}"/><path d="M16 30A24 24 0 0 1 38 13" fill="none" stroke="${light}" stroke-width="4" stroke-linecap="round"/>` +
    sticker(sign, 16, 14, 44, ink, 2.5)
  );
}

/** The titles of adventures: near home, and far away. */
export function pictures(): Pictures {
  return {
    'Copy/title/near': stretching(300, 60, 40, 28, () => plate(tones.wood)),
    'Copy/title/far': stretching(300, 60, 40, 28, () => plate(tones.purple)),
    'Copy/title/compass': picture(76, 78, () => emblem(tones.orange, 'compass')),
    'Copy/title/comet': picture(76, 78, () => emblem(tones.blue, 'comet')),
  };
}
