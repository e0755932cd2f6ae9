import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';

export const game: GameHandlers = {
  /** Puts the captive `Id` to a kind of work. Nobody has been caught yet. */
  2030: ({ fields }) => {
    fields.number('Id');
    if (!table('slaves')[fields.number('Work')]) throw new Refusal('没有这种工作');
    return [];
  },
};
