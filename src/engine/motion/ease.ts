/** How a change gets from its start, 0, to its end, 1. */
export type Ease = EaseName | ((progress: number) => number);

/** "In" begins slowly, "Out" ends slowly. */
export type EaseName = `${keyof typeof starts}${'In' | 'Out' | 'InOut' | 'OutIn'}`;

type Curve = (progress: number) => number;

/** How far past the end "back" goes before it returns. */
const BACK = 1.70158;

const starts = {
  sine: (t) => 1 - Math.cos((t * Math.PI) / 2),
  quad: (t) => t ** 2,
  cubic: (t) => t ** 3,
  quart: (t) => t ** 4,
  back: (t) => t * t * ((BACK + 1) * t - BACK),
  bounce: (t) => 1 - fall(1 - t),
} satisfies Record<string, Curve>;

/** Falls from 1 and springs up three times, each time less high. */
function fall(t: number): number {
  const scaled = t * 2.75;
  if (scaled < 1) return scaled ** 2;
  if (scaled < 2) return (scaled - 1.5) ** 2 + 0.75;
  if (scaled < 2.5) return (scaled - 2.25) ** 2 + 0.9375;
  return (scaled - 2.625) ** 2 + 0.984375;
}

const curves = new Map<string, Curve>();

for (const [name, start] of Object.entries(starts)) {
  const end: Curve = (t) => 1 - start(1 - t);
  const halves = (first: Curve, second: Curve): Curve => {
    return (t) => (t < 0.5 ? first(2 * t) / 2 : 0.5 + second(2 * t - 1) / 2);
  };
  curves.set(`${name}In`, start);
  curves.set(`${name}Out`, end);
  curves.set(`${name}InOut`, halves(start, end));
  curves.set(`${name}OutIn`, halves(end, start));
}

/** Without an ease a change is even. */
export function curveOf(ease: Ease | undefined): Curve {
  if (typeof ease === 'function') return ease;
  return curves.get(ease ?? '') ?? even;
}

const even: Curve = (t) => t;
