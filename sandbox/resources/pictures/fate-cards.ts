import { blend, box, ink, sticker, tones } from './look';
import { type Pictures, picture } from './picture';

export const cardSize = [264, 356] as const;
const [width, height] = cardSize;

const night = { light: '#7d5bd0', main: '#4b3596', dark: '#2b1c63' };

function frame(fill: string): string {
  const [definition, rim] = blend(tones.gold.light, tones.gold.dark);
  return (
    definition +
    box(4, 8, width - 8, height - 10, 24, 'fill="#2b1206" opacity=".3"') +
    box(2, 2, width - 4, height - 8, 24, `fill="${ink}"`) +
    box(6, 6, width - 12, height - 16, 20, `fill="${rim}"`) +
    box(15, 15, width - 30, height - 34, 13, `fill="${fill}" stroke="${tones.gold.line}" stroke-width="3"`)
  );
}

/** The side that all fate cards have in common: a tower among the stars. */
export function cardBack(): string {
  const [definition, sky] = blend(night.light, night.dark);
  const star = (x: number, y: number, size: number) =>
    `<path d="M0-13Q2-2 13 0Q2 2 0 13Q-2 2-13 0Q-2-2 0-13Z" transform="translate(${x} ${y}) scale(${size})" fill="#fff0a0"/>`;
  const stars = [
    [50, 60, 0.9],
    [212, 84, 0.8],
    [66, 286, 0.8],
    [206, 290, 1],
    [132, 44, 0.6],
    [44, 176, 0.6],
    [222, 190, 0.6],
  ] as const;
  return (
    definition +
    frame(sky) +
    `<circle cx="132" cy="174" r="82" fill="#fff0a0" opacity=".14"/><circle cx="132" cy="174" r="78" fill="none" stroke="${tones.gold.main}" stroke-width="4" stroke-dasharray="3 9" stroke-linecap="round"/>` +
    stars.map(([x, y, size]) => star(x, y, size)).join('') +
    sticker('tokyo-tower', 82, 118, 100, '#1b1145', 3.5)
  );
}

/** The side with the task, under a sign of the sky. */
export function cardFace(sign: string): string {
  const [definition, paper] = blend(tones.parchment.light, tones.parchment.main);
  const [dusk, sky] = blend(night.light, '#f2a56a');
  return (
    definition +
    dusk +
    frame(paper) +
    `<path d="M28 15H236A13 13 0 0 1 249 28V150Q132 186 15 150V28A13 13 0 0 1 28 15Z" fill="${sky}" stroke="${tones.gold.line}" stroke-width="3"/>` +
    `<path d="M17 150Q132 186 247 150" fill="none" stroke="${tones.gold.main}" stroke-width="5"/>` +
    `<g opacity=".9">${sticker(sign, 22, 22, 44, ink, 2.5)}</g>`
  );
}

export function pictures(): Pictures {
  return { 'events/card_back': picture(width, height, cardBack) };
}
