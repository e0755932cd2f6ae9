import { beforeEach, expect, test } from 'vitest';
import { playerRecord } from '../../../sandbox/features/person';
import { openStage, type Player } from '../../../test/play';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { PlayerRecord } from '../../core/records';
import { Canvas, Game } from '../../core/scene';
import { loadTables } from '../../core/tables/tables';
import { store } from '../../engine/platform/store';
import { refreshBars } from '../../ui/UIControls/bars';
import { sunSprite as SunSprite } from '../town/sunSprite';
import { playerInfomation } from './playerInfomation';
import { PlayerHud } from './playerInfomation.layout';
import { playerInfomation2 } from './playerInfomation2';

const HUD = 'Canvas/playerInfomation';
const STAMINA = `${HUD}/topUI/thunder`;

let player: Player;
let hud: playerInfomation;
let tribe: PlayerRecord;

beforeEach(async () => {
  if (!player) {
    player = await openStage({
      'Hud.scene.tsx': async () => ({
        default: (
          <node>
            <Canvas>
              <PlayerHud />
              <node name="town" x={-100} y={-50}>
                <node name="sun" width={60} height={60}>
                  <SunSprite />
                </node>
              </node>
              <node name="UI_scene" />
            </Canvas>
            <Game />
          </node>
        ),
      }),
    });
    CommonData.initLanguageFunc(0);
    await player.during(loadTables());
    const now = Math.floor(player.host.now() / 1000);
    tribe = playerRecord(player.world.settle('chief01', 'secret1', '小石头'), now);
    CommonData._playerInfo = tribe;
  }
  await player.opens('Hud');
  hud = player.node(HUD).need(playerInfomation);
});

test('stamina comes back by the clock, and a finger asks when', async () => {
  // The game counts whole seconds.
  await player.wait(1 - ((player.host.now() / 1000) % 1));
  const TimeStamp = CommonData.get_server_CurTime();
  const [NextSpRecoverTime, AllSpRecoverTime] = [TimeStamp + 100, TimeStamp + 340];
  hud.set_user_info({ ...tribe, TimeStamp, Sp: 100, MaxSp: 102, NextSpRecoverTime, AllSpRecoverTime });
  const seen = async (): Promise<string[]> => {
    let texts: string[] = [];
    await player.hold(STAMINA, async () => {
      texts = player.texts(player.node(`${HUD}/thunderBox`));
    });
    expect(player.isShown(`${HUD}/thunderBox`)).toBe(false);
    return [player.texts(player.node(STAMINA)).join(''), ...texts];
  };

  await player.wait(100);
  expect(await seen()).toEqual(['100/102', '下点体力恢复：00:00:00', '全部体力恢复：00:04:00']);
  await player.wait(2);
  expect(await seen()).toEqual(['101/102', '下点体力恢复：00:03:58', '全部体力恢复：00:03:58']);
  player.leaves(238);
  await player.wait(2);
  expect(await seen()).toEqual(['102/102', '下点体力恢复：00:00:00', '全部体力恢复：00:00:00']);
});

test('stamina costs more with each purchase, and is not sold to those who cannot pay', async () => {
  hud.set_user_info({ ...tribe, BuySpCount: 2, Money: 99 });
  const buy = async (): Promise<void> => {
    await player.tap(`${STAMINA}/add`);
    await player.sees('100');
    await player.wait(0.4);
    await player.tap('确定');
    await player.wait(0.4);
  };
  await buy();
  await player.sees('您的钻石不足，请充值');
  expect(player.world.requests).toEqual([]);

  // What was bought from another bar of the scene has made it dearer, too.
  await player.during(KovData.panelLoadFunc(player.node('Canvas'), 'prefabs/headBarNoBorder', null, tribe));
  refreshBars({ ...tribe, BuySpCount: 3 });
  hud.addThunder();
  await player.sees('120');
});

test('the older shop learns which room is wanted', async () => {
  hud.set_user_info(tribe);
  await player.tap(`${HUD}/topUI/sun/add`);
  expect(['diamondRoom', 'goodsRoom', 'giftsRoom', 'zahuoRoom'].map((room) => store.get(room))).toEqual([
    '0',
    '1',
    '0',
    '0',
  ]);
});

test('what a building has made flies to the sun of its player', async () => {
  const sun = player.node('Canvas/town/sun');
  sun.need(SunSprite).set_sun_tag(12);
  const reply = { ErrorCode: 0, ErrorInfo: '', ActionId: 2006, Data: { Player: { ...tribe, Coin: 777 } } };
  player.world.damage(2006, JSON.stringify(reply));
  await player.tap(sun);
  await player.wait(1);
  await player.tap(sun);
  expect(sun.parent?.name).toBe('UI_scene');
  await player.wait(1.2);
  expect(player.texts(player.node(`${HUD}/topUI/sun`))).toContain('777');
  expect([sun.path, sun.shown, sun.x]).toEqual(['Canvas/town/sun', false, 0]);
  const sent = player.world.requests.filter(({ ActionId }) => ActionId === 2006);
  expect(sent).toMatchObject([{ fields: { Id: '12' } }]);

  // What was refused can be tried again.
  player.world.refuse(2006, '服务器繁忙');
  for (let time = 0; time < 2; time += 1) {
    sun.active = true;
    await player.tap(sun);
    expect(sun.parent?.name).toBe('UI_scene');
    await player.wait(2.5);
  }
});

test('the earlier kind tells of more currencies, and opens the settings', async () => {
  const canvas = player.node('Canvas');
  const rich = { ...tribe, Charm: 11, DragonCoin: 12, FriendlyValue: 13, Valiant: 14, Sp: 100 };
  CommonData.setPlayerInfo(rich);
  player.node(HUD).active = false;
  await player.during(KovData.panelLoadFunc(canvas, 'prefabs/playerInfomation2', 'set_user_info', rich));
  const older = player.node('Canvas/loadNode/playerInfomation2');
  expect(player.texts(older.at('more'))).toEqual(['14', '13', '12', '11']);
  await player.hold(older.at('more/longjing'), () => player.sees('竞技场每晚'));
  expect(older.at('below/infoBox').shown).toBe(false);

  const now = CommonData.get_server_CurTime();
  const kept = { ...rich, TimeStamp: now - 900, NextSpRecoverTime: now + 100, AllSpRecoverTime: now + 340 };
  older.need(playerInfomation2).set_user_info(kept);
  await player.tap(older.at('topUI/thunder'));
  await player.sees('下点体力恢复：00:01:40');
  await player.tap(older.at('topUI/thunder'));
  expect(older.at('below/thunderBox').shown).toBe(false);
  await player.tap(older.at('topUI/thunder/add'));
  await player.sees('60');
  expect(older.at('below/thunderBox').shown).toBe(false);
  await player.wait(0.4);
  await player.tap('取消');
  await player.wait(0.4);
  await player.tap(older.at('headBox'));
  await player.sees(`ID:${tribe.UserId}`);
});
