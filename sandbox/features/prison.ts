import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { statisticsOf } from './statistics';

export const game: GameHandlers = {
  /** With a kind of `Work` puts a captive to it, else tells the player's statistics. */
  2030: (call) => (call.fields.has('Work') ? putToWork(call) : statisticsOf(call.player)),
};

/** Nobody has been caught yet. */
function putToWork({ fields }: PlayerCall): [] {
  fields.number('Id');
  if (!table('slaves')[fields.number('Work')]) throw new Refusal('没有这种工作');
  return [];
}
