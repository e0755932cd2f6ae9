import { expect, test } from 'vitest';
import { isSameTile, type Tile } from '#engine';
import { gainMonsterExperience } from '../../../sandbox/features/monsters';
import { playerRecord } from '../../../sandbox/features/person';
import { comeBackAfter } from '../../../test/arrive-home';
import { arriveOnGround } from '../../../test/arrive-on-ground';
import type { Player } from '../../../test/play';
import type { PlayerRecord } from '../../core/records';
import type { LegionMap } from './map/LegionMap';
import { neighboursOf } from './map/neighbours';
import { Thing } from './records';

let player: Player;

const map = () => player.component<LegionMap>('Canvas/map', 'LegionMap');

async function tapTile(tile: Tile): Promise<void> {
  const { x, y } = map().getNodeInMapPos(tile);
  const place = map().node.toWorld(x, y);
  await player.tapAt(place.x, place.y);
}

/** The way to the nearest thing of a type, which stands on its last tile. */
function wayTo(type: number, kind?: number): Tile[] {
  const { _playerPos, things } = map();
  const ways = [[_playerPos]];
  const seen = [_playerPos];
  for (const way of ways) {
    for (const tile of neighboursOf(way.at(-1)!)) {
      const item = things.itemOn(tile);
      const isNew = !seen.some((one) => isSameTile(one, tile));
      if (item?.Type === type && (kind === undefined || item.TypeId === kind)) return [...way, tile];
      if (!isNew || item || !map().isFree(tile)) continue;
      seen.push(tile);
      ways.push([...way, tile]);
    }
  }
  throw new Error(`there is no way to a thing of type ${type}`);
}

const isOn = (tile: Tile): boolean => {
  const { x, y } = map().getNodeInMapPos(tile);
  const { node } = map().figure;
  return node.active && Math.hypot(node.x - x, node.y - y) < 1;
};

/** Walks up to the nearest thing of a type, tile by tile, and taps it. */
async function visit(type: number, kind?: number): Promise<Tile> {
  for (let steps = 0; steps < 60; steps += 1) {
    const [, next, ...others] = wayTo(type, kind);
    await tapTile(next!);
    if (others.length === 0) return next!;
    await player.until(`the figure on ${next!.x},${next!.y}`, () => isOn(next!));
    await player.wait(0.2);
  }
  throw new Error('it does not come any nearer');
}

/** Adds up all that the tribe can spend. */
function wealthOf({ Coin, Wood, Stone, Gene, Money }: PlayerRecord): number {
  return Coin + Wood + Stone + Gene + Money;
}

test('a player walks, fights, finds things, sends a team out, and comes back to what it has brought', async () => {
  player = await arriveOnGround();
  await player.wait(1);
  const tribe = player.world.state.players[0]!;
  for (const pet of tribe.monsters.items) gainMonsterExperience(pet, 1e5, 20);
  const wealth = () => wealthOf(playerRecord(tribe, 0));
  const below = (path: string, place: number) => player.node(path).children[place]!;

  const monster = await visit(Thing.monster);
  await player.until('the monsters', () => player.isShown('Canvas/fightLayer'));
  await player.tap('进攻');
  await player.until('the end of the fight', () => isOn(monster));
  expect(map().things.itemOn(monster)).toBeNull();
  await player.wait(1);

  const before = wealth();
  const chest = await visit(Thing.box, 2);
  await player.until('the end of the chest', () => map().things.itemOn(chest) === null);
  expect(wealth()).toBeGreaterThan(before);

  const crystal = await visit(Thing.box, 1);
  await player.until('the powers', () => player.isShown('Canvas/chooseBuffLayer'));
  await player.wait(0.5);
  await player.tap(below('Canvas/chooseBuffLayer/box/slots', 0));
  await player.until('the end of the offer', () => !player.isShown('Canvas/chooseBuffLayer'));
  expect(map().things.itemOn(crystal)).toBeNull();
  await player.tap('Buff');
  await player.until('the powers', () => player.isShown('Canvas/buffInfoLayer'));
  await player.tap('Canvas/buffInfoLayer/box/close');

  await visit(Thing.mine);
  await player.wait(0.5);
  await player.tap('采集');
  await player.until('the teams', () => player.isShown('Canvas/caiTeamLayer'));
  await player.wait(1);
  await player.tap('一键编队');
  await player.sees('5/5');
  await player.wait(1);
  await player.tap('派遣采集');
  await player.sees('召回队伍');
  const [team] = tribe.gatherTeams;
  const { amount } = team!.trip!;
  const atDeparture = wealth();

  await comeBackAfter(player, 1);
  expect(wealth()).toBe(atDeparture + amount);
  await player.opens('NewLegionGround');
  await player.sees('空闲');
  await player.wait(1);
  await player.tap('邮件');
  await player.wait(1);
  await player.tap('采集');
  await player.sees('采集完成');
});
