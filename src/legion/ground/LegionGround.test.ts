import { expect, test } from 'vitest';
import { join } from '../../../sandbox/features/memberships';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { btUIScene } from './hud/btUIScene';
import type { LegionMap } from './map/LegionMap';
import type { TeamState } from './records';

const HUD = 'Canvas/btUI_scene';
const TEAMS = `${HUD}/leftLayout`;
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';
const MENU = 'Canvas/loadNodeB/UI_scene';

/** Lets a member of a legion open its war map from the town's menu. */
async function goThere(prepare = (_player: Player): void => {}): Promise<Player> {
  const player = await arriveHome();
  const { players, legions } = player.world.state;
  players[0]!.person.Level = 7;
  join(player.world.state, legions[0]!, players[0]!.id);
  await player.opens('Home_tribal_scene');
  await player.sees('兵团战场');
  prepare(player);
  await player.tap('兵团战场');
  await player.arrivesIn('NewLegionGround');
  return player;
}

const asked = ({ world }: Player, action: number): number =>
  world.requests.filter(({ ActionId }) => ActionId === action).length;

const seesTeams = (player: Player): Promise<void> =>
  player.until('the teams', () => player.texts(player.node(TEAMS)).length > 0, 20);

test('the menu leads to the map, and back over the legion or straight home', async () => {
  const player = await goThere();
  await player.sees('家园');
  await player.tap(`${HUD}/back`);
  await player.arrivesIn('NewLegionScene');
  await player.until('the legion', () => player.isShown('Canvas/mainLegion/content'));
  await player.tap('Canvas/back');
  await player.arrivesIn('Home_tribal_scene');
  await player.sees('兵团战场');
  await player.tap('兵团战场');
  await player.arrivesIn('NewLegionGround');
  await player.sees('家园');
  await player.tap('家园');
  await player.arrivesIn('Home_tribal_scene');
});

test('teams and menu come although the first reply about them got lost or was refused', async () => {
  const player = await goThere(({ world }) => {
    world.damage(2197, '', 502);
    world.refuse(2197, '服务器繁忙');
  });
  await player.sees('服务器繁忙', 20);
  await seesTeams(player);
  await player.sees('家园');
  const requests = asked(player, 2197);
  await player.wait(11);
  expect(asked(player, 2197)).toBe(requests);
});

test('the menu comes also where the reply about the teams does not tell what waits behind its buttons', async () => {
  const player = await goThere(({ world }) => {
    world.damage(2197, JSON.stringify({ ErrorCode: 0, ActionId: 2197, Data: { TeamItems: [] } }));
  });
  await player.sees('家园');
});

test('a line that breaks while the player waits comes back by itself', async () => {
  const player = await goThere();
  await seesTeams(player);
  // The menu asks for the story by itself.
  await player.wait(2);
  player.world.offline = true;
  await player.tap('回城');
  await player.until('the sign of a long wait', () => player.isShown('quanquan'));
  await player.wait(12);
  player.world.offline = false;
  await player.until('the end of it', () => !player.isShown('quanquan'), 6);
  expect(asked(player, 2208)).toBe(1);
});

test('only a refusal of the map leads out of it', async () => {
  const player = await goThere();
  await seesTeams(player);
  player.world.damage(2179, '<html>Log in to the hotel</html>');
  for (let look = 0; look < 3; look += 1) player.world.damage(2179, '{"hotel":"log in"}');
  const isTold = () => player.texts().includes('未知错误');
  await player.until('a word about it', isTold);
  await player.until('its end', () => !isTold());
  // That is enough.
  await expect(player.until('another', isTold, 12)).rejects.toThrow('did not come');
  expect(player.scene).toBe('NewLegionGround');
  player.world.refuse(2179, '战场已关闭');
  await player.sees('战场已关闭');
  await player.arrivesIn('NewLegionScene');
});

test('replies that come late find nobody, and do no harm', async () => {
  const player = await goThere();
  await seesTeams(player);
  const looks = asked(player, 2179);
  player.world.delay = 2;
  await player.until('the next look at the map', () => asked(player, 2179) > looks);
  await player.tap('队伍');
  const { CommonData } = await import('../../core/CommonData');
  CommonData.openScene('NewLegionScene');
  await player.arrivesIn('NewLegionScene');
  await player.wait(5);
  expect(player.scene).toBe('NewLegionScene');
});

test('the messages open from here again and again', async () => {
  const player = await goThere();
  await seesTeams(player);
  player.world.delay = 0.5;
  for (let visit = 0; visit < 2; visit += 1) {
    await player.tap('邮件');
    await player.sees('消息中心');
    // There is no message yet.
    expect(player.isShown('Canvas/messages/LegionMsgLayer/box/right')).toBe(false);
    await player.until('the first list', () => player.isShown('Canvas/messages/LegionMsgLayer/box/empty'));
    await player.tap('Canvas/messages/LegionMsgLayer/box/close');
    await player.wait(0.5);
    expect(player.isShown('Canvas/messages')).toBe(false);
  }
});

test('the buttons fold away, and make room for the chat', async () => {
  const player = await goThere();
  await seesTeams(player);
  const [row, fold] = [`${HUD}/bottom/folding/layout2`, `${HUD}/bottom/folding/switch/button`];
  await player.tap(fold);
  await player.tap(fold);
  await player.wait(0.6);
  expect(player.isShown(row)).toBe(false);
  await player.tap(fold);
  await player.wait(0.6);
  await player.tap('聊天');
  await player.wait(0.5);
  expect(player.isShown(HUD)).toBe(false);
  await player.tap(`${MENU}/MiddleChatInfo/newCharLayer/side/bg/close`);
  await player.wait(0.5);
  await player.tap('情报');
  await player.sees('敬请期待');
  expect(player.isShown(row)).toBe(true);
});

test('the drawer of the menu hides the land only while the player wants it open', async () => {
  const player = await goThere();
  await seesTeams(player);
  await player.wait(1);
  const drawer = player.node(`${MENU}/slidingBtnNode/nodeList`);
  const right = player.node(MENU).worldBox.width;
  expect([drawer.children.length > 0, drawer.worldBox.x >= right]).toEqual([true, true]);
  await player.tap(`${MENU}/slidingBtnNode/handle/button`);
  await player.wait(0.4);
  await player.tap('任务');
  await player.sees('每日任务');
});

test('the way back to the city is asked for once, and the view follows', async () => {
  const player = await goThere();
  await seesTeams(player);
  const { journey } = player.world.state.players[0]!;
  const city = { x: journey.x, y: journey.y };
  Object.assign(journey, { x: 12, y: 10 });
  const map = player.component<LegionMap>('Canvas/map', 'LegionMap');
  await player.until('the figure far away', () => map._playerPos.x === 12);
  const view = map.node.x;
  map.node.x = view - 200;
  player.world.delay = 0.5;
  await player.tap('回城');
  await player.tap('回城');
  await player.until('the city', () => map._playerPos.x === city.x && map._playerPos.y === city.y, 3);
  expect([asked(player, 2208), map.node.x === view]).toEqual([1, true]);
});

test('a team is idle when its time is over, without a question to the server', async () => {
  const player = await goThere();
  await seesTeams(player);
  const { CommonData } = await import('../../core/CommonData');
  const now = CommonData.get_server_CurTime();
  const team = (TeamId: number, TypeId: number, seconds: number) => {
    return { TeamId, TypeId, StartTimeStamp: now, LeftTimeStamp: now + seconds };
  };
  const show = (...TeamItems: TeamState[]) =>
    player.component<btUIScene>(HUD, 'btUIScene').showLeftBtns({ TeamItems });
  const shown = () => player.texts(player.node(TEAMS)).sort();
  show(team(1, 4, 3), team(2, 1, 100 * 3600), team(3, 0, 500));
  await player.wait(0.1);
  expect(shown()).toEqual(['00:00:03', '100:00:00', '空闲']);
  const requests = asked(player, 2197);
  await player.wait(4);
  expect([shown(), asked(player, 2197)]).toEqual([['99:59:56', '空闲', '空闲'], requests]);
  show();
  expect(shown()).toEqual([]);
});

test('the fight with the boss begins though an answer gets lost, and leads back to the map', async () => {
  const player = await goThere();
  await seesTeams(player);
  await player.wait(2);
  player.component<LegionMap>('Canvas/map', 'LegionMap').things.askForBoss();
  await player.sees('进攻');
  await player.wait(0.5);
  await player.tap('进攻');
  await player.until('the formation', () => player.isShown(FIGHT));
  const monsters = player.node(`${FIGHT.replace('ui_bg286', 'scrollView')}/viewRect/content`);
  for (const index of [0, 1, 2]) await player.tap(monsters.children[index]!);
  // The first answer gets lost.
  player.world.damage(2195, '', 502);
  await player.tap(FIGHT);
  await player.sees('当前仍有可上阵空位是否继续战斗？');
  await player.wait(0.5);
  await player.tap('确定');
  await player.arrivesIn('NewBattle');
  await player.until('the end', () => asked(player, 2196) > 0, 120);
  expect(player.world.requests.findLast(({ ActionId }) => ActionId === 2196)?.fields).toMatchObject({
    X: '3',
    Y: '3',
  });
  await player.sees('点击任意区域关闭');
  await player.wait(1);
  await player.tapAt(20, 300);
  await player.arrivesIn('NewLegionGround');
  await seesTeams(player);
});
