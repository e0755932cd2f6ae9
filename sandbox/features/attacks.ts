import { fate } from '../fate';
import { type Mood, type Neighbour, neighbours } from '../neighbours';
import type { Player, State } from '../state';
import { subdue } from './conqueror';
import { findFriend } from './friendships';
import { fileReport } from './mail';
import { momentsOf, type Viewer } from './neighbours';
import { defendersOf, defensivePower, personRecord } from './people';
import { nextDay } from './person';

/*
 * Now and then a neighbour attacks a tribe that is more than a day old and has grown, and leaves a report. If he
 * wins, he takes a little sun, and the chief with him.
 */

declare module '../state' {
  interface Player {
    attacks: {
      /** Nobody comes, or has come, up to then. */
      until: number;
    };
  }
}

export const newPlayer = () => ({ attacks: { until: 0 } });

const day = 86400;
/** The player's, from which on he is worth a visit. */
const firstLevel = 12;
const aggressive: readonly Mood[] = ['fierce', 'proud'];
/** How often each of them would come, if he found nobody there. */
const rhythm = 14 * day;

/** A share of the player's sun, up to an amount that he can bear to lose. */
const share = 0.02;
const mostLost = 500;
/** The number of sun among what reports tell of. */
const sun = 3;

export function letTimePass(player: Player, time: number, state: State, language?: string): void {
  const { attacks, person } = player;
  if (person.Level >= firstLevel) {
    attacks.until = Math.max(attacks.until, person.RoleCTime + day);
    const viewer = { state, player, time, language };
    for (let next = nextAttack(viewer); next; next = nextAttack(viewer)) {
      // One a day is enough.
      attacks.until = nextDay(next.moment);
      attack(viewer, next);
    }
  }
  attacks.until = Math.max(attacks.until, time);
}

interface Attack {
  id: number;
  moment: number;
}

function nextAttack({ player, time }: Viewer): Attack | undefined {
  const comes = ({ id, mood }: Neighbour): boolean =>
    aggressive.includes(mood) && !findFriend(player, id) && !player.captives.some((one) => one.id === id);
  return neighbours
    .filter(comes)
    .flatMap((neighbour) =>
      momentsOf(neighbour, 'attack', player.attacks.until, time, rhythm).map((moment) => ({
        id: neighbour.id,
        moment,
      })),
    )
    .toSorted((one, other) => one.moment - other.moment)[0];
}

/** The stronger side wins, unless luck is against it. */
function attack(viewer: Viewer, { id, moment }: Attack): void {
  const { state, player } = viewer;
  const [attacker, defender] = [personRecord(viewer, id), personRecord(viewer, player.id)];
  const [strength, power] = [defensivePower(viewer, id), defensivePower(viewer, player.id)];
  const resistance = power * (0.8 + 0.4 * fate('defence', id, moment));
  const isLost = strength > resistance;
  const loss = isLost ? Math.min(mostLost, Math.floor(share * player.person.Coin)) : 0;
  player.person.Coin -= loss;
  /** How much of the winners is left. */
  const rest = 1 - Math.min(strength / resistance, resistance / strength) / 2;
  const [attackersLeft, defendersLeft] = isLost ? [rest, 0] : [0, rest];
  const [attackers, defenders] = [
    survivors(viewer, id, attackersLeft),
    survivors(viewer, player.id, defendersLeft),
  ];

  fileReport(state, player, moment, 'players', {
    Winner: isLost ? id : player.id,
    UserIdC: id,
    NameC: attacker.Name,
    AbbNameC: attacker.AbbName,
    LevelC: attacker.Level,
    CEC: strength,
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
  if (isLost) subdue(state, player, id, moment);
}

function survivors(viewer: Viewer, id: number, share: number): { count: number; health: number } {
  const team = defendersOf(viewer, id);
  const health = team.reduce((sum, { Hp }) => sum + Hp, 0);
  return { count: Math.ceil(share * team.length), health: Math.round(share * health) };
}
