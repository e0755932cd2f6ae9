import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';

export const game: GameHandlers = {
  /** Asks the players `Ids` to become friends. */
  2038: ({ fields, player }) => {
    if (fields.numbers('Ids').includes(player.id)) throw new Refusal('不能添加自己为好友');
    return null;
  },
};
