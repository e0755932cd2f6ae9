import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { Slider } from '../../engine/widgets/Slider';
import type { PlayerInfoNode } from './PlayerInfoNode';

const BAR = 'Canvas/loadNodeB/playerInfomationForMain';
const LAYER = 'Canvas/loadNode/newPlayerInfoLayer';
const EXCHANGE = 'Canvas/loadNode/exchangeMoneyNode';
const CONFIRM = 'Canvas/loadNodeT/PromptBox/bg/type1/confirm';

const diamonds = (player: Player, bar: string) => player.texts(player.node(`${bar}/layoutNode`))[4];

test('a tap on the head in the corner tells all about the player', async () => {
  const player = await arriveHome();
  await player.wait(1);
  await player.tap(`${BAR}/userHead/head`);
  await player.sees('战力组成');
  expect(player.texts(player.node(`${LAYER}/box/page/player`))).toEqual(
    expect.arrayContaining(['小石头', 'Lv.1']),
  );

  // What he buys here the town tells too.
  await player.tap(player.node(`${LAYER}/frameUI/layoutNode`).children[3]!.at('add'));
  await player.wait(0.5);
  await player.tap(CONFIRM);
  await player.wait(0.5);
  expect([BAR, `${LAYER}/frameUI`].map((bar) => diamonds(player, bar))).toEqual(['240', '240']);

  const page = player.component<PlayerInfoNode>(`${LAYER}/box/page`, 'PlayerInfoNode');
  page.show_infoLayer([
    { Id: 1, Count: 5 },
    { Id: 101, Count: 12345 },
    { Id: 2, Count: -3 },
    { Id: 9999, Count: 1 },
    { Id: 3, Count: 0 },
  ]);
  await player.wait(0.1);
  const [development, power, ...others] = page.AttList.children.map((group) => player.texts(group));
  expect(development).toEqual(['发展', '阳光产量', '+5%', '木材产量', '-3%', '石材产量', '0%']);
  expect(power).toEqual(['战力组成', '怪兽战力', '12,345']);
  expect(others).toEqual([]);
});

test('tickets become diamonds, as many as there are', async () => {
  const player = await arriveHome();
  const { tables } = await import('../../core/tables/tables');
  const { CommonData } = await import('../../core/CommonData');
  tables.ConstantData.TicketExchangeDiamonds!.EnvValue = '10';
  await player.wait(1);
  const openPopup = () => player.tap(player.node(`${BAR}/layoutNode`).children[4]!.at('add'));
  const chosen = () =>
    ['tickets', 'diamonds'].map((name) => player.texts(player.node(`${EXCHANGE}/box/${name}`))[0]);

  await openPopup();
  await player.wait(0.1);
  await player.tap(`${EXCHANGE}/box/amount/add`);
  expect(chosen()).toEqual(['0', '0']);
  expect(player.component<Slider>(`${EXCHANGE}/box/amount/slider`, 'Slider').progress).toBe(1);
  await player.tap(`${EXCHANGE}/box/exchange`);
  await player.sees('点券不足,请前往商店购买!');
  await player.wait(0.5);
  await player.tap('取消');
  await player.wait(0.5);
  await player.tap(`${EXCHANGE}/box/close`);

  CommonData.getPlayerInfo()!.Ticket = 35;
  player.world.state.players[0]!.person.Ticket = 35;
  await openPopup();
  await player.wait(0.5);
  await player.drag(`${EXCHANGE}/box/amount/slider/handle`, 400, 0);
  expect(chosen()).toEqual(['30', '3']);
  await player.tap(`${EXCHANGE}/box/amount/minus`);
  expect(chosen()).toEqual(['20', '2']);
  await player.tap(`${EXCHANGE}/box/exchange`);
  await player.sees('是否确认兑换!');
  await player.wait(0.5);
  await player.tap(CONFIRM);
  await player.wait(0.5);
  expect(diamonds(player, BAR)).toBe('302');
  expect(player.isShown(EXCHANGE)).toBe(false);
});
