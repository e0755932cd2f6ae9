import type { GoodsEntry } from '../../src/core/records';
import { type ItemRow, ItemType } from '../../src/core/tables/rows';
import type { SpeedUpInfo } from '../../src/home/upgrade/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, table } from '../rows';
import type { Player, State } from '../state';
import { freeSeconds } from './buildings';
import { give, pay, takeItems } from './goods';
import { type Work, waitPrice } from './works';

const constructionTools: readonly number[] = [ItemType.buildTool, ItemType.bigBuildTool];
const researchTools: readonly number[] = [ItemType.researchTool];

export const game: GameHandlers = {
  /** How long the construction still takes, or with `Type` 1 the research, and what shortens it. */
  2225: (call) => speedUpInfo(call.player, whatRuns(call), call.time),

  /** Uses the tools `GoodsItem`. */
  2226: (call) => {
    const running = whatRuns(call);
    const tools = call.fields.goods('GoodsItem');
    if (!tools.length) throw new Refusal('没有可用的加速道具');
    const saved = tools.reduce((sum, { Id, Count }) => sum + Count * toolRow(running, Id).value3, 0);
    takeItems(call.player, tools);
    running.work.end -= saved;
    return speedUpInfo(call.player, running, call.time);
  },

  /** Buys the tool `ToolId` and uses it. */
  2227: (call) => {
    const running = whatRuns(call);
    const tool = toolRow(running, call.fields.number('ToolId'));
    pay(call.player, { Money: toolPrice(tool) });
    running.work.end -= tool.value3;
    return speedUpInfo(call.player, running, call.time);
  },
};

/** Some of every tool. */
export function equip(state: State, player: Player): void {
  const tools = [...constructionTools, ...researchTools];
  const rows = allRows('PropsItemsData').filter(({ type }) => tools.includes(type));
  give(
    state,
    player,
    rows.map(({ Id }) => ({ Id, Count: 10 })),
  );
}

interface Running {
  work: Work;
  /** 0 for the construction, else the branch of the research. */
  type: number;
  /** Types of the items that shorten it. */
  tools: readonly number[];
}

function whatRuns({ fields, player }: PlayerCall): Running {
  const { construction } = player.town;
  const { running } = player.research;
  if (fields.number('Type', 0) === 1) {
    if (!running) throw new Refusal('没有正在研究的科技');
    return { work: running, type: running.branch, tools: researchTools };
  }
  if (!construction) throw new Refusal('没有正在建造的建筑');
  return { work: construction, type: 0, tools: constructionTools };
}

function toolRow({ tools }: Running, id: number): ItemRow {
  const row = table('PropsItemsData')[id];
  if (!row || !tools.includes(row.type)) throw new Refusal('这个道具不能在这里使用');
  return row;
}

function speedUpInfo(player: Player, { work, type, tools }: Running, time: number): SpeedUpInfo {
  const FreeTime = freeSeconds(player);
  const offered = allRows('PropsItemsData').filter((row) => tools.includes(row.type));
  const owned = player.bag.items.filter(({ Id }) => offered.some((row) => row.Id === Id));
  return {
    Type: type,
    CostMoney: waitPrice(work.end - time, FreeTime),
    BuildTime: work.seconds,
    BuildEndTimeStamp: work.end,
    LeftFreeTimeStamp: work.end - FreeTime,
    FreeTime,
    CostToolItem: thriftyChoice(offered, owned, work.end - FreeTime - time),
    Items: owned,
    SpeedPriceItem: offered.map((row) => ({ Id: row.Id, Price: toolPrice(row) })),
  };
}

/** The same as waiting would cost. */
function toolPrice({ value3 }: ItemRow): number {
  return waitPrice(value3, 0);
}

/** The tools that save the most of a wait without wasting any of their time. */
function thriftyChoice(rows: readonly ItemRow[], owned: readonly GoodsEntry[], wait: number): GoodsEntry[] {
  let left = wait;
  const chosen: GoodsEntry[] = [];
  for (const { Id, value3 } of rows.toSorted((one, other) => other.value3 - one.value3)) {
    const has = owned.find((item) => item.Id === Id)?.Count ?? 0;
    const Count = Math.min(has, Math.floor(left / value3));
    if (Count <= 0) continue;
    chosen.push({ Id, Count });
    left -= Count * value3;
  }
  return chosen;
}
