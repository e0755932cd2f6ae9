/*
 * Plays the older legion scene as a player would, against a sandbox world that the tests can
 * change behind his back. They tap nodes by path or by the text on them, then compare what is
 * shown with what was sent and what the world holds. `belong` and `openMembers` lead to the usual
 * starting points. Where an answer has to get lost, the world is delayed first and taken offline
 * after the tap.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Label } from '#engine';
import { join, leave, legionsAround } from '../../../sandbox/features/memberships';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import { Role } from '../records';
import type { jtcySelectBox } from './members/jtcySelectBox';

const SCENE = 'Canvas/associationScene';
const JOIN = `${SCENE}/joinAssociation/panel`;
const OWN = `${SCENE}/associationShow/panel`;
const MEMBERS = `${SCENE}/LegionMembers`;
/**
 * The button of a question that can be declined. A plain notice has its button under `type2`.
 */
const YES = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';
const MENU = 'Canvas/loadNode/jtcySelectBox';

let player: Player;

/**
 * A function, because `player` is replaced before each test.
 */
const tribe = () => player.world.state.players[0]!;
/**
 * Gives the world's own objects: a change to one of them shows in the next answer.
 */
const legions = () => legionsAround({ state: player.world.state, player: tribe() });
/**
 * The fields as they were sent, so numbers are compared as text, like '1'.
 */
const sent = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);
const rows = (list: string) =>
  player.node(`${list}/scrollView/view/content`).children.filter(({ active }) => active);

/** Says yes, and waits until the question has gone. */
async function agree(): Promise<void> {
  await player.tap(YES);
  await player.wait(0.5);
}

/** Opens the scene for a player who is in a legion, with a role there. */
async function belong(role: number): Promise<void> {
  // Comes before the opening, so that the scene finds him in the legion from the start.
  join(player.world.state, legions()[0]!, tribe().id, role);
  await player.opens('associationScene');
  await player.sees('山谷兄弟会');
}

async function openMembers(): Promise<void> {
  await player.tap(`${OWN}/rightBg/chengyuan`);
  await player.sees('石拳酋长');
  await player.wait(0.5);
}

beforeEach(async () => {
  player = await arriveHome();
});

test('a player finds a legion, applies there, and is shown his own as soon as he is taken in', async () => {
  await player.opens('associationScene');
  await player.sees('山谷兄弟会');
  expect(sent(2103)).toEqual([{ PageIndex: '1' }]);
  const [, checked] = legions();
  // Terms that the player meets, but with a check, so that applying leaves him waiting and doesn't
  // take him in at once.
  Object.assign(checked!.terms, { level: 1, power: 0, isChecked: true });
  await player.tap('查找兵团');
  await player.types(`${JOIN}/findAssociation/NameOrId`, '没有这个');
  await player.tap(`${JOIN}/findAssociation/find`);
  await player.sees('没有找到');
  await player.types(`${JOIN}/findAssociation/NameOrId`, checked!.name[0]);
  await player.tap(`${JOIN}/findAssociation/find`);
  await player.tap('申请加入');
  await player.sees('已申请');
  // Nobody tells the player. The list that the tab asks for leads him to his legion.
  join(player.world.state, checked!, tribe().id);
  await player.tap('兵团列表');
  await player.sees('发送广播');
  expect(player.isShown(JOIN)).toBe(false);
});

test('who does not hear that his legion stands is led there, and has paid once', async () => {
  tribe().person.Money = 1000;
  await player.opens('associationScene');
  await player.tap('创建兵团');
  await player.types(`${SCENE}/createAssociation/box/name`, '石头团');
  await player.types(`${SCENE}/createAssociation/box/notice`, '先吃饭');
  await player.tap('立即创建');
  // The request still gets out, and its answer would take 0.2 seconds. The world is offline by
  // then and stays so for 0.4.
  player.world.delay = 0.2;
  await player.tap(YES);
  player.world.offline = true;
  await player.wait(0.4);
  Object.assign(player.world, { offline: false, delay: 0 });
  await player.tap(`${SCENE}/createAssociation/box/close`);
  await player.tap('查找兵团');
  await player.tap('兵团列表');
  await player.sees('先吃饭');
  // 1000 less the price of 300, taken once.
  expect([tribe().person.Money, player.isShown(JOIN)]).toEqual([700, false]);
});

test('a leader changes terms and name, and nothing before he has seen how they stand', async () => {
  tribe().person.Money = 1000;
  legions()[0]!.terms.level = 1;
  await belong(Role.leader);
  // Keeps the present terms back for a second, so the first tap on the confirm button comes before
  // them and must send nothing.
  player.world.delay = 1;
  await player.tap('兵团设置');
  await player.tap('确认修改');
  expect(sent(2115)).toEqual([]);
  await player.wait(1.2);
  player.world.delay = 0;
  const box = `${SCENE}/associationSet/box`;
  const notice = legions()[0]!.notice[0];
  await player.tap(`${box}/level/left`);
  await player.tap(`${box}/type/right`);
  await player.tap('确认修改');
  await player.sees('修改设置成功');
  // One step to the left of level 1 arrives at 60, so the levels go round. The notice was not
  // touched and is sent as it stood.
  expect(sent(2115)).toEqual([{ GroupNotice: encodeURIComponent(notice), JoinType: '1', JoinLv: '60' }]);
  await player.tap('兵团改名');
  await player.types(`${SCENE}/associationSet/changeName/box/name`, '石头团');
  await player.tap(`${SCENE}/associationSet/changeName/box/ok`);
  await agree();
  await player.sees('修改名字成功');
  await player.wait(0.5);
  expect(player.node(`${OWN}/Name`).need<Label>('Label').text).toBe('石头团');
  // The new name cost 300 of the 1000; the change of terms was free.
  expect([tribe().person.Money, player.isShown(`${SCENE}/associationSet/changeName`)]).toEqual([700, false]);
});

test('words for everybody cost what was asked, and none are never sent', async () => {
  tribe().person.Money = 150;
  await belong(Role.member);
  await player.tap('发送广播');
  await agree();
  await player.sees('广播不能为空');
  await player.types(`${OWN}/radio`, '大家好');
  await player.tap('发送广播');
  await agree();
  await player.sees('广播发送成功');
  // The empty attempt was agreed to as well, yet one request went out and 100 of the 150 were
  // paid.
  expect([sent(2114).length, tribe().person.Money]).toEqual([1, 50]);
});

test.each([
  { role: Role.member, deeds: ['查看信息'] },
  { role: Role.elite, deeds: ['查看信息'] },
  { role: Role.officer, deeds: ['查看信息', '踢出兵团'] },
  { role: Role.leader, deeds: ['查看信息', '踢出兵团', '转让'] },
])('with role $role the menu beside a member offers $deeds', async ({ role, deeds }) => {
  await belong(role);
  expect(player.isShown(`${OWN}/rightBg/set`)).toBe(role === Role.leader);
  await openMembers();
  await player.tap('月牙姑娘');
  // Compares the whole list, so a button that the role has no use for must not show its text.
  expect(player.texts(player.node(MENU))).toEqual(deeds);
});

test('the list of members moves under the menu, which is gone when the finger leaves', async () => {
  await belong(Role.leader);
  await openMembers();
  const { y } = player.node(`${MEMBERS}/bg/scrollView/view/content`);
  await player.tap('月牙姑娘');
  // Starts on another row while the menu is open. The menu gets the touch first and gives it to
  // the list, as it lies within the list's box.
  await player.drag('小麦穗', 0, 120);
  expect(player.isShown(MENU)).toBe(false);
  expect(player.node(`${MEMBERS}/bg/scrollView/view/content`).y).toBeGreaterThan(y + 50);
});

test('the menu stays at the edge that it is opened near', async () => {
  await belong(Role.leader);
  await openMembers();
  await player.tap('月牙姑娘');
  const menu = player.component<jtcySelectBox>(MENU, 'jtcySelectBox');
  const place = (x: number, y: number) => {
    menu.set_loaction(x, y);
    return [menu.board.x, menu.board.y];
  };
  // Three buttons of 50 and 10 for the edges.
  expect(menu.board.height).toBe(160);
  // The screen is 960 by 640, so the board's centre may go to (960 - 180) / 2 = 390 sideways and
  // 300 - 160 / 2 = 220 up and down. A finger at x 950 is 470 from the middle; with 100 added that
  // is 570, which is cut to 390.
  expect([place(480, 320), place(480, 5), place(480, 635), place(950, 320)]).toEqual([
    [100, 0],
    [100, -220],
    [100, 220],
    [390, 0],
  ]);
});

test('a leader sends somebody away, finds another by his name, hands over to him, and leaves', async () => {
  await belong(Role.leader);
  const [, first] = legions()[0]!.members;
  await openMembers();
  const count = legions()[0]!.members.length;
  // As long as there are other members, a leader gets a notice and no question.
  await player.tap('解散兵团');
  await player.sees('才能解散兵团');
  await player.tap('Canvas/loadNodeT/PromptBox/bg/type2/ok');
  await player.wait(0.5);
  await player.tap('月牙姑娘');
  // The second deed of a leader, sending the member away.
  await player.tap(`${MENU}/board/1`);
  await agree();
  await player.wait(0.5);
  const { members } = legions()[0]!;
  expect([members.length, members.includes(first!)]).toEqual([count - 1, false]);
  // The open bracket makes this no valid expression, so the search leaves the list as it was.
  await player.types(`${MEMBERS}/bg/name`, '^牛(铃');
  await player.tap(`${MEMBERS}/bg/search`);
  expect(rows(`${MEMBERS}/bg`).length).toBeGreaterThan(1);
  await player.types(`${MEMBERS}/bg/name`, '^牛');
  await player.tap(`${MEMBERS}/bg/search`);
  expect(rows(`${MEMBERS}/bg`)).toHaveLength(1);
  await player.tap('牛铃叮当');
  // The third deed, handing over. The answer makes the player a plain member, and the caption of
  // the way out changes with it.
  await player.tap(`${MENU}/board/2`);
  await agree();
  await player.sees('退出兵团');
  expect(player.isShown(`${OWN}/rightBg/set`)).toBe(false);
  await player.tap('退出兵团');
  await agree();
  await player.arrivesIn('Home_tribal_scene');
  // The request carries his own id, as a member's does; a leader who disbands sends none.
  expect([sent(2108), tribe().person.GroupId]).toEqual([[{ Id: String(tribe().id) }], 0]);
});

test('a double tap takes one applicant in, not the next one too', async () => {
  const [legion] = legions();
  await belong(Role.leader);
  // Three applicants, borrowed from another legion. They can be set this late because the box asks
  // for them when it opens.
  legion!.applicants = legions()[2]!
    .members.slice(1, 4)
    .map(({ id }) => ({ id, time: legion!.time }));
  await player.tap('申请列表');
  await player.wait(0.5);
  // The second tap comes 0.2 seconds after the first, when the button may already belong to the
  // next applicant.
  await player.tapsOn('同意', 2, 0.2);
  await player.wait(0.5);
  expect([sent(2112).length, rows(`${SCENE}/associationApply/bg`).length]).toEqual([1, 2]);
  await player.tap('查看信息');
  await player.tap('加为好友');
  await player.sees('邀请好友成功');
  for (let left = 2; left > 0; left--) {
    // Without the pause the next refusal could count as part of a double tap and be dropped.
    await player.wait(0.5);
    await player.tap('拒绝');
  }
  await player.sees('暂时没有人申请');
});

test('who does not hear that he has left his legion hears it with the next answer', async () => {
  await belong(Role.member);
  await openMembers();
  await player.tap('退出兵团');
  player.world.delay = 0.2;
  await player.tap(YES);
  player.world.offline = true;
  await player.wait(0.4);
  Object.assign(player.world, { offline: false, delay: 0 });
  // The world has let him go, but his list still stands. Looking at somebody is the first request
  // after that to get through.
  await player.tap('月牙姑娘');
  await player.tap('查看信息');
  await player.arrivesIn('Home_tribal_scene');
  expect(legions()[0]!.members.some(({ id }) => id === tribe().id)).toBe(false);
});

test('who leads by now without knowing it cannot end his legion by leaving it', async () => {
  await belong(Role.member);
  await openMembers();
  const [legion] = legions();
  // Changes the roles in the world alone; the player's box still takes him for a member and offers
  // to leave.
  for (const member of legion!.members) member.role = member.id === tribe().id ? Role.leader : Role.member;
  await player.tap('退出兵团');
  await agree();
  // The refusal makes the box ask for the members again, and the new caption comes from that
  // answer.
  await player.sees('解散兵团');
  expect(legions()).toContain(legion);
});

test('a new leader sees his buttons once the list of members has told him, and loses them after a refusal', async () => {
  await belong(Role.member);
  // `join` has put the player at the end of the members.
  const own = legions()[0]!.members.at(-1)!;
  own.role = Role.leader;
  // The list brings a role other than the one the box knew, which makes it ask for the page behind
  // again.
  await openMembers();
  await player.tap(`${MEMBERS}/bg/close`);
  await player.wait(0.5);
  await player.tap('兵团设置');
  await player.wait(0.5);
  own.role = Role.member;
  await player.tap('确认修改');
  await player.sees('没有权限');
  expect(player.isShown(`${OWN}/rightBg/set`)).toBe(false);
});

test('a member who has gone meanwhile leaves the list when something is to be done with him', async () => {
  await belong(Role.leader);
  await openMembers();
  // The open list still shows him, so the deed can be chosen; its refusal fetches the members
  // anew.
  leave(player.world.state, legions()[0]!, legions()[0]!.members[1]!.id);
  await player.tap('月牙姑娘');
  await player.tap('踢出兵团');
  await agree();
  await player.wait(0.5);
  expect(player.texts(player.node(MEMBERS))).not.toContain('月牙姑娘');
});

test.each([
  ['the camp', ['全部佣兵']],
  ['the bounties', ['换一批']],
  ['words for everybody', ['发送广播', YES]],
])('who is sent away at %s is led out, and pays nothing', async (place, taps) => {
  tribe().person.Money = 150;
  await belong(Role.member);
  if (place === 'the camp') await player.tap('佣兵营地');
  else if (place === 'the bounties') await player.tap('赏金任务');
  else await player.types(`${OWN}/radio`, '大家好');
  await player.wait(0.5);
  // Happens after the page has been filled, so the tap that follows is the first to meet the
  // refusal.
  leave(player.world.state, legions()[0]!, tribe().id);
  for (const tap of taps) await player.tap(tap);
  await player.sees('申请加入');
  expect([player.isShown(OWN), tribe().person.Money]).toEqual([false, 150]);
});

test('who was sent away meanwhile is shown the other legions', async () => {
  await belong(Role.member);
  await player.tap('佣兵营地');
  await player.wait(0.5);
  leave(player.world.state, legions()[0]!, tribe().id);
  // Holds the answer back for half a second, long enough to open the bounties before it arrives.
  player.world.delay = 0.5;
  await player.tap(`${SCENE}/MercenaryYD/box/close`);
  // He hears of it when he is somewhere else.
  await player.tap('赏金任务');
  await player.sees('申请加入');
  // Both have to go: the page of the legion and the bounties opened on top of it.
  expect([player.isShown(OWN), player.isShown(`${SCENE}/jttaskScene`)]).toEqual([false, false]);
});
