import type { BattleUnitData, RivalRecord } from '../../src/core/records';
import type { Words } from '../../src/texts/section';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { inAllLanguages, legionName } from './memberships';
import {
  findNeighbour,
  lastSeen,
  neighbourPower,
  neighbourRecord,
  neighbourUnits,
  type Viewer,
} from './neighbours';
import { hasRole } from './person';
import { powerOf, totalPower } from './power';
import { defence, teamUnits } from './teams';

declare module '../state' {
  interface Player {
    /** When he asked for something last. */
    lastAccess: number;
  }
}

export const newPlayer = () => ({ lastAccess: 0 });

export function letTimePass(player: Player, time: number): void {
  player.lastAccess = time;
}

/** Somebody whom a player can meet, and when he was in the game last. */
export interface PersonRecord extends RivalRecord {
  EndAccessTime: number;
}

/** Who the player or neighbour with this id is, if there is one. */
export function findPerson(viewer: Viewer, id: number): PersonRecord | undefined {
  const other = findPlayer(viewer.state, id);
  if (other) return { ...recordOf(viewer, other), EndAccessTime: other.lastAccess };
  const neighbour = findNeighbour(id);
  const record = neighbourRecord(viewer, id);
  return neighbour && record && { ...record, EndAccessTime: lastSeen(neighbour, viewer.time) };
}

export function personRecord(viewer: Viewer, id: number): PersonRecord {
  const record = findPerson(viewer, id);
  if (!record) throw new Refusal('玩家不存在');
  return record;
}

/** What somebody is called, for texts in all languages. */
export function nameOf(state: State, id: number): Words {
  const name = findPlayer(state, id)?.person.NickName ?? '';
  return findNeighbour(id)?.name ?? inAllLanguages(name);
}

/** As which adventurer somebody shows. A neighbour's goes with his head. */
export function adventurerOf(state: State, id: number): number {
  return findPlayer(state, id)?.person.AdvenId ?? (women.includes(findNeighbour(id)?.head ?? 0) ? 2 : 1);
}

/** Pictures of the folder "enemyWIXINhead/". */
const women = [2, 4, 6, 10];

/** The monsters that defend his home, ready for battle. */
export function defendersOf(viewer: Viewer, id: number): BattleUnitData[] {
  const other = findPlayer(viewer.state, id);
  return other ? teamUnits(other, defence(other)) : neighbourUnits(viewer, id);
}

/** The power of these monsters: it decides fights, in which nobody's town takes part. */
export function defensivePower(viewer: Viewer, id: number): number {
  const other = findPlayer(viewer.state, id);
  if (!other) return neighbourPower(viewer, id).monsters;
  return defence(other).reduce((sum, { CE }) => sum + CE, 0);
}

/** The other players of the server. */
export function playersAround({ state, player }: Viewer): Player[] {
  return state.players.filter(
    (other) => other !== player && other.serverId === player.serverId && hasRole(other),
  );
}

function recordOf(viewer: Viewer, player: Player): RivalRecord {
  const { NickName, Level, VipLv, HeadId, HeadPic } = player.person;
  return {
    UserId: player.id,
    Name: NickName,
    AbbName: legionName(viewer, player.id, viewer.language),
    Level,
    RivalCE: totalPower(powerOf(player)),
    VipLv,
    HeadId,
    HeadPic,
    pets: defence(player)
      .toSorted((one, other) => other.CE - one.CE)
      .map(({ MonsterId, Star, Level }) => ({ MonsterId, Star, Level })),
  };
}
