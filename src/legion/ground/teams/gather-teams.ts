import type { Tile } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import type { GatherMonster, GatherTeam, GatherTeams, MinesItems } from '../records';

/** A mine to which a team can go, and where it lies, once the player has chosen it on the map. */
export interface TargetMine extends MinesItems {
  tilePos?: Tile;
}

export interface TargetedTeams extends Omit<GatherTeams, 'MinesItems'> {
  MinesItems?: TargetMine | [];
}

/** A team as its window shows it. */
export interface ShownTeam extends Omit<GatherTeam, 'MinesItems'> {
  MinesItems: TargetMine | null;
  /** 1 for the team in the two panels. */
  open: number;
  /** How many teams work in its mine. */
  caiNum: number;
  CE: number;
  CurHp: number;
  Hp: number;
  /** When the server has told of it, in its own seconds: since then the amounts have changed. */
  told: number;
}

/** Completes what the server tells of the teams, and chooses the one to show. */
export function bindingData(reply: TargetedTeams): ShownTeam[] {
  const chosen = choose(reply);
  return reply.Items.map((team, index) => {
    const isIdle = team.State === 0;
    const mine = (isIdle && mineOf(reply)) || mineOf(team);
    const told = CommonData.get_server_CurTime();
    return {
      ...team,
      ...strengthOf(team.MonsterItems),
      TeamName: team.TeamName || `${phrase('AutoTrans.3db6e00')}${index + 1}`,
      MinesItems: mine && isIdle ? forgetEnd(mine, told) : mine,
      open: team === chosen ? 1 : 0,
      caiNum: mine?.Items.length ?? 0,
      told,
    };
  });
}

/** How long a team has gathered since the server has told of it. */
export function secondsAtWork({ State, MinesItems, told }: ShownTeam): number {
  if (State !== 1 || !MinesItems) return 0;
  const end = MinesItems.LeftTimeStamp || Number.POSITIVE_INFINITY;
  return Math.max(0, Math.min(end, CommonData.get_server_CurTime()) - told);
}

export function strengthOf(monsters: readonly GatherMonster[]): Pick<ShownTeam, 'CE' | 'CurHp' | 'Hp'> {
  const sum = (field: 'CE' | 'CurHp' | 'Hp') => monsters.reduce((all, monster) => all + monster[field], 0);
  return { CE: sum('CE'), CurHp: Math.floor(sum('CurHp')), Hp: Math.floor(sum('Hp')) };
}

function choose({ TeamId, Items }: TargetedTeams): GatherTeam | undefined {
  const isMeant = (team: GatherTeam) => (TeamId > 0 ? team.TeamId === TeamId : team.State === 0);
  return Items.find(isMeant) ?? Items[0];
}

/** Servers write an empty list where there is none. */
function mineOf({ MinesItems }: { MinesItems?: TargetMine | [] }): TargetMine | null {
  return !MinesItems || Array.isArray(MinesItems) ? null : MinesItems;
}

/** The mine may have been chosen while another team was about to leave it: nobody waits for that end any more. */
function forgetEnd(mine: TargetMine, now: number): TargetMine {
  return mine.LeftTimeStamp > now ? mine : { ...mine, LeftTimeStamp: 0 };
}
