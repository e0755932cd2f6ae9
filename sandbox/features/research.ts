import type { TechOverviewItem, TechRecord } from '../../src/home/research/records';
import { Building } from '../../src/home/town/records';
import type { DeedCounters, GameHandlers } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, constant, table } from '../rows';
import type { Player } from '../state';
import { buildingRow, findBuilding, freeSeconds } from './buildings';
import { type Price, pay } from './goods';
import { gainExperience, playerRecord } from './person';
import { bonusOf, techRow } from './techs';
import { workBonus } from './workers';
import { priceAtOnce, waitPrice } from './works';

/** The branches, with the constants that hold the player levels that open them. */
const branches = { 1: 'kejifazhan', 2: 'kejighuaishou', 3: 'kejizhengcheng' } as const;

const branchState = { locked: 0, open: 1, busy: 2 } as const;

export const game: GameHandlers = {
  2215: ({ player, time }) => ({
    Player: playerRecord(player, time),
    Items: Object.keys(branches).map((branch) => overview(player, Number(branch))),
  }),

  /** All techs of the branch `Type`. */
  2216: ({ fields, player, time }) => {
    const branch = fields.number('Type');
    demandBranch(player, branch);
    const techs = allRows('NeiChengTecData').filter((row) => row.level === 0 && row.bigtype === branch);
    const Items = techs.map(({ index }) => techRecord(player, branch, index));
    return {
      Player: playerRecord(player, time),
      Type: branch,
      Level: findBuilding(player, Building.researchCentre).Level,
      CurTec: Items.find(({ LeftTimeStamp }) => LeftTimeStamp > 0),
      Items,
    };
  },

  /** What the next level of a tech costs at once, or the rest of its research. */
  2229: ({ fields, player, time }) => {
    const [branch, tech] = [fields.number('Type'), fields.number('TypeId')];
    const { running } = player.research;
    if (running?.branch === branch && running.tech === tech) {
      return { CostMoney: restPrice(player, time), BuildTime: running.seconds };
    }
    const { price, seconds } = nextLevel(player, branch, tech);
    return { CostMoney: atOnce(player, price, seconds).Money, BuildTime: seconds };
  },

  /** Begins a research. */
  2217: ({ fields, player, time }) => {
    const [branch, tech] = [fields.number('Type'), fields.number('TypeId')];
    const { price, seconds } = nextLevel(player, branch, tech);
    demandKnowledge(player, branch, tech);
    if (player.research.running) throw new Refusal('已有科技正在研究');
    pay(player, price);
    player.research.running = { branch, tech, seconds, end: time + seconds };
    return null;
  },

  /** With a `TypeId` has the next level of that tech at once, else finishes the running research. */
  2218: ({ fields, player, time }) => {
    const [branch, tech] = [fields.number('Type', 0), fields.number('TypeId', 0)];
    const { running } = player.research;
    if (tech && (running?.branch !== branch || running.tech !== tech)) {
      const { price, seconds } = nextLevel(player, branch, tech);
      demandKnowledge(player, branch, tech);
      pay(player, atOnce(player, price, seconds));
      learn(player, branch, tech);
    } else {
      if (!running) throw new Refusal('研究已经完成');
      pay(player, { Money: restPrice(player, time) });
      finish(player);
    }
    return null;
  },
};

export const deeds: DeedCounters = {
  2217: () => ({ researches: 1 }),
  // Without a `TypeId` it finishes what was begun before.
  2218: (fields) => ({ researches: Number(fields.number('TypeId', 0) > 0) }),
};

export function letTimePass(player: Player, time: number): void {
  const { running } = player.research;
  if (running && running.end <= time) finish(player);
}

function finish(player: Player): void {
  const { running } = player.research;
  player.research.running = null;
  if (running) learn(player, running.branch, running.tech);
}

/** One more level of a tech. It brings experience. */
function learn(player: Player, branch: number, tech: number): void {
  const { rowid, level, layer } = techRow(player, branch, tech);
  player.research.levels[rowid - level] = level + 1;
  gainExperience(player, 20 * layer + 10 * (level + 1));
}

function overview(player: Player, branch: number): TechOverviewItem {
  if (!isOpen(player, branch)) return { Type: branch, State: branchState.locked };
  const isBusy = player.research.running?.branch === branch;
  return { Type: branch, State: isBusy ? branchState.busy : branchState.open };
}

function isOpen({ person }: Player, branch: number): boolean {
  const level = Object.entries(branches).find(([id]) => Number(id) === branch)?.[1];
  return level !== undefined && person.Level >= Number(constant(level));
}

function demandBranch(player: Player, branch: number): void {
  if (!findBuilding(player, Building.researchCentre).Level) throw new Refusal('科研中心还没有修复');
  if (!isOpen(player, branch)) throw new Refusal('冒险者等级不足');
}

/** Refuses what the tribe does not know enough for. */
function demandKnowledge(player: Player, branch: number, tech: number): void {
  demandBranch(player, branch);
  const { level, lvlimit, teclv, tecguide } = techRow(player, branch, tech);
  if (level >= lvlimit) throw new Refusal('该科技已满级');
  if (findBuilding(player, Building.researchCentre).Level < teclv) {
    throw new Refusal([
      `需要科研中心达到${teclv}级`,
      `需要科研中心達到${teclv}級`,
      `Upgrade the research centre to level ${teclv} first`,
    ]);
  }
  for (const id of JSON.parse(tecguide) as number[]) {
    const needed = table('NeiChengTecData')[id];
    const name = table('globalData')[needed?.nameId ?? 0];
    if (needed && name && techRow(player, branch, needed.index).level < needed.level) {
      throw new Refusal([
        `需要${name.chinese}达到${needed.level}级`,
        `需要${name.ft}達到${needed.level}級`,
        `Research ${name.english} to level ${needed.level} first`,
      ]);
    }
  }
}

function techRecord(player: Player, Type: number, TypeId: number): TechRecord {
  const { running } = player.research;
  const isRunning = running?.branch === Type && running.tech === TypeId;
  return {
    Type,
    TypeId,
    Level: techRow(player, Type, TypeId).level,
    LeftTimeStamp: isRunning ? running.end : 0,
  };
}

function nextLevel(player: Player, branch: number, tech: number): { price: Price; seconds: number } {
  const row = techRow(player, branch, tech);
  const centre = (buildingRow(player, Building.researchCentre)?.SpeedAdd ?? 0) / 1000;
  const bonus = centre + bonusOf(player, 'research') + workBonus(player, Building.researchCentre);
  return {
    price: { Coin: row.costcoin, Wood: row.costwood, Stone: row.coststone },
    seconds: Math.ceil(row.needtime / (1 + bonus)),
  };
}

function atOnce(player: Player, price: Price, seconds: number): Price & { Money: number } {
  return priceAtOnce(player, price, waitPrice(seconds, freeSeconds(player)));
}

function restPrice(player: Player, time: number): number {
  const end = player.research.running?.end ?? 0;
  return waitPrice(end - time, freeSeconds(player));
}
