/*
 * Plays three board events through the real panels: the quiz, the chests and the camp. The stage,
 * the language and the tables are set up once, and the board is opened anew before each test. A
 * test starts a panel, lets time pass until it can be tapped, and then checks the promise it got
 * or the callback it set.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { scenes } from '#engine';
import { emptyScene } from '../../../../test/empty-scene';
import { openStage, type Player } from '../../../../test/play';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import { tables, whenTablesAreLoaded } from '../../../core/tables/tables';
import type { adventureCampBox } from './adventureCampBox';

const { panelLoadFunc } = KovData;
const QUIZ = 'Canvas/loadNode/questionBox';
const CHESTS = 'Canvas/loadNode/copyRandomBx';
const CAMP = 'Canvas/loadNode/adventureCampBox';

let player: Player;

beforeAll(async () => {
  player = await openStage({ 'Board.scene.tsx': emptyScene });
  // The tests find answers by their English texts, so this has to come before any text is looked
  // up.
  CommonData.initLanguageFunc(2);
  await player.during(whenTablesAreLoaded());
});

beforeEach(async () => {
  await player.opens('Board');
});

test('a quiz tells which answer was chosen, wherever it stood', async () => {
  const { quizData } = tables;
  const row = quizData.find((one) => one && CommonData.set_lg_func(one.ansId1) === 'On its back');
  // Leaves a single question to draw, at index 1, which is why the answers below report question
  // 1.
  tables.quizData = [undefined, row];
  const ask = async () => {
    const answer = panelLoadFunc(scenes.running, 'prefabs/questionBox', 'initData');
    await player.wait(0.5);
    // The promise is wrapped in an object on purpose: returned bare from an async function, it
    // would be awaited, and the quiz would have to be answered before `ask` could finish.
    return { answer, texts: player.texts(player.node(`${QUIZ}/bg/answers`)) };
  };
  // Asks again until the right answer has stood in three different places, so the number of rounds
  // varies. The reported answer has to be '1' wherever it stood.
  const places = new Set<number>();
  while (places.size < 3) {
    const { answer, texts } = await ask();
    expect(texts).toHaveLength(6);
    places.add(texts.indexOf('On its back'));
    await player.tap('On its back');
    await player.tap(`${QUIZ}/bg/ok`);
    expect(await player.during(answer)).toEqual({ question: 1, answer: '1' });
    await player.wait(0.5);
  }

  // The one on top is chosen already.
  const hasty = await ask();
  // Index 1 of the texts is the uppermost answer, and the table maps it to its number in the quiz
  // row, because the order on screen changes.
  const number = { 'On its back': '1', 'On its belly': '2', 'In its shell': '3' }[hasty.texts[1]!];
  await player.tap(`${QUIZ}/bg/ok`);
  expect(await player.during(hasty.answer)).toEqual({ question: 1, answer: number });
  await player.wait(0.5);
  const { answer } = await ask();
  await player.tap(`${QUIZ}/bg/close`);
  expect(await player.during(answer)).toBeNull();

  // Without a question to draw, the result is null and the panel stays hidden.
  tables.quizData = [undefined, undefined];
  expect(await player.during(panelLoadFunc(scenes.running, 'prefabs/questionBox', 'initData'))).toBeNull();
  expect(player.isShown(QUIZ)).toBe(false);
  // The tables are shared with the other tests, so the full list goes back.
  tables.quizData = quizData;
});

test('of three chests only the first one tapped opens', async () => {
  const opened = panelLoadFunc(scenes.running, 'prefabs/copyRandomBx', 'initData');
  await player.wait(0.5);
  await player.tap(`${CHESTS}/chests/chest1`);
  await player.wait(0.3);
  // After 0.3 of the 1 second the box is still open, but the mask already lies over the other
  // chests.
  await expect(player.tap(`${CHESTS}/chests/chest2`)).rejects.toThrow('covers it');
  expect(await player.during(opened)).toBe('1');
  expect(player.isShown(CHESTS)).toBe(false);
});

test('everybody at the fire is invited, but for those without a tick', async () => {
  // The ids are 31, 32 and 33, so removing the tick from row 1 takes out 32 and leaves [31,33].
  const guests = ['Mia', 'Ben', 'Kim'].map((Name, index) => {
    return { UserId: 31 + index, Name, Level: 5, CE: 900, VipLv: 0, HeadId: 1, HeadPic: '' };
  });
  const invite = vi.fn();
  const open = async () => {
    await player.during(panelLoadFunc(scenes.running, 'prefabs/adventureCampBox', 'initData', guests));
    // Set after loading, because the component can't be found before its panel is there.
    player.component<adventureCampBox>(CAMP, 'adventureCampBox').set_add_func(invite);
    await player.wait(0.5);
  };
  await open();
  await player.tap(`${CAMP}/bg/guests/view/content/guest1/toggle`);
  await player.tap(`${CAMP}/bg/invite`);
  expect(invite).toHaveBeenLastCalledWith('[31,33]');
  await player.wait(0.5);
  // A second opening ticks everybody again, so the tick removed before must not carry over.
  await open();
  await player.tap(`${CAMP}/bg/invite`);
  expect(invite).toHaveBeenLastCalledWith('[31,32,33]');
});
