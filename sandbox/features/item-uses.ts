import type { GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { tutorialBuildings } from '../../src/newGuide/anchors/tutorial-buildings';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import { noteSeen } from './bag';
import { findBuilding } from './buildings';
import { openBuilding } from './construction';
import { demandItems, give, takeItems } from './goods';
import { playerRecord } from './person';
import { addTries } from './towers';

/** The towers to which the tickets give one more try. */
const tickets: Partial<Record<number, number>> = { 50124: 3, 50125: 2, 50126: 1 };

/** What a part is worth whose building stands already. */
const scrap: readonly GoodsEntry[] = [
  { Id: ItemId.wood, Count: 500 },
  { Id: ItemId.stone, Count: 500 },
];

export const game: GameHandlers = {
  /** Uses an item of the bag, or so many of them. */
  2236: (call) => {
    const { fields, state, player, time } = call;
    const [Id, Count] = [fields.number('Id'), fields.number('Count', 1)];
    if (Count < 1 || !table('PropsItemsData')[Id]?.iscanuse) throw new Refusal('该物品无法使用');
    demandItems(player, [{ Id, Count }]);
    const GetGoods = use(call, Id, Count);
    takeItems(player, [{ Id, Count }]);
    noteSeen(player, fields);
    give(state, player, GetGoods);
    const ToolId = GetGoods.length > 0 ? 0 : Id;
    return { Player: playerRecord(player, time), IsFlash: true, ToolId, GetGoods };
  },
};

/** What the items held; nothing where they do something else. */
function use({ player }: PlayerCall, Id: number, Count: number): GoodsEntry[] {
  const tower = tickets[Id];
  if (tower) {
    addTries(player, tower, Count);
    return [];
  }
  const building = tutorialBuildings.find(({ part }) => part === Id)?.id;
  if (!building) return times(JSON.parse(table('PropsItemsData')[Id]!.content), Count);
  if (findBuilding(player, building).Level > 0) return times(scrap, Count);
  openBuilding(player, building);
  return times(scrap, Count - 1);
}

function times(goods: readonly GoodsEntry[], count: number): GoodsEntry[] {
  return count > 0 ? goods.map((entry) => ({ ...entry, Count: entry.Count * count })) : [];
}
