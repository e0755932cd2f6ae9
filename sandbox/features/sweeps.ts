import type { GameHandlers } from '../handlers';
import { sweepCopy } from './copies';
import { sweepFloor } from './towers';

export const game: GameHandlers = {
  /** Adventures are swept with a `Type`, floors of the tower without. */
  2150: (call) => (call.fields.has('Type') ? sweepCopy(call) : sweepFloor(call)),
};
