import { fate } from '../fate';
import { type Mood, type Neighbour, neighbours } from '../neighbours';
import type { Player, State } from '../state';
import { subdue } from './conqueror';
import { fightReport, winnersLeft } from './fight-reports';
import { findFriend } from './friendships';
import { fileReport } from './mail';
import { momentsOf, type Viewer } from './neighbours';
import { defensivePower } from './people';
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
  const [strength, power] = [defensivePower(viewer, id), defensivePower(viewer, player.id)];
  const resistance = power * (0.8 + 0.4 * fate('defence', id, moment));
  const isLost = strength > resistance;
  const loss = isLost ? Math.min(mostLost, Math.floor(share * player.person.Coin)) : 0;
  player.person.Coin -= loss;
  const rest = winnersLeft(strength, resistance);
  const report = fightReport(
    viewer,
    { id, power: strength, left: isLost ? rest : 0 },
    { id: player.id, power, left: isLost ? 0 : rest },
    { Type: sun, Lose: -loss },
  );
  fileReport(state, player, moment, 'players', report);
  if (isLost) subdue(state, player, id, moment);
}
