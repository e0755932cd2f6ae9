import { beforeEach, expect, test } from 'vitest';
import type { ScrollView } from '#engine';
import { fileReport, type Letter, sendMail } from '../../../sandbox/features/mail';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';

const BOX = 'Canvas/loadNode/mailScene/LegionMsgLayer/box';

let player: Player;

beforeEach(async () => {
  player = await arriveHome();
});

async function open(): Promise<void> {
  const { KovData } = await import('../../core/KovData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/mailScene', null));
  await player.wait(0.5);
}

const tribe = () => player.world.state.players[0]!;
const sent = (action: number) => player.world.requests.filter(({ ActionId }) => ActionId === action);
const rows = () => player.node(`${BOX}/left/scrollView/view/content`).children.filter(({ active }) => active);

test('what a mail brings is taken once, also after a refusal and with two taps on a slow line', async () => {
  await open();
  await player.sees('欢迎来到山谷');
  player.world.refuse(1011, '背包已满');
  await player.tap('领取');
  await player.sees('背包已满');
  const sun = tribe().person.Coin;
  player.world.delay = 1;
  await player.tap('领取');
  await player.tap('领取');
  await player.sees('恭喜获得');
  player.world.delay = 0;
  expect(tribe().person.Coin - sun).toBe(2000);
  await player.tapAt(480, 320);
  await player.wait(1);
  expect(player.isShown(`${BOX}/right/yeguaimsg/take`)).toBe(false);
});

test('mail with gifts survives being deleted, and the rest is gone', async () => {
  await open();
  await player.tap(`${BOX}/left/buttons/delete`);
  await player.tap('全选');
  await player.tap(`${BOX}/left/choosing/delete`);
  await player.wait(0.5);
  expect(rows().map((row) => player.texts(row).includes('未领取'))).toEqual([true]);
  expect(player.isShown(`${BOX}/left/choosing`)).toBe(false);
});

const letter = (title: string, goods: Letter['goods'] = []): Letter => {
  const text = title.repeat(400);
  return { title: [title, title, title], text: [text, text, text], goods };
};

test('the second tap of a double tap on "delete" does nothing', async () => {
  const { state } = player.world;
  for (const title of ['一', '二', '三']) sendMail(state, tribe(), 0, letter(title));
  await open();
  const count = tribe().messages.mails.length;
  const remove = player.node(`${BOX}/right/delete`);
  player.world.delay = 0.1;
  await player.tap(remove);
  await player.wait(0.25);
  await player.tap(remove);
  await player.wait(1);
  expect(tribe().messages.mails).toHaveLength(count - 1);

  const { x, y } = player.node(`${BOX}/left/buttons/delete`).toScreen(0, 0);
  await player.tapAt(x, y);
  await player.wait(0.2);
  await player.tapAt(x, y);
  await player.wait(1);
  expect(player.isShown(`${BOX}/left/choosing`)).toBe(true);
  await player.tapAt(x, y);
  expect(player.isShown(`${BOX}/left/choosing`)).toBe(false);
});

test('what was chosen stays so while the player reads other messages', async () => {
  await open();
  await player.tap(`${BOX}/left/buttons/delete`);
  await player.tap(rows()[0]!.at('choice'));
  await player.tap(rows()[1]!);
  await player.wait(0.5);
  expect(sent(1011)).toHaveLength(2);
  expect(rows().map((row) => row.at('choice/mark').shown)).toEqual([true, false]);
});

test('that a report was read is told again after a refusal, when the player comes back to it', async () => {
  const report = { Type: 1, Lv: 2, FinalGet: 1200, Lose: 150 };
  for (const _ of [1, 2]) fileReport(player.world.state, tribe(), 0, 'resources', report);
  await open();
  const older = tribe().messages.resources[1]!;
  const marks = () => sent(2199).filter(({ fields }) => fields.Id === String(older.Id)).length;
  await player.tap('采集');
  await player.wait(1);
  player.world.refuse(2199, '稍后再试');
  await player.tap(rows()[1]!);
  await player.sees('稍后再试');
  await player.wait(2);
  expect([marks(), older.IsRead]).toEqual([1, 0]);
  await player.tap(rows()[0]!);
  await player.tap(rows()[1]!);
  await player.wait(1);
  expect([marks(), older.IsRead]).toEqual([2, 1]);
});

test('each message opens at its beginning, and stays where the player reads', async () => {
  const goods = Array.from({ length: 12 }, () => ({ Id: 10004, Count: 1000 }));
  for (const title of ['一', '二']) sendMail(player.world.state, tribe(), 0, letter(title, goods));
  await open();
  const views = ['mail', 'goods'].map((name) =>
    player.component<ScrollView>(`${BOX}/right/yeguaimsg/${name}`, 'ScrollView'),
  );
  const places = () => views.map(({ offset }) => offset.x + offset.y > 0);
  const scroll = () => views.forEach((view) => void view.scrollTo({ x: 50, y: 50 }));
  scroll();
  player.world.refuse(1011, '背包已满');
  await player.tap('领取');
  await player.wait(1);
  expect(places()).toEqual([true, true]);
  await player.tap(rows()[1]!);
  expect(places()).toEqual([false, false]);
  scroll();
  await player.tap(`${BOX}/close`);
  await open();
  expect(places()).toEqual([false, false]);
});

test('who takes all sees what he has by now', async () => {
  await open();
  const bar = player.node('Canvas/loadNodeB/playerInfomationForMain');
  const before = player.texts(bar);
  await player.tap('一键领取');
  await player.sees('恭喜获得');
  await player.wait(0.5);
  expect(player.texts(bar)).not.toEqual(before);
  expect(player.texts(player.node(`${BOX}/left/buttons`))).toEqual(['一键已读', '删除']);
});

test('what was taken on another device is no longer offered after a refusal', async () => {
  await open();
  tribe().messages.mails = [];
  await player.tap('领取');
  await player.sees('邮件不存在');
  await player.sees('这里还没有消息');
});

test('of two quick taps on tabs the last one counts, and a refused one leaves the tab that shows', async () => {
  const { state } = player.world;
  const report = { Type: 1, Lv: 2, FinalGet: 1200, Lose: 150 };
  fileReport(state, tribe(), 0, 'resources', report);
  await open();
  player.world.delay = 0.5;
  await player.tap('公告');
  await player.tap('采集');
  await player.sees('采集完成');
  player.world.delay = 0;
  await player.wait(1);
  expect(sent(2199).map(({ fields }) => fields.Id)).toEqual([
    undefined,
    String(state.players[0]!.messages.resources[0]!.Id),
  ]);
  player.world.refuse(2205, '稍后再试');
  await player.tap('战报');
  await player.sees('稍后再试');
  expect(player.node(`${BOX}/tabs/tab3/mark`).active).toBe(true);
});

test('who has gone on to another tab gets it, also when an earlier mail is only read then', async () => {
  await open();
  player.world.delay = 1;
  await player.tap(rows()[1]!);
  await player.wait(0.5);
  await player.tap('公告');
  await player.wait(4);
  expect(player.node(`${BOX}/tabs/tab5/mark`).active).toBe(true);
  await player.sees('部落公告');
});

test('a first list that is refused can be asked for again, at each visit, and until then nothing is read', async () => {
  for (let visit = 0; visit < 2; visit += 1) {
    player.world.refuse(1010, '稍后再试');
    await open();
    await player.sees('稍后再试');
    const asked = sent(1010).length;
    await player.tap(`${BOX}/left/buttons/readAll`);
    expect(sent(1010)).toHaveLength(asked);
    await player.tap('邮件');
    await player.sees('欢迎来到山谷');
    await player.tap(`${BOX}/close`);
    await player.wait(1);
  }
});

test('the messages open with the newest one each time', async () => {
  await open();
  await player.tap(rows()[1]!);
  await player.sees('SUNFLOWER8');
  await player.tap(`${BOX}/close`);
  await player.wait(1);
  await open();
  expect(player.texts(player.node(`${BOX}/right/name`))).toEqual(['欢迎来到山谷']);
});

test('who closes the messages still learns what he has taken', async () => {
  await open();
  player.world.delay = 1;
  await player.tap('领取');
  await player.tap(`${BOX}/close`);
  await player.sees('恭喜获得', 4);
});

test('a mail whose gifts wait says why it stays', async () => {
  await open();
  await player.tap(`${BOX}/right/delete`);
  await player.sees('请先领取邮件中的礼物');
});

test('a fight looks right from both sides', async () => {
  const { playerRow } = await import('./report-texts');
  const { CommonData } = await import('../../core/CommonData');
  const me = CommonData.getPlayerInfo()!.UserId;
  const fight = { LevelC: 9, NameC: '甲', AbbNameC: '', LevelD: 8, NameD: '乙', AbbNameD: '熊', NewsType: 0 };
  const row = (UserIdC: number, UserIdD: number, Winner: number, more = {}) =>
    playerRow({ ...fight, UserIdC, UserIdD, Winner, ...more } as Parameters<typeof playerRow>[0]);
  expect(row(me, 5, 5)).toMatchObject({ result: { isWon: false, textKey: 'AutoTrans.3db9860' } });
  expect(row(5, me, me)).toMatchObject({ result: { isWon: true, textKey: 'AutoTrans.3db93c8' } });
  expect(row(me, 5, 7)).toMatchObject({ result: { isWon: false, textKey: 'arena.ts5' } });
  expect(row(me, 5, me).text).toContain('[熊]乙');
  const site = { NewsType: 3, MinesLv: 4, TypeId: 2 };
  expect(row(me, 5, me, site).text).toContain('Lv.4 [熊] 采石场');
  expect(row(me, 5, me, { ...site, AbbNameD: '' }).text).toContain('Lv.4 采石场');
});

test('the earlier window takes what a mail brings, and answers an invitation', async () => {
  const { KovData } = await import('../../core/KovData');
  const greeting = { title: ['你好', '你好', 'Hello'], text: ['朋友？', '朋友？', 'Friends?'] } as const;
  sendMail(player.world.state, tribe(), 0, { ...greeting, from: 1 });
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/oldMailScene', null));
  await player.tap('欢迎来到山谷');
  const sun = tribe().person.Coin;
  await player.tap('Canvas/loadNode/oldMailScene/box/mail/eMail/take');
  await player.sees('恭喜获得');
  expect(tribe().person.Coin - sun).toBe(2000);
  await player.tapAt(480, 320);
  await player.wait(1);
  await player.tap('玩家邮件');
  await player.tap('你好');
  await player.tap('同意');
  await player.wait(0.5);
  expect(tribe().friends.all.map(({ id }) => id)).toEqual([1]);
  expect(player.texts(player.node('Canvas/loadNode/oldMailScene/box/mail'))).not.toContain('同意');
});
