import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { scenes } from '#engine';
import { emptyScene } from '../../../test/empty-scene';
import { openStage, type Player } from '../../../test/play';
import { KovData } from '../../core/KovData';
import type { PromptBox } from './PromptBox';

const { panelLoadFunc } = KovData;
const PROMPT = 'Canvas/loadNodeT/PromptBox';
const TOAST = 'Canvas/loadNodeT/lowPromptBox';

let player: Player;

beforeAll(async () => {
  player = await openStage({ 'Plain.scene.tsx': emptyScene });
});

beforeEach(async () => {
  await player.opens('Plain');
});

async function openPrompt(kind: number, layout: number, a: string, b = ''): Promise<PromptBox> {
  panelLoadFunc(scenes.running, 'prefabs/PromptBox', 'AccordingContent', kind);
  await player.during(panelLoadFunc(scenes.running, 'prefabs/PromptBox', 'textType', layout, a, b));
  return player.component<PromptBox>(PROMPT, 'PromptBox');
}

/** What can be read above the buttons. */
function content(): string {
  return player.texts(player.node(`${PROMPT}/bg/board`)).join('|');
}

test('a toast stays for a second after the latest text', async () => {
  const show = (text: string) =>
    player.during(panelLoadFunc(scenes.running, 'prefabs/lowPromptBox', 'set_label_content', text));
  await show('one');
  await player.wait(0.5);
  await show('two');
  await player.wait(0.8);
  expect(player.texts()).toEqual(['two']);
  await player.wait(0.3);
  expect(player.isShown(TOAST)).toBe(false);
});

test.each([
  { layout: 1, a: '<5', title: '温馨提示', shown: '<5' },
  { layout: 2, a: '10', b: '2', title: '阳光不足', shown: '还差阳光：|10|是否花费钻石：|2' },
  { layout: 5, a: '100', title: '温馨提示', shown: '是否消耗|100|解除俘虏状态？' },
  { layout: 6, a: '加', b: '<b>Mia', title: '温馨提示', shown: '加<b>Mia' },
  { layout: 9, a: '<color=#ff0000>红</c>', b: '标题', title: '标题', shown: '红' },
  { layout: 9, a: '红', title: '温馨提示', shown: '红' },
  { layout: 10, a: '5', b: '药水', title: '温馨提示', shown: '是否花费|5|钻石购买|药水' },
  { layout: 11, a: '100', title: '温馨提示', shown: '是否花费|100|钻石修改名字?' },
  { layout: 15, a: '5', b: '3', title: '温馨提示', shown: '是否花费|5|钻石购买次数：|3' },
])('layout $layout of the prompt box reads $shown', async ({ layout, a, b, title, shown }) => {
  await openPrompt(1, layout, a, b);
  expect(content()).toBe(shown);
  expect(player.texts(player.node(`${PROMPT}/bg/title`))).toEqual([title]);
});

test('a layout keeps the words that it does not write, and an unknown one changes nothing', async () => {
  await openPrompt(1, 11, '100');
  await openPrompt(1, 3, '20');
  expect(content()).toBe('是否花费|20|钻石修改名字?');
  await openPrompt(1, 16, '7');
  expect(content()).toBe('是否花费|20|钻石修改名字?');
});

test('a question gets one answer, however often the player taps', async () => {
  const box = await openPrompt(1, 1, '?');
  const [confirm, cancel] = [vi.fn(), vi.fn()];
  box.set_call_func(confirm);
  box.set_cancel_func(cancel);
  await player.wait(0.5);
  await player.tap('确定');
  await player.tap('确定');
  await player.tap('取消');
  await player.wait(0.5);
  expect(player.isShown(PROMPT)).toBe(false);
  expect([confirm, cancel].map((answer) => answer.mock.calls.length)).toEqual([1, 0]);

  // The next question still confirms the same; to cancel it does nothing more after the first time.
  for (let round = 0; round < 2; round += 1) {
    await openPrompt(0, 1, 'done');
    await player.wait(0.5);
    await player.tap('确定');
    await player.wait(0.5);
  }
  expect([confirm, cancel].map((answer) => answer.mock.calls.length)).toEqual([1, 1]);
});

test('a box that its own button opens again stays', async () => {
  const box = await openPrompt(1, 1, 'first');
  box.set_call_func(() => {
    box.AccordingContent(0);
    box.textType(1, 'second');
  });
  await player.wait(0.5);
  await player.tap('确定');
  await player.wait(1);
  expect(content()).toBe('second');
  await player.tap('确定');
  await player.wait(1);
  expect(player.isShown(PROMPT)).toBe(false);
});

test('a double tap answers one question, not the next one in the same box', async () => {
  const box = await openPrompt(1, 1, 'first');
  const pay = vi.fn();
  box.set_call_func(() => {
    box.AccordingContent(1);
    box.textType(1, 'second');
    box.set_call_func(pay);
  });
  await player.wait(0.5);
  const { x, y } = player.node(`${PROMPT}/bg/type1/confirm`).toWorld();
  await player.tapAt(x, y);
  await player.wait(0.1);
  await player.tapAt(x, y);
  await player.wait(0.5);
  expect([content(), pay.mock.calls.length]).toEqual(['second', 0]);
  // Neither does a finger that was down already when the question came, nor one that could not wait for it.
  await player.hold(`${PROMPT}/bg/type1/confirm`, async () => box.AccordingContent(1));
  await player.tapAt(x, y);
  expect(pay).not.toHaveBeenCalled();
  await player.wait(0.3);
  await player.tapAt(x, y);
  expect(pay).toHaveBeenCalledTimes(1);
});

test('the confirm box answers with a promise and grows with its text', async () => {
  const height = async (text: string): Promise<number> => {
    panelLoadFunc(scenes.running, 'prefabs/checkBox', 'setText', text);
    await player.wait(0.1);
    return player.node('Canvas/loadNode/checkBox/content/box').height;
  };
  for (const [button, answer] of [
    ['取消', false],
    ['确定', true],
  ] as const) {
    const asking = panelLoadFunc(scenes.running, 'prefabs/checkBox', 'open');
    expect(await height('长'.repeat(200))).toBeGreaterThan(await height('短'));
    await player.tap(button);
    expect(await player.during(asking)).toBe(answer);
    await player.wait(0.3);
    expect(player.isShown('Canvas/loadNode/checkBox')).toBe(false);
  }
});

test('behind a question nothing can be tapped, and a double tap does not answer the next one', async () => {
  const behind = vi.fn();
  player.node('Canvas').on('touchEnd', behind);
  const answers: boolean[] = [];
  const ask = async () => {
    answers.push(await panelLoadFunc(scenes.running, 'prefabs/checkBox', 'open'));
  };
  const both = ask().then(ask);
  await player.wait(0.5);
  await player.tapAt(20, 20);
  await player.tapsOn('确定', 2, 0.4);
  await player.wait(0.5);
  expect(answers).toEqual([true]);
  await player.tap('取消');
  await player.during(both);
  expect([answers, behind.mock.calls.length]).toEqual([[true, false], 0]);
});

test('a popup closes where a touch ends beside its box', async () => {
  const notice = 'Canvas/loadNode/warningNotices';
  await player.during(panelLoadFunc(scenes.running, 'prefabs/warningNotices', null, '小心'));
  const below = vi.fn();
  player.node('Canvas').on('touchEnd', below);
  await player.tap('小心');
  await player.drag('小心', 50, 50);
  expect(player.isShown(notice)).toBe(true);
  await player.drag('小心', 400, 0);
  expect(player.isShown(notice)).toBe(false);
  expect(below).not.toHaveBeenCalled();
});

test('players are asked before they pay, in each currency until they no longer want to that day', async () => {
  const paid = vi.fn();
  const refused = vi.fn();
  const price = async (method: 'open' | 'open_2') => {
    panelLoadFunc(scenes.running, 'prefabs/spendMoneyMindBox', 'setCallBack', paid);
    panelLoadFunc(scenes.running, 'prefabs/spendMoneyMindBox', 'setCancelCallBack', refused);
    await player.during(panelLoadFunc(scenes.running, 'prefabs/spendMoneyMindBox', method, 25));
    await player.wait(0.3);
    return player.texts().find((text) => text.startsWith('确定要消耗'));
  };
  const box = 'Canvas/loadNode/spendMoneyMindBox';
  const answer = async (button: string, tick: boolean) => {
    if (tick) await player.tap(`${box}/content/noMind`);
    await player.tap(`${box}/content/${button}`);
  };

  expect(await price('open')).toBe('确定要消耗 25 钻石？');
  await answer('close', true);
  expect(await price('open')).toBeDefined();
  await answer('ok', false);
  expect(await price('open')).toBeDefined();
  expect([refused, paid].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);

  await answer('ok', true);
  expect(await price('open')).toBeUndefined();
  expect(paid).toHaveBeenCalledTimes(3);
  expect(player.isShown(box)).toBe(false);
  expect(await price('open_2')).toBe('确定要消耗 25 点券？');

  const day = 24 * 3600;
  player.leaves(day);
  expect(await price('open')).toBeDefined();
  // 21 January and 1 December are written with the same digits.
  player.leaves(19 * day);
  await answer('ok', true);
  player.leaves(314 * day);
  expect(await price('open')).toBeDefined();
});
