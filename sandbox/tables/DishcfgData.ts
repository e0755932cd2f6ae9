/*
 * Gives each wheel a row under its number, from 1, with its stamina and prize group.
 */
import { prizeGroup, wheels } from './activities/wheels';
import type { Rows } from './write';

export function DishcfgData(): Rows<'DishcfgData'> {
  return Object.fromEntries(
    wheels.map(({ stamina }, index) => {
      const wheel = index + 1;
      return [wheel, { NeedSp: stamina, Type: wheel, Type2: prizeGroup(wheel) }];
    }),
  );
}
