import { expect, test } from 'vitest';
import { at, DragonBones, Label } from '#engine';
import { playerRecord } from '../../../sandbox/features/person';
import { enterWorld } from '../../../test/enter-world';
import { openStage } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { Canvas, Game } from '../../core/scene';
import { tables } from '../../core/tables/tables';
import { loadPrefab } from '../../engine/layout/layouts';
import { TaskClass, TaskStatus } from '../records';
import { MainTaskCommonData, TaskShow } from './MainTaskCommonData';
import { MainTaskNode } from './MainTaskNode';

const SUN = { Id: 10004, Count: 500 };

test('the chief tells of a task, and pays for it', async () => {
  const player = await openStage({
    'Tale.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="tale" active={false} width={960} height={640}>
              <MainTaskNode
                touchNode={at('.')}
                userNode={at('user', DragonBones)}
                leaderNode={at('leader', DragonBones)}
                dialogNode={at('dialog')}
                dialogLabel={at('dialog', Label)}
                name1={at('name1', Label)}
                name2={at('name2', Label)}
                taskInfoNode={at('task')}
                closeNode={at('close')}
              />
              {['user', 'leader'].map((name) => (
                <node name={name}>
                  <DragonBones path="allBones/Leader/Leader" />
                </node>
              ))}
              {['dialog', 'name1', 'name2'].map((name) => (
                <node name={name}>
                  <Label />
                </node>
              ))}
              <node name="task" />
              <node name="close" />
            </node>
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
  const tribe = await enterWorld(player);
  const [hello = 0, name = 0] = Object.keys(tables.globalData).map(Number);
  Object.assign(tables, {
    MainTaskData: Object.assign([], { 1: { taskid: 5, type: 2, dialogs: '[1]' } }),
    MainTaskDialogData: Object.assign([], { 1: { role: 1, action: 'talk', TalkId: hello } }),
    MissionData: Object.assign([], {
      5: { Id: 5, NameId: name, DesId: name, tot: 1, jl: JSON.stringify([SUN]) },
    }),
  });
  const Player = playerRecord(tribe, player.world.state.lastId);
  const answer = (action: number, more: object) =>
    player.world.damage(
      action,
      JSON.stringify({ ErrorCode: 0, ErrorInfo: '', ActionId: action, Data: { Player, ...more } }),
    );

  await player.opens('Tale');
  const tale = player.node('Canvas/tale');
  tale.at('task').add((await player.during(loadPrefab('prefabs/missionItem'))).create());
  CommonData._playerInfo = { ...Player, Level: 4 };
  let isPaid = false;
  MainTaskCommonData.setTaskData(5, TaskShow.reward);
  MainTaskCommonData.setCallBack(() => {
    isPaid = true;
  });
  tale.active = true;
  await player.wait(0.1);
  expect(player.texts(tale)).toEqual([CommonData.set_lg_func(hello)]);

  // Here the server tells the state of the task, so that its row has a button.
  const entry = { TaskId: 5, TaskClass: TaskClass.story, Progress: 1, IsReward: false };
  answer(2050, { Items: [{ ...entry, TS: TaskStatus.claimable }] });
  answer(2051, { Items: [], getGoods: [], IsLvUp: false });
  await player.tapAt(480, 100);
  await player.sees(CommonData.set_lg_func(name));
  await player.tap('领取');
  await player.sees('恭喜获得');
  expect(player.world.requests.at(-1)).toMatchObject({ ActionId: 2051, fields: { Id: '5' } });
  await player.wait(1);
  await player.tapAt(480, 20);
  await player.until('the end', () => isPaid);
  expect(tale.shown).toBe(false);
});
