import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Align, Component, prefab, scenes } from '#engine';
import { playerRecord } from '../../sandbox/features/person';
import { enterWorld } from '../../test/enter-world';
import { openStage, type Player } from '../../test/play';
import { CommonData } from '../core/CommonData';
import { dymaicLoader } from '../core/common/dymaicLoader';
import { Scut } from '../core/net/Scut';
import type { PlayerRecord } from '../core/records';
import { Canvas, Game } from '../core/scene';
import { tables } from '../core/tables/tables';
import { GuideExpr } from './GuideExpr';
import { GuideMgr } from './GuideMgr';
import { type GuideStepRow, StepType } from './records';

class BagItem extends Component {
  _itemList = [{ name: 'stone' }];
  curPage = 1;
  secret = 7;
  CheckClear = (stage: number): boolean => stage === 3;
}

let player: Player;
let heard: string[] = [];

class Ear extends Component {
  override onLoad(): void {
    this.node.on('touchStart', () => void heard.push(this.node.name));
  }
}

const room = (guide: boolean) => async () => ({
  default: (
    <node>
      <Canvas>
        <node name="left" x={-200} width={100} height={100}>
          <Ear />
        </node>
        <node name="the right" x={200} width={100} height={100}>
          <Ear />
          <BagItem />
        </node>
        <node name="cover" active={false} width={960} height={640}>
          <Ear />
        </node>
      </Canvas>
      <Game />
      {guide && (
        <node name="GuideMgr" width={960} height={640}>
          <Align left={0} right={0} top={0} bottom={0} />
          <GuideMgr enable guidePrefab={prefab('prefabs/GuideLayer')} />
        </node>
      )}
    </node>
  ),
});

beforeAll(async () => {
  player = await openStage({
    'Start.scene.tsx': room(true),
    'Room.scene.tsx': room(false),
    'LogRegister.scene.tsx': room(false),
  });
  await enterWorld(player);
});

const guide = (): GuideMgr => GuideMgr.ins!;

function step(id: number, fields: Partial<GuideStepRow>): GuideStepRow {
  const none = {
    big: 0,
    small: 0,
    specialop: '',
    dialogs: '',
    savetype: 0,
    guideNode: '',
    endcon: 'Canvas/none',
  };
  return { id, type: StepType.tap, startScene: 'Room', endScene: 'Room', ...none, ...fields };
}

function newRecord(): PlayerRecord {
  return playerRecord(player.world.state.players[0]!, 0);
}

function begin(...steps: GuideStepRow[]): void {
  Object.assign(tables, {
    NewUserGuidData: Object.assign([], Object.fromEntries(steps.map((row) => [row.id, row]))),
  });
  guide().startBySection(steps[0]!.big, steps[0]!.small, 1);
}

beforeEach(async () => {
  heard = [];
  if (scenes.running.name !== 'Start' && !GuideMgr.ins) await player.opens('Start');
  await player.opens('Room');
  guide().endGuide();
});

test('only what a step points at can be touched, and not twice at once', async () => {
  begin(step(1, { big: 1, small: 1, guideNode: 'Canvas/the right', maskOffsetX: 30 }));
  await player.wait(0.5);
  const tap = (x: number) => player.tapAt(x, 320);
  await tap(280);
  await tap(700);
  await tap(700);
  expect(heard).toEqual(['the right']);
  await player.wait(0.5);
  await tap(700);
  // The hole has moved by 30.
  await player.wait(0.5);
  await tap(640);
  expect(heard).toEqual(['the right', 'the right']);

  guide().endGuide();
  await tap(280);
  expect(heard).toEqual(['the right', 'the right', 'left']);
});

test('between two steps nothing can be touched, but the tutorial can be skipped', async () => {
  begin(
    step(1, { big: 1, small: 1, guideNode: 'Canvas/the right', endcon: 'Canvas/cover.active == true' }),
    step(2, { guideNode: 'Canvas/nobody' }),
  );
  await player.wait(0.5);
  player.node('Canvas/cover').active = true;
  await player.until('the next step', () => guide().curStep === 2);
  await player.tapAt(680, 320);
  await player.tapAt(480, 320);
  expect(heard).toEqual([]);
  await player.tap(guide().guideLayer!.skipBtn);
  await player.wait(0.5);
  expect(guide().isGuiding).toBe(false);
  await player.tapAt(480, 320);
  expect(heard).toEqual(['cover']);
});

test.each<[string, Partial<GuideStepRow>, () => unknown]>([
  ['the step cannot show', { guideNode: 'Canvas/nobody' }, () => {}],
  ['something lies over its target', {}, () => Object.assign(player.node('Canvas/cover'), { active: true })],
  ['he was refused something', {}, () => Object.assign(Scut, { refusals: Scut.refusals + 1 })],
  [
    'his taps lead nowhere',
    {},
    async () => {
      for (let taps = 0; taps < 3; taps += 1) {
        await player.tapAt(680, 320);
        await player.wait(0.5);
      }
    },
  ],
])('a player finds his own way where %s', async (_, fields, happens) => {
  begin(step(1, { big: 1, small: 1, guideNode: 'Canvas/the right', ...fields }));
  await player.wait(0.5);
  await happens();
  heard = [];
  await player.tapAt(280, 320);
  expect(heard).toEqual([]);
  await player.wait(2.5);
  await player.tapAt(280, 320);
  expect(heard).toHaveLength(1);
  // The ring stays, so that he finds back.
  expect(guide().guideLayer?.ringNode.shown ?? false).toBe(fields.guideNode === undefined);
});

test('the ring does not point at the loading panel, however long that takes', async () => {
  begin(step(1, { big: 1, small: 1, guideNode: 'Canvas/the right' }));
  await player.wait(0.5);
  const isPointing = () => guide().guideLayer?.ringNode.shown;
  expect(isPointing()).toBe(true);
  const panel = await player.during(dymaicLoader.instance.load('prefabs/loading', scenes.running));
  panel!.active = true;
  await player.wait(3);
  expect(isPointing()).toBe(false);
});

test('whoever finds his own way goes on with that behind a loading panel', async () => {
  begin(step(1, { big: 1, small: 1, guideNode: 'Canvas/nobody' }));
  await player.wait(2.5);
  const panel = await player.during(dymaicLoader.instance.load('prefabs/loading', scenes.running));
  panel!.active = true;
  await player.wait(0.5);
  panel!.active = false;
  await player.tapAt(280, 320);
  expect(heard).toEqual(['left']);
});

test('a tutorial ends where players log in, and one that begins anew ends what shows', async () => {
  begin(step(1, { big: 1, small: 1, type: StepType.dialog, dialogs: '[1]' }));
  const dialog = () => guide().guideLayer?.node.find('guideDialog');
  CommonData._playerInfo = newRecord();
  await player.until('the dialog', () => dialog()?.shown ?? false);
  begin(step(2, { big: 1, small: 2, guideNode: 'Canvas/left' }));
  expect(dialog()?.shown).toBe(false);
  await player.wait(0.5);

  await player.opens('LogRegister');
  await player.wait(0.2);
  expect(guide().isGuiding).toBe(false);
  await player.tapAt(680, 320);
  expect(heard).toEqual(['the right']);
});

test('a panel that fails counts as done', async () => {
  begin(
    step(1, { big: 1, small: 1, type: StepType.talk, dialogs: 'damaged', savetype: 1 }),
    step(2, { guideNode: 'Canvas/left' }),
  );
  await player.until('the next step', () => guide().curStep === 2);
  player.expectsError('guideTalk cannot be shown');
  const saved = player.world.requests.findLast(({ ActionId }) => ActionId === 2068);
  expect(saved).toMatchObject({ fields: { BigId: '1', SmallId: '1' } });
});

test('the player record asks for a special tutorial, which waits for the running one', async () => {
  Object.assign(tables, { SpUserGuidData: Object.assign([], { 7: step(7, { guideNode: 'Canvas/left' }) }) });
  begin(step(1, { big: 1, small: 1 }));
  CommonData._playerInfo = { ...newRecord(), GuideId: 7 };
  await player.wait(0.5);
  expect(guide().curStep).toBe(1);
  guide().endGuide();
  expect(CommonData._playerInfo.GuideId).toBe(0);
  CommonData._playerInfo.GuideId = 7;
  await player.wait(0.2);
  expect([guide().isGuiding, guide().curStep]).toEqual([true, 7]);
});

test('expressions read what they may of the running scene, and nothing else', () => {
  const right = 'Canvas/the right';
  const values: [string, unknown][] = [
    [`${right}.active == true`, true],
    [`${right}.position.x > 199`, true],
    [`${right}.position.x != 200`, false],
    ['Canvas.children.length >= 2', true],
    ['Canvas.getChildByName("left").getComponent("Ear").getComponent("Nobody")', null],
    [`${right}.getComponent("BagItem").curPage == 1`, true],
    [`${right}.getComponent("BagItem")._itemList.length < 1`, false],
    [`${right}.getComponent("BagItem").CheckClear(3)`, true],
    [`${right}.getComponent("BagItem").secret`, null],
    [`${right}.constructor`, null],
    ['Canvas/nobody.active != true', null],
    ['Canvas.children[99].active == false', null],
  ];
  expect(values.map(([text]) => [text, GuideExpr.ins.convert(text)])).toEqual(values);
  scenes.running.at(right).active = false;
  expect([GuideExpr.ins.checkNodeStr(right), GuideExpr.ins.checkNodeStr('Canvas')]).toEqual([false, true]);
});
