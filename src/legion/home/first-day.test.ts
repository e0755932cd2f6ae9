import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';

const LIST = 'Canvas/joinLegion/box/joinLayer';
const ROWS = `${LIST}/list/scrollView/view/content`;
const OWN = 'Canvas/mainLegion';

test('a first day: applying, joining another legion, looking at all that it has, leaving, founding one, and ending it', async () => {
  const player = await arriveHome();
  const { person } = player.world.state.players[0]!;
  Object.assign(person, { Level: 20, Money: 600 });
  const row = (name: string) =>
    player.node(ROWS).children.find((one) => player.texts(one).some((text) => text.includes(name)))!;
  const { CommonData } = await import('../../core/CommonData');
  await player.during(CommonData.onNewShowNextScene('NewLegionScene'));
  await player.sees('山谷兄弟会');

  // Those that look at applicants first stand further down.
  await player.drag(`${LIST}/list/scrollView`, 0, 300);
  await player.wait(1);
  await player.tap(row('申请加入').at('join'));
  await player.sees('最多可申请(1/3)');
  await player.wait(0.5);
  await player.tap('取消申请');
  await player.sees('最多可申请(0/3)');
  await player.drag(`${LIST}/list/scrollView`, 0, -300);
  await player.wait(1);
  await player.tap(row('山谷兄弟会').at('details'));
  await player.sees('冒险者等级 ≥ 7');
  await player.tap('Canvas/joinLegion/btxqLayer/box/close');
  await player.wait(0.5);
  await player.tap(row('山谷兄弟会').at('join'));
  await player.until('his legion', () => player.isShown(`${OWN}/content`));

  for (const [entry, panel] of [
    ['members', 'memberLayer'],
    ['techs', 'techScene'],
    ['tasks', 'taskScene'],
    ['help', 'LegionHelp'],
  ]) {
    await player.tap(`${OWN}/content/entries/${entry}`);
    await player.until(panel!, () => player.isShown(`Canvas/${panel}`));
    await player.wait(0.5);
    await player.tap('Canvas/back');
    await player.until('his legion', () => player.isShown(OWN) && !player.isShown(`Canvas/${panel}`));
    await player.wait(0.5);
  }
  await player.tap(`${OWN}/content/news/more`);
  await player.until('the news', () => player.isShown('Canvas/btMsgLayer'));
  await player.tapAt(20, 20);
  await player.wait(0.5);

  await player.tap(`${OWN}/content/entries/manage`);
  await player.wait(0.5);
  await player.tap('退出兵团');
  await player.sees('是否要退出兵团呢？');
  await player.tap('确定');
  await player.sees('山谷兄弟会');
  expect([person.GroupId, player.isShown(LIST)]).toEqual([0, true]);

  await player.wait(0.5);
  await player.tap('创建');
  await player.types('Canvas/joinLegion/box/createLayer/long', '火山之子');
  await player.types('Canvas/joinLegion/box/createLayer/short', '火山');
  await player.tap('创建兵团');
  await player.sees('【火山】火山之子');
  expect(person).toMatchObject({ Money: 100 });

  await player.tap(`${OWN}/content/entries/manage`);
  await player.wait(0.5);
  await player.tap('解散兵团');
  await player.tap('确定');
  await player.until('the others', () => player.isShown(LIST));
});
