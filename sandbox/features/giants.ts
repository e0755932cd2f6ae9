import type { BattleData } from '../../src/core/records';
import { fate } from '../fate';
import type { PlayerCall } from '../handlers';
import type { Neighbour } from '../neighbours';
import { Refusal } from '../protocol';
import type { Player } from '../state';
import { enemyUnits, leaderOf } from './enemies';
import { momentsOf } from './neighbours';
import { relicSkillsOf } from './relics';
import { chosenTeam, strongestTeam, teamUnits } from './teams';

/* Bosses whom many fight together: that of the world, and those of the legions. */

export interface Giant {
  came: number;
  level: number;
  life: number;
  left: number;
  /** What the neighbours have done until then is known. */
  until: number;
  /** Who has hurt him most comes first. */
  hits: { id: number; damage: number }[];
  /** Who hit him last, a player or a neighbour. */
  last: number;
  /** When he fell or left; 0 while he is there. */
  gone: number;
  /** The players who got their rewards. */
  paid: number[];
}

/** How a player fights one of them. */
export interface Hunt {
  /** The team that fought last, and how many blows of all of it its best fight was worth. */
  team: number[];
  blows: number;
  /** A fight whose end is not known yet. */
  fight: Fight | null;
}

interface Fight {
  begun: number;
  /** What the boss had left, and how hard the team strikes. */
  left: number;
  attack: number;
}

const usualBlows = 20;

/** A fight that was given up, or with a boss who was nearly beaten, does not tell what a team can do. */
const leastBlows = 4;

/** The rewards wait at most so long for the end of a fight. */
const longestFight = 300;

export const newHunt = (): Hunt => ({ team: [], blows: 0, fight: null });

/** His life lasts for so many of the best hits of the strongest player. */
export function newGiant(players: readonly Player[], hitsForLife: number, came: number): Giant {
  const life = Math.round(hitsForLife * Math.max(...players.map(expectedHit)));
  const level = Math.max(...players.map(({ person }) => person.Level));
  return { came, level, life, left: life, until: came, hits: [], last: 0, gone: 0, paid: [] };
}

function expectedHit(player: Player): number {
  const attack = attackOf(teamUnits(player, strongestTeam(player)));
  const blows = Math.max(player.worldBoss.blows, player.legionBoss.blows);
  return Math.max(1000, attack * (blows ? Math.max(leastBlows, blows) : usualBlows));
}

function attackOf(team: readonly { FAttack: number; MAttack: number }[]): number {
  return team.reduce((sum, { FAttack, MAttack }) => sum + Math.max(FAttack, MAttack), 1);
}

export function hit(giant: Giant, id: number, damage: number, time: number): void {
  const known = giant.hits.find((one) => one.id === id);
  if (known) known.damage += damage;
  else giant.hits.push({ id, damage });
  giant.hits.sort((one, other) => other.damage - one.damage);
  if (giant.gone) return;
  giant.left = Math.max(0, giant.left - damage);
  giant.last = id;
  if (giant.left === 0) giant.gone = time;
}

export function rankOf({ hits }: Giant, id: number): number {
  return hits.findIndex((one) => one.id === id) + 1;
}

/** Up to now, or until he leaves, neighbours hit him: the first ones hardest. Alone they need some time for all of his life. */
export function letHuntersHit(
  giant: Giant,
  hunters: readonly Neighbour[],
  { deed, hitEvery, need, leaves }: { deed: string; hitEvery: number; need: number; leaves: number },
  time: number,
): void {
  if (giant.gone) return;
  const until = Math.min(time, leaves);
  const weights = hunters.map((_, place) => 1 / (place + 3));
  const whole = weights.reduce((sum, weight) => sum + weight, 0);
  const blows = hunters.flatMap((neighbour, place) => {
    const usual = ((giant.life * weights[place]!) / whole) * (hitEvery / need);
    return momentsOf(neighbour, deed, giant.until, until, hitEvery).map((moment) => ({
      moment,
      id: neighbour.id,
      damage: Math.ceil(usual * (0.6 + 0.8 * fate('blow', neighbour.id, moment))),
    }));
  });
  giant.until = until;
  for (const { moment, id, damage } of blows.toSorted((one, other) => one.moment - other.moment)) {
    if (!giant.gone) hit(giant, id, damage, moment);
  }
  if (!giant.gone && time >= leaves) giant.gone = leaves;
}

// A player's fight

export function beginFight(call: PlayerCall, giant: Giant, kind: number, hunt: Hunt): BattleData {
  const { fields, player, time, language } = call;
  const team = chosenTeam(player, fields.numbers('MIds'));
  const units = teamUnits(player, team);
  const boss = { id: kind, star: 1, level: giant.level };
  const [enemy] = enemyUnits([boss]);
  hunt.team = team.map(({ Id }) => Id);
  hunt.fight = { begun: time, left: giant.left, attack: attackOf(units) };
  return {
    Items: units,
    RoundItems: [{ Items: [{ ...enemy!, Hp: giant.life, CurHp: giant.left }] }],
    HolyItems: { HolySkills: relicSkillsOf(player) },
    ...leaderOf([boss], language),
  };
}

/** It counts also when the boss has gone meanwhile. */
export function endFight({ fields, player, time }: PlayerCall, giant: Giant, hunt: Hunt): void {
  const { fight } = hunt;
  if (!fight) throw new Refusal('战斗已经结束');
  const damage = Math.min(fields.number('Damage'), fight.left);
  hunt.fight = null;
  hunt.blows = Math.max(hunt.blows, damage / fight.attack);
  hit(giant, player.id, damage, time);
}

export function demandPresent(giant: Giant | undefined): Giant {
  if (!giant || giant.gone) throw new Refusal('首领现在不在');
  return giant;
}

// Rewards

/**
 * Once he has gone, everybody who has hit him gets his reward, but not while one of the hunts has a fight that could still
 * change the ranking.
 */
export function payOut(
  giant: Giant,
  players: readonly Player[],
  hunts: readonly Hunt[],
  time: number,
  reward: (player: Player) => void,
): void {
  if (!giant.gone || hunts.some(({ fight }) => fight && time < fight.begun + longestFight)) return;
  for (const player of players) {
    if (!isOwed(player, giant)) continue;
    giant.paid.push(player.id);
    reward(player);
  }
}

function isOwed({ id }: Player, { hits, paid }: Giant): boolean {
  return !paid.includes(id) && hits.some((one) => one.id === id);
}
