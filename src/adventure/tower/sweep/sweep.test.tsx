import { beforeAll, beforeEach, expect, test } from 'vitest';
import { successText } from '../../../../sandbox/protocol';
import { openStage, type Player } from '../../../../test/play';
import { CommonData } from '../../../core/CommonData';
import type { PetRecord, PlayerRecord } from '../../../core/records';
import { Canvas, Game } from '../../../core/scene';
import { whenTablesAreLoaded } from '../../../core/tables/tables';
import type { DragonBones } from '../../../engine/widgets/DragonBones';
import type { SweepStateReply } from './records';
import { AdventureSweep } from './sweep.layout';

const PANEL = 'Canvas/SweepingScene/panel';
const START = 5000;

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Sweep.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <AdventureSweep />
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  CommonData.initLanguageFunc(2);
  await player.during(whenTablesAreLoaded());
});

beforeEach(() => player.opens('Sweep'));

/** Opens the panel for a team that is out for the 20 seconds of one find, or as given. */
async function open(state: Partial<SweepStateReply>): Promise<void> {
  const reply: SweepStateReply = {
    player: { Level: 20, AdvenId: 1 } as PlayerRecord,
    pets: [{ Id: 7, MonsterId: 10001, Star: 2, Level: 5, CE: 90 } as PetRecord],
    saveList: [7, 8],
    RecordItem: [{ Id: 1, Grid: 4, GetGoods: [{ Id: 10003, Count: 50 }] }],
    StartTimeStamp: START,
    EndTimeStamp: START + 20,
    TimeStamp: START,
    IsGain: false,
    CurMopUpId: 1,
    CostTime: 20,
    CostSp: 6,
    ...state,
  };
  player.world.damage(2148, successText(2148, reply));
  player.node('Canvas/SweepingScene').active = true;
  await player.wait(0.2);
}

const lines = () => player.texts(player.node(`${PANEL}/log`));
const isReady = () => player.isShown(`${PANEL}/gain/ready`);
const leader = () => player.component<DragonBones>(`${PANEL}/team/0/figure`, 'DragonBones').animation;

test('the log of a team begins where the team is, and goes on with its time', async () => {
  await open({ TimeStamp: START + 5 });
  expect(lines()).toEqual(['Sweep started......', 'Round 1, you throw 4 and move on']);
  expect([leader(), player.texts(player.node(`${PANEL}/places`))]).toEqual([
    'walk',
    expect.arrayContaining(['90']),
  ]);
  await player.wait(14);
  expect([isReady(), lines().length]).toEqual([false, 2]);
  await player.wait(2);
  expect(lines().slice(2)).toEqual(['Found 50 Experience in the grass!', 'Sweep finished......']);
  expect([isReady(), player.isShown(`${PANEL}/way`)]).toEqual([true, false]);
});

test('whoever was away until the team was back finds the whole log', async () => {
  const find = { Id: 1, Grid: 4 };
  await open({ RecordItem: [find, find, find], EndTimeStamp: START + 60 });
  player.leaves(60);
  await player.wait(1);
  expect(lines()).toContain('Sweep finished......');
  expect(isReady()).toBe(true);
});

test('whoever was away with the log at its end can collect at once', async () => {
  await open({ TimeStamp: START + 30, EndTimeStamp: START + 600 });
  player.leaves(600);
  await player.wait(1.5);
  expect(isReady()).toBe(true);
});

test('whoever closes the panel before the answer still sees what the team has brought', async () => {
  await open({ TimeStamp: START + 20, IsGain: true });
  player.world.damage(2150, successText(2150, { getGoods: [{ Id: 10004, Count: 77 }] }));
  player.world.delay = 0.5;
  await player.tap(`${PANEL}/gain`);
  player.world.delay = 0;
  await player.tap(`${PANEL}/close`);
  await player.sees('77');
});

test.each<[string, Partial<SweepStateReply>, lines: number, ready: boolean]>([
  ['a team that waits has no log', { RecordItem: [], EndTimeStamp: 0, CurMopUpId: 0 }, 0, false],
  ['a team that is back shows the whole log', { TimeStamp: START + 20, IsGain: true }, 4, true],
  [
    'a log that is over before the team is back waits with it',
    { TimeStamp: START + 30, EndTimeStamp: START + 40 },
    4,
    false,
  ],
])('%s', async (_case, state, count, ready) => {
  await open(state);
  expect([lines().length, isReady()]).toEqual([count, ready]);
  await player.wait(10.5);
  expect(isReady()).toBe(count > 0);
});
