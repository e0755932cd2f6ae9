/*
 * Plays through the choice popup and the monster strip on one small stage that holds both. The
 * stage is built once, and the scene is opened anew before each test. The monsters are made
 * locally and handed straight to the components, so what is tested is selection, sorting and
 * marking.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { Node } from '#engine';
import { newMonster } from '../../../sandbox/features/monsters';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { whenTablesAreLoaded } from '../../core/tables/tables';
import { NewMItem } from '../cells/NewMItem';
import { chooseRect } from './chooseRect';
import { MonsterStrip } from './chooseRect.layout';
import { MonsterChooseLayer } from './MonsterChooseLayer';
import { ChoicePopup } from './MonsterChooseLayer.layout';

const POPUP = 'Canvas/monsterChooseLayer';
const STRIP = 'Canvas/chooseRect';

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Choices.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <MonsterStrip y={-260} />
            <ChoicePopup />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  // The texts expected below are in simplified Chinese, so the language is set before any test
  // runs.
  CommonData.initLanguageFunc(0);
  // The strip's filter looks monsters up in the tables, which have to be there first.
  await player.during(whenTablesAreLoaded());
});

beforeEach(() => player.opens('Choices'));

/** Monsters with these levels, and with the ids 1, 2, 3 and so on. */
function pets(...levels: number[]): PetRecord[] {
  return levels.map((Level, index) => ({ ...newMonster(index + 1, 10001 + index, 2), Level }));
}

const isSelected = (item: Node): boolean => item.getAllBelow(NewMItem)[0]!.selSp.node.active;

test('no more monsters are picked than asked for, and only a confirmed choice counts', async () => {
  const popup = player.node(POPUP).need(MonsterChooseLayer);
  const chosen = vi.fn();
  const all = pets(1, 2, 3);
  all[2]!.ST = 4;
  const open = async (): Promise<readonly Node[]> => {
    popup.node.active = true;
    // The monster chosen beforehand is a copy, so the popup has to recognise it by its id and not
    // as the same object.
    popup.initData(all, [{ ...all[0]! }], 1);
    popup.setCallBack(chosen);
    await player.wait(0.1);
    return player.node(`${POPUP}/box/list/scrollView/view/content`).children[0]!.children;
  };

  const [first, second, third] = await open();
  await player.tap(second!);
  // The limit is 1 and the first monster fills it, so the tap on the second changes nothing.
  expect([first!, second!].map(isSelected)).toEqual([true, false]);
  await player.sees('1/1');
  // This frees the only place. The third monster is then refused for being at the altar, not for
  // want of room, and the second can be taken.
  await player.tap(first!);
  await player.tap(third!);
  await player.sees('怪兽正在祭坛中，无法被添加');
  await player.tap(second!);
  await player.tap('确定');
  expect(chosen.mock.lastCall?.[0]).toEqual([all[1]]);
  expect(player.isShown(POPUP)).toBe(false);

  await open();
  // This point lies beside the panel. The popup closes, and the callback still has only the one
  // call from the confirmed choice.
  await player.tapAt(20, 320);
  expect(player.isShown(POPUP)).toBe(false);
  expect(chosen).toHaveBeenCalledTimes(1);
});

test('a strip sorts and filters monsters, and marks the one that the screen shows', async () => {
  const strip = player.node(STRIP).need(chooseRect);
  const content = player.node(`${STRIP}/scrollView/view/content`);
  // Levels run from 1 to 20 twice: index 19 has level 20, and index 20 has level 1 again.
  const all = pets(...Array.from({ length: 40 }, (_, index) => 1 + (index % 20)));
  const screen = {
    curPet: all[0]!,
    setData(pet: PetRecord) {
      this.curPet = pet;
    },
  };
  // Sorted by x, so that an index means a place counted from the left, whatever the order of the
  // children.
  const shown = (): Node[] =>
    content.children.filter(({ active }) => active).sort((one, other) => one.x - other.x);
  const levels = (): number[] => strip.currentArray.map(({ Level }) => Level);

  strip.setAllMonster(all, screen);
  await player.wait(1);
  expect(strip.currentArray).toEqual(all);
  expect(shown().filter(isSelected)).toEqual([shown()[0]]);
  await player.tap(shown()[2]!);
  expect(screen.curPet).toBe(all[2]);
  // The marked monster is dragged out of sight. No card that is still shown may keep its mark, and
  // scrolling back must bring it out again.
  await player.drag(STRIP, -400, 0);
  await player.wait(2);
  expect(shown().some(isSelected)).toBe(false);
  strip.scrollView.scrollToLeft();
  await player.wait(0.1);
  expect(shown().filter(isSelected)).toEqual([shown()[2]]);

  // The strip already knows its screen, so this second call goes through the default filter, which
  // has no `Sort` and puts the highest levels first.
  strip.setAllMonster(all, screen);
  expect(levels().slice(0, 3)).toEqual([20, 20, 19]);
  // `Sort` may be text: '0' counts as 0 and puts the lowest level first.
  strip.setSxData({ Star: 2, Pro: 3, Type: 999, Pos: 999, Sort: '0' });
  expect(levels()).toEqual([...levels()].sort((one, other) => one - other));
  expect(levels().length).toBeLessThan(20);
  strip.setSxData({ Star: 6, Pro: 999, Type: 999, Pos: 999 });
  expect(shown()).toEqual([]);
});
