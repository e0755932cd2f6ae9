import type { FormationData, GoodsEntry } from '../../src/core/records';
import { readGoods } from '../../src/core/tables/tables';
import { isSameTile } from '../../src/engine/tiles/hexes';
import { neighboursOf } from '../../src/legion/ground/map/neighbours';
import { type StationBossInfo, Thing, type WarMapItem } from '../../src/legion/ground/records';
import type { GroupBasicData } from '../../src/legion/records';
import type { Words } from '../../src/texts/section';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { monsters } from '../monsters';
import { Refusal, wordsIn } from '../protocol';
import { tilesWith } from '../resources/maps/legion-ground';
import { allRows, constant } from '../rows';
import type { Player, State } from '../state';
import { enemyBriefing } from './enemies';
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
import { groundOf } from './ground-land';
import { isSolid, nameOf as nameOfTile, sitesOf } from './ground-sites';
import { newThing } from './grounds';
import { neighboursIn } from './legion-help';
import { sendMail } from './mail';
import { nameOf } from './people';
import { nextDay, playerRecord } from './person';
import { petRecords } from './totems';

/*
 * The boss of each legion. He comes to its ground an hour after midnight and stays until the next one, unless its members
 * beat him before.
 */

declare module '../state' {
  interface State {
    /** The latest one of each legion. */
    legionBosses: Record<number, Giant>;
  }
  interface Player {
    /** He can leave the legion whose boss he fights before the fight is over. */
    legionBoss: Hunt & { legion: number };
  }
}

const hour = 3600;
const staysFor = 23 * hour;

const kind = 60104;
/** His life, in best hits of the strongest player. */
const hitsForLife = 25;
/** A neighbour alone would need so long for all of his life. Most legions need a player too. */
const neighbourNeeds = 200 * hour;
const hitEvery = 2 * hour;

const [home = { x: 0, y: 0 }] = tilesWith('B');
const place = tilesWith('Bb');

export const newState = (): Pick<State, 'legionBosses'> => ({ legionBosses: {} });
export const newPlayer = (): Pick<Player, 'legionBoss'> => ({ legionBoss: { ...newHunt(), legion: 0 } });

export const game: GameHandlers = {
  2194: (call): StationBossInfo => {
    const { state, player, language } = call;
    const boss = presentBoss(call);
    return {
      Hp: boss.life,
      CurHp: boss.left,
      LastTimeStamp: leavesAt(boss),
      BossId: kind,
      Items: boss.hits.map(({ id, damage }) => ({
        NickName: wordsIn(language, nameOf(state, id)),
        Damage: damage,
        Type: Number(id === player.id),
      })),
    };
  },

  /** The battle begins. */
  2195: (call) => {
    const { legionBoss, person } = call.player;
    const battle = beginFight(call, bossToFight(call), kind, legionBoss);
    legionBoss.legion = person.GroupId;
    return battle;
  },

  /** It has ended. What the player has done counts also when the boss has gone meanwhile. */
  2196: (call) => {
    const { state, player, time } = call;
    const boss = state.legionBosses[player.legionBoss.legion];
    if (!boss) throw new Refusal('首领现在不在');
    endFight(call, boss, player.legionBoss);
    payHunters(state, boss, time);
    return { player: playerRecord(player, time) };
  },
};

/** A fight counts once it is over. */
export const deeds: DeedCounters = {
  2196: () => ({ legionBossFights: 1 }),
};

/** Whom the player can send against him. */
export function meetLegionBoss(call: PlayerCall): FormationData {
  const { player, language } = call;
  const { level } = bossToFight(call);
  return {
    pets: petRecords(player),
    saveList: player.legionBoss.team,
    ...enemyBriefing([{ id: kind, star: 1, level }]),
    Name: wordsIn(language, monsters.get(kind)!.name),
    Level: level,
  };
}

/** Each legion has one on its own ground, and meets no other. */
export function groundThings({ state, player }: PlayerCall): WarMapItem[] {
  const boss = state.legionBosses[player.person.GroupId];
  if (!boss || boss.gone || groundOf(player) !== player.person.GroupId) return [];
  const HpPercent = Math.ceil((100 * boss.left) / boss.life);
  return [newThing(home, Thing.boss, { TypeId: kind, Level: boss.level, HpPercent })];
}

// His hours

/** While he is there, and after that, his next start is tomorrow's. */
export function bossHours(
  { legionBosses }: State,
  legion: number,
  time: number,
): Pick<GroupBasicData, 'BossStartTimeStamp' | 'BossEndTimeStamp'> {
  const today = comesOn(time);
  const boss = legionBosses[legion];
  const isHere = time >= today && !(boss?.came === today && boss.gone);
  return {
    BossStartTimeStamp: time < today ? today : today + 24 * hour,
    BossEndTimeStamp: isHere ? today + staysFor : 0,
  };
}

function comesOn(time: number): number {
  return nextDay(time) - staysFor;
}

function leavesAt({ came }: Giant): number {
  return came + staysFor;
}

// What happens to him

/** Brings the bosses up to the present: the player's own, and all who owe somebody a reward. */
export function letTimePass(player: Player, time: number, state: State): void {
  for (const [id, boss] of Object.entries(state.legionBosses)) {
    letMembersHit(state, Number(id), boss, time);
    payHunters(state, boss, time);
  }
  const { GroupId } = player.person;
  const today = comesOn(time);
  const last = state.legionBosses[GroupId];
  if (!GroupId || time < today || (last && last.came >= today)) return;
  if (last) payHunters(state, last, Infinity);
  const members = state.players.filter(({ person }) => person.GroupId === GroupId);
  const boss = newGiant(members, hitsForLife, today);
  state.legionBosses[GroupId] = boss;
  letMembersHit(state, GroupId, boss, time);
  for (const member of members) makeWay(member);
}

function letMembersHit({ legions }: State, id: number, boss: Giant, time: number): void {
  const legion = legions.find((one) => one.id === id);
  const hunters = legion ? neighboursIn(legion) : [];
  const need = neighbourNeeds / Math.max(1, hunters.length);
  letHuntersHit(boss, hunters, { deed: 'legion boss', hitEvery, need, leaves: leavesAt(boss) }, time);
}

/** Who stands where he comes is put beside him. */
function makeWay(player: Player): void {
  const { journey } = player;
  const isHis = (tile: { x: number; y: number }) => place.some((one) => isSameTile(one, tile));
  if (groundOf(player) !== player.person.GroupId || !isHis(journey)) return;
  const taken = new Set(sitesOf(player.person.GroupId).map(nameOfTile));
  const beside = place
    .flatMap((tile) => neighboursOf(tile))
    .find((tile) => !isHis(tile) && !isSolid(tile) && !taken.has(nameOfTile(tile)));
  if (beside) Object.assign(journey, { x: beside.x, y: beside.y });
}

function presentBoss({ state, player }: PlayerCall): Giant {
  return demandPresent(state.legionBosses[player.person.GroupId]);
}

/** Who goes from legion to legion fights for one of them each day, else all of their bosses would pay him. */
function bossToFight(call: PlayerCall): Giant {
  const { state, player } = call;
  const boss = presentBoss(call);
  const isElsewhere = Object.values(state.legionBosses).some(
    (other) => other !== boss && other.came === boss.came && rankOf(other, player.id) > 0,
  );
  if (isElsewhere) throw new Refusal('今天已经为别的兵团出战过了，明天再来');
  return boss;
}

// Rewards

function payHunters(state: State, boss: Giant, time: number): void {
  const hunts = state.players
    .map(({ legionBoss }) => legionBoss)
    .filter(({ legion }) => state.legionBosses[legion] === boss);
  payOut(boss, state.players, hunts, time, (player) => {
    for (const { title, text, goods } of rewardsOf(boss, player.id))
      sendMail(state, player, boss.gone, { title, text, goods });
  });
}

interface Reward {
  title: Words;
  text: Words;
  goods: GoodsEntry[];
}

function rewardsOf(boss: Giant, id: number): Reward[] {
  const rank = rankOf(boss, id);
  const bracket = allRows('StationBossRewardData').find(
    (row) => row.startRank <= rank && rank <= row.endRank,
  );
  const rewards: Reward[] = [
    {
      title: ['兵团首领：排名奖励', '兵團首領：排名獎勵', 'Legion boss: your rank'],
      text: [
        `您对兵团首领的伤害排名第${rank}。`,
        `您對兵團首領的傷害排名第${rank}。`,
        `You rank ${rank} in damage dealt to him.`,
      ],
      goods: goodsIn(bracket?.reward),
    },
  ];
  if (boss.left > 0) return rewards;
  rewards.push({
    title: ['兵团首领：击杀奖励', '兵團首領：擊殺獎勵', 'Legion boss: beaten'],
    text: [
      '兵团首领被打败了！这是每位参战成员的奖励。',
      '兵團首領被打敗了！這是每位參戰成員的獎勵。',
      'Your legion has beaten him! This is for everybody who has fought.',
    ],
    goods: goodsIn(constant('Jishajiangli')),
  });
  if (boss.last !== id) return rewards;
  rewards.push({
    title: ['兵团首领：终结奖励', '兵團首領：終結獎勵', 'Legion boss: the final blow'],
    text: ['最后一击是您打出的！', '最後一擊是您打出的！', 'The final blow was yours!'],
    goods: goodsIn(constant('Zhongjiejiangli')),
  });
  return rewards;
}

function goodsIn(reward: string | undefined): GoodsEntry[] {
  return readGoods(reward).map(({ Id, Count }) => ({ Id, Count }));
}
