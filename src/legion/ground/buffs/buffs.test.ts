/*
 * Plays the offer of a crystal's powers, and the items that rise from a chest, on a war map whose
 * server replies are prepared. One player is set up once and shared, so what a test changes in the
 * world is still there for the next. Each test starts with a fresh offer, taps through it, and
 * then checks the recorded requests and what is still shown.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { successText } from '../../../../sandbox/protocol';
import { arriveOnGround } from '../../../../test/arrive-on-ground';
import type { Player } from '../../../../test/play';
import type { LegionMap } from '../map/LegionMap';
import type { popItemLayer } from './popItemLayer';

const OFFER = 'Canvas/chooseBuffLayer';
const FLIGHT = 'Canvas/buffAniLayer';
const CHOICE = 'Canvas/loadNode/copyChooseMonsterBox';
const CRYSTAL = { x: 4, y: 6 };
const HURT = { Id: 7, MonsterId: 10001, Star: 1, Level: 5, CurHp: 10, Hp: 100 };

/** Rows of `AllBuffData`: revive, heal by 30%, 5% more attack. */
const [REVIVE, HEAL, ATTACK] = [11, 21, 41];

let player: Player;
beforeAll(async () => {
  player = await arriveOnGround();
});

/** A crystal offers its powers, and will give the chosen one. */
async function offerPowers(): Promise<void> {
  // The first test raises the delay to 0.5 in the same world, so it is set back here.
  player.world.delay = 0;
  const { requests } = player.component<LegionMap>('Canvas/map', 'LegionMap');
  // With no entry in RebirthItems the revive power can only show a message, while the hurt monster
  // gives the heal power something to choose.
  const offer = { Items: [REVIVE, HEAL, ATTACK], RebirthItems: [], RecoverItems: [HURT] };
  player.world.damage(2189, successText(2189, offer));
  player.world.damage(2190, successText(2190, null));
  await player.during(requests.ask(2189, CRYSTAL));
}

beforeEach(async () => {
  await offerPowers();
  await player.wait(0.5);
});

/**
 * Counts from the start of the shared world, so tests compare with the number from before.
 */
const choices = () => player.world.requests.filter(({ ActionId }) => ActionId === 2190);

test('a power for all flies to its button, and the crystal gives no second one', async () => {
  const before = choices().length;
  expect(player.texts(player.node(OFFER))).toEqual(expect.arrayContaining(['复活怪兽', '攻击', '攻击 +5%']));
  // With a slow reply, the tap on the second slot comes while the first choice is still under way,
  // and must send nothing.
  player.world.delay = 0.5;
  await player.tap(`${OFFER}/box/slots/third`);
  await player.tap(`${OFFER}/box/slots/second`);
  await player.until('the power', () => player.isShown(FLIGHT));
  // By now doAnifunc has set the offer to null, so onClick finds no power in this slot.
  await player.tap(`${OFFER}/box/slots/second`);
  await player.until('the end of the offer', () => !player.isShown(OFFER));
  expect(player.isShown(FLIGHT)).toBe(true);
  await player.until('the end of the flight', () => !player.isShown(FLIGHT));
  expect(choices().slice(before)).toMatchObject([{ fields: { X: '4', Y: '6', TypeId: String(ATTACK) } }]);
  expect(choices().at(-1)!.fields).not.toHaveProperty('Id');
});

test('a second power, taken while the first one flies, leaves no dead offer behind', async () => {
  await player.tap(`${OFFER}/box/slots/third`);
  await player.until('the end of the offer', () => !player.isShown(OFFER));
  // The callback given to the flight closes the layer only while its offer is null, so a new offer
  // set before the landing stays open.
  await offerPowers();
  await player.tap(`${OFFER}/box/slots/third`);
  await player.wait(0.2);
  expect([player.isShown(OFFER), player.isShown(FLIGHT)]).toEqual([false, true]);
  await player.until('the end of the flight', () => !player.isShown(FLIGHT));
});

test('a power for one monster asks for which, and leaves the offer open until it is taken', async () => {
  const before = choices().length;
  await player.tap(`${OFFER}/box/slots/first`);
  await player.sees('没有可复活的对象');
  await player.tap(`${OFFER}/box/slots/second`);
  await player.sees('(30%)');
  // Closing the choice rejects its promise, which chooseMonster turns into undefined, so nothing
  // is taken.
  await player.tap(`${CHOICE}/bg/close`);
  await player.until('the end of the choice', () => !player.isShown(CHOICE));
  expect(player.isShown(OFFER)).toBe(true);
  expect(choices()).toHaveLength(before);
  await player.tap(`${OFFER}/box/slots/second`);
  await player.tap('确定');
  await player.until('the end of the offer', () => !player.isShown(OFFER));
  expect(choices().at(-1)!.fields).toMatchObject({ TypeId: String(HEAL), Id: '7' });
  // A power for one monster sets flying to null, so doAnifunc closes the offer without a flight.
  expect(player.isShown(FLIGHT)).toBe(false);
});

test('what was in a chest rises one after the other, and leaves nothing behind', async () => {
  const { copy } = await import('#engine');
  player.node(OFFER).active = false;
  const template = player.node('Canvas/popItemLayer');
  const items = [1, 2].map((Count, turn) => {
    const item = copy(template);
    item.active = true;
    template.parent!.add(item);
    item.need<popItemLayer>('popItemLayer').initData({ Id: 10004, Count }, turn);
    return item;
  });
  // Turn 0 has now grown to full size, while turn 1 has only just ended its wait of 0.5.
  await player.wait(0.5);
  expect(items.map(({ scale }) => scale > 0.9)).toEqual([true, false]);
  // The second item is done after 0.5 of waiting, 0.5 of growing and 0.5 of fading, 1.5 in all,
  // well within the 2.1 seconds waited here.
  await player.wait(1.6);
  expect(items.map(({ exists }) => exists)).toEqual([false, false]);
});
