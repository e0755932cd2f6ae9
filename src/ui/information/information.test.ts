/*
 * Opens the information panels on a played stage, taps them and checks the texts, nodes and
 * requests that follow. The stage, the language and the tables are set up once, while the plain
 * scene is opened anew before each test. Most panels come through `panelLoadFunc`, which gets the
 * scene, the path of a prefab, the name of a method and its arguments; where the name is null, the
 * help box and the host box get them in `initData`. Half a second of waiting gives a box time to
 * appear or to go.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { loadPrefab, scenes } from '#engine';
import { emptyScene } from '../../../test/empty-scene';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { RivalRecord } from '../../core/records';
import { tables, whenTablesAreLoaded } from '../../core/tables/tables';
import type { congratulationsBox } from '../rewards/congratulationsBox';
import type { hostToolBox } from './hostToolBox';
import type { userInfomationBox } from './userInfomationBox';

const { panelLoadFunc } = KovData;
/**
 * Where the boxes are found once they are open. The tooltip has a layer of its own, `loadNodeT`.
 */
const LAYER = 'Canvas/loadNode';

let player: Player;

beforeAll(async () => {
  player = await openStage({ 'Plain.scene.tsx': emptyScene });
  CommonData.initLanguageFunc(2);
  await player.during(whenTablesAreLoaded());
});

beforeEach(async () => {
  await player.opens('Plain');
});

const requests = (): unknown[] => player.world.requests.map(({ ActionId }) => ActionId);

/**
 * A monster's level is the end of its id, so 10002 shows as "Lv.2" and a text tells which monster
 * is on the screen. Without a list, `pets` is undefined, as for a player who has no line-up.
 */
function rival(monsters: number[] | undefined, more: Partial<RivalRecord> = {}): RivalRecord {
  const pets = monsters?.map((MonsterId) => ({ MonsterId, Star: 3, Level: MonsterId % 100 }));
  return {
    UserId: 7,
    Name: 'Mia',
    AbbName: '',
    Level: 9,
    RivalCE: 512,
    VipLv: 4,
    HeadId: 1,
    HeadPic: '',
    pets,
    ...more,
  };
}

test('a monster tells where it is found, and a way leads there', async () => {
  const open = (id: number, count: number) =>
    player.during(panelLoadFunc(scenes.running, 'prefabs/newMonsterInfoBox', 'open', id, count));
  await open(10001, 5);
  await player.wait(0.5);
  expect(player.texts()).toEqual(expect.arrayContaining(['Stonepaw', '5', 'Stage 2-9']));
  // The stage answers this request with a refusal; the test only asks whether the way sends it.
  player.world.refuse(2129, 'not now');
  await player.tap('Stage 2-9');
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2129 });

  // Nothing gives fragments of this one.
  delete tables.PropsItemsData[810034];
  // The box was last filled with a stage and a count of 5, and neither may be left over.
  await open(10034, 0);
  expect(player.texts()).toContain('Frostpaw');
  expect(player.texts()).not.toContain('Stage 2-9');
  expect(player.texts()).not.toContain('5');
});

test('the box of an item closes beside its card, and with it', async () => {
  const open = async () => {
    await player.during(panelLoadFunc(scenes.running, 'prefabs/goodsInformationBox', 'initContent', 10001));
    await player.wait(0.5);
  };
  const box = `${LAYER}/goodsInformationBox`;
  // Waits before it looks, because the box is hidden only when the card has finished its
  // animation.
  const closes = async () => {
    await player.wait(0.5);
    return !player.isShown(box);
  };
  await open();
  // This tap lands on the card, so the box has to stay. The next one, in a corner, is beside it.
  await player.tap('Diamonds');
  expect(await closes()).toBe(false);
  await player.tapAt(20, 20);
  expect(await closes()).toBe(true);
  await open();
  await player.tap(`${box}/newMonsterInfoBox/content/head/close`);
  expect(await closes()).toBe(true);
});

test('help texts are built once for as long as they are asked for', async () => {
  const open = (id: number) =>
    player.during(panelLoadFunc(scenes.running, 'prefabs/helpInfomationBox', null, id));
  // The spread makes a copy, so `first` keeps the old nodes when the list is rebuilt.
  const rows = () => [...player.node(`${LAYER}/helpInfomationBox/bg/board/scrollView/view/content`).children];
  await open(6);
  const first = rows();
  expect(player.texts()).toContain('1.Magic forest: magic attacks do nothing here.');
  // The same id must leave the parts alone; the other id below must replace every one of them.
  await open(6);
  expect(rows()).toEqual(first);
  await open(14);
  expect(rows().some((row) => first.includes(row))).toBe(false);
});

test.each([
  { text: 'short', isWide: false },
  { text: 'a long text '.repeat(8), isWide: true },
])(
  'the ground of a tooltip is a little wider than "$text", and stays on the screen',
  async ({ text, isWide }) => {
    // The place is 5 short of the right edge at 960, so a ground that started there would run off
    // the screen.
    await player.during(panelLoadFunc(scenes.running, 'prefabs/tipsDialog', null, text, { x: 955, y: 635 }));
    const ground = player.node('Canvas/loadNodeT/tipsDialog/content/bg');
    // A short text gets a ground 10 wider than itself. The long one, 96 signs, meets the limit of
    // 322.
    expect(ground.width).toBeCloseTo(isWide ? 322 : ground.at('text').width + 10);
    expect(ground.worldBox.x + ground.width).toBeLessThanOrEqual(960.01);
    await player.tap('Canvas/loadNodeT/tipsDialog');
    expect(player.isShown('Canvas/loadNodeT/tipsDialog')).toBe(false);
  },
);

test('the card of another player counts down the captivity, and then the home is asked anew', async () => {
  const path = `${LAYER}/hostToolBox`;
  const open = (who: RivalRecord, panel: number) =>
    player.during(panelLoadFunc(scenes.running, 'prefabs/hostToolBox', null, 'Lord', who, panel));
  await open(rival([10001, 10002, 10003]), 1);
  // Opened a second time without closing, with one monster instead of three and an end 3 s away.
  // The cells of the first player have to go, which the missing "Lv.2" shows.
  await open(rival([10005], { LeftTime: CommonData.get_server_CurTime() + 3 }), 0);
  const box = player.component<hostToolBox>(path, 'hostToolBox');
  const act = vi.fn();
  // The second caption contains "color" and goes to the rich label. It is tapped by its words
  // without the tags.
  box.set_btn_count(['Pay', '<color=#ff0000>Fight</c>']);
  box.set_all_btn_func([() => act('pay'), () => act('fight')]);
  // One of the 3 s passes, which leaves the "00:00:02" expected below.
  await player.wait(1);
  expect(player.texts()).toEqual(expect.arrayContaining(['Mia', 'Lv.5', '00:00:02']));
  expect(player.texts()).not.toContain('Lv.2');
  await player.tap('Fight');
  expect(act.mock.calls).toEqual([['fight']]);
  expect(requests()).not.toContain(2001);
  player.world.refuse(2001, 'not now');
  // Now 5 s have passed since the opening, so the end at 3 s is over: the box closes and asks for
  // the home. Closing stops the timer, and so request 2001 is sent once and not with each further
  // second.
  await player.wait(4);
  expect(player.isShown(path)).toBe(false);
  expect(requests().filter((action) => action === 2001)).toHaveLength(1);
});

test('the information about a player closes once, by its button or beside it', async () => {
  const path = `${LAYER}/userInfomationBox`;
  const open = async (monsters?: number[]) => {
    await player.during(panelLoadFunc(scenes.running, 'prefabs/userInfomationBox', null, rival(monsters)));
    await player.wait(0.5);
  };
  const happened: string[] = [];
  // Notes also whether the box was still on the screen when the function was called.
  const note = (what: string) => () => happened.push(`${what}, ${player.isShown(path) ? 'shown' : 'hidden'}`);
  await open([10001, 10002]);
  const box = player.component<userInfomationBox>(path, 'userInfomationBox');
  box.set_click_btn(note('button'));
  box.setCloseFunc(note('closed'));
  expect(player.texts()).toContain('Lv.2');
  await player.tapAt(20, 20);
  // The second tap meets a box that is already closing and must not call the function again.
  await player.tapAt(20, 20);
  // `splice(0)` empties the list as well, so the second half starts without old notes.
  expect(happened.splice(0)).toEqual(['closed, shown']);
  await player.wait(0.5);
  expect(player.isShown(path)).toBe(false);

  // A player without a line-up shows nobody else's.
  await open();
  expect(player.texts()).not.toContain('Lv.2');
  await player.tap('Add Friend');
  // The button's function does not run with the tap but within the next half second, while the box
  // is still shown. It is the one set at the first opening, and the function for closing is not
  // called along with it.
  expect(happened).toEqual([]);
  await player.wait(0.5);
  expect(happened).toEqual(['button, shown']);
  expect(player.isShown(path)).toBe(false);
});

test('an evolution closes by itself after its countdown, each time', async () => {
  const path = `${LAYER}/evolutionLayer`;
  // The second round shows that the countdown starts again at 5 and not at the 0 where it ended.
  for (let round = 0; round < 2; round += 1) {
    await player.during(panelLoadFunc(scenes.running, 'prefabs/evolutionLayer', null, 10034));
    expect(player.texts()).toContain('Tap anywhere to close (5)');
    // After 5.5 s the count has reached 0 but the layer is still there; it goes within the
    // following second.
    await player.wait(5.5);
    expect(player.texts()).toContain('Tap anywhere to close (0)');
    await player.wait(1);
    expect(player.isShown(path)).toBe(false);
  }
});

test.each([false, true])('the older reward box ends with its callback; new level: %s', async (levelUp) => {
  // Created by hand and not by `panelLoadFunc`, so the callback can be set before `initData` runs.
  const node = (await player.during(loadPrefab('prefabs/congratulationsBox'))).create();
  player.node(LAYER).add(node);
  const box = node.need<congratulationsBox>('congratulationsBox');
  const closed = vi.fn();
  box.set_func(closed);
  box.initData(
    [10001, 10004, 810001, 900001, 20001].map((Id) => ({ Id, Count: 2 })),
    levelUp,
  );
  expect(node.at('bg/props').children).toHaveLength(8);
  await player.tapAt(20, 20);
  // A new level puts `levelUpItem` in between, which gets more time to appear. In both cases the
  // first tap does not yet call the callback; the second one does, and exactly once.
  await player.wait(levelUp ? 5 : 0.5);
  expect(player.isShown(`${LAYER}/levelUpItem`)).toBe(levelUp);
  expect(closed).not.toHaveBeenCalled();
  await player.tapAt(20, 20);
  await player.wait(0.5);
  expect(closed).toHaveBeenCalledTimes(1);
  expect(node.shown).toBe(false);
  expect(player.isShown(`${LAYER}/levelUpItem`)).toBe(false);
});
