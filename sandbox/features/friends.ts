import type { RivalRecord } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { neighbourRecord } from './neighbours';
import { powerOf } from './power';

export const game: GameHandlers = {
  /** Asks the players `Ids` to become friends. */
  2038: ({ fields, player }) => {
    if (fields.numbers('Ids').includes(player.id)) throw new Refusal('不能添加自己为好友');
    return null;
  },

  /** Who the player `Id` is. */
  2076: ({ fields, state }) => ({ Items: [rivalRecord(state, fields.number('Id'))] }),

  /** Who the players `UIds` are that somebody has talked with in private. Devices remember some of an earlier world. */
  2250: ({ fields, state, time }) =>
    fields
      .numbers('UIds')
      .flatMap((id) => findRival(state, id) ?? [])
      .map((rival) => ({ ...rival, EndAccessTime: time })),
};

function rivalRecord(state: State, id: number): RivalRecord {
  const record = findRival(state, id);
  if (!record) throw new Refusal('玩家不存在');
  return record;
}

function findRival(state: State, id: number): RivalRecord | undefined {
  const other = state.players.find((player) => player.id === id);
  return other ? recordOf(other) : neighbourRecord(id);
}

function recordOf(player: Player): RivalRecord {
  const { NickName, Level, VipLv, HeadId, HeadPic } = player.person;
  const { monsters, buildings, research } = powerOf(player);
  return {
    UserId: player.id,
    Name: NickName,
    AbbName: '',
    Level,
    RivalCE: monsters + buildings + research,
    VipLv,
    HeadId,
    HeadPic,
    pets: player.monsters.items
      .toSorted((one, other) => other.CE - one.CE)
      .slice(0, 5)
      .map(({ MonsterId, Star, Level }) => ({ MonsterId, Star, Level })),
  };
}
