/*
 * Builds landmark pictures as strings of SVG markup. Each exported function draws around its own
 * origin, where y 0 is the ground and up is negative, and hands the finished markup to `placed`
 * together with the point and size it was given. Within a picture the shapes are painted in the
 * order they are written, so what stands in front must come later in the string. `line` supplies
 * the outline attributes and `shadow` the dark patch on the ground that many of the pictures start
 * with.
 */
import { blend, ink } from './look';
import { placed, type Shades } from './nature';

// What stands out in the lands of the stage map. Everything stands on the point given, and is some 200 high.

const line = (width = 5) => `stroke="${ink}" stroke-width="${width}" stroke-linejoin="round"`;
/**
 * Takes half the width, not the whole: `shadow(76)` is 152 wide and 19 high in all. It must come
 * first in the markup, or it would darken the feet of the landmark.
 */
const shadow = (half: number) =>
  `<ellipse cx="0" cy="2" rx="${half}" ry="${half / 8}" fill="#000" opacity=".16"/>`;

/** A mill whose sails stand still in the evening air. */
export function windmill(x: number, y: number, size: number): string {
  // One sail, drawn upright from the origin and then turned about it. It therefore only works
  // inside a group that has been moved to the hub.
  const sail = (turn: number) =>
    `<g transform="rotate(${turn})"><path d="M-4 0V-98H4V0Z" fill="#8d5226" ${line(4)}/><path d="M4-24H28V-92H4Z" fill="#fff8e6" ${line(4)}/><path d="M4-46H28M4-69H28" ${line(2.5)}/></g>`;
  // The four turns lie 90 degrees apart, tilted by 18. `map` also passes an index to `sail`, which
  // ignores it, so a second parameter there would silently receive that index. The yellow hub
  // comes last to cover the place where the sails meet.
  return placed(
    x,
    y,
    size,
    `${shadow(76)}<path d="M-56 0L-36-128H36L56 0Q0 12-56 0Z" fill="#f4e3bf" ${line()}/><path d="M14-128H36L56 0Q40 5 26 6Z" fill="#d9bd88"/>` +
      `<path d="M-46-122Q-34-176 0-184Q34-176 46-122Z" fill="#e0523a" ${line()}/><path d="M12-124Q14-160 4-182Q34-174 44-124Z" fill="#b4361f"/>` +
      `<path d="M-15 6V-34A15 17 0 0 1 15-34V6Z" fill="#6b3a1c" ${line()}/><circle cx="0" cy="-84" r="11" fill="#8fd4f5" ${line(4)}/>` +
      `<g transform="translate(0 -138)">${[18, 108, 198, 288].map(sail).join('')}<circle r="9" fill="#ffcb3a" ${line(4)}/></g>`,
  );
}

/** A tree so old that somebody lives in it. */
export function treeHouse(x: number, y: number, size: number): string {
  // Painted twice, dark and then lighter. The second copy is shrunk to .93 and then moved by -6
  // and -12, so the right edge goes from 118 to about 104 but the left only from -118 to about
  // -116: the dark rim shows mostly at the right and below.
  const crown =
    'M-118-108A46 46 0 0 1-96-178A58 58 0 0 1-10-222A56 56 0 0 1 84-190A48 48 0 0 1 118-108Q0-70-118-108Z';
  // The trunk goes up to -112 and the crown hangs down to about -89 in the middle, so the crown
  // has to follow the trunk to hide its flat top. The window comes after both, and its bars end
  // exactly on its circle of radius 13.
  return placed(
    x,
    y,
    size,
    `${shadow(92)}<path d="M-74 4Q-36-30-40-112H40Q36-30 74 4Q40 10 26-6Q0 16-26-6Q-40 10-74 4Z" fill="#9a6234" ${line()}/><path d="M14-112H40Q36-30 74 4Q44 8 30-8Q16-50 14-112Z" fill="#6f4222"/>` +
      `<path d="${crown}" fill="#2f7d2c" ${line()}/><path d="${crown}" transform="translate(-6 -12) scale(.93)" fill="#55a936"/><path d="M-92-150A40 40 0 0 1-66-186A54 54 0 0 1 0-210Q-40-180-48-150T-92-150Z" fill="#93d24d"/>` +
      `<path d="M-17 6V-36A17 19 0 0 1 17-36V6Q0 10-17 6Z" fill="#5a2e14" ${line()}/><circle cx="9" cy="-16" r="3" fill="#ffcb3a"/><circle cx="-2" cy="-78" r="13" fill="#ffe27a" ${line(4)}/><path d="M-15-78H11M-2-91V-65" ${line(3)}/>`,
  );
}

/** Table mountains with a gate that the wind has made. */
export function archRock(x: number, y: number, size: number, [light, main, dark]: Shades): string {
  // Both parts belong in the markup: the definition is written once, and the face is used as a
  // fill.
  const [definition, face] = blend(light, main);
  // The gate is part of the outline, not a shape painted on top: from 62 the path climbs to -94
  // and comes down at -54. The land behind shows through it.
  const shape = 'M-132 4L-120-118L-92-164H96L122-112L134 4H62Q66-90 2-94T-54 4Z';
  // The dark side repeats the curve `Q66-90 2-94` of the outline, so the two must be changed
  // together or the shade leaves the edge of the gate.
  return placed(
    x,
    y,
    size,
    `${definition}${shadow(130)}<path d="${shape}" fill="${face}" ${line()}/><path d="M62 4Q66-90 2-94Q60-120 92-60L134 4Z" fill="${dark}" opacity=".55"/>` +
      `<path d="M-118-104H-40M-116-70H-62M30-124H112M84-84H124" stroke="${dark}" stroke-width="7" stroke-linecap="round" opacity=".6"/><path d="M-88-158H88" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".45"/>`,
  );
}

/** A ship that will not sail again. */
export function wreck(x: number, y: number, size: number): string {
  // Mast, sail and hull share one group that leans 9 degrees to the left. The mast comes before
  // the hull, which hides its foot. The sand stays outside the group, so it lies level, and comes
  // last, so the hull seems sunk in it.
  return placed(
    x,
    y,
    size,
    `${shadow(112)}<g transform="rotate(-9)"><path d="M-6-40V-190H6V-40Z" fill="#8d5226" ${line(4)}/><path d="M8-184Q92-150 74-78L50-92L34-72L8-80Z" fill="#fff8e6" ${line()}/><path d="M8-150Q54-138 62-108" stroke="#d6452c" stroke-width="11" fill="none"/>` +
      `<path d="M-112-62Q-60-40 0-42T108-74Q104-16 66 6H-70Q-106-14-112-62Z" fill="#b87440" ${line()}/><path d="M-108-40Q-50-18 0-20T104-50M-96-18Q-40 0 0-2T88-26" stroke="#7f4a26" stroke-width="5" fill="none"/>` +
      `<path d="M-50-16l22-6l6 20l-20 4Z" fill="#4a2412"/></g><path d="M-120 6Q-70-10-20 2T80 0T126 8Q0 20-120 6Z" fill="#f3d68f"/>`,
  );
}

/** Water that falls from a rock into a pool. */
export function waterfall(x: number, y: number, size: number): string {
  // The colours of the water are fixed here, so callers cannot tint it as they can the arch.
  const [definition, water] = blend('#e9fbff', '#5cc3ee');
  // The pool and its foam come last and cover the straight lower end of the fall. The foam reaches
  // 62 to each side where the water is at most 50. The pool goes down to 28 below the point given.
  return placed(
    x,
    y,
    size,
    `${definition}<path d="M-128 0Q-128-120-84-176Q0-214 88-170Q128-110 130 0Z" fill="#6f8f6a" ${line()}/><path d="M40-190Q128-140 130 0H64Q74-110 40-190Z" fill="#4f6f52"/>` +
      `<path d="M-96-170Q-40-210 20-196Q60-196 90-166Q50-150 40-168Q16-150 0-168Q-30-146-44-164Q-70-140-96-170Z" fill="#58b03a"/>` +
      `<path d="M-38-176Q0-190 34-176Q40-80 46 0H-50Q-42-80-38-176Z" fill="${water}"/><path d="M-18-170V-20M4-174V-10M22-168V-26" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".7"/>` +
      '<ellipse cx="0" cy="6" rx="116" ry="22" fill="#5cc3ee"/><ellipse cx="0" cy="2" rx="62" ry="11" fill="#fff" opacity=".75"/>',
  );
}

/**
 * Six steps piled from the ground up, each 30 high and 21 narrower on either side than the one
 * below. The door and the golden ball have fixed places, so another number of steps would need a
 * new height for the ball.
 */
export function pyramid(x: number, y: number, size: number): string {
  const rows = [0, 1, 2, 3, 4, 5].map((row) => {
    // Row 0 has half width 126 and its top at -30; row 5 has 21 and -180, just under the ball.
    const [half, top] = [126 - 21 * row, -30 * (row + 1)];
    // The shade is 32 wide, measured from the right edge. In the top row it runs from -13 to 19
    // and still fits; with a half width under 17 it would stick out at the left.
    return `<path d="M${-half} ${top + 30}V${top}H${half}V${top + 30}Z" fill="${row % 2 ? '#f0c877' : '#e6b862'}" ${line(4)}/><path d="M${half - 34} ${top + 2}H${half - 2}V${top + 28}H${half - 34}Z" fill="#b98637" opacity=".55"/>`;
  });
  return placed(
    x,
    y,
    size,
    `${shadow(136)}${rows.join('')}<path d="M-20 2V-40H20V2Z" fill="#5a3118" ${line()}/><path d="M-28-40H28V-52H-28Z" fill="#ffcb3a" ${line(4)}/><circle cx="0" cy="-196" r="13" fill="#ffcb3a" ${line(4)}/>`,
  );
}

/** What is left of a temple. */
export function temple(x: number, y: number, size: number): string {
  // `at` is the middle of the column and `high` the height of its shaft; the capital adds 11 more.
  // A shaft of 108 thus ends at -119, which is where the roof beam begins.
  const column = (at: number, high: number) =>
    `<path d="M${at - 13} 0V${-high}H${at + 13}V0Z" fill="#e6e2d6" ${line(4)}/><path d="M${at + 2} ${-high + 2}H${at + 11}V-2H${at + 2}Z" fill="#b3ac9a"/><path d="M${at - 18} ${-high}H${at + 18}V${-high - 11}H${at - 18}Z" fill="#f4f1e6" ${line(4)}/>`;
  // The group lifts columns and roof by 14 onto the floor slab. The roof has fixed numbers, so the
  // three tall columns must stay at 108; the one of 54 stands beyond the end of the beam at 46.
  // The creepers lie outside the group and count from the ground.
  return placed(
    x,
    y,
    size,
    `${shadow(126)}<path d="M-118 2V-14H118V2Z" fill="#c9c2b0" ${line()}/><g transform="translate(0 -14)">${column(-88, 108)}${column(-34, 108)}${column(22, 108)}${column(80, 54)}` +
      `<path d="M-112-119H46L34-138H-106Z" fill="#d8d2c2" ${line()}/><path d="M-106-138L-32-182L22-150L34-138Z" fill="#efeadc" ${line()}/><circle cx="-38" cy="-152" r="9" fill="#58b0a0" ${line(3)}/></g>` +
      '<path d="M-96-30Q-110-70-84-96M30-40Q44-80 20-104" stroke="#4f9a3c" stroke-width="7" fill="none" stroke-linecap="round"/>',
  );
}

/** Crystals that grow from one root, and shine. */
export function crystals(x: number, y: number, size: number, [light, main, dark]: Shades): string {
  // Turned about its own foot first and moved to `at` afterwards, so the crystals fan out from the
  // ground. The point lies at `high` plus `half`: 146 and 22 give shoulders at -124 and a tip at
  // -168.
  const one = (at: number, turn: number, high: number, half: number) =>
    `<g transform="translate(${at} 0) rotate(${turn})"><path d="M${-half} 4V${-high + half}L0 ${-high - half}L${half} ${-high + half}V4Z" fill="${main}" ${line(4)}/><path d="M${-half + 2} 2V${-high + half}L0 ${-high - half + 4}V4Z" fill="${light}"/><path d="M${half * 0.4} 4V${-high + half * 0.6}L${half - 2} ${-high + half}V4Z" fill="${dark}" opacity=".6"/></g>`;
  // The glow lies behind everything. Later crystals cover earlier ones, so the tallest stands
  // before its two leaning neighbours and the small ones stand in front.
  return placed(
    x,
    y,
    size,
    `<circle cx="0" cy="-70" r="130" fill="${light}" opacity=".16"/>${shadow(86)}${one(-40, -26, 84, 16)}${one(44, 24, 96, 17)}${one(-14, -7, 146, 22)}${one(20, 9, 110, 17)}${one(-62, -44, 46, 11)}${one(66, 42, 52, 12)}`,
  );
}

/**
 * The dome is an exact half ellipse, because its radius of 104 is half the distance between its
 * feet; its top lies at -110, where the flagpole starts. The dark entrance is painted over a
 * larger pale arch, which leaves a rim around it.
 */
export function igloo(x: number, y: number, size: number): string {
  return placed(
    x,
    y,
    size,
    `${shadow(112)}<path d="M-104 2A104 112 0 0 1 104 2Q0 14-104 2Z" fill="#eef7ff" ${line()}/><path d="M44-92A104 112 0 0 1 104 2Q80 6 60 7Q70-50 44-92Z" fill="#bcd6ee"/>` +
      `<path d="M-92-44Q0-20 94-44M-66-82Q0-64 66-82M-30-106V-74M28-106V-74M-62-76V-34M62-76V-34M0-70V-30" stroke="#9dbfe0" stroke-width="5" fill="none"/><path d="M-36 6V-24A36 36 0 0 1 36-24V6Q0 12-36 6Z" fill="#dcecfb" ${line()}/><path d="M-21 7V-22A21 22 0 0 1 21-22V7Q0 10-21 7Z" fill="#37598a" ${line(4)}/>` +
      `<path d="M-6-112V-160" ${line(7)}/><path d="M-4-160L40-148L-4-134Z" fill="#e0523a" ${line(4)}/>`,
  );
}

/** A thunder cloud over the pole that calls its lightning. */
export function stormPole(x: number, y: number, size: number): string {
  // The bolt ends at -146, just within the ball on the pole, and so is painted after the ball. The
  // cloud follows the bolt and hides its upper 10 units, so that the lightning seems to come out
  // of it.
  return placed(
    x,
    y,
    size,
    `${shadow(56)}<path d="M-9 0L-5-132H5L9 0Z" fill="#8d5226" ${line()}/><path d="M-40 4Q-20-24 0-18T40 4Q0 12-40 4Z" fill="#8495b8" ${line()}/><circle cx="0" cy="-140" r="12" fill="#ffcb3a" ${line()}/>` +
      `<path d="M14-210L-14-172H2L-10-146L24-184H8L22-210Z" fill="#ffe95c" ${line(4)}/><path d="M-84-200A24 24 0 0 1-66-244A38 38 0 0 1 4-258A34 34 0 0 1 62-238A22 22 0 0 1 78-200Z" fill="#5c6a94" ${line()}/><path d="M-66-212A20 20 0 0 1-54-234A32 32 0 0 1 0-246Q-34-232-34-214Z" fill="#93a2cc"/>`,
  );
}

/** A gate of old stone through which the moon is seen. */
export function moonGate(x: number, y: number, size: number): string {
  // The moon has radius 62 and the opening 60 around the same centre, so the stone, painted later,
  // covers the rim and leaves no gap. Change one radius only with the other. The joints run across
  // the ring from 98 to 60.
  return placed(
    x,
    y,
    size,
    `${shadow(104)}<circle cx="0" cy="-92" r="62" fill="#fdf6cf"/><circle cx="-18" cy="-104" r="9" fill="#e6dca6"/><circle cx="16" cy="-76" r="13" fill="#e6dca6"/>` +
      `<path d="M-98 4V-92A98 98 0 0 1 98-92V4H60V-92A60 60 0 0 0-60-92V4Z" fill="#8f93c4" ${line()}/><path d="M60 4V-92A60 60 0 0 0 40-138L66-166A98 98 0 0 1 98-92V4Z" fill="#656aa0"/>` +
      `<path d="M-98-60H-60M-98-24H-60M60-60H98M60-24H98M-70-162L-44-134M0-190V-152M70-162L44-134" ${line(4)}/><circle cx="0" cy="-171" r="9" fill="#ffe27a" ${line(3)}/>`,
  );
}

/** A piece of meadow that has lost the ground. */
export function floatingIsle(x: number, y: number, size: number, top = ''): string {
  // `top` is markup put in as it stands, in a group raised by 72, so a drawing whose foot is at 0
  // stands on the meadow and in front of it. The ellipse at 46 is the shadow on the ground far
  // below; the gap between it and the rock makes the isle float.
  return placed(
    x,
    y,
    size,
    `<ellipse cx="0" cy="46" rx="70" ry="9" fill="#4f7fb0" opacity=".2"/><path d="M-116-62Q-84-18-40-6Q-20 24 4 22Q30 22 44-8Q92-20 116-62Z" fill="#a5744a" ${line()}/><path d="M20 20Q34 10 44-8Q92-20 112-56Q60-40 50-20T20 20Z" fill="#7a5030"/>` +
      `<path d="M-122-66Q-60-92 0-90T122-66Q100-46 70-52Q44-38 14-50Q-16-36-44-50Q-90-42-122-66Z" fill="#7cc845" ${line()}/><path d="M-104-68Q-50-84 0-84T80-76Q0-74-104-68Z" fill="#bdec74"/><g transform="translate(0 -72)">${top}</g>`,
  );
}

/** Where dragons hatch. */
export function dragonNest(x: number, y: number, size: number): string {
  // `side` should have the sign of `at`: the rib then bulges outward and its tip bends in over the
  // nest. For -96 and -1 the bulge is pulled towards -130 and the tip lies at -70.
  const rib = (at: number, high: number, side: 1 | -1) =>
    `<path d="M${at} 4Q${at + side * 34} ${-high * 0.6} ${at - side * 26} ${-high}Q${at + side * 10} ${-high * 0.6} ${at - side * 14} 4Z" fill="#fdf3d6" ${line()}/>`;
  // `high` is the level where the egg is 52 wide, not its top. The egg goes from 26 below that
  // level to 66 above it, so 26 puts its bottom on the ground and its tip at -92.
  const egg = (at: number, high: number, colour: string, spot: string) =>
    `<path d="M${at - 26} ${-high}Q${at - 24} ${-high - 62} ${at} ${-high - 66}Q${at + 24} ${-high - 62} ${at + 26} ${-high}Q${at + 20} ${-high + 26} ${at} ${-high + 26}T${at - 26} ${-high}Z" fill="${colour}" ${line()}/><circle cx="${at - 8}" cy="${-high - 26}" r="7" fill="${spot}"/><circle cx="${at + 9}" cy="${-high - 6}" r="6" fill="${spot}"/><circle cx="${at + 7}" cy="${-high - 42}" r="4" fill="${spot}"/>`;
  // Painted from back to front: ribs, two eggs, the third egg between them, and last the nest,
  // which covers the feet of them all.
  return placed(
    x,
    y,
    size,
    `${shadow(130)}${rib(-96, 170, -1)}${rib(96, 170, 1)}${rib(-58, 196, -1)}${rib(58, 196, 1)}${egg(-36, 26, '#7fd6a0', '#3f9a6a')}${egg(36, 26, '#ffb15e', '#d96f1f')}${egg(0, 18, '#b79cff', '#7454c9')}` +
      `<path d="M-112-14Q-60 12 0 8T112-14Q100 24 0 26T-112-14Z" fill="#a5744a" ${line()}/><path d="M-92-4L-50 16M-30-2L10 20M40 0L82 12M-60 14L-10 4M22 18L70 0" stroke="#6b4322" stroke-width="6" stroke-linecap="round"/>`,
  );
}
