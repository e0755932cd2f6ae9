import { Building } from '../../src/home/town/records';
import type { GroupBasicData, LegionHelpList, UpgradeHelpEntry } from '../../src/legion/records';
import { fate, inOrderOf } from '../fate';
import type { GameHandlers, PlayerCall } from '../handlers';
import type { Neighbour } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal, wordsIn } from '../protocol';
import type { Player, State } from '../state';
import { buildingRow, type Construction, isFullyHelped, rowAt } from './buildings';
import { type Legion, legionOf } from './memberships';
import { findNeighbour, levelOf } from './neighbours';

declare module '../state' {
  interface Player {
    /** The neighbours' calls for help that he has followed, see `callOf`. */
    helpGiven: string[];
  }
}

export const newPlayer = (): Pick<Player, 'helpGiven'> => ({ helpGiven: [] });

/** Each helper takes this share of the whole time off a construction. */
const helpedShare = 0.02;

/** Neighbours help within so many seconds, one after the other. */
const soonest = 20;
const latest = 600;

/** So long neighbours ask for help, and then others do. */
const callSeconds = 2 * 3600;
const callsKept = 20;

const neighbourBuildings = [
  Building.mainCity,
  Building.sunflower,
  Building.lumberYard,
  Building.quarry,
  Building.researchCentre,
];

export const game: GameHandlers = {
  /** Asks the legion for help with the construction. */
  2246: ({ player, time }) => {
    const { construction } = player.town;
    const legion = player.person.GroupId;
    if (!construction) throw new Refusal('没有正在建造的建筑');
    if (!legion) throw new Refusal('请先加入兵团');
    // The first reply may have got lost.
    if (construction.help?.legion === legion) return null;
    if (isFullyHelped(construction)) throw new Refusal('盟友已经帮助过了');
    // Whoever has helped in another legion stays.
    const { helpers } = construction.help ?? { helpers: [] };
    const most = buildingRow(player, Building.mainCity)?.HelpCount ?? 0;
    construction.help = { legion, time, most, helpers };
    return null;
  },

  2245: (call) => ({ SelfItems: ownCalls(call), Items: otherCalls(call) }),

  /** Helps the member `UserId`, or everybody. Whom he has helped before, he leaves as they are. */
  2247: (call) => {
    const isMeant = ({ UserId }: UpgradeHelpEntry) =>
      !call.fields.has('UserId') || UserId === call.fields.number('UserId');
    for (const { UserId } of otherCalls(call).filter(waits).filter(isMeant)) giveHelp(call, UserId);
    return null;
  },
};

export function legionDots(call: PlayerCall): Pick<GroupBasicData, 'HelpRed'> {
  return { HelpRed: otherCalls(call).some(waits) };
}

/** What the neighbours in his legion have done for the player's construction. */
export function receiveHelp(state: State, { id, person, town }: Player, time: number): void {
  const { construction } = town;
  const help = construction?.help;
  const legion = state.legions.find((one) => one.id === person.GroupId);
  if (!construction || !help || !legion || help.legion !== legion.id) return;
  const momentOf = (neighbour: Neighbour) =>
    help.time + soonest + (latest - soonest) * fate('help', id, help.time, neighbour.id);
  const helpers = neighboursIn(legion).filter((neighbour) => !help.helpers.includes(neighbour.id));
  for (const helper of inOrderOf(helpers, momentOf)) {
    if (momentOf(helper) > Math.min(time, construction.end)) return;
    speedUp(construction, helper.id);
  }
}

function speedUp(construction: Construction, helper: number): void {
  const { help, seconds } = construction;
  if (!help || isFullyHelped(construction)) return;
  help.helpers.push(helper);
  construction.end -= Math.floor(seconds * helpedShare);
}

function giveHelp(call: PlayerCall, id: number): void {
  const { player, state, time } = call;
  const friend = findPlayer(state, id);
  if (friend?.town.construction) speedUp(friend.town.construction, player.id);
  if (friend) return;
  player.helpGiven.unshift(callOf(id, time));
  player.helpGiven.splice(callsKept);
}

// Who asks for help

function waits({ CurCount, MaxCount, IsHelp }: UpgradeHelpEntry): boolean {
  return CurCount < MaxCount && !IsHelp;
}

function ownCalls(call: PlayerCall): LegionHelpList['SelfItems'] {
  return callsOfPlayer(call, call.player);
}

function otherCalls(call: PlayerCall): LegionHelpList['Items'] {
  const legion = legionOf(call);
  const others = call.state.players.filter(
    (other) => other !== call.player && other.person.GroupId === legion.id,
  );
  return [
    ...others.flatMap((other) => callsOfPlayer(call, other)),
    ...askersIn(legion, call.time).map((neighbour) => callOfNeighbour(call, legion, neighbour)),
  ];
}

function callsOfPlayer({ state, player, time }: PlayerCall, asker: Player): UpgradeHelpEntry[] {
  receiveHelp(state, asker, time);
  const { construction } = asker.town;
  const help = construction?.help;
  if (!construction || construction.end <= time || help?.legion !== player.person.GroupId) return [];
  const { building } = construction;
  const level = asker.town.buildings.find(({ Id }) => Id === building)?.Level ?? 0;
  return [
    {
      UserId: asker.id,
      NickName: asker.person.NickName,
      CityId: building,
      CityLv: level + 1,
      CurCount: help.helpers.length,
      MaxCount: help.most,
      IsHelp: help.helpers.includes(player.id),
    },
  ];
}

/** One or two neighbours at a time. */
function askersIn(legion: Legion, time: number): Neighbour[] {
  const turn = Math.floor(time / callSeconds);
  const luck = ({ id }: Neighbour) => fate('call', turn, id);
  const askers = inOrderOf(neighboursIn(legion), luck);
  return askers.slice(0, fate('calls', legion.id, turn) < 0.5 ? 1 : 2);
}

/** Others help him too, but leave something for the player. */
function callOfNeighbour(call: PlayerCall, legion: Legion, neighbour: Neighbour): UpgradeHelpEntry {
  const { player, time, language } = call;
  const { id } = neighbour;
  const key = callOf(id, time);
  const CityLv = Math.max(2, Math.round(0.45 * levelOf(neighbour, player)));
  const MaxCount = rowAt(Building.mainCity, CityLv)?.HelpCount ?? 1;
  const others = Math.min(MaxCount - 1, legion.members.length - 2);
  const IsHelp = player.helpGiven.includes(key);
  return {
    UserId: id,
    NickName: wordsIn(language, neighbour.name),
    CityId: neighbourBuildings[Math.floor(fate('building', key) * neighbourBuildings.length)]!,
    CityLv,
    CurCount: Math.floor(((time % callSeconds) / callSeconds) * others) + Number(IsHelp),
    MaxCount,
    IsHelp,
  };
}

/** Tells a neighbour's present call for help from his others. */
function callOf(id: number, time: number): string {
  return `${id}/${Math.floor(time / callSeconds)}`;
}

export function neighboursIn({ members }: Legion): Neighbour[] {
  return members.flatMap(({ id }) => findNeighbour(id) ?? []).filter(({ isGone }) => !isGone);
}
