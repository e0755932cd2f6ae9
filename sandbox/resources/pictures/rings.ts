import { type Pictures, picture } from './picture';

/** The ring on the ground below a unit in battle. It is white, to be coloured. */
function ring(): string {
  const ellipse = 'ellipse cx="56" cy="17" rx="50" ry="13"';
  return (
    `<${ellipse} fill="#fff" opacity=".45"/>` +
    `<${ellipse} fill="none" stroke="#444" stroke-width="5" opacity=".5"/>` +
    `<${ellipse} fill="none" stroke="#fff" stroke-width="3"/>`
  );
}

export function pictures(): Pictures {
  return { 'battle/ring': picture(112, 34, ring) };
}
