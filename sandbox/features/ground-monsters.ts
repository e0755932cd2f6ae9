/*
 * Shows and fights the monster groups that stand on the player's current ground. Both handlers
 * find the site through `nearGroup` and work out the group anew from the site's distance and luck,
 * so nothing about a group is stored. A fight leaves wounds, goods, a report and, after a win, a
 * cleared tile and a new position.
 */
import type { GoodsEntry } from '../../src/core/records';
import { ItemId } from '../../src/core/tables/ids';
import { Thing, type WildMonsters } from '../../src/legion/ground/records';
import type { DeedCounters, GameHandlers, PlayerCall } from '../handlers';
import { monsters } from '../monsters';
import { Refusal, wordsIn } from '../protocol';
import { give } from './goods';
import { groupAt, leaderAt } from './ground-groups';
import { fight } from './ground-health';
import { clearTile, findSite, luckOf } from './ground-land';
import type { Site } from './ground-sites';
import { moveTo, nearThing } from './grounds';
import { fileReport } from './mail';

/* Fights with the wild monsters of the war map. */

/** Seconds until others come. */
const next = 1500;

export const game: GameHandlers = {
  2186: (call): WildMonsters => {
    const site = nearGroup(call);
    const { kind, team, power } = groupAt(call, site);
    return {
      Id: kind,
      CE: power,
      Items: team.map(({ Star, MonsterId, Level }) => ({ Star, MonsterId, Level })),
      ToolItems: spoilsOf(call, site).map(({ Id }) => Id),
    };
  },

  /** The winner takes their place. */
  2187: (call) => {
    const { state, player, time, language } = call;
    const site = nearGroup(call);
    const { kind, level, power } = groupAt(call, site);
    // A team with less than a tenth of its health is refused here, before anything has changed.
    // Equal power wins, and a defeat takes all the health that is left.
    const { isWon } = fight(player, power, 'siege');
    // Must come before `clearTile`: luck depends on the site's return time, so clearing it first
    // would give other spoils than 2186 showed.
    const GetGoods = isWon ? spoilsOf(call, site) : [];
    give(state, player, GetGoods);
    fileReport(state, player, time, 'monsters', {
      Result: Number(isWon),
      TypeId: kind,
      Level: level,
      Name: wordsIn(language, monsters.get(kind)!.name),
      CE: power,
      GetGoods,
    });
    if (isWon) {
      clearTile(call, site, next);
      moveTo(player, site);
    }
    // Read after `moveTo`, so a winner gets the new tile and a loser the old one.
    const { x: X, y: Y } = player.journey;
    return { Result: Number(isWon), X, Y };
  },
};

export const deeds: DeedCounters = {
  2187: () => ({ skirmishes: 1 }),
};

function nearGroup(call: PlayerCall): Site {
  const { X: x, Y: y } = nearThing(call, Thing.monster);
  const site = findSite(call, { x, y });
  if (!site) throw new Refusal('这里什么也没有');
  return site;
}

function spoilsOf(call: PlayerCall, site: Site): GoodsEntry[] {
  // At level 20 this gives 1200 sun, 80 of 10003, and either 3 genes or 800 wood.
  const { level } = leaderAt(call, site);
  const extra =
    luckOf(call, 'spoils', site) < 0.5
      ? { Id: ItemId.genes, Count: 1 + Math.floor(level / 8) }
      : { Id: ItemId.wood, Count: 40 * level };
  return [{ Id: ItemId.sun, Count: 60 * level }, { Id: 10003, Count: 4 * level }, extra];
}
