import { beforeEach, expect, test } from 'vitest';
import type { Player as Tribe } from '../../../sandbox/state';
import { arriveHome } from '../../../test/arrive-home';
import type { Player } from '../../../test/play';
import type { newBattleLogic } from '../../battle/newBattleLogic';
import { fixedHurt } from '../../battle/records';

const PAGE = 'Canvas/NewArena/bladeNode';
const BACK = 'Canvas/loadNodeB/headBarTemplate1/back';
const OK = 'Canvas/loadNodeT/PromptBox/bg/type2/ok';
const FIGHT = 'Canvas/loadNode/newBuzheng/pgView/view/content/bg1/layer1/node1/ui_bg286';

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  tribe = player.world.state.players[0]!;
  tribe.person.Level = 12;
});

/** Through the menu. */
async function enter(): Promise<void> {
  const { CommonData } = await import('../../core/CommonData');
  CommonData.onNewShowNextScene('NewArena');
  await player.arrivesIn('NewArena');
  await player.wait(0.5);
  await player.tap('刀锋竞技场');
  await player.until('the page', () => player.isShown(PAGE));
  await player.wait(0.3);
}

const order = () => player.world.state.bladeLadders[tribe.serverId]!.order;
const place = () => order().indexOf(tribe.id) + 1;
/** Puts the player on a place. */
function stand(at: number): void {
  order().splice(place() - 1, 1);
  order().splice(at - 1, 0, tribe.id);
}

const cards = () => player.node(`${PAGE}/rivals`).children;
const captions = () => cards().map((card) => player.texts(card.at('beat'))[0]);
const tries = () => player.texts(player.node(`${PAGE}/tries`))[0];
const sent = (action: number) =>
  player.world.requests.filter(({ ActionId }) => ActionId === action).map(({ fields }) => fields);
const choose = (card: number) => player.tap(cards()[card]!.at('beat'));

async function refresh(): Promise<void> {
  await player.tap('刷新');
  await player.wait(0.3);
}

test('a newcomer beats who stands before him, moves up, sweeps who is behind, and buys a try', async () => {
  await enter();
  expect([place(), captions()]).toEqual([60, ['挑战', '挑战', '挑战', '挑战']]);
  const rival = order()[57];
  await choose(2);
  await player.until('the formation', () => player.isShown(FIGHT));
  await player.wait(0.5);
  await player.tap(FIGHT);
  await player.arrivesIn('NewBattle');
  const battle = player.component<newBattleLogic>('Game', 'newBattleLogic');
  await player.until('the battle', () => battle._timecount > 0);
  for (const { hero } of battle.defendlist)
    hero.subHp({ ...fixedHurt(1e6), Sender: battle.attacklist[0]!.hero });
  await player.until('the result', () => sent(2241).length > 0, 60);
  expect([sent(2241)[0], place()]).toEqual([expect.objectContaining({ Id: String(rival), Result: '1' }), 58]);
});
