import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';

const legionGround = 47;

export const game: GameHandlers = {
  /** May the player go where this row of `SkipData` leads? */
  2129: ({ fields, player }) => {
    const row = table('SkipData')[fields.number('Id')];
    if (!row) throw new Refusal('功能还未开启');
    if (row.jmId === legionGround && !player.person.GroupId) throw new Refusal('请先加入兵团');
    return true;
  },

  /** Tells how long a scene took to load. */
  4001: () => null,
};
