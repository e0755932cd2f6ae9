import type { GameReplies } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import type { GameHandlers, PlayerCall } from '../handlers';
import { findPlayer } from '../players';
import { Refusal } from '../protocol';
import { hastenAltars } from './altars';
import { trialBattle } from './battle';
import { findBuilding, rowAt } from './buildings';
import { subdue } from './conqueror';
import { receiveFlowers } from './flowers';
import { give } from './goods';
import { hastenGrounds } from './ground-land';
import { fileReport, sendMail } from './mail';
import { hastenLegions } from './memberships';
import { personRecord } from './people';
import { hasRole } from './person';
import { imprison } from './prison';
import { buy } from './purchases';

type Command = (call: PlayerCall, first: string, second: string) => GameReplies[1000] | undefined;

/** What the console can do, with its words for those who ask. */
const commands: Record<string, [words: string, run: Command]> = {
  give: [
    'give <物品> <数量>',
    ({ state, player }, id, count) => {
      give(state, player, [{ Id: amount(id), Count: amount(count) }]);
    },
  ],

  fight: [
    'fight <怪兽>,<怪兽> <敌方怪兽>,<敌方怪兽>',
    (_call, own, enemies) => ({ IsBattle: true, ...trialBattle(kinds(own), kinds(enemies)) }),
  ],

  wait: [
    'wait <分钟>',
    ({ state, player }, minutes) => {
      const seconds = 60 * amount(minutes);
      hastenAltars(state, seconds);
      hastenLegions(state, seconds);
      hastenGrounds(state, seconds);
      // The client keeps its own clock, so all that the tribe is at has begun earlier instead.
      const { person, town, research, stores, camp, captives } = player;
      for (const work of [town.construction, research.running]) if (work) work.end -= seconds;
      for (const store of [...Object.values(stores), camp]) store.time -= seconds;
      for (const captive of captives) {
        captive.start -= seconds;
        captive.end -= seconds;
        if (captive.paysAt) captive.paysAt -= seconds;
      }
      for (const { trip } of player.gatherTeams) {
        if (!trip) continue;
        trip.start -= seconds;
        trip.end -= seconds;
      }
      player.campaign.time -= seconds;
      if (player.captivity) player.captivity.end -= seconds;
      person.spTime -= seconds;
      person.ahead += seconds;
      player.visitors.cardEnd -= seconds;
    },
  ],

  pay: [
    'pay <商品>',
    (call, product) => {
      buy(call, amount(product));
    },
  ],

  level: [
    'level <等级>',
    ({ player }, level) => {
      player.person.Level = amount(level);
    },
  ],

  build: [
    'build <建筑> <等级>',
    ({ player }, id, level) => {
      const building = findBuilding(player, amount(id));
      if (!rowAt(building.Id, amount(level))) throw new Refusal('没有这个等级');
      building.Level = amount(level);
    },
  ],

  report: [
    'report',
    ({ state, player, time }) => {
      fileReport(state, player, time, 'monsters', {
        Result: 1,
        TypeId: 10001,
        Level: 8,
        Name: '石拳熊',
        CE: 5200,
        GetGoods: [{ Id: ItemId.wood, Count: 300 }],
      });
      sendMail(state, player, time, {
        title: ['做个朋友吧', '做個朋友吧', 'Let us be friends'],
        text: ['我的部落就在河对岸。', '我的部落就在河對岸。', 'My tribe lives across the river.'],
        from: 1,
      });
      fileReport(state, player, time, 'resources', { Type: 1, Lv: 2, FinalGet: 1200, Lose: 150 });
    },
  ],

  catch: [
    'catch <玩家>',
    (call, id) => {
      const { UserId } = personRecord(call, amount(id));
      if (call.player.captives.some((captive) => captive.id === UserId)) throw new Refusal('他已经是俘虏了');
      imprison(call, UserId);
    },
  ],

  visit: [
    'visit roses|card|conqueror|captor',
    (call, visitor) => {
      const { state, player, time } = call;
      const [friend] = player.friends.all;
      if (visitor === 'roses') {
        receiveFlowers(call, player, 1, 0);
      } else if (visitor === 'card') {
        player.visitors.cardEnd = time + 30 * 86400;
      } else if (visitor === 'conqueror') {
        subdue(state, player, 1, time);
      } else if (visitor === 'captor' && friend) {
        player.rescues.captive = { friend: friend.id, captor: 1, end: time + 4 * 3600 };
      } else {
        throw new Refusal('没有这样的客人');
      }
    },
  ],
};

/** The developers' console, for worlds with the developer option only. */
export const game: GameHandlers = {
  1000: (call) => {
    demandDeveloper(call);
    const [name, first = '', second = ''] = call.fields.text('Cmd').split(' ');
    const command = Object.hasOwn(commands, name) && commands[name];
    if (!command)
      throw forDevelopers(
        Object.values(commands)
          .map(([words]) => words)
          .join(', '),
      );
    return command[1](call, first, second) ?? null;
  },

  /** Goes on as another player. */
  1001: (call) => {
    demandDeveloper(call);
    const other = findPlayer(call.state, call.fields.number('UserId'));
    if (!other || !hasRole(other)) throw new Refusal('玩家不存在');
    return call.sessions.game.start(other.id);
  },
};

/** Up to five kinds of monsters. */
function kinds(text: string): number[] {
  return text.split(',').slice(0, 5).map(amount);
}

/** A whole number above 0. */
function amount(text: string): number {
  const number = Number(text);
  if (!Number.isSafeInteger(number) || number <= 0) throw forDevelopers(`不是数量：${text}`);
  return number;
}

function forDevelopers(text: string): Refusal {
  return new Refusal([text, text, text]);
}

function demandDeveloper({ developer }: PlayerCall): void {
  if (!developer) throw new Refusal('没有权限');
}
