import { BossEnd } from '../../src/arena/boss/records';
import type {
  BattleData,
  BattleResultReply,
  BossDamageItem,
  BossEndInfo,
  BossLobbyInfo,
  BossReportInfo,
  BuildingInfo,
  GoodsEntry,
} from '../../src/core/records';
import { fate, inOrderOf } from '../fate';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { monsters } from '../monsters';
import { neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { wordsIn } from '../protocol';
import { allRows } from '../rows';
import type { Player, State } from '../state';
import {
  beginFight,
  demandPresent,
  endFight,
  type Giant,
  type Hunt,
  letHuntersHit,
  newGiant,
  newHunt,
  payOut,
  rankOf,
} from './giants';
import { together } from './goods';
import { sendMail } from './mail';
import { findNeighbour, levelOf, type Viewer } from './neighbours';
import { hasRole, playerRecord } from './person';
import { petRecords } from './totems';

/*
 * The boss whom all players of a server and their neighbours fight together. He comes at eight in the evening in China
 * and stays until shortly before the next evening. When he has fallen, he is back after some minutes.
 */

declare module '../state' {
  interface State {
    /** By the server. */
    bosses: Record<number, Giant>;
  }
  interface Player {
    worldBoss: Hunt;
  }
}

const minute = 60;
const day = 86400;
const opensAt = 12 * 3600;
const staysFor = day - 10 * minute;
const comesBackAfter = 10 * minute;

const kind = 60001;
/** His life, in best hits of the strongest player. */
const hitsForLife = 17;

/** Neighbours take all of his life in so long. */
const neighboursNeed = 3 * 3600;
const hitEvery = 8 * minute;
const hunters = 18;

export const newPlayer = () => ({ worldBoss: newHunt() });
export const newState = () => ({ bosses: {} });

export const game: GameHandlers = {
  /** Before a fight. */
  2130: ({ player, state, language }) => {
    const boss = presentBoss(state, player);
    return {
      Name: wordsIn(language, monsters.get(kind)!.name),
      HeadId: kind,
      Level: boss.level,
      Pets: petRecords(player).map((pet) => ({ ...pet, CurHp: pet.Hp })),
      SaveList: player.worldBoss.team,
      RoundItems: [{ MonsterId: kind, Star: 1, Level: boss.level }],
      IsYb: false,
    };
  },
};

export const deeds: DeedCounters = {
  2135: (fields) => ({ bossFights: Number(fields.has('Result')) }),
};

// What the double requests mean here

export function fightBoss(call: PlayerCall): BattleData {
  const { player, state } = call;
  return beginFight(call, presentBoss(state, player), kind, player.worldBoss);
}

/** The end of a fight. It counts also when the boss has gone meanwhile, and when he is back already. */
export function endBossFight(call: PlayerCall): BattleResultReply {
  const { player, state, time } = call;
  endFight(call, bossOf(state, player), player.worldBoss);
  player.person.Valiant += 1;
  payHunters(state, player.serverId, time);
  return { player: playerRecord(player, time) };
}

export function bossLobby(call: PlayerCall): BossLobbyInfo {
  const { state, player, time } = call;
  const boss = bossOf(state, player);
  return {
    ...rankingOf(call, boss),
    CurBossHpRatio: Math.ceil((10_000 * boss.left) / boss.life) / 100,
    Valiant: player.person.Valiant,
    State: phaseOf(boss, time),
    CurBossId: kind,
    Level: boss.level,
  };
}

export function bossReport(call: PlayerCall): BossReportInfo {
  const boss = bossOf(call.state, call.player);
  return { ...rankingOf(call, boss), State: boss.gone ? endOf(boss) : 1 };
}

/** The player's own part. His goods come by mail, and nobody knows them before the ranking is final. */
export function bossEnding(call: PlayerCall): BossEndInfo {
  const { state, player } = call;
  const boss = bossOf(state, player);
  const { Item, EndUserId } = rankingOf(call, boss);
  const own = Item.filter(({ UserId }) => UserId === player.id);
  if (!boss.gone || own.length === 0) return { Item: [], EndUserId, GetGoods: [] };
  const GetGoods = boss.paid.includes(player.id) ? rewardsOf(boss, player.id) : [];
  return { Item: own, EndUserId, GetGoods };
}

// His hours

const phase = { waiting: 1, open: 2, fallen: 3 } as const;

/** What the countdown of the home shows. */
export function bossHours({
  state,
  player,
  time,
}: Viewer): Pick<BuildingInfo, 'BossState' | 'BossLeftTime' | 'BossEndTime'> {
  const boss = bossOf(state, player);
  const next = comesAfter(boss);
  return {
    BossState: phaseOf(boss, time),
    BossLeftTime: boss.gone ? next - time : day - staysFor,
    BossEndTime: boss.gone ? leavesAt(next) - next : leavesAt(boss.came) - time,
  };
}

function phaseOf(boss: Giant, time: number): number {
  if (!boss.gone) return phase.open;
  return time >= leavesAt(boss.came) ? phase.waiting : phase.fallen;
}

/** The evening that a moment belongs to. */
function eveningOf(time: number): number {
  return time - ((time - opensAt + day) % day);
}

function leavesAt(time: number): number {
  return eveningOf(time) + staysFor;
}

function comesAfter({ came, gone }: Giant): number {
  const back = gone + comesBackAfter;
  return back < leavesAt(came) ? back : eveningOf(came) + day;
}

// What happens to him

/** Brings the boss of the player's server up to the present. */
export function letTimePass(player: Player, time: number, state: State): void {
  if (!hasRole(player)) return;
  const { serverId } = player;
  let boss = state.bosses[serverId] ?? newBoss(state, serverId, eveningOf(time));
  state.bosses[serverId] = boss;
  letNeighboursHit(boss, serverId, time);
  while (boss.gone && comesAfter(boss) <= time) {
    payHunters(state, serverId, Infinity);
    boss = newBoss(state, serverId, Math.max(comesAfter(boss), eveningOf(time)));
    state.bosses[serverId] = boss;
    letNeighboursHit(boss, serverId, time);
  }
  payHunters(state, serverId, time);
}

function newBoss(state: State, serverId: number, came: number): Giant {
  const players = state.players.filter((player) => player.serverId === serverId && hasRole(player));
  return newGiant(players, hitsForLife, came);
}

/** Some hunt him for long, others come by. */
function letNeighboursHit(boss: Giant, serverId: number, time: number): void {
  const luck = ({ id }: { id: number }) => fate('boss', serverId, boss.came, id);
  const present = neighbours.filter(({ isGone }) => !isGone);
  letHuntersHit(
    boss,
    inOrderOf(present, luck).slice(0, hunters),
    { deed: 'boss', hitEvery, need: neighboursNeed, leaves: leavesAt(boss.came) },
    time,
  );
}

// What others know of him

function bossOf(state: State, { serverId }: Player): Giant {
  return state.bosses[serverId]!;
}

function presentBoss(state: State, player: Player): Giant {
  return demandPresent(bossOf(state, player));
}

function endOf({ left }: Giant): number {
  return left === 0 ? BossEnd.beaten : BossEnd.escaped;
}

function rankingOf(viewer: Viewer, { hits, last }: Giant): Pick<BossLobbyInfo, 'Item' | 'EndUserId'> {
  const Item = hits.map(({ id, damage }, place) => ({
    Id: place + 1,
    UserId: id,
    Damage: damage,
    Type: Number(id === viewer.player.id),
    ...faceOf(viewer, id),
  }));
  return { Item, EndUserId: last };
}

type Face = Pick<BossDamageItem, 'NickName' | 'Level' | 'HeadId' | 'HeadPic'>;

function faceOf({ state, player, language }: Viewer, id: number): Face {
  const neighbour = findNeighbour(id);
  if (neighbour) {
    const { name, head } = neighbour;
    return {
      NickName: wordsIn(language, name),
      Level: levelOf(neighbour, player),
      HeadId: head,
      HeadPic: '',
    };
  }
  const { person } = findPlayer(state, id) ?? player;
  const { NickName, Level, HeadId, HeadPic } = person;
  return { NickName, Level, HeadId, HeadPic };
}

// Rewards

function payHunters(state: State, serverId: number, time: number): void {
  const boss = state.bosses[serverId]!;
  const players = state.players.filter((player) => player.serverId === serverId);
  const hunts = players.map(({ worldBoss }) => worldBoss);
  payOut(boss, players, hunts, time, (player) => sendReward(state, player, boss));
}

function sendReward(state: State, player: Player, boss: Giant): void {
  const rank = rankOf(boss, player.id);
  const [zh, zhTw, en] =
    endOf(boss) === BossEnd.beaten
      ? ['首领被打败了！', '首領被打敗了！', 'The world boss is beaten!']
      : ['首领离开了山谷。', '首領離開了山谷。', 'The world boss has left the valley.'];
  sendMail(state, player, boss.gone, {
    title: ['世界首领的奖励', '世界首領的獎勵', 'Your share of the world boss'],
    text: [
      `${zh}您的伤害排名第${rank}，这是您的奖励。`,
      `${zhTw}您的傷害排名第${rank}，這是您的獎勵。`,
      `${en} You rank ${rank} in damage dealt. Here is your reward.`,
    ],
    goods: rewardsOf(boss, player.id),
  });
}

function rewardsOf(boss: Giant, id: number): GoodsEntry[] {
  const isBeaten = endOf(boss) === BossEnd.beaten;
  const rank = rankOf(boss, id);
  const rows = allRows('BossRewardData').filter(({ rewardKind, startRank, overRank }) => {
    const isFor = startRank === 0 ? boss.last === id : startRank <= rank && rank <= overRank;
    return isFor && isBeaten === (rewardKind === 1 || rewardKind === 3);
  });
  return together(rows.flatMap(({ reward }): GoodsEntry[] => JSON.parse(reward)));
}
