import type { TileReply } from '../../src/adventure/board/records';
import type { CopyMonsterEntry, RivalRecord } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { GameHandlers, PlayerCall } from '../handlers';
import { Refusal } from '../protocol';
import { table } from '../rows';
import type { Player } from '../state';
import { portals } from '../tables/CopyGridData';
import { monstersAtPrayer } from './altar';
import {
  adventurers,
  changes,
  heal,
  healthOf,
  healthyPets,
  trainTeam,
  visit,
  wishPrice,
  worthOf,
} from './board';
import { missionList, takeTask } from './bounties';
import { give, pay } from './goods';
import { findNeighbour, neighbourRecord, passersBy } from './neighbours';

const EXPERIENCE = 10003;
const BOOK = 20101;
const HORN = 900002;
const POTION = 900003;
const HIDE = 900004;

/** Kinds of tiles by their pictures. */
const BUSH = 101;
const CHESTS = 102;
const SUNS = 201;
const BUNS = 202;
const WELL = 205;
const TRAP = 206;

/** The most that a tapping game can count. */
const mostTaps = 300;

/** Battles that a blessing lasts. */
const blessed = 3;

export const game: GameHandlers = {
  /** A reward; `Ratio` is what the player has earned in a game. */
  2013: (call) => {
    const { picid } = visit(call, 1, 2);
    const worth = worthOf(call.player);
    const earned = Math.min(mostTaps, call.fields.number('Ratio', 0));
    switch (picid) {
      case SUNS:
        return reward(call, ItemId.sun, 5 * worth * earned);
      case BUNS:
        return reward(call, EXPERIENCE, 2 * worth * earned);
      case WELL:
        pay(call.player, { Coin: wishPrice(call.player) });
        return reward(
          call,
          ...pick<[number, number]>(call, [ItemId.diamonds, 8], [BOOK, 1], [ItemId.sun, 250 * worth]),
        );
      case CHESTS:
        return reward(call, ...pick<[number, number]>(call, [ItemId.diamonds, 5], [BOOK, 1], [POTION, 1]));
      default:
        return reward(
          call,
          ...pick<[number, number]>(
            call,
            [ItemId.sun, 150 * worth],
            [ItemId.wood, 80 * worth],
            [ItemId.stone, 80 * worth],
          ),
        );
    }
  },

  2014: (call) => {
    visit(call, 4);
    return bless(call, HIDE, 10);
  },

  /** A portal. It is never used up: from a crossroads the player can come to it again. */
  2015: (call) => {
    const { player, time } = call;
    const { board } = player;
    const goal = portals.get(visit(call, 6).Id);
    if (!goal) throw new Refusal('传送门没有反应');
    board.position = goal;
    if (!board.path.includes(goal)) board.path.push(goal);
    return { ...changes(player, time), CurPos: goal };
  },

  /** Whatever may happen: a find, or a trap. */
  2016: (call) => {
    const { picid } = visit(call, 13);
    const { player } = call;
    if (picid === TRAP) {
      for (const { Id } of adventurers(player)) heal(player, Id, -Math.min(0.1, healthOf(player, Id) / 2));
      return use(call, '10%');
    }
    const found = 120 * worthOf(player);
    const [id, field] = pick<[number, 'Coin' | 'Wood' | 'Stone']>(
      call,
      [ItemId.sun, 'Coin'],
      [ItemId.wood, 'Wood'],
      [ItemId.stone, 'Stone'],
    );
    player.person[field] += found;
    return use(call, `${found} [${id}]`);
  },

  /** Nothing is left there. */
  2017: (call) => {
    visit(call);
    return changes(call.player, call.time);
  },

  /** Another roll. */
  2044: (call) => {
    visit(call, 22);
    call.player.board.freeRolls += 1;
    return use(call);
  },

  2055: (call) => {
    visit(call, 12);
    return { ...use(call), friend: strangers(call, 1) };
  },

  2056: (call) => {
    const { fields, player, time } = call;
    const friend = neighbourRecord(call, fields.number('FriendId'));
    if (!friend) throw new Refusal('玩家不存在');
    return { ...changes(player, time), UserGet: [friend.Name] };
  },

  /** A spring. */
  2092: (call) => {
    visit(call, 14);
    for (const { Id } of healthyPets(call.player))
      if (healthOf(call.player, Id) > 0) heal(call.player, Id, 0.5);
    return use(call, '50%');
  },

  /** Whom an altar can revive; at altars where monsters pray, those of `UserId`. */
  2097: (call) => {
    if (call.fields.has('UserId')) return monstersAtPrayer(call);
    visit(call, 15);
    return { Items: fallen(call.player) };
  },

  2093: (call) => {
    visit(call, 15);
    const { fields, player } = call;
    const chosen = fields.number('MonsterId', 0);
    if (chosen && !fallen(player).some(({ Id }) => Id === chosen)) throw new Refusal('这只怪兽没有倒下');
    if (chosen) heal(player, chosen, 0.5);
    else for (const { Id } of adventurers(player)) heal(player, Id, 0.5);
    return use(call, '50%');
  },

  /** A camp, to which the player can come back. */
  2120: (call) => {
    visit(call, 16);
    const { board } = call.player;
    const reply = use(call);
    board.camp = { position: board.position, path: [...board.path] };
    const Items = strangers(call, 3).map(({ RivalCE: CE, ...guest }) => ({ ...guest, CE }));
    return { ...reply, BackGrid: true, Items };
  },

  /** Friends come to the fire. */
  2122: ({ fields, player }) => {
    player.person.FriendlyValue += 10 * fields.numbers('FriendList').filter(findNeighbour).length;
    return null;
  },

  2134: (call) => {
    visit(call, 27);
    const found = 100 * worthOf(call.player);
    call.player.person.Coin += found;
    return use(call, `${found} [${ItemId.sun}]`);
  },

  /** The team trains. */
  2144: (call) => {
    visit(call, 18);
    const gained = 200 * worthOf(call.player);
    const team = adventurers(call.player).map(({ Id }) => Id);
    trainTeam(call.player, team, gained);
    return use(call, String(gained));
  },

  /** A question; answer 1 is the right one. Without a way there the player looks at the bounty missions. */
  2157: (call) => {
    if (!call.fields.has('Pass')) return missionList(call);
    visit(call, 19);
    const { fields, player, state } = call;
    if (!fields.has('AnswerId')) return use(call);
    const Count = fields.number('Options') === 1 ? 300 * worthOf(player) : -Math.min(50, player.person.Coin);
    give(state, player, [{ Id: ItemId.sun, Count }]);
    return { ...use(call), GetGoods: [{ Id: ItemId.sun, Count }] };
  },

  /** Bushes bear fruit again; with `TaskId` the player takes on a bounty. */
  2159: (call) => {
    if (call.fields.has('TaskId')) return takeTask(call);
    visit(call, 26, 999);
    const { board } = call.player;
    const isBush = (id: number) => table('CopyGridData')[id]?.picid === BUSH;
    const bushes = board.done.filter(isBush);
    board.done = board.done.filter((id) => !isBush(id));
    return use(call, String(bushes.length));
  },

  2164: (call) => {
    visit(call, 24);
    call.player.person.DiceNum += 1;
    return use(call, '1');
  },

  2165: (call) => {
    visit(call, 25);
    return bless(call, HORN, 15);
  },
};

/** The tile has done what it does. `UserGet` fills its text. */
export function use({ player, time }: PlayerCall, ...UserGet: string[]): TileReply {
  player.board.done.push(player.board.position);
  return { ...changes(player, time), UserGet };
}

function reward(call: PlayerCall, Id: number, Count: number): TileReply {
  const GetGoods = Count > 0 ? [{ Id, Count }] : [];
  give(call.state, call.player, GetGoods);
  return { ...use(call, `0 [${ItemId.sun}]`), GetGoods };
}

/** Strengthens the team for some battles, as the item of that number does. */
function bless(call: PlayerCall, Id: number, Level: number): TileReply {
  call.player.board.buffs.push({ Id, Level, Count: blessed });
  return use(call, `${Level}%`);
}

function pick<Choice>({ random }: PlayerCall, ...choices: Choice[]): Choice {
  return choices[Math.floor(choices.length * random())]!;
}

function fallen(player: Player): CopyMonsterEntry[] {
  return adventurers(player).filter(({ CurHp }) => CurHp === 0);
}

/** Others than a few minutes ago. */
function strangers(call: PlayerCall, count: number): RivalRecord[] {
  return passersBy(call, count, 300);
}
