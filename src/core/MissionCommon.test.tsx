import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Component, Node, scenes } from '#engine';
import { step } from '../engine/frame';
import { build } from '../engine/layout/build';
import type { NodeElement } from '../engine/layout/element';
import { show } from '../engine/tree/life';
import { CommonData } from './CommonData';
import { KovData } from './KovData';
import { MissionCommon } from './MissionCommon';
import { Scut } from './net/Scut';
import { tables } from './tables/tables';

let steps: unknown[][];
let isAllowed: boolean;

const CityItem = class cityItem extends Component {
  touchstartPlayAnimation({ target }: { target: Node }): void {
    steps.push(['start', target.name]);
  }
  touchendPlayAnimation({ target }: { target: Node }): void {
    steps.push(['end', target.name]);
  }
};

const home = (
  <node name="Canvas">
    <node name="Home_amphibious_scene">
      <node name="view">
        <node name="contentFirst" width={2000} anchorX={0}>
          <node name="7" x={900}>
            <CityItem />
          </node>
          <node name="13" x={1900}>
            <CityItem />
          </node>
        </node>
      </node>
    </node>
    <node name="loadNode">
      <node name="panel" />
    </node>
  </node>
) as NodeElement;

const note =
  (name: string) =>
  (...values: unknown[]): void =>
    void steps.push([name, ...values]);

beforeAll(() => {
  vi.spyOn(Scut, 'ask').mockImplementation(async ({ Id }) => {
    steps.push(['ask', Id]);
    return { ErrorCode: 0, ErrorInfo: '', ActionId: 2129, Data: isAllowed };
  });
  vi.spyOn(CommonData, 'onShowNextScene').mockImplementation(note('show'));
  vi.spyOn(CommonData, 'goToShop').mockImplementation(note('buy'));
  vi.spyOn(CommonData, 'onNewShowNextScene').mockImplementation(async (scene) => {
    steps.push(['go', scene]);
    scenes.running.name = scene;
  });
  vi.spyOn(KovData, 'panelLoadFunc').mockImplementation((...[, ...panel]: unknown[]) => {
    steps.push(['open', ...panel]);
    return new Promise(() => {});
  });
  Object.assign(tables, {
    SkipData: Object.fromEntries(
      [13, 14, 33, 35, 40, 45, 47].map((jmId) => [jmId, { id: 10000 + jmId, jmId }]),
    ),
  });
  Object.assign(tables.SkipData, { 200105: { id: 200105, jmId: 43 } });
  show(scenes.running);
});

beforeEach(() => {
  scenes.running.destroyChildren();
  scenes.running.add(build(home));
  scenes.running.name = 'BagScene';
  MissionCommon._smallSceneId = null;
  MissionCommon._skipcfgData = null;
  steps = [];
  isAllowed = true;
});

/** Jumps, and gives what happened after the server was asked. */
async function jump(id: number, panel?: Node): Promise<unknown[][]> {
  steps = [];
  await MissionCommon.goToScene(id, panel);
  expect(steps.shift()).toEqual(['ask', id]);
  return steps;
}

test('leads to scenes, stages and shops', async () => {
  expect(await jump(47)).toEqual([['show', 'NewLegionGround']]);
  expect(await jump(200105)).toEqual([['show', 'newStateCopy']]);
  expect(MissionCommon._smallSceneId).toBe(105);
  expect(await jump(33)).toEqual([['buy', 'legion']]);
  expect(await jump(14)).toEqual([]);
});

test('goes nowhere without a row or the leave of the server', async () => {
  await MissionCommon.goToScene(99);
  expect(steps).toEqual([]);
  const panel = new Node();
  isAllowed = false;
  expect(await jump(47, panel)).toEqual([]);
  expect(panel.active).toBe(true);
  expect(MissionCommon._skipcfgData).toBeNull();
  isAllowed = true;
  await jump(47, panel);
  expect(panel.active).toBe(false);
});

test('goes nowhere for a player who has closed the panel before the answer', async () => {
  const panel = scenes.running.at('Canvas/loadNode/panel');
  vi.mocked(Scut.ask).mockImplementationOnce(async () => {
    await Promise.resolve();
    panel.active = false;
    return { ErrorCode: 0, ErrorInfo: '', ActionId: 2129, Data: true };
  });
  await MissionCommon.goToScene(47, panel);
  expect(steps).toEqual([]);
});

test('opens panels of the main menu at home, and leaves them to the home scene elsewhere', async () => {
  expect(await jump(40)).toEqual([['show', 'Home_tribal_scene']]);
  expect(MissionCommon._smallSceneId).toBe(40);
  scenes.running.name = 'Home_tribal_scene';
  expect(await jump(40)).toEqual([['open', 'prefabs/mainUI_Scene', 'open_mission_scene']]);
});

async function seeTown(): Promise<number> {
  for (let frame = 0; frame < 8; frame += 1) {
    await new Promise(setImmediate);
    step(0.1);
  }
  await new Promise(setImmediate);
  return scenes.running.at('Canvas/Home_amphibious_scene/view/contentFirst').x;
}

test.each([
  { id: 13, name: '7', x: -420 },
  { id: 45, name: '13', x: -1040 },
])('scrolls the town to building $name and taps it', async ({ id, name, x }) => {
  expect(await jump(id)).toEqual([['go', 'Home_tribal_scene']]);
  expect(await seeTown()).toBeCloseTo(x);
  expect(scenes.running.at('Canvas/loadNode/panel').active).toBe(false);
  expect(steps.slice(1)).toEqual([
    ['start', name],
    ['end', name],
  ]);
});

test('goes where it was sent last, however fast the player taps', async () => {
  scenes.running.name = 'Home_tribal_scene';
  await Promise.all([MissionCommon.goToScene(45), MissionCommon.goToScene(45)]);
  step(0.1);
  step(0.1);
  await jump(45);
  expect(await seeTown()).toBeCloseTo(-1040);
  expect(steps).toEqual([
    ['start', '13'],
    ['end', '13'],
  ]);
});
