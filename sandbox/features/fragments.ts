import type { GoodsEntry, RedItems } from '../../src/core/records';
import { monsterItem } from '../../src/core/tables/ids';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { canCombine, first, fragmentsOf, needed } from './fragment-stacks';
import { takeItems } from './goods';
import { addMonster } from './monsters';
import { playerRecord } from './person';

export const game: GameHandlers = {
  2163: ({ player, time }) => ({
    Player: playerRecord(player, time),
    DebrisItems: fragmentsOf(player),
    IsHecDb: canCombine(player),
  }),

  /** The fragments `Id` become a monster; with `Type` 2 all that can. */
  2072: ({ fields, state, player, time }) => {
    const ready = fragmentsOf(player).filter(({ IsHec }) => IsHec);
    const chosen = fields.number('Type') === 2 ? ready : ready.filter(({ Id }) => Id === fields.number('Id'));
    if (chosen.length === 0) throw new Refusal('碎片不足');
    takeItems(
      player,
      chosen.map(({ Id, NeedCount }) => ({ Id, Count: NeedCount })),
    );
    const getGoods = chosen.map(({ MonsterId }): GoodsEntry => {
      const { CE } = addMonster(state, player, MonsterId, 1);
      return { Id: monsterItem(MonsterId, 1), Count: 1, CE };
    });
    return { Player: playerRecord(player, time), DebrisItems: fragmentsOf(player), getGoods };
  },
};

export const redDots = ({ player }: PlayerCall): Partial<RedItems> => ({ IsHecDb: canCombine(player) });

/** Some of every third kind, enough for a monster of a few. */
export function equip(_state: State, { bag }: Player): void {
  const kinds = Object.values(table('MonsterData')).flatMap((row) => (row && row.Id < 30000 ? [row] : []));
  for (const [index, { Id, pro }] of kinds.entries()) {
    if (index % 3 === 0)
      bag.items.push({ Id: first + Id, Count: 3 + index + (index % 4 ? 0 : needed[pro]!) });
  }
}
