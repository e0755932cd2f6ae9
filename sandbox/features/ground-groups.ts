import type { PetRecord } from '../../src/core/records';
import type { PlayerCall } from '../handlers';
import { monsters } from '../monsters';
import { luckOf } from './ground-land';
import type { Site } from './ground-sites';
import { teamAt } from './neighbours';

/* The groups of wild monsters on the war map. The further out, the stronger they are. */

/** The level of players who are a match for them. Those furthest out wait for a team of the tenth day. */
const nearest = 4;
const furthest = 54;
/** Above 1, it rises slowly at first. */
const rise = 1.3;

const kinds = [...monsters.keys()].filter((kind) => kind < 30000);

/** Who leads the monsters at a place, and their level. */
export function leaderAt(call: PlayerCall, site: Site): { kind: number; level: number } {
  return {
    kind: kinds[Math.floor(kinds.length * luckOf(call, 'leader', site))]!,
    level: Math.round(nearest + (furthest - nearest) * site.distance ** rise),
  };
}

export function groupAt(
  call: PlayerCall,
  site: Site,
): { kind: number; level: number; team: PetRecord[]; power: number } {
  const { kind, level } = leaderAt(call, site);
  const team = teamAt({ id: kind, favourite: kind }, level);
  return { kind, level, team, power: team.reduce((sum, { CE }) => sum + CE, 0) };
}
