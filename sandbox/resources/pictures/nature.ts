import { blend, ink, sticker } from './look';

/** Light, colour and shade of a thing. */
export type Shades = readonly [light: string, main: string, dark: string];

// What landscapes are made of. Things stand on the point given; size 1 suits the foreground.

/** Numbers from 0 to 1 that look random and are the same each time. */
export function chance(seed: number): () => number {
  let state = seed * 7919 + 17;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

/** A drawing whose own origin is the point that it stands on. */
export function placed(x: number, y: number, size: number, body: string): string {
  return `<g transform="translate(${Math.round(x)} ${Math.round(y)}) scale(${size})">${body}</g>`;
}

/** A sky through its colours, from the top down to the horizon. */
export function sky(width: number, height: number, colours: readonly string[]): string {
  const stops = colours.map(
    (colour, i) => `<stop offset="${i / (colours.length - 1)}" stop-color="${colour}"/>`,
  );
  return (
    `<linearGradient id="sky" x2="0" y2="1">${stops.join('')}</linearGradient>` +
    `<path d="M0 0H${width}V${height * 0.7}H0Z" fill="url(#sky)"/>`
  );
}

/** The sun or the moon in its glow. */
export function sun(x: number, y: number, radius: number, colour: string): string {
  const rings = [3.2, 2.2, 1.5].map(
    (by) => `<circle cx="${x}" cy="${y}" r="${radius * by}" fill="${colour}" opacity=".16"/>`,
  );
  return `${rings.join('')}<circle cx="${x}" cy="${y}" r="${radius}" fill="${colour}"/>`;
}

export function cloud(x: number, y: number, size: number, colour = '#fff', opacity = 0.9): string {
  const body =
    `<path d="M-62 20A22 22 0 1 1-58-23.6A34 34 0 0 1 4-36A30 30 0 0 1 52-15.9A18 18 0 1 1 54 20Z" fill="${colour}" opacity="${opacity}"/>` +
    `<path d="M-62 20A22 22 0 0 1-83.4 3Q-40 14 0 6T71.9 3A18 18 0 0 1 54 20Z" fill="#7fa6c9" opacity=".16"/>`;
  return placed(x, y, size, body);
}

/** A ridge of soft hills across the picture, with light along its top. */
export function hills(
  width: number,
  height: number,
  top: number,
  swing: number,
  seed: number,
  [light, dark]: readonly [string, string],
): string {
  const next = chance(seed);
  const step = 175;
  let ridge = `M-${step} ${top}`;
  let up = 1;
  for (let x = 0; x <= width + step; x += step) {
    const y = top + up * swing * (0.4 + next() * 0.6);
    ridge += `Q${x - step / 2} ${y} ${x} ${top + (next() - 0.5) * swing * 0.4}`;
    up = -up;
  }
  const [definition, fill] = blend(light, dark);
  return (
    `${definition}<path d="${ridge}V${height}H-${step}Z" fill="${fill}"/>` +
    `<path d="${ridge}" fill="none" stroke="#fff" stroke-width="5" opacity=".22"/>`
  );
}

export function mountain(x: number, y: number, size: number, colour: string, cap = '#fff'): string {
  return placed(
    x,
    y,
    size,
    `<path d="M-210 0L-70-190Q-50-214-30-190L10-140L50-178Q66-190 80-174L220 0Z" fill="${colour}"/>` +
      `<path d="M-50-206Q-40-204-30-190L10-140L-10-100L60 0H-60L-40-90L-60-130Z" fill="#000" opacity=".08"/>` +
      `<path d="M-98-152L-70-190Q-50-214-30-190L-4-158L-22-140L-40-156L-58-134L-76-154Z" fill="${cap}" opacity=".85"/>`,
  );
}

export function volcano(x: number, y: number, size: number, colour: string): string {
  return placed(
    x,
    y,
    size,
    cloud(30, -250, 0.76, '#fff', 0.5) +
      cloud(-14, -232, 0.5, '#fff', 0.6) +
      `<path d="M-230 0Q-110-60-58-196H58Q110-60 230 0Z" fill="${colour}"/>` +
      `<path d="M10-196H58Q110-60 230 0H70Q40-80 10-196Z" fill="#000" opacity=".1"/>` +
      '<path d="M-58-196H58L66-172Q52-150 42-166T20-150Q8-176-4-160T-20-112Q-32-120-34-156T-54-168Q-64-160-66-176Z" fill="#ff8a3c"/>' +
      '<ellipse cx="0" cy="-196" rx="58" ry="9" fill="#ffd45a"/>',
  );
}

/** A leafy tree: crown in shade, crown, and light on it. */
export function tree(
  x: number,
  y: number,
  size: number,
  [light, main, dark]: Shades = ['#a6dd4f', '#63b535', '#3c8a2b'],
): string {
  const crown =
    'M-58-70A34 34 0 0 1-50-126A42 42 0 0 1 18-156A38 38 0 0 1 62-104A32 32 0 0 1 52-52Q0-30-58-70Z';
  return placed(
    x,
    y,
    size,
    `<ellipse cx="0" cy="0" rx="56" ry="9" fill="#000" opacity=".14"/>` +
      `<path d="M-13 2Q-6-30-9-70H11Q8-30 16 2Q0 8-13 2Z" fill="#8a552c"/><path d="M2 4Q5-30 4-70H11Q8-30 16 2Z" fill="#5f3718"/>` +
      `<path d="${crown}" fill="${dark}"/><path d="${crown}" fill="${main}" transform="translate(-3 -9) scale(.95)"/>` +
      `<path d="M-46-96A30 30 0 0 1-34-126A38 38 0 0 1 12-146Q-18-128-20-106T-46-96Z" fill="${light}"/>`,
  );
}

export function pine(
  x: number,
  y: number,
  size: number,
  [light, main, dark]: Shades = ['#8ccf6a', '#3f9a4f', '#256e41'],
): string {
  const tier = (top: number, half: number, bottom: number) =>
    `<path d="M0 ${top}L${half} ${bottom}Q0 ${bottom + 16}-${half} ${bottom}Z" fill="${dark}"/><path d="M0 ${top}L${half * 0.4} ${bottom + 5}Q${-half * 0.4} ${bottom + 10}-${half} ${bottom}Z" fill="${main}"/><path d="M0 ${top}L${-half * 0.55} ${bottom - 6}L-${half} ${bottom}Z" fill="${light}"/>`;
  return placed(
    x,
    y,
    size,
    '<ellipse cx="0" cy="0" rx="40" ry="7" fill="#000" opacity=".14"/><path d="M-8 2V-40H8V2Z" fill="#7a4a26"/>' +
      tier(-110, 56, -26) +
      tier(-146, 44, -68) +
      tier(-176, 32, -108),
  );
}

export function palm(x: number, y: number, size: number): string {
  const leaf = (turn: number, long = 1) =>
    `<path d="M0 0Q34-34 84-8Q96 2 98 18Q60-8 0 6Z" transform="rotate(${turn}) scale(${long} 1)" fill="#4fae3c" stroke="#2f7d2c" stroke-width="3" stroke-linejoin="round"/>`;
  return placed(
    x,
    y,
    size,
    '<ellipse cx="0" cy="0" rx="44" ry="7" fill="#000" opacity=".14"/>' +
      '<path d="M-12 2Q-2-70 24-140L38-134Q16-66 12 2Z" fill="#b77d45" stroke="#7a4a22" stroke-width="3"/>' +
      '<path d="M-8-26H10M-4-54L15-50M2-82L21-77M11-108L28-102" stroke="#7a4a22" stroke-width="3"/>' +
      `<g transform="translate(31 -138)">${leaf(200, 0.9)}${leaf(160, 0.9)}${leaf(-60, 0.8)}${leaf(-20)}${leaf(25)}<g transform="scale(-1 1)">${leaf(-20)}${leaf(28)}</g></g>` +
      '<circle cx="26" cy="-128" r="9" fill="#7a4a22"/><circle cx="42" cy="-126" r="9" fill="#8f5a2c"/>',
  );
}

export function bush(
  x: number,
  y: number,
  size: number,
  [light, main, dark]: Shades = ['#a6dd4f', '#5aae34', '#2f7d2c'],
): string {
  const shape = 'M-74 4A26 26 0 0 1-62-38A32 32 0 0 1-14-58A32 32 0 0 1 42-46A28 28 0 0 1 74 4Q0 14-74 4Z';
  return placed(
    x,
    y,
    size,
    `<path d="${shape}" fill="${dark}" stroke="${dark}" stroke-width="7" stroke-linejoin="round"/><path d="${shape}" fill="${main}"/>` +
      `<path d="M-62-22A24 24 0 0 1-54-36A30 30 0 0 1-14-52Q-40-36-40-18T-62-22ZM8-40A28 28 0 0 1 38-42Q22-34 20-24T8-40Z" fill="${light}"/>`,
  );
}

export function grass(x: number, y: number, size: number, colour = '#3f9130'): string {
  return placed(
    x,
    y,
    size,
    `<path d="M-16 0Q-16-14-26-22Q-10-18-8-6Q-8-22-2-34Q4-20 2-6Q8-20 20-24Q12-12 12 0Z" fill="${colour}"/>`,
  );
}

export function flower(x: number, y: number, size: number, colour: string): string {
  const petals = [0, 72, 144, 216, 288].map(
    (turn) => `<circle cx="0" cy="-7" r="6" transform="rotate(${turn} 0 0)" fill="${colour}"/>`,
  );
  return placed(
    x,
    y,
    size,
    `<path d="M0 0V18" stroke="#3f9130" stroke-width="4"/>${petals.join('')}<circle r="4.5" fill="#ffe27a"/>`,
  );
}

export function stone(
  x: number,
  y: number,
  size: number,
  [light, main, dark]: Shades = ['#d9d4cb', '#a9a196', '#756c61'],
): string {
  return placed(
    x,
    y,
    size,
    `<path d="M-50 4L-42-28L-14-46L26-40L50-14L48 4Q0 14-50 4Z" fill="${main}" stroke="${dark}" stroke-width="4" stroke-linejoin="round"/>` +
      `<path d="M-42-28L-14-46L26-40L4-24L-20-20Z" fill="${light}"/><path d="M4-24L26-40L50-14L48 4Q30 8 14 8Z" fill="${dark}" opacity=".35"/>`,
  );
}

/** Without the bright colours of those that fight. */
export function mushroom(x: number, y: number, size: number, [light, main, dark]: Shades): string {
  return placed(
    x,
    y,
    size,
    '<ellipse cx="0" cy="1" rx="40" ry="7" fill="#000" opacity=".14"/>' +
      `<path d="M-15 2Q-8-26-11-52H11Q8-26 15 2Q0 8-15 2Z" fill="${light}"/><path d="M3 4Q6-24 4-52H11Q8-26 15 2Z" fill="${main}"/>` +
      `<path d="M-58-48Q-54-108 0-110T58-48Q0-32-58-48Z" fill="${dark}"/><path d="M-54-54Q-50-104-4-106T44-60Q-4-46-54-54Z" fill="${main}"/>` +
      `<g fill="${light}" opacity=".8"><ellipse cx="-24" cy="-78" rx="9" ry="12" transform="rotate(28 -24 -78)"/><ellipse cx="12" cy="-86" rx="12" ry="9"/><circle cx="30" cy="-62" r="6"/></g>`,
  );
}

export function cactus(x: number, y: number, size: number, [light, main, dark]: Shades): string {
  const arms = 'M0 2V-92M-30-62V-44Q-30-34-16-34H0M30-76V-56Q30-46 16-46H0';
  const stroke = (width: number, colour: string, shift = 0) =>
    `<path d="${arms}" transform="translate(${shift})" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;
  return placed(
    x,
    y,
    size,
    `<ellipse cx="0" cy="5" rx="34" ry="6" fill="#000" opacity=".14"/>${stroke(22, dark)}${stroke(15, main, -2)}${stroke(3, light, -5)}`,
  );
}

/** A hut of the tribe: poles, hides and a roof of straw. */
export function hut(x: number, y: number, size: number): string {
  return placed(
    x,
    y,
    size,
    '<ellipse cx="0" cy="2" rx="120" ry="14" fill="#000" opacity=".16"/>' +
      `<path d="M-78 0L-66-82H66L78 0Q0 12-78 0Z" fill="#c98d56" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>` +
      '<path d="M30-80H66L78 0Q58 4 40 5Z" fill="#9a6234"/>' +
      `<path d="M-24 6V-36A24 26 0 0 1 24-36V6Q0 8-24 6Z" fill="#4a2412" stroke="${ink}" stroke-width="5"/>` +
      '<path d="M-24-34Q0-14 24-34V-44A24 26 0 0 0-24-44Z" fill="#d9582f"/>' +
      `<path d="M-112-66Q-50-110-14-178H14Q50-110 112-66L92-56L80-64L62-50L44-62L24-46L2-60L-20-46L-42-60L-62-50L-80-64L-94-56Z" fill="#eebf5c" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>` +
      '<path d="M14-178Q50-110 112-66L92-56L80-64L62-50L44-62L36-54Q34-120 2-178Z" fill="#c98d2f"/>' +
      '<path d="M-70-78Q-40-108-20-146M-34-72Q-20-100-8-140" stroke="#fbe39a" stroke-width="5" stroke-linecap="round" fill="none"/>' +
      `<path d="M-18-172L16-200M18-172L-16-200" stroke="${ink}" stroke-width="13" stroke-linecap="round"/><path d="M-18-172L16-200M18-172L-16-200" stroke="#b77d45" stroke-width="6" stroke-linecap="round"/>`,
  );
}

/** A totem pole of three carved faces with wings. */
export function totem(x: number, y: number, size: number): string {
  const face = (top: number, colour: string, shade: string, mouth: string) =>
    `<path d="M-34 ${top}H34V${top + 62}H-34Z" fill="${colour}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/><path d="M14 ${top + 2}H32V${top + 60}H14Z" fill="${shade}"/>` +
    `<circle cx="-14" cy="${top + 22}" r="9" fill="#fff8e6" stroke="${ink}" stroke-width="4"/><circle cx="14" cy="${top + 22}" r="9" fill="#fff8e6" stroke="${ink}" stroke-width="4"/><circle cx="-12" cy="${top + 23}" r="3.5" fill="${ink}"/><circle cx="12" cy="${top + 23}" r="3.5" fill="${ink}"/>` +
    `<path d="${mouth}" transform="translate(0 ${top + 44})" fill="#fff8e6" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`;
  const wing = `<path d="M30-152L112-184Q108-156 90-148Q96-138 78-132Q80-122 30-116Z" fill="#3fa7f0" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/><path d="M40-144L96-166M40-132L84-142" stroke="#8edcff" stroke-width="5" stroke-linecap="round"/>`;
  return placed(
    x,
    y,
    size,
    `<ellipse cx="0" cy="2" rx="62" ry="11" fill="#000" opacity=".16"/>${wing}<g transform="scale(-1 1)">${wing}</g>` +
      face(-62, '#c98d56', '#9a6234', 'M-18-6H18V8H-18ZM-6-6V8M6-6V8') +
      face(-124, '#e8663c', '#b83f1f', 'M-16-4Q0 16 16-4Z') +
      face(-186, '#6cc52f', '#3f8f1d', 'M-12-6L0 10L12-6Z') +
      `<path d="M-38-186L-26-222L-10-198L0-230L10-198L26-222L38-186Z" fill="#ffcb3a" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`,
  );
}

export function campFire(x: number, y: number, size: number): string {
  const log = (turn: number) =>
    `<g transform="rotate(${turn})"><path d="M-52-9H52V9H-52Z" fill="#a5683a" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/><circle cx="52" cy="0" r="9" fill="#e3a565" stroke="${ink}" stroke-width="4"/></g>`;
  return placed(
    x,
    y,
    size,
    '<circle cx="0" cy="-40" r="150" fill="#ffb74a" opacity=".12"/><circle cx="0" cy="-40" r="96" fill="#ffd76a" opacity=".18"/><ellipse cx="0" cy="4" rx="90" ry="16" fill="#000" opacity=".16"/>' +
      `<path d="M-40-8Q-58-50-22-78Q-20-58-8-56Q-18-96 14-124Q12-94 30-78Q38-84 36-98Q62-60 42-8Q0 8-40-8Z" fill="#ff6a2b" stroke="#b3330f" stroke-width="5" stroke-linejoin="round"/>` +
      '<path d="M-24-8Q-34-36-12-54Q-6-40 4-42Q0-66 14-82Q14-58 26-44Q34-22 24-8Q0 2-24-8Z" fill="#ffb52e"/><path d="M-10-8Q-14-26 4-40Q16-22 12-8Z" fill="#fff0a0"/>' +
      log(14) +
      log(-14),
  );
}

/** A monster of which only the upper part shows behind a bush. */
export function peeping(name: string, x: number, y: number, size: number, mirrored = false): string {
  const drawing = sticker(name, -50, -140, 100, ink, 3.5);
  return placed(
    x,
    y,
    size,
    `${mirrored ? `<g transform="scale(-1 1)">${drawing}</g>` : drawing}${bush(0, 6, 0.95)}`,
  );
}
