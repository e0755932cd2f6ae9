import { Building } from '../../src/home/town/records';
import type { GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { findBuilding } from './buildings';

/** What has to be open where a jump leads. */
interface Door {
  /** Row of `MainOpenData`. */
  feature: number;
  building?: number;
  /** What has to be done first where no level opens the building. */
  closed?: ConstructorParameters<typeof Refusal>[0];
}

/** By the `jmId` of `SkipData`. */
const doors: Partial<Record<number, Door>> = {
  3: { feature: 9, building: Building.tower },
  6: { feature: 15 },
  9: { feature: 17, building: Building.altar },
  10: { feature: 13 },
  11: { feature: 4, building: Building.camp, closed: '训练营还没有修复' },
  12: { feature: 10, building: Building.arena },
  24: { feature: 16 },
  42: { feature: 21 },
  47: { feature: 23 },
  48: { feature: 14, building: Building.researchCentre, closed: '科研中心还没有修复' },
};
const legionGround = 47;

export const game: GameHandlers = {
  /** May the player go where this row of `SkipData` leads? */
  2129: ({ fields, player }) => {
    const row = table('SkipData')[fields.number('Id')];
    if (!row) throw new Refusal('功能还未开启');
    const door = doors[row.jmId];
    if (door) demandOpen(player, door);
    if (row.jmId === legionGround && !player.person.GroupId) throw new Refusal('请先加入兵团');
    return true;
  },

  /** Tells how long a scene took to load. */
  4001: () => null,
};

function demandOpen(player: Player, { feature, building, closed }: Door): void {
  // Some have opened before the level that opens them today.
  if (building && findBuilding(player, building).Level) return;
  const level = table('MainOpenData')[feature]?.openlev ?? 0;
  if (player.person.Level < level)
    throw new Refusal([`${level}级开启`, `${level}級開啟`, `Opens at level ${level}`]);
  if (closed) throw new Refusal(closed);
}
