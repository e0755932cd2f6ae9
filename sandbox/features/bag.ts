import type { GoodsEntry } from '../../src/core/records';
import { ItemType } from '../../src/core/tables/rows';
import type { GameHandlers } from '../handlers';
import { table } from '../rows';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    bag: Bag;
  }
}

export interface Bag {
  items: GoodsEntry[];
  /** Ids of the items that the player has not looked at. */
  unseen: number[];
}

export function newPlayer(): { bag: Bag } {
  return { bag: { items: [], unseen: [] } };
}

/** Groups of the bag, as its tabs number them. */
const group = { tools: 1, materials: 2, totems: 3, resources: 4 } as const;

export const game: GameHandlers = {
  2168: ({ player, time }) => {
    const { items, unseen } = player.bag;
    const groups = [group.tools, group.materials, group.resources];
    const newIn = (Type: number) => unseen.filter((id) => groupOf(id) === Type);
    return {
      Player: playerRecord(player, time),
      GoodsItems: groups.map((Type) => ({
        Type,
        GoodsItems: items.filter((item) => groupOf(item.Id) === Type),
      })),
      ItemZhu: player.totems,
      NewIdItems: Object.values(group).map((Type) => ({ Type, NewIdList: newIn(Type) })),
      AllRed: unseen.length > 0,
      ToolRed: newIn(group.tools).length > 0,
      StuffRed: newIn(group.materials).length > 0,
      TotemRed: false,
      Resource: newIn(group.resources).length > 0,
    };
  },
};

const toolTypes: number[] = [ItemType.buildTool, ItemType.researchTool, ItemType.bigBuildTool];

/** What can be used here or on a building is a tool. */
function groupOf(itemId: number): number {
  const row = table('PropsItemsData')[itemId];
  if (row?.iscanuse || toolTypes.includes(row?.type ?? 0)) return group.tools;
  return row?.type === ItemType.currency ? group.resources : group.materials;
}
