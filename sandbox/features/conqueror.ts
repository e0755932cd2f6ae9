import type { RivalRecord } from '../../src/core/records';
import type { GameHandlers } from '../handlers';
import { type Fields, Refusal } from '../protocol';
import type { Player } from '../state';
import { fightBandit, meetBandit } from './board-fights';
import { pay } from './goods';
import { neighbourRecord, neighbourUnits } from './neighbours';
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
  /** A neighbour. */
  conqueror: number;
  end: number;
  /** Day of the last revenge. */
  revengeDay: number;
}

const sun = 10004;
const ransom = 1000;

export const newPlayer = () => ({ captivity: null });

export const game: GameHandlers = {
  2034: ({ player, time }) => {
    const conqueror = conquerorOf(player, time);
    if (!conqueror) throw new Refusal('您现在是自由的');
    const IsRevenge = player.captivity?.revengeDay === player.person.day;
    return { ...conqueror, IsRevenge, RansomToolId: sun, Ransom: ransom };
  },

  /** Pays the ransom. */
  2031: ({ fields, player, time }) => {
    demandConqueror(player, fields, time);
    pay(player, { Coin: ransom });
    player.captivity = null;
    return null;
  },

  /** The conqueror's team, and the own monsters to choose from; with `Type` 2 that of a bandit on the adventure. */
  2021: ({ fields, player, time }) => {
    if (fields.number('Type', 1) === 2) return meetBandit(player);
    const { UserId, Name, Level, RivalCE } = demandConqueror(player, fields, time);
    return {
      pets: petRecords(player),
      saveList: [],
      Items: neighbourUnits(UserId),
      Name,
      Level,
      RivalCE,
    };
  },

  /** Takes revenge with the monsters `Mids`; with `Type` 5 the monsters `MIds` attack that bandit. */
  2025: ({ fields, player, time }) => {
    if (fields.number('Type', 4) === 5) return fightBandit(player, fields.numbers('MIds'));
    const { UserId, Name, Level, HeadId, HeadPic } = demandConqueror(player, fields, time);
    const { captivity } = player;
    if (!captivity || captivity.revengeDay === player.person.day) throw new Refusal('您今天已复仇过了');
    const Items = teamUnits(player, chosenTeam(player, fields.numbers('Mids')));
    captivity.revengeDay = player.person.day;
    const HolyItems = { HolySkills: relicSkillsOf(player) };
    return {
      Items,
      RoundItems: [{ Items: neighbourUnits(UserId) }],
      HolyItems,
      Name,
      Level,
      HeadId,
      HeadPic,
    };
  },

  /** The end of the revenge. Who wins is free. */
  2028: ({ fields, player, time }) => {
    demandConqueror(player, fields, time);
    if (player.captivity?.revengeDay !== player.person.day) throw new Refusal('战斗已经结束');
    if (fields.number('Result') === 1) player.captivity = null;
    return { player: playerRecord(player, time) };
  },
};

/** Who holds the player captive, if anybody does. */
export function conquerorOf({ captivity }: Player, time: number): RivalRecord | undefined {
  if (!captivity || captivity.end <= time) return;
  const conqueror = neighbourRecord(captivity.conqueror);
  return conqueror && { ...conqueror, LeftTime: captivity.end };
}

function demandConqueror(player: Player, fields: Fields, time: number): RivalRecord {
  const conqueror = conquerorOf(player, time);
  if (conqueror?.UserId !== fields.number('Id')) throw new Refusal('他已经不是您的征服者了');
  return conqueror;
}
