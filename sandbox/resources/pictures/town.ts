/*
 * Draws the signs that float above the buildings of the town, along with clouds, rays and the
 * ground of buttons and names. Shared shapes such as bubble(), ring(), glyph() and drifting()
 * return finished pictures, while the single pieces return markup that pictures() wraps with a
 * size. That function gathers everything under short names, adds the signs for the ring of buttons
 * and puts the common prefix before all keys at the very end. Outlines mostly come from drawing
 * one shape several times, wide and dark first, so the order of the strings matters.
 */
import { items } from '../../items';
import { blend, box, cream, ink, slab, sticker, type Tone, tones } from './look';
import { type Picture, type Pictures, picture, stretching } from './picture';

/** A round bubble that points down at what it speaks of. Its middle lies 5 above that of the picture. */
function bubble({ light, main, dark, line }: Tone, inside = ''): Picture {
  return picture(84, 94, () => {
    // An open circle of radius 38 around 42, 42 that runs into a tip at 42, 91. The bright face is
    // smaller and sits 2 higher, which leaves the dark rim thicker below than above.
    const shape = 'M42 4A38 38 0 0 1 58 76.5L42 91L26 76.5A38 38 0 0 1 42 4Z';
    const [definition, face] = blend(light, main);
    return (
      definition +
      `<path d="${shape}" fill="${line}" stroke="${line}" stroke-width="5" stroke-linejoin="round"/>` +
      `<path d="${shape}" fill="${dark}"/><circle cx="42" cy="40" r="34" fill="${face}"/>` +
      `<path d="M16 30A28 28 0 0 1 44 13" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".75"/>${inside}`
    );
  });
}

const paper: Tone = { light: '#ffffff', main: '#fdeecb', dark: '#e2bd7d', line: ink };
/**
 * Bubbles for sun, experience and speed use this brighter ground; the others use paper.
 */
const sunny: Tone = { light: '#fffbd2', main: '#ffe27a', dark: '#e6a423', line: '#7a4506' };

/** A ring of which more and more is shown. */
function ring(colour: string, light: string): Picture {
  return picture(84, 84, () => {
    // The strokes share one radius and are laid from wide to narrow, so the ink shows as an edge
    // on both sides. At 37 + 4.5 the widest ends at 41.5, just within the 42 that the picture
    // allows.
    const stroke = (tone: string, wide: number) =>
      `<circle cx="42" cy="42" r="37" fill="none" stroke="${tone}" stroke-width="${wide}"/>`;
    return stroke(ink, 9) + stroke(colour, 5.5) + stroke(light, 1.5);
  });
}

/** A board of planks on two ropes, with room for a sign at its left. */
function signBoard(): string {
  const { light, main, dark, line } = tones.wood;
  // The pointer below the board is drawn first, so that the board hides its upper edge and the two
  // look like one piece.
  const [definition, face] = blend(light, main);
  const nail = (x: number, y: number) => `<circle cx="${x}" cy="${y}" r="3" fill="${line}"/>`;
  return (
    definition +
    '<path d="M95 78L84 62H106Z" fill="#4a2412" stroke="#4a2412" stroke-width="5" stroke-linejoin="round"/><path d="M95 75L87 62H103Z" fill="#8d5226"/>' +
    box(2, 2, 186, 64, 14, `fill="${line}"`) +
    box(5, 5, 180, 58, 11, `fill="${dark}"`) +
    box(5, 5, 180, 53, 11, `fill="${face}"`) +
    `<path d="M10 31H180" stroke="${dark}" stroke-width="2.5" opacity=".7"/><path d="M30 16H66M118 20H150M40 46H84M130 44H162" stroke="${dark}" stroke-width="2" stroke-linecap="round" opacity=".45"/>` +
    `<path d="M14 9H176" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".35"/>` +
    nail(13, 14) +
    nail(177, 14) +
    nail(13, 52) +
    nail(177, 52)
  );
}

/** The ground of a building's name. */
function namePlate(): string {
  // The dark box is 28 high and the light one on it 25, which leaves a strip of 3 at the bottom as
  // the thickness of the plate.
  const { light, dark, line } = tones.parchment;
  return (
    box(0, 1, 140, 33, 12, `fill="${ink}"`) +
    box(2.5, 3, 135, 28, 10, `fill="${dark}"`) +
    box(2.5, 3, 135, 25, 10, `fill="${light}"`) +
    `<path d="M12 5.5H128" stroke="#fff" stroke-width="2" stroke-linecap="round"/><path d="M10 28H130" stroke="${line}" stroke-width="1.5" opacity=".5"/>`
  );
}

/** Mist before a building that nobody can enter yet, chained up. */
function lockedVeil(): string {
  const puffs = [
    [34, 92, 30],
    [70, 74, 34],
    [112, 66, 38],
    [152, 80, 34],
    [180, 96, 26],
    [98, 98, 34],
    [140, 102, 28],
    [56, 102, 26],
  ] as const;
  // The circles carry no fill of their own and take it from the group around them, so one string
  // serves for the bluish shadow and for the white mist.
  const mist = puffs.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('');
  // Drawn twice for an outline, 8 wide in ink and 3.5 in grey. The turn stands after the move and
  // therefore goes around the link's own middle.
  const link = (x: number, y: number, turn: number) =>
    `<rect x="-11" y="-6" width="22" height="12" rx="6" fill="none" stroke="${ink}" stroke-width="8" transform="translate(${x} ${y}) rotate(${turn})"/><rect x="-11" y="-6" width="22" height="12" rx="6" fill="none" stroke="#b9c3d6" stroke-width="3.5" transform="translate(${x} ${y}) rotate(${turn})"/>`;
  // Two strands run inwards from 40 and 162 and sink by 5 per link, mirrored around 101, the
  // middle of the lock. Their last links end up behind the lock, which is painted later.
  const chain = [0, 1, 2, 3].map(
    (i) => link(40 + i * 16, 58 + i * 5, 18) + link(162 - i * 16, 58 + i * 5, -18),
  );
  // The body of the lock names its gradient by an id spelled out of the two colours. If the
  // colours passed to blend change, that id has to change with them.
  return (
    `<g fill="#8ba5c4" opacity=".45" transform="translate(2 6)">${mist}</g><g fill="#f2f7ff" opacity=".86">${mist}</g>${chain.join('')}` +
    `<path d="M82 70V56A19 19 0 0 1 120 56V70" fill="none" stroke="${ink}" stroke-width="15"/><path d="M82 70V56A19 19 0 0 1 120 56V70" fill="none" stroke="#d5dcea" stroke-width="8"/>` +
    `${blend('#ffe27a', '#f0a01e')[0]}<rect x="70" y="66" width="62" height="50" rx="12" fill="url(#blend-ffe27a-f0a01e)" stroke="${ink}" stroke-width="5"/><path d="M78 74H124" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".7"/>` +
    `<circle cx="101" cy="88" r="7" fill="${ink}"/><path d="M98 90H104L106 104H96Z" fill="${ink}"/>`
  );
}

/** The frame in which the head of a conqueror hangs: a shield with horns. */
function hostFrame(): string {
  const { light, main, dark, line } = tones.red;
  const [definition, face] = blend(light, dark);
  // One horn for both sides: the transform mirrors it within the picture's width of 76. Both come
  // before the shield, which covers their roots.
  const horn = `<path d="M14 26Q-2 22 3 3Q12 12 26 14Z" fill="${cream}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`;
  return (
    `${definition}${horn}<g transform="translate(76 0) scale(-1 1)">${horn}</g>` +
    `<path d="M8 14H68V50Q66 70 38 81Q10 70 8 50Z" fill="${line}" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
    `<path d="M12 18H64V50Q62 66 38 76Q14 66 12 50Z" fill="${face}" stroke="${main}" stroke-width="3"/>`
  );
}

/** Signs in cream with a line around them, for wooden buttons. */
function glyph(draw: (pen: string) => string): Picture {
  return picture(56, 56, () => {
    // Gives the attributes for one pass of drawing. Every shape in a sign has to include the pen,
    // as it would otherwise lack both its colour and its outline.
    const pen = (colour: string, wide: number) =>
      `fill="${colour}" stroke="${colour}" stroke-width="${wide}" stroke-linejoin="round" stroke-linecap="round"`;
    // The same sign twice, in ink with a stroke of 9 and then in cream with one of 2, which leaves
    // an edge of 3.5 all around.
    return draw(pen(ink, 9)) + draw(pen(cream, 2));
  });
}

/**
 * Built while the module loads, which works because glyph() is a hoisted declaration. The keys are
 * bare names here and get their prefixes in pictures().
 */
const ringSigns: Pictures = {
  info: glyph(
    (pen) => `<circle cx="28" cy="13" r="5" ${pen}/><path d="M21 25H31V43H36V46H20V43H25V29H21Z" ${pen}/>`,
  ),
  upgrade: glyph(
    (pen) => `<path d="M28 8L46 25H37V32H19V25H10Z" ${pen}/><path d="M19 39H37V46H19Z" ${pen}/>`,
  ),
  garrison: glyph((pen) => `<path d="M28 8Q36 14 46 14V27Q45 41 28 49Q11 41 10 27V14Q20 14 28 8Z" ${pen}/>`),
  enter: glyph(
    (pen) =>
      `<path d="M30 9H45V47H30V41H39V15H30Z" ${pen}/><path d="M10 23H22V15L34 28L22 41V33H10Z" ${pen}/>`,
  ),
};

/** Clouds that drift over the town, each of its own shape. */
function drifting(humps: readonly (readonly [x: number, y: number, radius: number])[]): Picture {
  return picture(200, 90, () => {
    // The bar with round ends gives the cloud a flat bottom at y 82; humps should end above that,
    // as those given below do at 74 at most.
    const body = `${humps.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`).join('')}<rect x="16" y="52" width="168" height="30" rx="15"/>`;
    const [definition, light] = blend('#ffffff', '#dcefff');
    // One body in three layers: a shadow 4 lower, plain white, and a smaller tinted copy inside
    // it. Being smaller, that copy leaves a white rim.
    return `${definition}<g fill="#a9cbe8" opacity=".55" transform="translate(0 4)">${body}</g><g fill="#fff">${body}</g><g fill="${light}" opacity=".6" transform="translate(12 14) scale(.88)">${body}</g>`;
  });
}

/** Rays of light that turn behind what is new. */
function rays(): string {
  // A wedge with its point in the middle of the picture and 90 wide at the edge, about 20 degrees.
  // Twelve of them stand 30 degrees apart, so gaps of about 10 remain.
  const ray = (turn: number) => `<path d="M260 260L215 0H305Z" transform="rotate(${turn} 260 260)"/>`;
  const all = Array.from({ length: 12 }, (_, index) => ray(30 * index)).join('');
  // The gradient is measured in the units of the drawing and not by the box of a wedge, so it is
  // centred on the point where the rays meet. It fades to nothing at 260, which hides the straight
  // outer ends.
  return (
    '<radialGradient id="rays" gradientUnits="userSpaceOnUse" cx="260" cy="260" r="260"><stop stop-color="#fff6c2" stop-opacity=".95"/>' +
    `<stop offset=".45" stop-color="#ffe27a" stop-opacity=".6"/><stop offset="1" stop-color="#ffc93a" stop-opacity="0"/></radialGradient><g fill="url(#rays)">${all}</g>`
  );
}

/** What the town shows above its buildings and over its valley. */
export function pictures(): Pictures {
  // Takes the sign from the item itself, so a bubble shows what the item shows elsewhere. An
  // unknown id or an item without a motif falls back to a package instead of failing.
  const goods = (id: number) => sticker(items.get(id)?.motif ?? 'package', 18, 15, 48);
  const mark = (motif: string) => sticker(motif, 18, 15, 48);
  const found: Pictures = {
    bubble: bubble(paper),
    collect_sun: bubble(sunny, goods(10004)),
    collect_wood: bubble(paper, goods(10014)),
    collect_stone: bubble(paper, goods(10015)),
    collect_exp: bubble(sunny, mark('glowing-star')),
    collect_track: ring('#8d5226', '#6b3a18'),
    collect_ring: ring('#6fd02c', '#d4ff8a'),
    idle_research: bubble(paper, sticker('alembic', 12, 20, 44) + sticker('zzz', 44, 10, 26, ink, 2)),
    help_friend: bubble(paper, mark('handshake')),
    speed_friend: bubble(sunny, mark('rocket')),
    sign: stretching(190, 80, 40, 24, signBoard),
    hammer: picture(56, 56, () => sticker('hammer-and-wrench', 4, 4, 47)),
    flask: picture(56, 56, () => sticker('alembic', 4, 4, 47)),
    name: stretching(140, 35, 14, 12, namePlate),
    locked: picture(210, 132, lockedVeil),
    rays: picture(520, 520, rays),
    host: picture(76, 84, hostFrame),
    'ring/button': picture(84, 84, () => slab(84, 84, 40, tones.wood)),
    cloud1: drifting([
      [52, 48, 26],
      [92, 36, 32],
      [136, 46, 27],
    ]),
    cloud2: drifting([
      [46, 54, 20],
      [76, 42, 26],
      [118, 34, 31],
      [154, 52, 22],
    ]),
    cloud3: drifting([
      [70, 46, 28],
      [122, 50, 24],
    ]),
  };
  // Must run before the prefix is added below: info becomes ring/info here and home/ring/info in
  // the result. An entry with the same name would be replaced.
  for (const [name, sign] of Object.entries(ringSigns)) found[`ring/${name}`] = sign;
  return Object.fromEntries(Object.entries(found).map(([name, one]) => [`home/${name}`, one]));
}
