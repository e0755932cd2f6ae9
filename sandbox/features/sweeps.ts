import type { SweepEvent, SweepStateReply } from '../../src/adventure/tower/sweep/records';
import type { BattleResultReply, GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { allRows, constant, table } from '../rows';
import { range } from '../tables/write';
import { sweepCopy } from './copies';
import { give, pay, together } from './goods';
import { playerRecord } from './person';
import { chosenTeam } from './teams';
import { petRecords } from './totems';
import { findsToday, highestFloor, sweepFloor } from './towers';

declare module '../state' {
  interface Player {
    /** The teams that were sent out: up the tower, and into an adventure. */
    sweeps: { tower: Sweep; copy: Sweep };
  }
}

interface Sweep {
  team: number[];
  /** Where it goes, and when; the end is 0 until it sets out. */
  place: number;
  start: number;
  end: number;
  events: SweepEvent[];
  found: GoodsEntry[];
}

const nobody: Sweep = { team: [], place: 0, start: 0, end: 0, events: [], found: [] };

export const newPlayer = () => ({ sweeps: { tower: { ...nobody }, copy: { ...nobody } } });

const guardsOnWay = 5;
const stamina = 8;
const mostWays = 10;

export const game: GameHandlers = {
  2148: (call) => report(call),

  2149: (call) => {
    const { fields, player, time } = call;
    const sweep = sweepOf(call);
    checkHome(sweep);
    const team = chosenTeam(player, fields.numbers('MIds')).map(({ Id }) => Id);
    const way = isTower(call) ? towerWay(call) : copyWay(call);
    pay(player, { Sp: way.cost });
    Object.assign(sweep, { ...way, team, start: time, end: time + way.seconds });
    return report(call);
  },

  /** A sweep at once has an `Id`: with a `Type` that of an adventure, else of a floor. A team that is back has none. */
  2150: (call) => {
    if (!call.fields.has('Id')) return bringHome(call);
    return call.fields.has('Type') ? sweepCopy(call) : sweepFloor(call);
  },

  2151: (call) => {
    const { fields, player } = call;
    const sweep = sweepOf(call);
    checkHome(sweep);
    sweep.team = chosenTeam(player, fields.numbers('MIds')).map(({ Id }) => Id);
    return report(call);
  },
};

export const deeds: DeedCounters = {
  2150: (fields) => (fields.has('Type') ? { sweeps: 1 } : { climbs: 1 }),
};

function isTower({ fields }: PlayerCall): boolean {
  return fields.has('Type');
}

function sweepOf(call: PlayerCall): Sweep {
  return call.player.sweeps[isTower(call) ? 'tower' : 'copy'];
}

function checkHome({ end }: Sweep): void {
  if (end > 0) throw new Refusal('队伍还在外面');
}

function report(call: PlayerCall): SweepStateReply {
  const { player, time } = call;
  const { team, place, start, end, events } = sweepOf(call);
  const pets = petRecords(player);
  return {
    player: playerRecord(player, time),
    pets,
    saveList: team.filter((id) => pets.some(({ Id }) => Id === id)),
    RecordItem: events,
    StartTimeStamp: start,
    EndTimeStamp: end,
    TimeStamp: time,
    IsGain: end > 0 && time >= end,
    CurMopUpId: time < end ? place : 0,
    CostTime: isTower(call) ? guardsOnWay * Number(constant('TowerMopUp.Time')) : adventureSeconds(),
    CostSp: stamina,
  };
}

function bringHome(call: PlayerCall): BattleResultReply {
  const { state, player, time } = call;
  const sweep = sweepOf(call);
  if (sweep.end === 0 || time < sweep.end) throw new Refusal('队伍还没有回来');
  const { found, team } = sweep;
  Object.assign(sweep, nobody, { team });
  give(state, player, found);
  return { player: playerRecord(player, time), getGoods: found };
}

interface Way extends Pick<Sweep, 'place' | 'events' | 'found'> {
  seconds: number;
  cost: number;
}

/** Up to the highest floor that the player has won in the first tower, once or several times. */
function towerWay({ fields, player, time, random }: PlayerCall): Way {
  const times = fields.number('Type');
  const floor = highestFloor(player);
  if (!floor) throw new Refusal('请先通关第一层');
  if (times < 1 || times > mostWays) throw new Refusal('扫荡次数不对');
  const finds = findsToday(time, floor).filter((id) => id !== ItemId.sun);
  const events = range(1, times * guardsOnWay).map((Id) => ({ Id }));
  const found = events.flatMap(() => [
    { Id: ItemId.sun, Count: 60 + 10 * floor.number },
    ...(random() < 0.3 ? [{ Id: finds[Math.floor(random() * finds.length)]!, Count: 1 }] : []),
  ]);
  return {
    place: floor.id,
    events,
    found: together(found),
    seconds: events.length * Number(constant('TowerMopUp.Time')),
    cost: times * stamina,
  };
}

function copyWay({ fields, player, random }: PlayerCall): Way {
  const place = fields.number('Id');
  if (!player.board.cleared.includes(place)) throw new Refusal('通关后才能扫荡');
  const events = Object.entries(table('SweepingData')).map(([id, row]) => {
    const GetGoods =
      row?.type === 2 ? [{ Id: ItemId.sun, Count: 100 * place + 10 * Math.floor(random() * 10) }] : [];
    return { Id: Number(id), Grid: 1 + Math.floor(random() * 6), GetGoods };
  });
  return {
    place,
    events,
    found: together(events.flatMap(({ GetGoods }) => GetGoods)),
    seconds: adventureSeconds(),
    cost: stamina,
  };
}

function adventureSeconds(): number {
  return allRows('SweepingData').reduce((sum, { time }) => sum + time, 0);
}
