import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Component, Label, type Node, Sprite } from '#engine';
import { openStage, type Player } from '../../../test/play';
import { Canvas } from '../../core/scene';
import { chooseTotem } from './chooseTotem';
import { ChoiceMenu, Choices, StyleMenu, TotemOrder } from './drop-downs';
import { leftRect } from './leftRect';
import { Tabs } from './leftRect.layout';
import { monsterChoose } from './monsterChoose';
import { newChooseTotem } from './newChooseTotem';
import { selectTypeBox } from './selectTypeBox';

let told: (string | number)[] = [];

class BagScene extends Component {
  onSxPaixu(index: string): void {
    told.push(index);
  }
}

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Menus.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <BagScene />
            <Tabs x={-400} />
            <TotemOrder scene="/Canvas" x={-200} />
            <ChoiceMenu />
            <StyleMenu x={200} />
            <Choices count={2} x={400} />
          </Canvas>
        </node>
      ),
    }),
  });
});

beforeEach(async () => {
  await player.opens('Menus');
  told = [];
});

function node(name: string): Node {
  return player.node(`Canvas/${name}`);
}

test('a drop-down opens, takes a choice and closes', async () => {
  const menu = node('chooseNode/rect/menu');
  const isOpen = (): boolean => menu.y === -menu.height;
  const button = 'Canvas/chooseNode/button';
  await player.tap(button);
  await player.wait(0.2);
  expect(isOpen()).toBe(true);
  await player.tap('位置');
  await player.wait(0.2);
  expect([told, isOpen(), node('chooseNode/button/label').need(Label).text]).toEqual([['2'], false, '位置']);

  // Closed on its way out, it opens again.
  node('chooseNode').need(chooseTotem).onClickSx();
  node('chooseNode').need(chooseTotem).moveBack();
  await player.tap(button);
  await player.tapAt(5, 5);
  await player.wait(0.2);
  // The touch came while the menu was sliding.
  expect(isOpen()).toBe(true);
  await player.tapAt(5, 5);
  await player.wait(0.2);
  expect([told, isOpen()]).toEqual([['2'], false]);
});

test('a menu is built from any captions, the first one nearest to the button', async () => {
  const menu = node('newChooseTotem').need<newChooseTotem>(newChooseTotem);
  menu.set_CallBack((index) => told.push(index));
  menu.initData(['a', 'b']);
  menu.initData(['one', 'two', 'three']);
  expect([menu.label.text, player.texts(menu.menuList)]).toEqual(['one', ['three', 'two', 'one']]);
  expect(menu.menuList.height).toBe(3 * menu.Item.height);

  await player.tap('Canvas/newChooseTotem/button');
  await player.wait(0.2);
  await player.tap('three');
  expect([told, menu.label.text]).toEqual([['2'], 'three']);
});

test('the button of a menu of styles takes over the chosen one', async () => {
  const menu = node('monsterChoose').need(monsterChoose);
  menu.set_CallBack((index) => told.push(index));
  const entries = [
    { str: '全部', btnType: 'BT_SX' },
    { str: 'SSR', btnType: 'BT_SXSSR' },
  ];
  menu.initData(entries);
  expect(menu.rect.height).toBe(2 * menu.Item.height + 45);

  await player.tap('Canvas/monsterChoose/button');
  await player.wait(0.2);
  // Between the button and the first choice there is nothing but the menu itself.
  const { x, y } = menu.node.toWorld();
  await player.tapAt(x, y + 32);
  await player.wait(0.2);
  await player.tap('SSR');
  const { text, color, outlineColor } = menu.label;
  expect([told, text, color, outlineColor]).toEqual([['1'], 'SSR', '#9a5307', '#ffffff']);
  const button = player.node('Canvas/monsterChoose/button').need(Sprite);
  expect(button.image).toBe('newBtn/BT_SXSSR');
  menu.initData(entries);
  expect(button.image).toBe('newBtn/BT_SX');
});

test('one tab is selected at a time', async () => {
  const tabs = node('leftRect').need(leftRect);
  tabs.initPetMap();
  tabs.setCallBack((index) => told.push(index));
  for (const name of ['全部', '魔法', '魔法', '全部']) await player.tap(name);
  expect([told, tabs.btnList.length]).toEqual([[2, 0], 6]);
  for (const index of [1, 7]) tabs.setNew(index, true);
  expect(tabs.btnList.filter(({ sp }) => sp.active)).toEqual([tabs.btnList[1]]);
});

test('a list of choices does what its owner has said', async () => {
  const choices = node('selectTypeBox').need(selectTypeBox);
  choices.set_two_label(['ID', '昵称']);
  choices.set_two_click_func([() => told.push('first'), () => told.push('second')]);
  choices.node.active = true;
  await player.wait(0.1);
  await player.tap('昵称');
  await player.tap('ID');
  expect(told).toEqual(['second', 'first']);
});
