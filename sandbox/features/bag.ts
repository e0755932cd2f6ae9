import type { BagContent, GoodsEntry, RedItems } from '../../src/core/records';
import { ItemType } from '../../src/core/tables/rows';
import { Tab } from '../../src/monsters/bag/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import type { Fields } from '../protocol';
import { table } from '../rows';
import type { Player, State } from '../state';
import { playerRecord } from './person';

declare module '../state' {
  interface Player {
    bag: Bag;
  }
}

export interface Bag {
  items: GoodsEntry[];
  /** Ids of the items that the player has not looked at, and the totems' own ids. */
  unseen: number[];
  unseenTotems: number[];
}

export function newPlayer(): { bag: Bag } {
  return { bag: { items: [], unseen: [], unseenTotems: [] } };
}

export const game: GameHandlers = {
  2168: ({ player, time }) => bagOf(player, time),

  /** The same. The player has had a look at it all then, so what is new in this reply is not in the next. */
  2169: ({ fields, player, time }) => {
    noteSeen(player, fields);
    const content = bagOf(player, time);
    Object.assign(player.bag, { unseen: [], unseenTotems: [] });
    return content;
  },
};

/** Enough of everything to try it out. */
export function equip(_state: State, { bag }: Player): void {
  const tools = [20401, 20402, 20403, 20405, 20411, 20413, 20301, 20302];
  const packs = [20001, 20501, 20502, 20503, 20504, 20505, 50124, 50125, 50126];
  const offerings = [511101, 512101, 513101, 514101];
  for (const [index, Id] of [800003, ...packs, ...tools, ...offerings].entries()) {
    bag.items = bag.items.filter((item) => item.Id !== Id);
    bag.items.push({ Id, Count: 1 + ((5 * index) % 12) });
  }
}

export const redDots = ({ player }: PlayerCall): Partial<RedItems> => ({ BagRed: hasNews(player) });

function hasNews({ bag }: Player): boolean {
  return bag.unseen.length > 0 || bag.unseenTotems.length > 0;
}

/** Takes down what a client says that its player has seen: whole tabs, and single things by their tabs. */
export function noteSeen({ bag }: Player, fields: Fields): void {
  const tabs = fields.numbers('Tab');
  const lists = fields.list<{ Type: string; List: string[] }>('ItemList');
  const isNew = (tab: number, id: number): boolean => {
    const single = lists.find((entry) => Number(entry?.Type) === tab)?.List ?? [];
    return !tabs.includes(tab) && !single.includes(String(id));
  };
  bag.unseen = bag.unseen.filter((id) => isNew(tabOf(id), id));
  bag.unseenTotems = bag.unseenTotems.filter((id) => isNew(Tab.totems, id));
}

function bagOf(player: Player, time: number): BagContent {
  const { items, unseen, unseenTotems } = player.bag;
  const newIn = (tab: number) =>
    tab === Tab.totems ? unseenTotems : unseen.filter((id) => tabOf(id) === tab);
  const isNew = (tab: number) => newIn(tab).length > 0;
  return {
    Player: playerRecord(player, time),
    GoodsItems: [Tab.tools, Tab.materials, Tab.resources].map((Type) => ({
      Type,
      GoodsItems: items.filter(({ Id }) => tabOf(Id) === Type),
    })),
    ItemZhu: player.totems,
    NewIdItems: [Tab.tools, Tab.materials, Tab.totems, Tab.resources].map((Type) => ({
      Type,
      NewIdList: newIn(Type),
    })),
    AllRed: hasNews(player),
    ToolRed: isNew(Tab.tools),
    StuffRed: isNew(Tab.materials),
    TotemRed: isNew(Tab.totems),
    Resource: isNew(Tab.resources),
  };
}

const toolTypes: number[] = [ItemType.buildTool, ItemType.researchTool, ItemType.bigBuildTool];

/** What can be used here or on a building is a tool, what the altar turns into resources is one of them. */
function tabOf(itemId: number): number {
  const row = table('PropsItemsData')[itemId];
  if (row?.iscanuse || toolTypes.includes(row?.type ?? 0)) return Tab.tools;
  return row?.type === ItemType.offering ? Tab.resources : Tab.materials;
}
