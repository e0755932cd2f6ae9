/*
 * Plays the arena as a simulated player who taps nodes by path or caption and reads the texts they
 * show, while `player.world` acts as the server. Tests prepare the server's state directly, slow
 * its answers with `delay` or make one fail with `refuse`, then compare the screen with the
 * recorded requests. `enter` opens the arena and waits for the rivals, and `chooseTeam` finishes
 * the line-up dialog, which both a challenge and the defending team open. A change made in the
 * state shows once the scene asks again, which is why several tests enter a second time.
 */
import { beforeEach, expect, test } from 'vitest';
import { gainMonsterExperience } from '../../../sandbox/features/monsters';
import { arriveHome } from '../../../test/arrive-home';
import { landOf } from '../../../test/land';
import type { Player } from '../../../test/play';

const ARENA = 'Canvas/arenaScene';
const LEFT = `${ARENA}/arenaShow/Left`;
const RIGHT = `${ARENA}/arenaShow/Right`;
const DIALOG = 'Canvas/loadNode/newBuzheng';
const TEAM = `${DIALOG}/pgView/view/content/bg1/layer1/node1`;
const QUESTION = 'Canvas/loadNodeT/PromptBox';

let player: Player;

const tribe = () => player.world.state.players[0]!;
const value = (path: string) => player.texts(player.node(path))[0];
const rival = (place: number) => `${RIGHT}/bg/show/rival${place}`;
/**
 * Refused requests are recorded too, so the expected counts include them.
 */
const asked = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const refresh = () => value(`${RIGHT}/refresh/text`);

async function enter(): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('arena'));
  await player.until('the rivals', () => player.isShown(rival(4)));
}

/** There is room for one more. Settles with the land on which the team stands. */
async function chooseTeam(count = 3): Promise<string> {
  await player.until('the formation', () => player.isShown(DIALOG));
  await player.wait(0.5);
  const land = landOf(player);
  const cells = player.node(`${TEAM}/scrollView/viewRect/content`).children;
  // `slice` fixes the cells before the first tap, so a list that changes under the taps can't
  // shift the choice.
  for (const cell of cells.slice(0, count)) await player.tap(cell);
  await player.tap(`${TEAM}/ui_bg286`);
  await player.sees('当前仍有可上阵空位是否继续战斗？');
  await player.tap('确定');
  // The box takes the touches until it has gone.
  await player.wait(0.2);
  return land;
}

beforeEach(async () => {
  player = await arriveHome();
  tribe().person.Level = 10;
  for (const monster of tribe().monsters.items) gainMonsterExperience(monster, 1e9, 25);
});

test('an afternoon in the arena: a victory leads to the next tier, and back to other rivals', async () => {
  tribe().tierArena.points = 190;
  await enter();
  expect([value(`${LEFT}/tier/name`), value(`${LEFT}/points/value`)]).toEqual(['青铜', '190']);
  const names = [1, 2, 3, 4].map((place) => value(`${rival(place)}/name`));

  // The player changes his mind on a slow line: the first answer comes to nothing.
  player.world.delay = 1;
  // Three taps send two requests for a line-up, since the repeated tap on rival 1 adds none. The
  // answer for rival 4 is dropped because a later challenge has begun in `teams`, so the fight is
  // asked for with the Id of rival 1 alone.
  await player.tap(`${rival(4)}/beat`);
  await player.tap(`${rival(1)}/beat`);
  await player.tap(`${rival(1)}/beat`);
  await player.wait(1.5);
  player.world.delay = 0;
  const land = await chooseTeam();
  await player.arrivesIn('NewBattle');
  expect(landOf(player)).toBe(land);
  const [strongest, weakest] = asked(2118).map(({ fields }) => fields.Id);
  expect(asked(2118)).toHaveLength(2);
  expect(asked(2119).map(({ fields }) => fields.Id)).toEqual([weakest]);
  expect(strongest).not.toBe(weakest);

  await player.arrivesIn('arena', 120);
  expect(asked(2200)[0]?.fields).toMatchObject({ Id: weakest, IsNPC: '1', PVPId: '1', Result: '1' });
  await player.until('the next tier', () => value(`${LEFT}/tier/name`) === '白银');
  // The victory brings 25 points, 190 + 25 = 215, and uses one of the day's five tries.
  expect([value(`${LEFT}/points/value`), value(`${RIGHT}/tries/value`)]).toEqual(['215', '4']);
  expect([1, 2, 3, 4].map((place) => value(`${rival(place)}/name`))).not.toEqual(names);
  expect(player.isShown(`${ARENA}/texiao`)).toBe(true);
  await player.until('the end of the effect', () => !player.isShown(`${ARENA}/texiao`));

  // It was told once.
  await enter();
  // The effect reports itself with action 2126 as it starts, and the next load then comes without
  // the mark that would start it again.
  expect([player.isShown(`${ARENA}/texiao`), asked(2126).length]).toEqual([false, 1]);
  await player.tap(`${ARENA}/back`);
  await player.arrivesIn('Home_tribal_scene');
});

test('tries are bought one at a time, each for the price that was shown', async () => {
  // Tries left are 5 + bought - used: here 5 + 0 - 5 = 0, further down 5 + 1 - 6 = 0 and 5 + 10 -
  // 15 = 0. The day must be the player's present one for the used tries to count as today's.
  tribe().tierArena.used = 5;
  tribe().tierArena.day = tribe().person.day;
  const { Money } = tribe().person;
  await enter();
  const rivals = () => player.texts(player.node(`${RIGHT}/bg/show`));
  // A refused challenge makes the scene look again, which renews points and tries but leaves the
  // cards alone. These texts must therefore still be there after the purchase.
  const chosen = rivals();
  await player.tap(`${rival(1)}/beat`);
  await player.sees('今日挑战次数已用完');
  const add = `${RIGHT}/tries/add`;
  await player.tap(add);
  await player.wait(0.5);
  expect(player.texts(player.node(QUESTION))).toContain('20');
  player.world.delay = 1;
  await player.tap('确定');
  await player.wait(0.3);
  // This tap falls about 0.3 seconds into a purchase that takes one second. No second question may
  // open, as it would still show the price of the try being bought.
  await player.tap(add);
  await player.wait(0.3);
  expect(player.isShown(QUESTION)).toBe(false);
  await player.until('the try', () => value(`${RIGHT}/tries/value`) === '1');
  player.world.delay = 0;
  expect([player.isShown(add), asked(2136).length, Money - tribe().person.Money]).toEqual([false, 1, 20]);
  // He has bought it for the rival whom he was refused.
  expect(rivals()).toEqual(chosen);

  tribe().tierArena.used = 6;
  await enter();
  await player.tap(add);
  await player.wait(0.5);
  // One try has been bought, so the price has risen from 20 to 30.
  expect(player.texts(player.node(QUESTION))).toContain('30');
  await player.tap('取消');
  // At the limit the server says so itself.
  Object.assign(tribe().tierArena, { used: 15, bought: 10 });
  await enter();
  await player.tap(add);
  await player.sees('今日购买次数已用完');
  expect(player.isShown(QUESTION)).toBe(false);
});

test('what was asked before a purchase does not offer the next try for the price of the last one', async () => {
  Object.assign(tribe().tierArena, { used: 5, day: tribe().person.day });
  await enter();
  const add = `${RIGHT}/tries/add`;
  // Just the refresh is slow: its answer is due after three seconds, while the purchase that
  // follows is answered at once.
  player.world.delay = 3;
  await player.tap(`${RIGHT}/refresh`);
  player.world.delay = 0;
  await player.tap(add);
  await player.wait(0.5);
  await player.tap('确定');
  await player.wait(0.5);
  expect(value(`${RIGHT}/tries/value`)).toBe('1');
  // By now the late answer has arrived. The purchase has called `tries.forget()`, so `load` renews
  // the rivals but skips `showTries`; otherwise the count could fall back to 0 and the button
  // return with the old price.
  await player.wait(4);
  expect([value(`${RIGHT}/tries/value`), player.isShown(add)]).toEqual(['1', false]);
});

test('while a fight begins no other rival can be challenged', async () => {
  await enter();
  await player.tap(`${rival(1)}/beat`);
  await player.until('the formation', () => player.isShown(DIALOG));
  // Set once the formation is open, so that the delay holds up the request for the fight and
  // leaves time to tap another rival.
  player.world.delay = 1;
  await chooseTeam();
  await player.until('the arena', () => !player.isShown(DIALOG));
  // `challenge` returns at once while `fights` is busy, before it changes the rival kept in
  // `CommonData` or asks for another line-up.
  await player.tap(`${rival(2)}/beat`);
  await player.arrivesIn('NewBattle');
  expect(asked(2118)).toHaveLength(1);
});

test('other rivals come once in three minutes, but a refusal costs no time', async () => {
  await enter();
  player.world.refuse(2117, '稍后再试');
  await player.tap(`${RIGHT}/refresh`);
  await player.sees('稍后再试');
  // The pause starts with the tap, before the answer is known, and a refusal ends it, so the
  // button is ready again.
  expect(refresh()).toBe('刷新');
  await player.tap(`${RIGHT}/refresh`);
  expect(refresh()).toBe('03:00');
  await player.tap(`${RIGHT}/refresh`);
  // The extra half second keeps the checks away from the ticks: after 120 of them 180 - 120 = 60
  // seconds remain, one more leaves 59, and the last 59 end the pause.
  await player.wait(120.5);
  expect(refresh()).toBe('01:00');
  await player.wait(1);
  expect(refresh()).toBe('00 :59');
  await player.wait(59);
  // Three requests: the entry, the refused refresh and the successful one. The tap during the
  // pause sent nothing.
  expect([refresh(), asked(2117).length]).toEqual(['刷新', 3]);
});

test('the shop and the leaderboards lead back to the arena, and that leads home', async () => {
  await enter();
  await player.tap('商店');
  await player.arrivesIn('NewShopScene');
  await player.sees('刀锋商店');
  await player.tap('Canvas/loadNodeB/headBarTemplate1/back_BT');
  await player.arrivesIn('arena');
  await player.tap('排行榜');
  await player.arrivesIn('RankingScene');
  await player.tap('Canvas/rankingScene/loadNodeInPrefab/headBarTemplate1/back_BT');
  await player.arrivesIn('arena');
  await player.tap(`${ARENA}/back`);
  await player.arrivesIn('Home_tribal_scene');
});

test('the power of the defending team changes once that is saved, and not with a team for a fight', async () => {
  await enter();
  const power = () => value(`${LEFT}/power/value`);
  const before = power();
  // The strongest ones stand there already: a tap takes the first one out.
  player.world.refuse(2204, '稍后再试');
  await player.tap('防守阵容');
  await chooseTeam(1);
  await player.sees('稍后再试');
  expect(power()).toBe(before);
  await player.tap('防守阵容');
  await chooseTeam(1);
  await player.sees('保存阵容成功');
  const { defenders } = tribe().tierArena;
  const saved = tribe().monsters.items.filter(({ Id }) => defenders.includes(Id));
  // Worked out from the server's monsters, whereas the screen adds up the ids that came back from
  // the dialog. Three remain of the four defenders after one was taken out.
  const after = String(saved.reduce((sum, { CE }) => sum + CE, 0));
  expect([saved.length, power()]).toEqual([3, after]);

  player.world.refuse(2119, '服务器繁忙');
  await player.tap(`${rival(1)}/beat`);
  await chooseTeam(2);
  await player.sees('服务器繁忙');
  // A refused fight also makes the scene look again, so this covers the power the server reports
  // as well as the label left on screen.
  expect(power()).toBe(after);
  // He finds his team as he has sent it.
  await player.tap(`${rival(2)}/beat`);
  await player.until('the formation', () => player.isShown(DIALOG));
  expect(player.node(`${TEAM}/monsterLayer`).children).toHaveLength(2);
  await enter();
  expect(power()).toBe(after);
});

test('the records tell when others have attacked, and how it went', async () => {
  const ages = [300, 301, 3600, 3601, 86400, 86401];
  await enter();
  player.world.refuse(2201, '稍后再试');
  await player.tap('防守记录');
  await player.sees('稍后再试');
  // Records are fetched when the popup is enabled and no list exists yet. After a refusal it must
  // be closed and opened again to ask once more.
  await player.tap(`${ARENA}/defensiveRecord/New Node/close`);
  // A second has just begun.
  await player.wait((1.1 - ((player.host.now() / 1000) % 1)) % 1);
  const now = Math.floor(player.host.now() / 1000);
  tribe().tierArena.attacks = Array.from({ length: 25 }, (_, index) => ({
    by: 1 + index,
    power: 5000,
    time: now - (ages[index] ?? 90000),
    points: index === 1 ? 0 : 8,
  }));
  await player.tap('防守记录');
  await player.sees('石拳酋长');
  const rows = player.node(`${ARENA}/defensiveRecord/New Node/scrollView/view/content`).children;
  // There are 25 attacks but at most ten row nodes, as the list doesn't build a row for each.
  expect(rows.length).toBeLessThanOrEqual(10);
  const told = rows.map((row) => player.texts(row).slice(-3));
  // The ages stand in pairs on both sides of a limit: 3600 seconds still read as 60 minutes, 3601
  // as one hour. The second attack brought 0 points and so counts as a lost defence.
  expect(told.slice(0, ages.length)).toEqual([
    ['在线 ', '防守成功', '+8'],
    ['5分钟前', '防守失败', '0'],
    ['60分钟前', '防守成功', '+8'],
    ['1小时前', '防守成功', '+8'],
    ['24小时前', '防守成功', '+8'],
    ['1天前', '防守成功', '+8'],
  ]);
});
