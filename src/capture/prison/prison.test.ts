/*
 * Plays the prison through taps and checks what the window shows, which requests go out and what
 * the sandbox holds afterwards. `hold` writes captives straight into the sandbox, and `enter` then
 * makes the game ask again and walks in through the town, so `hold` has to come first. Slow lines
 * and refused actions show what double taps, late replies and failures do to the window. In the
 * last test the roles are reversed: the player himself is held and pays.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import { Building } from '../../home/town/records';

const WINDOW = 'Canvas/loadNode/newPrision';
const CAPTIVES = `${WINDOW}/panel/prisonLayer1`;
const TABS = `${WINDOW}/panel/tabs`;
const ONE = `${WINDOW}/shujinConfig`;
const MANY = `${WINDOW}/piliangConfig`;
const HOST = 'Canvas/Home_amphibious_scene/view/contentFirst/1/host';
const CARD = 'Canvas/loadNode/hostToolBox';
const hour = 3600;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
});

/**
 * The host counts in milliseconds, the times of the captives are in seconds.
 */
const now = () => Math.floor(player.host.now() / 1000);
/**
 * Nothing is asked. The captives of `hold` share this one object, so a ransom must be replaced as
 * a whole and not changed in place.
 */
const none = { item: 0, count: 0 };

/** The neighbours of these numbers were caught an hour ago. All buildings stand. */
function hold(...ids: number[]): void {
  for (const building of tribe.town.buildings) building.Level = 1;
  // Eight hours in all, of which seven are left: the countdown starts just below `07:00:00`.
  const since = { start: now() - hour, end: now() + 7 * hour };
  tribe.captives = ids.map((id) => ({ id, ...since, building: 0, ransom: none, paysAt: 0 }));
}

/** The game asks how things are at home. */
async function lookRound(): Promise<void> {
  const { Scut } = await import('../../core/net/Scut');
  await player.during(Scut.send({ ActionId: 2001 }));
  await player.wait(0.5);
}

/** The way of a player: through the town, to the dungeon and in. */
async function enter(): Promise<void> {
  await lookRound();
  const { MissionCommon } = await import('../../core/MissionCommon');
  const { tables } = await import('../../core/tables/tables');
  const way = Object.values(tables.SkipData).find((row) => row?.jmId === 13);
  await player.during(MissionCommon.goToScene(way?.id ?? 0));
  await player.wait(0.5);
  await player.tap('进入');
  await player.until('the prison', () => player.isShown(WINDOW));
  await player.wait(0.5);
}

/**
 * Rows that are switched off do not count, so the length is the number of captives on show.
 */
const rows = () => player.node(`${CAPTIVES}/scrollView/view/content`).children.filter((row) => row.active);
const names = () => rows().map((row) => player.texts(row.at('name'))[0]);
const sent = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);
const ransoms = () => tribe.captives.map(({ ransom }) => ransom);

test('captives are held to ransom, one by one or all at once', async () => {
  hold(1, 2, 3, 4);
  const caught = new Date(1000 * (now() - hour));
  // `getMonth` counts from 0, hence the 1. The time of day is left to a pattern further down.
  const day = `${caught.getFullYear()}/${caught.getMonth() + 1}/${caught.getDate()}`;
  // One at work leaves three detained, which is what the two counters have to say.
  tribe.captives[3]!.building = Building.sunflower;
  await enter();
  expect(player.texts(rows()[0])).toEqual([
    '[山谷]石拳酋长',
    expect.stringMatching(new RegExp(`^${day} \\d+:\\d+$`)),
    '羁押中',
    '释放时间',
    expect.stringMatching(/^06:59:\d\d$/),
    '设置赎金',
    '释放',
  ]);
  expect(player.texts(rows()[3])).toEqual(
    expect.arrayContaining(['工作时间', expect.stringContaining('向日葵')]),
  );
  expect(player.texts()).toEqual(
    expect.arrayContaining([expect.stringMatching('羁押人数:3/'), expect.stringMatching('劳改人数:1/')]),
  );

  // One of them is to pay in sun. What lies under the button does not hear the second tap.
  await player.tap(rows()[1]!.at('set'));
  await player.tap('阳光');
  await player.tap('中(5000)');
  player.world.delay = 0.3;
  // The spot is taken before the taps, because the box may be gone by the second one, which then
  // lands on whatever lies beneath.
  const { x, y } = player.node(`${ONE}/box/ok`).toWorld();
  await player.tapAt(x, y);
  await player.tapAt(x, y);
  await player.wait(1);
  player.world.delay = 0;
  expect(sent(2221)).toEqual([
    expect.objectContaining({ UserId: '2', RansomList: '[{"TypeId":2,"Index":1,"Num":1}]' }),
  ]);
  expect(player.texts(rows()[1]!.at('ransom'))).toEqual(['赎金', '5000']);
  expect(rows()[1]!.at('set').shown).toBe(false);

  // Three are left.
  await player.tap('批量设置赎金');
  const row = (resource: number) => `${MANY}/box/${resource}`;
  const total = (resource: number) => player.texts(player.node(`${row(resource)}/total`))[0];
  await player.tap(`${row(0)}/add`);
  await player.tap(`${row(0)}/add`);
  await player.tap(`${row(0)}/tiers/2`);
  await player.tap(`${row(2)}/max`);
  await player.tap(`${row(1)}/add`);
  // The three rows draw on the same three captives: two go to the first resource, `max` gives the
  // third the one that is left, and the second finds nobody.
  expect([0, 1, 2].map(total)).toEqual(['总人数(2/3)', '总人数(0/3)', '总人数(1/3)']);
  // Two captives at the tier of 8000 make 16000.
  await player.sees('最终可获得:16000');
  // This row stands at 0 already, and taking one away must not upset the others.
  await player.tap(`${row(1)}/minus`);
  await player.tap(`${MANY}/box/ok`);
  await player.wait(1);
  // The second captive keeps the 5000 set by hand; the batch covers only those without a ransom,
  // the one at work included.
  expect(ransoms()).toEqual([
    { item: 10014, count: 8000 },
    { item: 10004, count: 5000 },
    { item: 10014, count: 8000 },
    { item: 10015, count: 500 },
  ]);

  // Now nobody is left to ask. The tier has stayed.
  await player.tap('批量设置赎金');
  await player.tap(`${row(0)}/add`);
  await player.tap(`${row(0)}/max`);
  expect(total(0)).toBe('总人数(0/0)');
  expect(player.isShown(`${row(0)}/tiers/2/mark`)).toBe(true);
  await player.tap(`${MANY}/box/close`);
  // One by hand and one for the batch: closing the box sends nothing.
  expect(sent(2221)).toHaveLength(2);
});

test('whoever is set free makes room for the next one, who stays', async () => {
  hold(1, 2, 3, 4);
  await enter();
  const [, second, third] = names();
  // The next captive moves up into this row, so the same spot then frees somebody else.
  const { x, y } = rows()[0]!.at('release').toWorld();

  player.world.refuse(2027, '服务器繁忙');
  await player.tapAt(x, y);
  await player.sees('服务器繁忙');
  expect(names()).toHaveLength(4);

  // Two tired fingers, on a slow line: also right after the next one has moved up.
  player.world.delay = 0.3;
  await player.tapAt(x, y);
  // This tap comes while the first release is under way, and the one below just after the list has
  // moved up. Neither may free the second captive.
  await player.tapAt(x, y);
  await player.until('the new list', () => names().length === 3);
  await player.tapAt(x, y);
  player.world.delay = 0;
  await player.wait(0.6);
  expect(names()[0]).toBe(second);
  // After the pause the same spot is heard again, and now the second captive goes.
  await player.tapAt(x, y);
  await player.wait(0.6);
  expect(names()[0]).toBe(third);

  await player.tap('全部释放');
  await player.sees('暂无俘虏');
  // An order without `UserId` frees them all.
  expect(sent(2027).at(-1)).not.toHaveProperty('UserId');
  expect(tribe.captives).toEqual([]);
  await player.wait(0.5);
  await player.tap('批量设置赎金');
  await player.sees('当前没有俘虏,在驻地中击败其它玩家有概率捕获对方');
});

test('whoever has gone meanwhile is gone from the list: after a refusal, and when his time is over', async () => {
  hold(1, 2, 3, 4);
  // Only twenty seconds are left to him, so later the list has to drop him without a tap.
  tribe.captives[3]!.end = now() + 20;
  await enter();
  const [, second, third, fourth] = names();
  // He is gone from the sandbox but still on the screen, so the release is refused and the list is
  // asked for again.
  tribe.captives.shift();
  await player.tap(rows()[0]!.at('release'));
  await player.sees('他已经自由了');
  await player.until('the new list', () => names()[0] === second);

  // Just after a new list taps are not heard, so the next one has to wait.
  await player.wait(0.6);
  tribe.captives.shift();
  await player.tap(rows()[0]!.at('set'));
  await player.tap(`${ONE}/box/ok`);
  await player.until('the new list', () => names()[0] === third);
  expect(names()).toEqual([third, fourth]);

  // The request for the new list fails when his time is over. The prison has to try again, and
  // keep the message from a player who has tapped nothing.
  player.world.refuse(2029, '服务器繁忙');
  await player.until('his freedom', () => names().length === 1, 40);
  expect(player.texts()).not.toContain('服务器繁忙');
});

test('the prison opens with the captives, and its toggles follow what it shows', async () => {
  hold(1);
  await enter();
  // First whether the captives show, then the marks of the two toggles, which must agree with it.
  const shown = () => [
    player.isShown(CAPTIVES),
    ...[0, 1].map((tab) => player.isShown(`${TABS}/${tab}/mark`)),
  ];
  const [captives, labour] = [
    [true, true, false],
    [false, false, true],
  ];
  player.world.refuse(2024, '服务器繁忙');
  await player.tap(`${TABS}/1`);
  await player.sees('服务器繁忙');
  // The refused tab is not turned to, and the toggle that was tapped goes back.
  expect(shown()).toEqual(captives);
  await player.tap(`${TABS}/1`);
  await player.wait(0.3);
  expect(shown()).toEqual(labour);

  await player.tap(`${WINDOW}/loadNodeInPrefab/headBarTemplate1/back_BT`);
  expect(player.isShown(WINDOW)).toBe(false);
  // The list that it has is shown until there is a new one.
  player.world.refuse(2029, '网络繁忙');
  await enter();
  expect([shown(), names()]).toEqual([captives, ['[山谷]石拳酋长']]);
  // Who changes his mind on a slow line sees what he has chosen last.
  player.world.delay = 0.5;
  await player.tap(`${TABS}/1`);
  // Both replies are still on their way; only the turn begun last may change the tab.
  await player.tap(`${TABS}/0`);
  await player.wait(1);
  expect(shown()).toEqual(captives);
  await player.tap(`${TABS}/1`);
  // Closing forgets the turn under way, so the late reply cannot turn the tab of a closed prison.
  await player.tap(`${WINDOW}/panel/close`);
  await player.wait(1);
  player.world.delay = 0;
  await enter();
  expect(shown()).toEqual(captives);
});

test('a captive pays his ransom, and is free', async () => {
  const captor = player.world.settle('chief02', 'secret2', '大石头');
  const since = { start: now(), end: now() + 8 * hour };
  captor.captives = [{ id: tribe.id, ...since, building: 0, ransom: none, paysAt: 0 }];
  // Both sides have to know of it: the captor has him in his list, and he has his own `captivity`.
  tribe.captivity = { conqueror: captor.id, end: since.end, revengeDay: 0 };
  await lookRound();
  const openCard = async () => {
    await player.tap(HOST);
    await player.wait(0.5);
    await player.tap('赎身');
    await player.wait(0.5);
  };
  const box = 'Canvas/loadNode/giveshujingLayer';

  await openCard();
  await player.sees('对方当前没有设置赎金');
  // The captor asks for nothing yet, so there is only a message and no box.
  expect(player.isShown(box)).toBe(false);
  await player.tap(`${CARD}/bg/closeButton`);
  await player.wait(0.5);

  captor.captives[0]!.ransom = { item: 10014, count: 500 };
  // One less than the ransom, to meet the limit exactly.
  tribe.person.Wood = 499;
  await openCard();
  await player.sees('[]大石头设置了以下赎金,缴纳后即可释放');
  await player.tap(`${box}/box/ok`);
  await player.sees('木材不足');
  expect(tribe.captivity).not.toBeNull();

  // On a slow line he begins once more, and again: he pays once.
  tribe.person.Wood = 2000;
  player.world.delay = 0.5;
  const pay = async () => {
    await player.tap('赎身');
    await player.tap(`${box}/box/ok`);
  };
  await pay();
  await pay();
  await player.tap('赎身');
  await player.sees('赎身成功');
  // However often he taps, the 500 are taken once: 2000 become 1500.
  expect([tribe.captivity, tribe.person.Wood]).toEqual([null, 1500]);
  expect(sent(2031)).toHaveLength(2);
  await player.wait(1);
  expect([box, CARD, HOST].some((node) => player.isShown(node))).toBe(false);

  // What he has closed himself stays closed.
  tribe.captivity = { conqueror: captor.id, end: since.end, revengeDay: 0 };
  // The captor's entry still asks for 500, so with this and the captivity restored he can pay a
  // second time from the 1500 he has left.
  captor.captives[0]!.paysAt = 0;
  await lookRound();
  await openCard();
  await player.tap(`${box}/box/ok`);
  // The card is closed before the reply is there, which may report success but not open the card
  // again.
  await player.tap(`${CARD}/bg/closeButton`);
  await player.until('the closed card', () => !player.isShown(CARD));
  await player.sees('赎身成功');
  expect(player.isShown(CARD)).toBe(false);

  // His captor lets him go while he looks at the card.
  await player.wait(1);
  player.world.delay = 0;
  tribe.captivity = { conqueror: captor.id, end: since.end, revengeDay: 0 };
  await lookRound();
  await player.tap(HOST);
  await player.wait(0.5);
  // The card on the screen still names the captor, so the next tap is refused, and the card has to
  // close by itself.
  tribe.captivity = null;
  await player.tap('复仇');
  await player.sees('他已经不是您的征服者了');
  await player.until('the closed card', () => !player.isShown(CARD));
});
