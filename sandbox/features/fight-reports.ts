import type { Message, PvpReport } from '../../src/social/mail/records';
import type { Viewer } from './neighbours';
import { defendersOf, personRecord } from './people';

/** One side of a fight between tribes. */
export interface Fighter {
  id: number;
  power: number;
  /** How much of his team is left at the end, from 0 to 1. */
  left: number;
  /** The health that each of his monsters had before, where they are not those that guard his home. */
  team?: readonly number[];
}

type Told = Omit<PvpReport, keyof Message>;

/** What `viewer` reads of a fight. The first one has attacked. */
export function fightReport(
  viewer: Viewer,
  attacker: Fighter,
  defender: Fighter,
  more: Pick<Told, 'Type' | 'Lose'> & Partial<Told>,
): Told {
  const [one, other] = [personRecord(viewer, attacker.id), personRecord(viewer, defender.id)];
  const [attackers, defenders] = [survivors(viewer, attacker), survivors(viewer, defender)];
  const winner = defender.left > 0 ? defender.id : attacker.id;
  return {
    Winner: winner,
    UserIdC: attacker.id,
    NameC: one.Name,
    AbbNameC: one.AbbName,
    LevelC: one.Level,
    CEC: attacker.power,
    MCountC: attackers.count,
    HpNumC: attackers.health,
    HeadIdC: one.HeadId,
    HeadPicC: one.HeadPic,
    UserIdD: defender.id,
    NameD: other.Name,
    AbbNameD: other.AbbName,
    LevelD: other.Level,
    CED: defender.power,
    MCountD: defenders.count,
    HpNumD: defenders.health,
    HeadIdD: other.HeadId,
    HeadPicD: other.HeadPic,
    NewsType: 0,
    TypeId: 0,
    MinesLv: 0,
    MinesUserId: 0,
    Result: winner === viewer.player.id ? 1 : 0,
    ...more,
  };
}

/** How much is left of the winner's team after a fight. */
export function winnersLeft(power: number, other: number): number {
  return 1 - Math.min(power / other, other / power) / 2;
}

function survivors(viewer: Viewer, { id, left, team }: Fighter): { count: number; health: number } {
  const before = team ?? defendersOf(viewer, id).map(({ Hp }) => Hp);
  const health = before.reduce((sum, one) => sum + one, 0);
  return { count: Math.ceil(left * before.length), health: Math.round(left * health) };
}
