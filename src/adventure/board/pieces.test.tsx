/*
 * Tries out small parts of the adventure board by taps and by the texts that can then be read. One
 * stage is set up for all tests and kept in `player`; before each test its scene is opened again.
 * Parts that the scene already holds are looked up by their path, the others are loaded as prefabs
 * and hung on the canvas by `add`.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Button, loadPrefab, type Node, scenes } from '#engine';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { PlayerRecord } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { whenTablesAreLoaded } from '../../core/tables/tables';
import { PlayerHud } from '../../home/player/playerInfomation.layout';
import type { buffItem } from './badges/buffItem';
import { BonusBadge } from './badges/buffItem.layout';
import type { buffList } from './badges/buffList';
import type { copyBuffListBox } from './buffs/copyBuffListBox';
import type { GridInfoDlg } from './legend/GridInfoDlg';
import type { dialog } from './story/dialog';
import type { titleBackNode } from './title/titleBackNode';
import { TitleBar } from './title/titleBackNode.layout';

// Pieces that screens can hold, on a stage of their own.

let player: Player;

beforeAll(async () => {
  // The tree given here serves as the scene "Stage". The title bar sits inside the player's bar
  // because the tests look it up by that path.
  player = await openStage({
    'Stage.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <PlayerHud>
              <TitleBar y={-80} />
            </PlayerHud>
            <BonusBadge kind={1} y={-200} />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  // With 2 the texts come out in English, which is what the expectations below are written in.
  CommonData.initLanguageFunc(2);
  // Names and descriptions are read from the tables, so no test may begin before they are there.
  await player.during(whenTablesAreLoaded());
});

beforeEach(async () => {
  await player.opens('Stage');
});

/**
 * Gives a new copy of a prefab, already in the running scene. Filling it through its component is
 * left to the test.
 */
async function add(name: string): Promise<Node> {
  const prefab = await player.during(loadPrefab(`prefabs/${name}`));
  const node = prefab.create();
  scenes.running.at('Canvas').add(node);
  return node;
}

test('the legend explains the tiles page by page, and is gone after the last one', async () => {
  const BOX = 'Canvas/loadNode/copyGridInfoBox';
  // Not awaited here: the promise settles only after the last page, and the taps that lead there
  // are still to come.
  const read = KovData.panelLoadFunc(scenes.running, 'prefabs/copyGridInfoBox', 'open');
  await player.wait(0.5);
  expect(player.texts(player.node(BOX))).toEqual(expect.arrayContaining(['Elite monsters', '（1/4）']));
  await player.tapAt(480, 300);
  await player.wait(0.5);
  const texts = player.texts(player.node(BOX));
  expect(texts).toEqual(expect.arrayContaining(['Healing spring', 'Cool water that heals your whole team.']));
  expect(texts).not.toContain('Elite monsters');
  // Page 2 is showing when this begins, so the first two taps lead to 3 and 4 and the third one
  // goes past the end.
  for (let page = 2; page <= 4; page += 1) await player.tapAt(480, 300);
  await player.during(read);
  expect(scenes.running.find(BOX)).toBeNull();
});

test('the strip shows only the bonuses that there are, and tells about them', async () => {
  const node = await add('buffList');
  const strip = node.need<buffList>('buffList');
  // Only the second of the four values is not 0, so a single text is expected.
  strip.setValue([0, 12, 0, 0]);
  await player.wait(0.1);
  expect(player.texts(node)).toEqual(['Attack 12%']);
  const info = node.at('buffInfo');
  await player.tap('Attack 12%');
  // A tap on the box itself must leave it open; the one near the edge of the screen, further down,
  // closes it.
  await player.tap(info.at('bg'));
  expect(info.active).toBe(true);
  await player.tapAt(480, 20);
  expect(info.active).toBe(false);
  strip.setValue([0, 0, 0, 0]);
  // Without any bonus there is no text, and the strip's button takes no taps either.
  expect([player.texts(node), node.at('player', Button).interactable]).toEqual([[], false]);
});

test('a badge says what it is while a finger is on it', async () => {
  const badge = player.component<buffItem>('Canvas/buffItem', 'buffItem');
  badge.setString(8);
  // Setting the number shows nothing yet; the text is there just as long as the badge is held.
  expect(player.texts(badge.node)).toEqual([]);
  await player.hold(badge.node, async () => expect(player.texts(badge.node)).toEqual(['Attack +8%']));
  expect(player.texts(badge.node)).toEqual([]);
});

test('a talk goes on with each tap; a line that is missing takes one too', async () => {
  CommonData.setPlayerInfo({ NickName: 'Mia', HeadId: 1 } as PlayerRecord);
  const node = await add('dialog');
  const talk = node.need<dialog>('dialog');
  const end = vi.fn();
  talk.setCallFunc(end);
  talk.initData([1, 2, 999]);
  expect(player.texts(node)[0]).toBe('Stonepaw');
  await player.tapAt(480, 300);
  expect(player.texts(node)[0]).toBe('Mia');
  await player.tapAt(480, 300);
  expect(player.texts(node)[0]).toBe('Mia');
  expect(end).not.toHaveBeenCalled();
  await player.tapAt(480, 300);
  expect([node.active, end.mock.calls.length]).toEqual([false, 1]);
});

test('titles name adventures, near and far, and the parts of the ship', async () => {
  const bar = player.component<titleBackNode>('Canvas/playerInfomation/titleBackNode', 'titleBackNode');
  // 10 is the last adventure with the near look and 11 the first with the far one. Each look is
  // read at once, because the next call changes the same bar.
  const looks = [10, 11].map((copy) => {
    bar.setCopyTitle(copy);
    return [player.texts(bar.node)[0], bar.bg1.image];
  });
  expect(looks).toEqual([
    ['Vine gate', 'Copy/title/near'],
    ['Canopy walk', 'Copy/title/far'],
  ]);
  // This title also switches off "topUI" in the player's bar, outside the title's own node.
  bar.setBoatChipTitle();
  expect(player.texts(bar.node)).toEqual(['Spaceship']);
  expect(player.isShown('Canvas/playerInfomation/topUI')).toBe(false);
});

test('a line tells what a tile is', async () => {
  const line = (await add('GridInfoDlg')).need<GridInfoDlg>('GridInfoDlg');
  expect(line.node.active).toBe(false);
  // The argument is the picture id; the line is hidden after loading and comes up with this call.
  line.onShowInfo(114);
  expect(player.texts(line.node)).toEqual(['Healing spring:Cool water that heals your whole team.']);
});

test('a list of items that still help leads to what they do', async () => {
  const node = await add('copyBuffListBox');
  const list = node.need<copyBuffListBox>('copyBuffListBox');
  // No bonuses, and one item whose `Count` of 2 is later told as the battles left.
  list.initData([0, 0], [{ Id: 900002, Level: 3, Count: 2 }]);
  await player.tap('War horn');
  await player.sees('Battles left: 2');
  expect(player.isShown('Canvas/copyBuffListBox/copyBuffInfoBox')).toBe(true);
});
