import type { BattleData, FormationData, RivalRecord } from '../../src/core/records';
import type { PlayerCall } from '../handlers';
import { defendersOf, defensivePower } from './people';
import { relicSkillsOf } from './relics';
import { chosenTeam, teamUnits } from './teams';
import { petRecords } from './totems';

/** Whom the player is about to fight, and the monsters that he can choose from. */
export function meet(call: PlayerCall, { UserId, Name, Level }: RivalRecord): FormationData {
  return {
    pets: petRecords(call.player),
    saveList: [],
    Items: defendersOf(call, UserId),
    Name,
    Level,
    RivalCE: defensivePower(call, UserId),
  };
}

/** A battle against those that defend somebody's home, of the monsters `Mids` where nobody names others. */
export function duel(
  call: PlayerCall,
  { UserId, Name, Level, HeadId, HeadPic }: RivalRecord,
  team = chosenTeam(call.player, call.fields.numbers('Mids')),
): BattleData {
  const { player } = call;
  return {
    Items: teamUnits(player, team),
    RoundItems: [{ Items: defendersOf(call, UserId) }],
    HolyItems: { HolySkills: relicSkillsOf(player) },
    Name,
    Level,
    HeadId,
    HeadPic,
  };
}
