import type { Captive, LaborBuildingRecord, LaborReply, PrisonReply } from '../../src/capture/prison/records';
import type { RedItems } from '../../src/core/records';
import { Building } from '../../src/home/town/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal, wordsIn } from '../protocol';
import { constant, table } from '../rows';
import type { Player, State } from '../state';
import { buffOfWorkers, workplaces } from '../tables/AllBuffData';
import { buildingRow, findBuilding } from './buildings';
import { subdue } from './conqueror';
import { settle } from './construction';
import { findPerson } from './people';
import { askRansoms } from './ransoms';
import { statisticsOf } from './statistics';
import { buffOf, type CaptiveState, freeSlots, release, workersIn, workSlots } from './workers';

export const game: GameHandlers = {
  2029: (call) => prison(call),

  /** Sets the captive `UserId` free, or all. */
  2027: ({ fields, state, player, time }) => {
    const freed = fields.has('UserId')
      ? player.captives.filter(({ id }) => id === fields.number('UserId'))
      : [...player.captives];
    if (!freed.length) throw new Refusal(fields.has('UserId') ? '他已经自由了' : '暂无俘虏');
    for (const captive of freed) {
      settle(player, captive.building, time);
      release(state, player, captive);
    }
    return null;
  },

  /** Asks a ransom of the captive `UserId`, or with 0 of those who have none to pay yet. */
  2221: (call) => {
    askRansoms(call);
    return prison(call);
  },

  /** With a kind of `Work` puts a captive to it, else tells the player's statistics. */
  2030: (call) => (call.fields.has('Work') ? putToWork(call) : statisticsOf(call.player)),
};

/** Some captives, two of whom work. */
export function equip(state: State, player: Player): void {
  const call = { state, player, time: player.person.RoleCTime };
  for (const id of [17, 26, 38, 7]) imprison(call, id);
  const [first, second] = player.captives;
  if (first && second) first.building = second.building = Building.sunflower;
}

/** A captive has nothing to do, and there is work. */
export function redDots({ player }: PlayerCall): Pick<RedItems, 'Prison'> {
  return { Prison: detained(player).length > 0 && openWorkplace(player) !== undefined };
}

/** How many captives can be detained. */
export function prisonPlaces(player: Player): number {
  return buildingRow(player, Building.prison)?.maxitem ?? 0;
}

/** Those who do not work take the places. */
export function hasRoom(player: Player): boolean {
  return detained(player).length < prisonPlaces(player);
}

/** Whoever is caught stays for as long as every captivity takes. Another player loses his freedom by it. */
export function imprison(
  { state, player, time }: Pick<PlayerCall, 'state' | 'player' | 'time'>,
  id: number,
): void {
  const end = time + Number(constant('Fulushijian'));
  player.captives.push({ id, start: time, end, building: 0, ransom: { item: 0, count: 0 }, paysAt: 0 });
  const other = findPlayer(state, id);
  if (other) subdue(state, other, player.id, time);
}

/** Those who can be put to work. */
export function idleCaptives(call: PlayerCall): Captive[] {
  return detained(call.player).flatMap((captive) => captiveRecord(call, captive));
}

/** What the captives work at. With a `CityId` some are put to work before: those of `UserIds`, or with 0 all. */
export function laborOf(call: PlayerCall): LaborReply {
  const { fields, player } = call;
  if (fields.has('CityId')) {
    const building = fields.number('CityId');
    if (building) assign(call, building);
    else distribute(call);
  }
  const CityItems = standingWorkplaces(player).map((id) => workplaceRecord(call, id));
  return { ...prison(call), CityItems };
}

function assign({ fields, player, time }: PlayerCall, building: number): void {
  const free = freeSlots(player, building);
  const ids = new Set(fields.numbers('UserIds'));
  const chosen = detained(player).filter(({ id }) => ids.has(id));
  if (!free || chosen.length > free) throw new Refusal('这里没有空闲的岗位');
  if (!ids.size || chosen.length < ids.size) throw new Refusal('请选择空闲的俘虏');
  settle(player, building, time);
  for (const captive of chosen) captive.building = building;
}

/** Each captive goes where the fewest work. */
function distribute({ player, time }: PlayerCall): void {
  const idle = detained(player);
  if (!idle.length) throw new Refusal('没有空闲的俘虏');
  if (!openWorkplace(player)) throw new Refusal('这里没有空闲的岗位');
  for (const captive of idle) {
    const building = openWorkplace(player);
    if (!building) return;
    settle(player, building, time);
    captive.building = building;
  }
}

/** The building with the most free slots, if any has one. */
function openWorkplace(player: Player): number | undefined {
  return [...workplaces.keys()]
    .filter((building) => freeSlots(player, building) > 0)
    .toSorted((one, other) => freeSlots(player, other) - freeSlots(player, one))[0];
}

function standingWorkplaces(player: Player): number[] {
  return [...workplaces.keys()].filter((building) => findBuilding(player, building).Level > 0);
}

function detained({ captives }: Player): CaptiveState[] {
  return captives.filter(({ building }) => !building);
}

function prison(call: PlayerCall): PrisonReply {
  const { player } = call;
  return {
    SlaveItems: player.captives.flatMap((captive) => captiveRecord(call, captive)),
    SlaveNumLimit: prisonPlaces(player),
    WorkLimit: workSlots(player) * standingWorkplaces(player).length,
  };
}

function captiveRecord(call: PlayerCall, { id, start, end, building, ransom }: CaptiveState): Captive[] {
  const person = findPerson(call, id);
  if (!person) return [];
  const { UserId, Name, AbbName = '', HeadId, HeadPic } = person;
  return [
    {
      UserId,
      Name,
      AbbName,
      HeadId,
      HeadPic,
      State: building ? 1 : 0,
      StartTimeStamp: start,
      LeftTime: end,
      RansomToolId: ransom.item,
      Ransom: ransom.count,
      CityId: building,
    },
  ];
}

function workplaceRecord(call: PlayerCall, building: number): LaborBuildingRecord {
  const { player, language } = call;
  const { kind, work } = workplaces.get(building)!;
  const buff = buffOf(player, building);
  return {
    CityId: building,
    Cfg: { workdes: wordsIn(language, work), slot1: JSON.stringify([buffOfWorkers(kind, 1)]) },
    Items: {
      SlaveWorkItem: workersIn(player, building).flatMap((captive) => captiveRecord(call, captive)),
      BuffAddItem: buff ? [buff] : [],
    },
  };
}

/** The kinds of work of earlier days pay nothing. */
function putToWork({ fields }: PlayerCall): [] {
  fields.number('Id');
  if (!table('slaves')[fields.number('Work')]) throw new Refusal('没有这种工作');
  return [];
}
