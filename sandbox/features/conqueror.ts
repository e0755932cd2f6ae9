import type { BattleData, FormationData, RivalRecord } from '../../src/core/records';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { pay, priceIn } from './goods';
import type { Viewer } from './neighbours';
import { duel, meet } from './opponents';
import { findPerson } from './people';
import { playerRecord } from './person';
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
}

/** What neighbours ask: so much sun. */
const usualRansom = { item: 10004, count: 1000 };

export const newPlayer = () => ({ captivity: null });

export const game: GameHandlers = {
  2034: (call) => {
    const { player } = call;
    const conqueror = conquerorOf(call);
    if (!conqueror) throw new Refusal('您现在是自由的');
    const IsRevenge = player.captivity?.revengeDay === player.person.day;
    const { item, count } = heldAs(call)?.ransom ?? usualRansom;
    return { ...conqueror, IsRevenge, RansomToolId: item, Ransom: count };
  },

  /** Pays the ransom. */
  2031: (call) => {
    const { player, time } = call;
    demandConqueror(call);
    const captive = heldAs(call);
    const { item, count } = captive?.ransom ?? usualRansom;
    if (!item) throw new Refusal('对方当前没有设置赎金');
    pay(player, priceIn(item, count));
    if (captive) captive.paysAt = time;
    player.captivity = null;
    return null;
  },

  /** The end of the revenge. Who wins is free. */
  2028: (call) => {
    const { fields, player, time } = call;
    demandConqueror(call);
    if (player.captivity?.revengeDay !== player.person.day) throw new Refusal('战斗已经结束');
    if (fields.number('Result') === 1) player.captivity = null;
    return { player: playerRecord(player, time) };
  },
};

export function meetConqueror(call: PlayerCall): FormationData {
  return meet(call, demandConqueror(call));
}

export function takeRevenge(call: PlayerCall): BattleData {
  const conqueror = demandConqueror(call);
  const { captivity, person } = call.player;
  if (!captivity || captivity.revengeDay === person.day) throw new Refusal('您今天已复仇过了');
  const battle = duel(call, conqueror);
  captivity.revengeDay = person.day;
  return battle;
}

/** Who holds the player captive, if anybody does. */
export function conquerorOf(viewer: Viewer): RivalRecord | undefined {
  const { captivity } = viewer.player;
  if (!captivity || captivity.end <= viewer.time) return;
  const conqueror = findPerson(viewer, captivity.conqueror);
  return conqueror && { ...conqueror, LeftTime: captivity.end };
}

/** The player as another one has him in his prison. */
function heldAs({ state, player }: PlayerCall): CaptiveState | undefined {
  const conqueror = state.players.find(({ id }) => id === player.captivity?.conqueror);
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
