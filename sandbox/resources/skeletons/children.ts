/*
 * Draws the two children as separate parts (head, body, arm, foot) that turn on their pivots. A
 * call of `child` picks a palette from the id and hands it to one function for each part. The view
 * changes the head alone, while body, arm and foot take a flag that chooses between dress and fur.
 * Each part comes back as a cut-out whose SVG is put together when its `draw` is called. Within a
 * drawing the order of the strings is the order of the layers.
 */
import { cutOut, outlined } from './cut-outs';
import type { Drawing } from './rig';

/** The colours of a child of the tribe, chosen so that skin, hair and clothes never run together. */
interface Palette {
  skin: string;
  /**
   * Darkens the skin under the jaw and along the arm, and colours the nose.
   */
  shade: string;
  blush: string;
  hair: string;
  hairLight: string;
  /**
   * Used for the brows.
   */
  hairDark: string;
  cloth: string;
  clothLight: string;
  /**
   * Used for the spots on the fur, the shaded side of the dress and the seam of the boots.
   */
  clothDark: string;
  /**
   * Headband, belt and wristband of the boy, but the fur hem of the girl's dress.
   */
  trim: string;
}

/**
 * In the side view the face looks to the right.
 */
type View = 'front' | 'side';

const ink = '#4a2412';

const boy: Palette = {
  skin: '#ffd2a6',
  shade: '#f2ae7c',
  blush: '#ff9d7a',
  hair: '#7a4122',
  hairLight: '#a8622f',
  hairDark: '#55290f',
  cloth: '#ffa72b',
  clothLight: '#ffc95a',
  clothDark: '#a8500f',
  trim: '#e8432f',
};

const girl: Palette = {
  skin: '#ffdcb8',
  shade: '#f5b78e',
  blush: '#ff9a90',
  hair: '#e2562a',
  hairLight: '#ff8a4a',
  hairDark: '#a5330f',
  cloth: '#2fb9a8',
  clothLight: '#7fe6d2',
  clothDark: '#127a72',
  trim: '#fff3d6',
};

/** The monsters' eyes, a little larger, with a spark. */
function eye(x: number, y: number, wide = 1): string {
  // The factor `wide` narrows the eye and draws its sparks closer to the middle, but leaves height
  // and sparks their size. At 0.82 the half width falls from 5.4 to about 4.4.
  return (
    `<ellipse cx="${x}" cy="${y}" rx="${5.4 * wide}" ry="7.2" fill="#2b1a1c"/>` +
    `<circle cx="${x + 1.6 * wide}" cy="${y - 2.8}" r="2.2" fill="#fff"/><circle cx="${x - 1.8 * wide}" cy="${y + 3}" r="1" fill="#fff" opacity=".7"/>`
  );
}

/** Eyes, brows, nose and mouth. From the side they lie further to the right. */
function face({ shade, blush, hairDark }: Palette, view: View, lashes: boolean): string {
  // Places of left eye, right eye and the middle line for nose and mouth, then the width of the
  // right eye. From the side that eye is the far one, so it, its cheek and its brow are drawn
  // narrower.
  const [left, right, middle, wide] = view === 'front' ? [44, 76, 60, 1] : [66, 92, 81, 0.82];
  // The number `side` is -1 or 1 and mirrors the strokes, so they point away from the nose. For
  // the left eye at 44 the upper lash runs from 41, 64 to 35, 60.
  const lash = (x: number, side: number) =>
    `<path d="M${x + 3 * side} 64q${4 * side}-1 ${6 * side}-4M${x + 4 * side} 68q${3 * side} 0 ${5 * side}-2" stroke="#2b1a1c" stroke-width="2" stroke-linecap="round" fill="none"/>`;
  // From the side only the near eye, the left one, gets lashes.
  return (
    `<ellipse cx="${left - 7}" cy="83" rx="7" ry="4.5" fill="${blush}" opacity=".65"/><ellipse cx="${right + 7 * wide}" cy="83" rx="${7 * wide}" ry="4.5" fill="${blush}" opacity=".65"/>` +
    eye(left, 70) +
    eye(right, 70, wide) +
    (lashes ? lash(left, -1) + (view === 'front' ? lash(right, 1) : '') : '') +
    `<path d="M${left - 6} 57q6-6 12-1M${right - 6 * wide} 56q${6 * wide}-5 ${12 * wide} 1" stroke="${hairDark}" stroke-width="3" stroke-linecap="round" fill="none"/>` +
    `<ellipse cx="${middle}" cy="79" rx="3.4" ry="2.4" fill="${shade}"/>` +
    `<path d="M${middle - 9} 85q9 3 18 0q-1 10-9 10t-9-10z" fill="#a3283a" stroke="#6b1522" stroke-width="1.8" stroke-linejoin="round"/>`
  );
}

/**
 * Ears belong to the skull only from the front. From the side the hair would cover the ear, so
 * each head draws its own after the hair.
 */
function skull({ skin, shade }: Palette, view: View): string {
  const ear = (x: number) => `<ellipse cx="${x}" cy="72" rx="8" ry="9.5" fill="${skin}"/>`;
  const round = 'M60 28C84 28 101 46 101 68S84 104 60 104 19 90 19 68 36 28 60 28z';
  const profile =
    'M60 28C86 28 102 44 102 64C107 70 107 76 102 79C99 96 82 104 62 104C36 104 20 90 20 68S36 28 60 28z';
  // The shade under the jaw sets its stroke to none because the callers pass the skull through
  // `outlined`, whose stroke it would otherwise inherit.
  return (
    (view === 'front' ? ear(18) + ear(102) : '') +
    `<path fill="${skin}" d="${view === 'front' ? round : profile}"/>` +
    `<g stroke="none"><path d="M24 84Q36 104 60 104T98 82Q84 97 60 97T24 84z" fill="${shade}" opacity=".55"/></g>`
  );
}

function boyHead(view: View): Drawing {
  const { hair, hairLight, trim, skin, shade } = boy;
  // The drawing is moved down by 6, so the pivot at y 114 is 108 in its own measures, 4 below the
  // chin at 104. The girl's pivot lies at the same height without a shift.
  return cutOut(122, 122, [61, 114], () => {
    const front = view === 'front';
    const tuft = '<path d="M46 26Q38 10 26 8Q42 2 54 12Q56 2 68 1Q64 8 68 14Q78 6 88 10Q78 14 76 24z"/>';
    const cap = front
      ? '<path d="M14 72C6 38 30 12 60 12S114 38 106 72L98 66Q99 54 92 46L84 56L76 45L64 57L54 44L44 57L34 46Q22 54 22 66z"/>'
      : '<path d="M22 92C4 80 4 12 60 12C92 12 108 34 104 58L97 46L90 56L80 44L70 57L60 48Q54 60 56 74Q44 64 40 74Q38 88 42 98Q30 100 22 92z"/>';
    const band = front
      ? '<path d="M15 50Q60 24 105 50L103 39Q60 14 17 39z"/>'
      : '<path d="M11 56Q60 22 104 48L100 36Q58 14 14 44z"/>';
    const feather = front
      ? '<path d="M97 38Q104 10 122 4Q122 26 106 44z" transform="translate(-4 0)"/>'
      : '<path d="M20 44Q3 30 5 7Q24 14 30 38z"/>';
    const shine = front
      ? '<path d="M30 30Q42 18 58 17Q44 24 38 30zM72 15Q84 18 90 26Q80 22 72 15z"/>'
      : '<path d="M26 30Q40 18 58 17Q44 24 36 32z"/>';
    const ear = front
      ? ''
      : `<ellipse cx="47" cy="76" rx="9" ry="10.5" fill="${skin}" stroke="${ink}" stroke-width="2.5"/><path d="M44 72q6 2 4 9" stroke="${shade}" stroke-width="3" fill="none" stroke-linecap="round"/>`;
    // The feather lies behind the head. The tuft is drawn with the skull and again with the cap:
    // first it shares the outline of the head, then it joins the hair that falls over the face.
    // Band and ear must follow the hair, or it would hide them.
    const drawn =
      outlined(`<g fill="#fff8e6">${feather}</g>`, ink) +
      outlined(`${skull(boy, view)}<g fill="${hair}">${tuft}</g>`, ink) +
      face(boy, view, false) +
      outlined(`<g fill="${hair}">${cap}${tuft}</g>`, ink) +
      `<g fill="${hairLight}">${shine}</g><path d="M46 26Q42 14 34 10Q46 10 52 20z" fill="${hairLight}"/>` +
      outlined(`<g fill="${trim}">${band}</g>`, ink) +
      `<path d="${front ? 'M19 43Q60 20 101 43' : 'M16 47Q58 19 100 41'}" stroke="#ffd75e" stroke-width="2.5" stroke-dasharray="5 5" fill="none"/>` +
      ear;
    // The tuft begins at y 1, and its outline of 2.5 would be cut off at the upper edge without
    // this shift.
    return `<g transform="translate(0 6)">${drawn}</g>`;
  });
}

function girlHead(view: View): Drawing {
  const { hair, hairLight, skin, shade } = girl;
  // Wider than the boy's head because the pigtails stick out on both sides. The whole drawing
  // moves right by 20, so the pivot at x 80 is still the middle of the face, 60.
  return cutOut(160, 116, [80, 108], () => {
    const front = view === 'front';
    // One pigtail, mirrored by scale(-1 1) for the left side. It grows from x 16 or 104, close to
    // where the ties sit.
    const tail = (side: number) =>
      `<path transform="translate(${60 + 44 * side} 58) scale(${side} 1)" d="M-2-4Q12-20 22-6Q32 16 16 42Q14 34 9 33Q-4 20-2-4z"/>`;
    const cap = front
      ? '<path d="M14 74C4 38 28 10 60 10S116 38 106 74Q100 66 99 56Q86 50 76 34Q60 50 30 52Q22 60 21 68z"/>'
      : '<path d="M24 94C2 82 4 10 60 10C92 10 108 34 104 58Q92 52 86 38Q76 56 58 56Q52 64 54 74Q42 66 39 76Q38 88 42 98Q30 100 24 94z"/>';
    const shine = front
      ? '<path d="M28 36Q40 18 62 17Q46 26 38 40z"/>'
      : '<path d="M24 38Q36 18 58 17Q42 26 34 42z"/>';
    const tie = (x: number, y: number) =>
      `<circle cx="${x}" cy="${y}" r="5.5" fill="#ffd23c" stroke="${ink}" stroke-width="2.5"/>`;
    // Five petals, 72 degrees apart, share one outline; the yellow centre covers the place where
    // they meet.
    const flower = (x: number, y: number) =>
      `<g transform="translate(${x} ${y})">${outlined(Array.from({ length: 5 }, (_, i) => `<circle cx="0" cy="-7.5" r="5.5" fill="#ff6f9c" transform="rotate(${i * 72})"/>`).join(''), ink)}<circle r="4.5" fill="#ffe14a"/></g>`;
    const ear = front
      ? ''
      : `<ellipse cx="47" cy="77" rx="8.5" ry="10" fill="${skin}" stroke="${ink}" stroke-width="2.5"/><path d="M44 73q6 2 4 8" stroke="${shade}" stroke-width="3" fill="none" stroke-linecap="round"/>`;
    // The pigtails lie behind the skull and the cap over the face. Ties and flower come last, on
    // top of the hair. From the side only the pigtail at the back of the head is seen.
    return `<g transform="translate(20 0)">${
      outlined(`<g fill="${hair}">${front ? tail(-1) + tail(1) : tail(-1)}</g>`, ink) +
      outlined(skull(girl, view), ink) +
      face(girl, view, true) +
      outlined(`<g fill="${hair}">${cap}</g>`, ink) +
      `<g fill="${hairLight}">${shine}</g>` +
      (front ? tie(17, 60) + tie(103, 60) + flower(88, 28) : ear + tie(17, 64) + flower(46, 30))
    }</g>`;
  });
}

/** Body and clothes in one: a fur that hangs from one shoulder, or a dress with a hem of fur. */
function torso({ skin, cloth, clothLight, clothDark, trim }: Palette, dress: boolean): Drawing {
  return cutOut(74, 62, [37, 56], () => {
    // The skin lies under both kinds of clothes and shows wherever they leave it bare.
    const chest = `<path fill="${skin}" d="M37 4C52 4 60 16 61 28H13C14 16 22 4 37 4z"/>`;
    if (dress) {
      const skirt = `<path fill="${cloth}" d="M24 10Q37 18 50 10Q56 18 58 28Q66 42 68 52Q37 64 6 52Q8 42 16 28Q18 18 24 10z"/>`;
      const hem = `<path fill="${trim}" d="M6 47Q37 59 68 47Q73 53 68 57Q62 62 56 58Q50 63 44 60Q37 64 30 60Q24 63 18 58Q12 62 6 57Q1 53 6 47z"/>`;
      // The hem is outlined by itself and comes last, so it covers the lower edge of the skirt.
      // The belt is one line drawn twice, 9 wide in ink and 4.5 in yellow, which leaves an edge of
      // 2.25 on each side.
      return (
        outlined(chest + skirt, ink) +
        `<path fill="${clothLight}" d="M22 18Q20 32 12 46Q18 48 22 49Q27 32 27 15z" opacity=".8"/>` +
        `<path d="M17 31Q37 39 57 31" stroke="${ink}" stroke-width="9" fill="none"/><path d="M17 31Q37 39 57 31" stroke="#ffd23c" stroke-width="4.5" fill="none"/>` +
        `<path fill="${clothDark}" opacity=".35" d="M54 18Q60 34 66 50L54 54Q56 34 50 14z"/>` +
        outlined(hem, ink)
      );
    }
    const fur = `<path fill="${cloth}" d="M13 24C15 12 24 5 31 5C38 14 48 20 60 22C63 32 66 42 67 50L58 58L50 53L42 60L34 53L25 60L18 53L8 56C6 46 9 34 13 24z"/>`;
    // Each spot is a single arc that ends 0.1 beside its start and takes the long way round, which
    // gives an almost full ellipse. With both ends in the same place SVG would draw nothing.
    return (
      outlined(chest + fur, ink) +
      `<path fill="${clothLight}" d="M18 20Q12 34 12 50L18 47Q18 30 26 12z" opacity=".75"/>` +
      `<path fill="${clothDark}" d="M24 24a4 3 20 1 0 .1 0M39 27a4 3 0 1 0 .1 0M54 31a3.5 3 0 1 0 .1 0M31 40a4 3 0 1 0 .1 0M49 44a4 3 0 1 0 .1 0M18 44a2.5 2 0 1 0 .1 0"/>` +
      `<path d="M11 35Q38 43 64 35" stroke="${ink}" stroke-width="9" fill="none" stroke-linecap="round"/><path d="M11 35Q38 43 64 35" stroke="${trim}" stroke-width="4.5" fill="none" stroke-linecap="round"/>`
    );
  });
}

/**
 * The pivot is the centre of the round shoulder, so the shoulder keeps its place when the arm
 * turns. A dress adds a short sleeve, the fur a band around the wrist.
 */
function arm({ skin, shade, cloth, trim }: Palette, dress: boolean): Drawing {
  return cutOut(28, 44, [14, 10], () =>
    outlined(`<path fill="${skin}" d="M8 10a6 6 0 0 1 12 0l1 17a8.5 8.5 0 1 1-14 0z"/>`, ink).concat(
      `<path fill="${shade}" opacity=".5" d="M8 10l-1 17a8.5 8.5 0 0 0 4 12Q8 32 11 8z"/>`,
      dress
        ? outlined(`<path fill="${cloth}" d="M6 15Q4 4 14 4T22 15Q14 19 6 15z"/>`, ink)
        : `<path d="M7.5 23.5h13" stroke="${ink}" stroke-width="8"/><path d="M7 23.5h14" stroke="${trim}" stroke-width="4"/>`,
    ),
  );
}

/**
 * The pivot is on the sole, left of the middle and below the shaft, because the toe points to the
 * right.
 */
function boot({ clothDark }: Palette, dress: boolean): Drawing {
  const leather = dress ? '#b9713f' : '#8a4b26';
  return cutOut(36, 26, [15, 22], () =>
    outlined(`<path fill="${leather}" d="M5 22C4 14 5 8 6 5H20C20 10 30 10 32 22z"/>`, ink).concat(
      outlined('<path fill="#fff3d6" d="M4 4Q13 8 22 4V9Q13 13 4 9z"/>', ink),
      `<path d="M6 19H30" stroke="${clothDark}" stroke-width="2" opacity=".5"/>`,
    ),
  );
}

/** The parts of the children that players can be. */
export function child(id: number, view: View): Record<'head' | 'body' | 'arm' | 'foot', Drawing> {
  // Id 2 is the girl; every other id gives the boy.
  const isGirl = id === 2;
  const palette = isGirl ? girl : boy;
  return {
    head: isGirl ? girlHead(view) : boyHead(view),
    body: torso(palette, isGirl),
    arm: arm(palette, isGirl),
    foot: boot(palette, isGirl),
  };
}
