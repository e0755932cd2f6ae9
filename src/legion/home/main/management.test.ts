import { expect, test } from 'vitest';
import type { EditBox } from '#engine';
import { findMember, join } from '../../../../sandbox/features/memberships';
import { arriveHome } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import { Role } from '../../records';

const PANEL = 'Canvas/mainLegion';
const WORDS = `${PANEL}/content/words`;
const box = (editor: string) => `${PANEL}/${editor}/box`;

const legion = (player: Player) => player.world.state.legions[0]!;

async function lead(role: number = Role.leader): Promise<Player> {
  const player = await arriveHome();
  const tribe = player.world.state.players[0]!;
  tribe.person.Money = 1000;
  join(player.world.state, legion(player), tribe.id);
  for (const member of legion(player).members) if (member.role === role) member.role = Role.member;
  findMember(legion(player), tribe.id)!.role = role;
  const { Scut } = await import('../../../core/net/Scut');
  const { CommonData } = await import('../../../core/CommonData');
  const { Data: home } = await player.during(Scut.ask({ ActionId: 2001 }));
  CommonData.setPlayerInfo(home.Player);
  await player.opens('NewLegionScene');
  await player.until('the legion', () => player.isShown(`${PANEL}/content`));
  return player;
}

const ordinary = ['退出兵团', '查看权限', '贡献排行'];

test.each([
  [
    'leader',
    Role.leader,
    ['审核申请', '入团条件', '修改旗帜', '修改名称', '解散兵团', '查看权限', '贡献排行'],
  ],
  ['officer', Role.officer, ['审核申请', '入团条件', ...ordinary]],
  ['member', Role.member, ordinary],
])('each role gets the buttons for what it may do: %s', async (_name, role, buttons) => {
  const player = await lead(role);
  await player.tap(`${PANEL}/content/entries/manage`);
  await player.wait(0.5);
  expect(player.texts(player.node(`${box('btManagerLayer')}/deeds`))).toEqual(buttons);
});

test('whoever closes the management before the answer is shown no list from it', async () => {
  const player = await lead();
  await player.tap(`${PANEL}/content/entries/manage`);
  player.world.delay = 0.5;
  await player.tap('贡献排行');
  await player.tap(`${box('btManagerLayer')}/close`);
  await player.wait(1);
  expect(player.isShown(box('viewContriLayer'))).toBe(false);
});

test('a new name is paid once, on a slow line too, and never for the same name', async () => {
  const player = await lead();
  const confirm = `${box('changeNameLayer')}/confirm`;
  const diamonds = () => player.world.state.players[0]!.person.Money;
  await player.tap(`${PANEL}/content/entries/manage`);
  await player.tap('修改名称');
  await player.tap(confirm);
  player.world.delay = 1;
  await player.types(`${box('changeNameLayer')}/long`, '晨光会');
  await player.tap(confirm);
  await player.tap(confirm);
  await player.until('the end', () => !player.isShown(box('changeNameLayer')));
  await player.sees('晨光会');
  expect(diamonds()).toBe(700);
  await player.tap('修改名称');
  await player.tap(confirm);
  await player.wait(2);
  expect(diamonds()).toBe(700);
});

test('what was typed is there again after a refusal, and never goes into the other text', async () => {
  const player = await lead();
  const [editor, confirm] = [`${box('changeNoticeLayer')}/words`, `${box('changeNoticeLayer')}/confirm`];
  const typed = () => player.component<EditBox>(editor, 'EditBox').text;
  await player.tap(`${WORDS}/edit`);
  await player.types(editor, '   ');
  await player.tap(confirm);
  await player.sees('请输入内容');
  await player.types(editor, '今晚八点集合');
  player.world.refuse(2114, '服务器繁忙');
  await player.tap(confirm);
  await player.sees('服务器繁忙');
  expect([player.isShown(editor), typed()]).toEqual([true, '今晚八点集合']);
  await player.tap(confirm);
  await player.until('the notice', () => player.texts(player.node(WORDS)).includes('今晚八点集合'));

  legion(player).declaration = ['', '', ''];
  const { Scut } = await import('../../../core/net/Scut');
  await player.during(Scut.send({ ActionId: 2170, ImgId: legion(player).flag }));
  await player.tap(`${WORDS}/tabs/1`);
  await player.tap(`${WORDS}/edit`);
  await player.sees('宣言修改');
  expect(typed()).toBe('');
});

test('members without the right to it are told so', async () => {
  const player = await lead(Role.member);
  await player.tap(`${WORDS}/edit`);
  await player.sees('没有权限执行此操作');
  expect(player.isShown(box('changeNoticeLayer'))).toBe(false);
});

test('another flag and other terms to join', async () => {
  const player = await lead();
  await player.tap(`${PANEL}/content/entries/manage`);
  await player.tap('修改旗帜');
  await player.tap(`${box('changeFlagLayer')}/confirm`);
  expect(player.isShown(box('changeFlagLayer'))).toBe(true);
  await player.tap(`${box('changeFlagLayer')}/flags/5`);
  await player.tap(`${box('changeFlagLayer')}/confirm`);
  await player.wait(0.5);
  expect(legion(player).flag).toBe(5);

  legion(player).terms.isChecked = false;
  await player.tap('入团条件');
  await player.types(`${box('changeJoinConLayer')}/level`, '12');
  await player.types(`${box('changeJoinConLayer')}/power`, '');
  await player.tap(`${box('changeJoinConLayer')}/open`);
  await player.tap(`${box('changeJoinConLayer')}/confirm`);
  await player.wait(0.5);
  expect(legion(player).terms).toEqual({ level: 12, power: 0, isChecked: true });
});

test.each([
  ['the next fight', 90, 0, '距离开始', '00:01:30'],
  ['the end of the one that goes on', -3600, 3725, '距离结束', '01:02:05'],
  ['nothing more', -60, -1, '距离开始', '00:00:00'],
])('the countdown leads to %s', async (_what, start, end, title, time) => {
  const player = await lead(Role.member);
  const { CommonData } = await import('../../../core/CommonData');
  const { mainLegion } = await import('./mainLegion');
  const panel = player.node(PANEL).need(mainLegion);
  const now = CommonData.get_server_CurTime();
  panel.initData({ ...panel._data!, BossStartTimeStamp: now + start, BossEndTimeStamp: end && now + end });
  expect([panel.BossTitle.text, panel.BossTitleTime.text]).toEqual([title, time]);
});
