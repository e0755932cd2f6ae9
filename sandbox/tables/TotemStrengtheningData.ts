import { keyed, type Rows, range, type WriteText } from './write';

const levels = 15;

/** By quality, from grey to orange: what the first level takes, what one is worth as food, and what it costs then. */
const qualities = [
  { need: 40, worth: 30, sun: 50 },
  { need: 80, worth: 80, sun: 150 },
  { need: 160, worth: 250, sun: 400 },
  { need: 320, worth: 800, sun: 1200 },
  { need: 640, worth: 2500, sun: 4000 },
] as const;

export function TotemStrengtheningData(_text: WriteText): Rows<'TotemStrengtheningData'> {
  const rows = qualities.flatMap(({ need, worth, sun }, index) =>
    range(1, levels).map((level) => ({
      Id: 100 * (index + 1) + level,
      start: index + 1,
      level,
      qhjy: need * level,
      wyjy: worth,
      sun: sun + (sun / 10) * (level - 1),
    })),
  );
  return keyed('Id', rows);
}
