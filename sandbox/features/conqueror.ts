import type { RivalRecord } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { fightBandit, meetBandit } from './board-fights';
import { pay } from './goods';
import type { Viewer } from './neighbours';
import { defendersOf, findPerson } from './people';
import { playerRecord } from './person';
import { relicSkillsOf } from './relics';
import { chosenTeam, teamUnits } from './teams';
import { petRecords } from './totems';

declare module '../state' {
  interface Player {
    captivity: Captivity | null;
  }
}

interface Captivity {
  /** Another player or a neighbour. */
  conqueror: number;
  end: number;
  /** Day of the last revenge. */
  revengeDay: number;
}

const sun = 10004;
const ransom = 1000;

export const newPlayer = () => ({ captivity: null });

export const game: GameHandlers = {
  2034: (call) => {
    const { player } = call;
    const conqueror = conquerorOf(call);
    if (!conqueror) throw new Refusal('您现在是自由的');
    const IsRevenge = player.captivity?.revengeDay === player.person.day;
    return { ...conqueror, IsRevenge, RansomToolId: sun, Ransom: ransom };
  },

  /** Pays the ransom. */
  2031: (call) => {
    const { player } = call;
    demandConqueror(call);
    pay(player, { Coin: ransom });
    player.captivity = null;
    return null;
  },

  /** The conqueror's team, and the own monsters to choose from; with `Type` 2 that of a bandit on the adventure. */
  2021: (call) => {
    if (call.fields.number('Type', 1) === 2) return meetBandit(call);
    const { UserId, Name, Level, RivalCE } = demandConqueror(call);
    return {
      pets: petRecords(call.player),
      saveList: [],
      Items: defendersOf(call, UserId),
      Name,
      Level,
      RivalCE,
    };
  },

  /** Takes revenge with the monsters `Mids`; with `Type` 5 the monsters `MIds` attack that bandit. */
  2025: (call) => {
    const { fields, player } = call;
    if (fields.number('Type', 4) === 5) return fightBandit(call, fields.numbers('MIds'));
    const { UserId, Name, Level, HeadId, HeadPic } = demandConqueror(call);
    const { captivity } = player;
    if (!captivity || captivity.revengeDay === player.person.day) throw new Refusal('您今天已复仇过了');
    const Items = teamUnits(player, chosenTeam(player, fields.numbers('Mids')));
    captivity.revengeDay = player.person.day;
    const HolyItems = { HolySkills: relicSkillsOf(player) };
    return {
      Items,
      RoundItems: [{ Items: defendersOf(call, UserId) }],
      HolyItems,
      Name,
      Level,
      HeadId,
      HeadPic,
    };
  },

  /** The end of the revenge. Who wins is free. */
  2028: (call) => {
    const { fields, player, time } = call;
    demandConqueror(call);
    if (player.captivity?.revengeDay !== player.person.day) throw new Refusal('战斗已经结束');
    if (fields.number('Result') === 1) player.captivity = null;
    return { player: playerRecord(player, time) };
  },
};

/** Who holds the player captive, if anybody does. */
export function conquerorOf(viewer: Viewer): RivalRecord | undefined {
  const { captivity } = viewer.player;
  if (!captivity || captivity.end <= viewer.time) return;
  const conqueror = findPerson(viewer, captivity.conqueror);
  return conqueror && { ...conqueror, LeftTime: captivity.end };
}

function demandConqueror(call: PlayerCall): RivalRecord {
  const conqueror = conquerorOf(call);
  if (conqueror?.UserId !== call.fields.number('Id')) throw new Refusal('他已经不是您的征服者了');
  return conqueror;
}
