import type { BattleData, FormationData, RivalRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import type { Player, State } from '../state';
import { captivity } from '../tables/ConstantData';
import { findFriend } from './friendships';
import { pay, priceIn } from './goods';
import { sendMail } from './mail';
import { findNeighbour, type Viewer } from './neighbours';
import { duel, meet } from './opponents';
import { findPerson, nameOf } from './people';
import { nextDay } from './person';
import type { CaptiveState } from './workers';

declare module '../state' {
  interface Player {
    captivity: Captivity | null;
  }
}

interface Captivity {
  /** Another player or a neighbour. */
  conqueror: number;
  end: number;
  /** Day of the last revenge. */
  revengeDay: number;
  /** His revenge has begun, and its end is not known yet. */
  isFighting?: boolean;
  /** What a neighbour asks. Players ask for it later, if at all. */
  ransom?: Ransom;
}

type Ransom = CaptiveState['ransom'];

const day = 86400;
/** What neighbours like, and how much they ask of what the player has. */
const valuables = [
  [ItemId.sun, 'Coin'],
  [ItemId.wood, 'Wood'],
  [ItemId.stone, 'Stone'],
] as const;
const share = 0.05;
const mostAsked = 20_000;
const noRansom: Ransom = { item: 0, count: 0 };

export const newPlayer = () => ({ captivity: null });

export const game: GameHandlers = {
  2034: (call) => {
    const { player } = call;
    const conqueror = conquerorOf(call);
    if (!conqueror) throw new Refusal('您现在是自由的');
    const IsRevenge = player.captivity?.revengeDay === player.person.day;
    const { item, count } = heldAs(call.state, player)?.ransom ?? player.captivity?.ransom ?? noRansom;
    return { ...conqueror, IsRevenge, RansomToolId: item, Ransom: count };
  },

  /** Pays the ransom. */
  2031: (call) => {
    const { state, player, time } = call;
    demandConqueror(call);
    const captive = heldAs(state, player);
    const { item, count } = captive?.ransom ?? player.captivity?.ransom ?? noRansom;
    if (!item) throw new Refusal('对方当前没有设置赎金');
    pay(player, priceIn(item, count));
    if (captive) captive.paysAt = time;
    player.captivity = null;
    return null;
  },
};

/** Friends hold no friends captive. */
export function hear({ state, player, time }: PlayerCall): void {
  if (player.captivity && findFriend(player, player.captivity.conqueror)) setFree(state, player, time);
  for (const captive of player.captives.filter(({ id }) => findFriend(player, id))) {
    const other = findPlayer(state, captive.id);
    if (other) setFree(state, other, time);
    else captive.end = Math.min(captive.end, time);
  }
}

/** A player is free from now on. Whoever has caught him finds him gone, and the work paid that he has done until then. */
export function setFree(state: State, player: Player, time: number): void {
  const captive = heldAs(state, player);
  if (captive) captive.end = Math.min(captive.end, time);
  player.captivity = null;
}

export function meetConqueror(call: PlayerCall): FormationData {
  return meet(call, demandConqueror(call));
}

export function takeRevenge(call: PlayerCall): BattleData {
  const conqueror = demandConqueror(call);
  const { captivity, person } = call.player;
  if (!captivity || captivity.revengeDay === person.day) throw new Refusal('您今天已复仇过了');
  const battle = duel(call, conqueror);
  Object.assign(captivity, { revengeDay: person.day, isFighting: true });
  return battle;
}

/** Whoever beats his conqueror is free. */
export function endRevenge({ state, player, time }: PlayerCall, isWon: boolean): void {
  if (player.captivity) player.captivity.isFighting = false;
  if (isWon) setFree(state, player, time);
}

/** Makes a captive of a player. When it is over, neighbours leave him alone for a day. */
export function subdue(state: State, player: Player, conqueror: number, time: number): void {
  const end = time + captivity;
  const ransom = findNeighbour(conqueror) && ransomFor(player);
  player.captivity = { conqueror, end, revengeDay: 0, ransom };
  player.attacks.until = nextDay(end + day);
  tellOfCaptivity(state, player, conqueror, time);
}

function tellOfCaptivity(state: State, player: Player, conqueror: number, time: number): void {
  const [zh, zhTw, en] = nameOf(state, conqueror);
  sendMail(state, player, time, {
    title: ['您被俘虏了', '您被俘虜了', 'You are a captive'],
    text: [
      `${zh}打败了您的守卫，把您抓走了。八小时后您会自动获释；在那之前，点击主城上的头像就能赎身或复仇。部落里的一切照常进行。`,
      `${zhTw}打敗了您的守衛，把您抓走了。八小時後您會自動獲釋；在那之前，點擊主城上的頭像就能贖身或復仇。部落裡的一切照常進行。`,
      `${en} has beaten your guards and holds you captive. After eight hours you are free again. Until then, tap the head over your main city to pay a ransom or take revenge. Your tribe goes on as always.`,
    ],
  });
}

/** Some of what the player has most of. */
function ransomFor({ person }: Player): Ransom {
  const [[item, most]] = valuables
    .map(([id, name]) => [id, person[name]] as const)
    .toSorted((one, other) => other[1] - one[1]);
  const count = Math.min(mostAsked, Number((share * most).toPrecision(2)));
  return count < 1 ? noRansom : { item, count: Math.floor(count) };
}

/** Who holds the player captive, if anybody does. */
export function conquerorOf(viewer: Viewer): RivalRecord | undefined {
  const { captivity } = viewer.player;
  if (!captivity || captivity.end <= viewer.time) return;
  const conqueror = findPerson(viewer, captivity.conqueror);
  return conqueror && { ...conqueror, LeftTime: captivity.end };
}

/** The player as another one has him in his prison. */
function heldAs(state: State, player: Player): CaptiveState | undefined {
  const conqueror = findPlayer(state, player.captivity?.conqueror);
  return conqueror?.captives.find(({ id }) => id === player.id);
}

/** Whether the `Id` of a request is that of the player's conqueror. */
export function isConqueror(call: PlayerCall): boolean {
  return conquerorOf(call)?.UserId === call.fields.number('Id');
}

function demandConqueror(call: PlayerCall): RivalRecord {
  const conqueror = conquerorOf(call);
  if (!conqueror || !isConqueror(call)) throw new Refusal('他已经不是您的征服者了');
  return conqueror;
}
