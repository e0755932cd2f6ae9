import { MainCityData } from './MainCityData';
import type { Rows, WriteText } from './write';

/** The levels of which older screens tell: the first one of each building, and all that bring places. */
export function cityData(text: WriteText): Rows<'cityData'> {
  const levels = Object.entries(MainCityData(text)).filter(([, row]) => row.level === 1 || row.maxitem > 0);
  return Object.fromEntries(
    levels.map(([key, { name, diss, maxitem, store, speed }]) => [
      key,
      { name, diss, maxitem, store, speed },
    ]),
  );
}
