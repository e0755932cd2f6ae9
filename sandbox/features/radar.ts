import type { CaptureReply } from '../../src/capture/prison/records';
import type { BattleData, FormationData, GoodsEntry, RivalRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { Building } from '../../src/home/town/records';
import { fate } from '../fate';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { neighbours } from '../neighbours';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import type { Player } from '../state';
import { range } from '../tables/write';
import { buildingRow } from './buildings';
import { captorOf, endDuel } from './captives';
import { conquerorOf } from './conqueror';
import { findFriend } from './friendships';
import { give } from './goods';
import { type Letter, sendMail } from './mail';
import { neighbourPower, neighbourRecord } from './neighbours';
import { duel, meet } from './opponents';
import { findPerson, nameOf, personRecord, playersAround } from './people';
import { playerRecord } from './person';
import { hasRoom, idleCaptives, imprison, laborOf } from './prison';
import { bonusOf } from './techs';

declare module '../state' {
  interface Player {
    hunts: {
      /** How often he has looked around. */
      looks: number;
      /** Whom he is fighting, or 0. */
      rival: number;
      /** His fights of `day`. */
      fights: number;
      day: number;
      hasCaught: boolean;
    };
  }
}

export const newPlayer = () => ({ hunts: { looks: 0, rival: 0, fights: 0, day: 0, hasCaught: false } });

const fightsOfDay = 5;
const tribesFound = 6;
const playersFound = 2;

export const game: GameHandlers = {
  /** Whom the radar finds, and what the captives work at. */
  2024: (call) => {
    const labor = laborOf(call);
    return { Items: lookAround(call), ...counters(call), MaxCount: fightsOfDay, ...labor };
  },

  /** The captives that can be put to work; with `Result` the end of a capture. */
  2026: (call) => (call.fields.has('Result') ? endHunt(call) : idleCaptives(call)),
};

export const deeds: DeedCounters = {
  2026: (fields) => ({ hunts: Number(fields.has('Result')) }),
};

export function letTimePass({ hunts, person }: Player): void {
  if (hunts.day !== person.day) Object.assign(hunts, { day: person.day, fights: 0 });
}

export function meetRival(call: PlayerCall): FormationData {
  return meet(call, demandRival(call));
}

export function fightRival(call: PlayerCall): BattleData {
  return duel(call, demandRival(call));
}

/** From now on the end of a fight against him counts. */
export function challenge({ hunts }: Player, id: number): void {
  hunts.rival = id;
}

function demandRival(call: PlayerCall): RivalRecord {
  const { fields, player } = call;
  const rival = personRecord(call, fields.number('Id'));
  if (rival.UserId === player.id) throw new Refusal('玩家不存在');
  if (findFriend(player, rival.UserId)) throw new Refusal('你们已经是好友了');
  if (findPlayer(call.state, rival.UserId)?.tutorial.done === false)
    throw new Refusal(['他才刚来到山谷', '他才剛來到山谷', 'This chief has only just arrived']);
  if (isCaptive(call, rival.UserId)) throw new Refusal('他已经是俘虏了');
  if (!hasRoom(player)) throw new Refusal('地牢已经满了，请先安排俘虏劳作或释放他们');
  if (counters(call).LeftCount === 0) throw new Refusal('今日挑战次数已用完');
  return rival;
}

/** Only a fight that was fought to its end costs a try. */
function endHunt(call: PlayerCall): CaptureReply {
  const { fields, state, player, time } = call;
  const { hunts } = player;
  const rival = personRecord(call, fields.number('Id'));
  if (hunts.rival !== rival.UserId) throw new Refusal('战斗已经结束');
  hunts.rival = 0;
  hunts.fights += 1;
  const isWon = fields.number('Result') === 1;
  endDuel(call, rival.UserId, isWon);
  const isCaught = isWon && catches(call, rival.UserId);
  const getGoods = isWon ? spoils(rival) : [];
  give(state, player, getGoods);
  if (isCaught) imprison(call, rival.UserId);
  if (isWon && !findFriend(player, rival.UserId))
    sendMail(state, player, time, report(call, rival.UserId, isCaught));
  return {
    player: playerRecord(player, time),
    getGoods,
    SlaveId: isCaught ? rival.UserId : 0,
    ...counters(call),
  };
}

/**
 * The first victory always does, later ones as often as the prison and research promise. Who has become a friend since
 * the fight began stays free.
 */
function catches(call: PlayerCall, id: number): boolean {
  const { player, time } = call;
  if (findFriend(player, id) || isCaptive(call, id) || !hasRoom(player)) return false;
  const chance =
    ((buildingRow(player, Building.prison)?.CatchGL ?? 0) / 1000) * (1 + bonusOf(player, 'capture'));
  const isCaught = !player.hunts.hasCaught || fate('hunt', player.id, id, time) < chance;
  player.hunts.hasCaught ||= isCaught;
  return isCaught;
}

function spoils({ Level }: RivalRecord): GoodsEntry[] {
  const Count = 300 + 50 * Level;
  return [
    { Id: ItemId.wood, Count },
    { Id: ItemId.stone, Count },
  ];
}

function report({ state }: PlayerCall, id: number, isCaught: boolean): Letter {
  const [zh, zhTw, en] = nameOf(state, id);
  if (isCaught) {
    return {
      title: [`抓到了${zh}`, `抓到了${zhTw}`, `You caught ${en}`],
      text: [
        `${zh}已经关进地牢。让他去劳作，或者向他要一笔赎金吧。`,
        `${zhTw}已經關進地牢。讓他去勞作，或者向他要一筆贖金吧。`,
        `${en} sits in your dungeon now. Choose some work for your captive, or ask for a ransom.`,
      ],
    };
  }
  return {
    title: [`${zh}逃走了`, `${zhTw}逃走了`, `${en} got away`],
    text: [
      `您打败了${zh}，战利品归您，人却跑掉了。地牢的等级越高，越难逃脱。`,
      `您打敗了${zhTw}，戰利品歸您，人卻跑掉了。地牢的等級越高，越難逃脫。`,
      `You won and kept the loot, but ${en} ran away. The higher your dungeon, the fewer escape.`,
    ],
  };
}

/** Those who work take no place in the prison. */
function counters(call: PlayerCall): Pick<CaptureReply, 'CurPrison' | 'LeftCount'> {
  const LeftCount = Math.max(0, fightsOfDay - call.player.hunts.fights);
  return { CurPrison: idleCaptives(call).length, LeftCount };
}

function isCaptive(call: PlayerCall, id: number): boolean {
  const other = findPlayer(call.state, id);
  const isHeld = other !== undefined && conquerorOf({ ...call, player: other }) !== undefined;
  return isHeld || call.player.captives.some((captive) => captive.id === id);
}

/**
 * Tribes of every strength, from the weakest to the strongest, and some players who know their way: others each time.
 */
function lookAround(call: PlayerCall): RivalRecord[] {
  const turn = ++call.player.hunts.looks;
  const luck = (of: number) => fate('radar', call.player.id, turn, of);
  const isSpared = peacefulTo(call);
  const tribes = neighbours
    .filter(({ id, isGone }) => !isGone && !isSpared(id))
    .map(({ id }) => ({ id, strength: neighbourPower(call, id).monsters }))
    .toSorted((one, other) => one.strength - other.strength)
    .map(({ id }) => neighbourRecord(call, id)!);
  const share = tribes.length / tribesFound;
  const found = range(0, tribesFound - 1).flatMap(
    (part) => tribes[Math.floor((part + luck(part)) * share)] ?? [],
  );
  const players = playersAround(call)
    .filter(({ id, tutorial }) => tutorial.done && !isSpared(id))
    .toSorted((one, other) => luck(one.id) - luck(other.id))
    .slice(0, playersFound);
  return [...found, ...players.flatMap(({ id }) => findPerson(call, id) ?? [])];
}

/** Whom the player fights for other reasons, or not at all. */
function peacefulTo(call: PlayerCall): (id: number) => boolean {
  const friends = call.player.friends.all.map(({ id }) => id);
  const captors = friends.map((id) => captorOf(call, id)?.UserId);
  const others = new Set([...friends, ...captors, conquerorOf(call)?.UserId]);
  return (id) => others.has(id) || isCaptive(call, id);
}
