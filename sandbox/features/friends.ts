import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { findPerson, personRecord } from './people';

export const game: GameHandlers = {
  /** Asks the players `Ids` to become friends. */
  2038: ({ fields, player }) => {
    if (fields.numbers('Ids').includes(player.id)) throw new Refusal('不能添加自己为好友');
    return null;
  },

  /** Who the player `Id` is. */
  2076: (call) => ({ Items: [personRecord(call, call.fields.number('Id'))] }),

  /** Who the players `UIds` are that somebody has talked with in private. Devices remember some of an earlier world. */
  2250: (call) => call.fields.numbers('UIds').flatMap((id) => findPerson(call, id) ?? []),
};
