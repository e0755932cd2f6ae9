import { fate } from '../fate';
import type { PlayerCall } from '../handlers';
import { type Mood, neighbours } from '../neighbours';
import { findFriend } from './friendships';
import { fileReport } from './mail';
import { momentsOf } from './neighbours';
import { defendersOf, personRecord } from './people';
import { defence } from './teams';

/* From the second day on, some neighbours attack a tribe now and then. They take little, and leave a report. */

declare module '../state' {
  interface Player {
    attacks: {
      /** Up to when they have come; 0 before the second day. */
      until: number;
    };
  }
}

export const newPlayer = () => ({ attacks: { until: 0 } });

const day = 86400;
const aggressive: readonly Mood[] = ['fierce', 'proud'];
/** How often each of them comes. */
const rhythm = 14 * day;

/** A share of the player's sun, up to an amount that he can bear to lose. */
const share = 0.02;
const mostLost = 500;
/** The number of sun among what reports tell of. */
const sun = 3;

export function hear(call: PlayerCall): void {
  const { player, time } = call;
  if (time < player.person.RoleCTime + day) return;
  const since = player.attacks.until || time;
  player.attacks.until = time;
  const attacks = neighbours
    .filter(({ id, mood }) => aggressive.includes(mood) && !findFriend(player, id))
    .flatMap((neighbour) =>
      momentsOf(neighbour, 'attack', since, time, rhythm).map((moment) => ({ id: neighbour.id, moment })),
    );
  for (const { id, moment } of attacks.sort((one, other) => one.moment - other.moment))
    attack(call, id, moment);
}

/** The stronger side wins, unless luck is against it. */
function attack(call: PlayerCall, id: number, moment: number): void {
  const { state, player } = call;
  const [attacker, defender] = [personRecord(call, id), personRecord(call, player.id)];
  const power = defence(player).reduce((sum, { CE }) => sum + CE, 0);
  const resistance = power * (0.8 + 0.4 * fate('defence', id, moment));
  const isLost = attacker.RivalCE > resistance;
  const loss = isLost ? Math.min(mostLost, Math.floor(share * player.person.Coin)) : 0;
  player.person.Coin -= loss;
  /** How much of the winners is left. */
  const rest = 1 - Math.min(attacker.RivalCE / resistance, resistance / attacker.RivalCE) / 2;
  const [attackersLeft, defendersLeft] = isLost ? [rest, 0] : [0, rest];
  const [attackers, defenders] = [
    survivors(call, id, attackersLeft),
    survivors(call, player.id, defendersLeft),
  ];
  fileReport(state, player, moment, 'players', {
    Winner: isLost ? id : player.id,
    UserIdC: id,
    NameC: attacker.Name,
    AbbNameC: attacker.AbbName,
    LevelC: attacker.Level,
    CEC: attacker.RivalCE,
    MCountC: attackers.count,
    HpNumC: attackers.health,
    HeadIdC: attacker.HeadId,
    HeadPicC: attacker.HeadPic,
    UserIdD: player.id,
    NameD: defender.Name,
    AbbNameD: defender.AbbName,
    LevelD: defender.Level,
    CED: power,
    MCountD: defenders.count,
    HpNumD: defenders.health,
    HeadIdD: defender.HeadId,
    HeadPicD: defender.HeadPic,
    NewsType: 0,
    TypeId: 0,
    MinesLv: 0,
    MinesUserId: 0,
    Type: sun,
    Lose: -loss,
    Result: isLost ? 0 : 1,
  });
}

function survivors(call: PlayerCall, id: number, share: number): { count: number; health: number } {
  const team = defendersOf(call, id);
  const health = team.reduce((sum, { Hp }) => sum + Hp, 0);
  return { count: Math.ceil(share * team.length), health: Math.round(share * health) };
}
