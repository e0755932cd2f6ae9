/*
 * Plays the labour tab through taps and checks the labels, the orders sent and the captives in the
 * sandbox. Before each test `player` and `tribe` are set anew, with four captives and a level at
 * which two places are open in a building. The tests open the prison themselves with `enter`, and
 * then change the sandbox directly where something is to happen that the game does not know of
 * yet.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Node } from '#engine';
import { imprison } from '../../../../sandbox/features/prison';
import type { Player as Tribe } from '../../../../sandbox/state';
import { arriveHome, comeBackAfter } from '../../../../test/arrive-home';
import type { Player } from '../../../../test/play';
import { Building } from '../../../home/town/records';

const WINDOW = 'Canvas/loadNode/newPrision';
const TAB = `${WINDOW}/panel/prisonLayer2`;
const PICKER = `${WINDOW}/fengpeiLayer`;
const MARK = `Canvas/Home_amphibious_scene/view/contentFirst/${Building.prison}/sp`;

let player: Player;
let tribe: Tribe;

beforeEach(async () => {
  player = await arriveHome();
  const { state } = player.world;
  tribe = state.players[0]!;
  tribe.person.Level = 15;
  for (const building of tribe.town.buildings) building.Level = 16;
  const time = Math.floor(player.host.now() / 1000);
  for (const id of [1, 2, 3, 4]) imprison({ state, player: tribe, time }, id);
  const { Scut } = await import('../../../core/net/Scut');
  // The captives were put into the sandbox after the arrival, so the game has to ask again to
  // learn of them.
  await player.during(Scut.send({ ActionId: 2001 }));
  await player.wait(0.5);
});

async function enter(): Promise<void> {
  const { KovData } = await import('../../../core/KovData');
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/newPrision', 'initData'));
  await player.wait(0.5);
  await player.tap(`${WINDOW}/panel/tabs/1`);
  await player.wait(0.5);
}

const shown = (path: string): Node[] => player.node(path).children.filter(({ active }) => active);
const rows = () => shown(`${TAB}/scrollView/view/content`);
const heads = () => shown(`${PICKER}/box/list/scrollView/view/content`)[0]!.children;
const workplaces = () => tribe.captives.map(({ building }) => building);
/**
 * Only orders carry a `CityId`, also the automatic one with 0. The plain 2024 that just asks for
 * the list is not counted.
 */
const assigned = () => player.world.requests.filter(({ fields }) => 'CityId' in fields);

test('captives are put to work by hand and by the button, and pay or leave while the player is away', async () => {
  expect(player.isShown(MARK)).toBe(true);
  await enter();
  // This place is still closed at level 15, so the tap only names the level that opens it.
  await player.tap(rows()[0]!.at('3'));
  await player.sees('冒险者30级开启');

  // Two places are free, and who changes his mind can choose another one.
  await player.tap(rows()[0]!.at('1'));
  await player.wait(0.5);
  await player.sees('(0/2)');
  // The first two fill both places, so the third is refused.
  for (const index of [0, 1, 2]) await player.tap(heads()[index]!);
  await player.sees('这里没有更多空闲的岗位');
  await player.tap(heads()[0]!);
  await player.sees('(1/2)');
  await player.tap(heads()[3]!);
  // The slow line keeps the first order under way while the button is tapped, and that second
  // order must not go out.
  player.world.delay = 0.5;
  await player.tap(`${PICKER}/box/ok`);
  await player.tap(`${TAB}/auto`);
  await player.wait(1);
  player.world.delay = 0;
  expect(assigned()).toHaveLength(1);
  // The first captive was given up for the fourth, so the second and the fourth work.
  expect(workplaces()).toEqual([0, Building.sunflower, 0, Building.sunflower]);
  expect(player.texts()).toEqual(expect.arrayContaining(['羁押人数:2/4', '劳改人数:2/10']));
  expect(player.texts(rows()[0])).toContain('向日葵产量加快  +30%');

  // The rest goes wherever there is work.
  await player.tap(`${TAB}/auto`);
  await player.sees('劳改人数:4/10');
  expect(workplaces()).not.toContain(0);
  await player.tap(`${TAB}/auto`);
  await player.sees('没有空闲的俘虏');
  await player.tap(`${WINDOW}/panel/close`);
  await player.wait(0.5);
  // Closing sends 2121, and the town drops its mark now that nobody is idle.
  expect(player.isShown(MARK)).toBe(false);

  // He asks a small ransom of all, and is away until the next day.
  await enter();
  await player.tap(`${WINDOW}/panel/tabs/0`);
  await player.tap('批量设置赎金');
  await player.tap(`${WINDOW}/piliangConfig/box/0/max`);
  await player.tap(`${WINDOW}/piliangConfig/box/ok`);
  await player.wait(1);
  await comeBackAfter(player, 20);
  await player.tap('邮件');
  await player.sees('赎金送到了');
  expect(tribe.captives).toEqual([]);
});

test('who strays from the choice of captives finds everything as it was', async () => {
  await enter();
  // A touch beside the box takes nothing over.
  await player.tap(rows()[1]!.at('1'));
  await player.wait(0.5);
  await player.tap(heads()[0]!);
  await player.tapAt(20, 320);
  await player.wait(0.5);
  expect([player.isShown(PICKER), player.isShown(TAB), assigned().length]).toEqual([false, true, 0]);
  await player.tap(rows()[1]!.at('1'));
  await player.wait(0.5);
  // Each opening asks for the captives afresh, so the choice made before is gone.
  await player.sees('(0/2)');
  // Whoever leaves meanwhile cannot be sent to work, and the next list lacks him.
  await player.tap(heads()[0]!);
  // He leaves the sandbox while the picker still shows him as chosen, so the order names somebody
  // who is no longer there.
  tribe.captives.shift();
  await player.tap(`${PICKER}/box/ok`);
  await player.sees('请选择空闲的俘虏');

  // Whoever has served his time leaves his work.
  tribe.captives[0]!.building = Building.sunflower;
  tribe.captives[0]!.end = Math.floor(player.host.now() / 1000) + 20;
  // Turning away and back makes the tab ask for its list again, which brings the changes above to
  // the screen.
  await player.tap(`${WINDOW}/panel/tabs/0`);
  await player.tap(`${WINDOW}/panel/tabs/1`);
  await player.sees('劳改人数:1/10');
  await player.until('his freedom', () => player.texts().includes('劳改人数:0/10'), 25);

  // On a slow line the choice comes too late for a player who has gone on to the captives.
  player.world.delay = 0.5;
  await player.tap(rows()[1]!.at('2'));
  await player.tap(`${WINDOW}/panel/tabs/0`);
  // Long enough for both replies. If the picker has opened before the tab turns, `onDisable` of
  // the labour tab closes it; if its reply comes afterwards, the hidden tab ignores it.
  await player.wait(2);
  expect(player.isShown(PICKER)).toBe(false);
});
