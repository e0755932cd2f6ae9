import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { DragonBones, Node, resources, Spine, Sprite, scenes } from '#engine';
import { openStage, type Player } from '../../../test/play';
import { loadTables, tables } from '../tables/tables';
import { KovData } from '.';

let player: Player;

beforeAll(async () => {
  player = await openStage({ 'Plain.scene.tsx': async () => ({ default: <node /> }) });
  await player.during(loadTables());
  await player.opens('Plain');
});

function place<T extends Sprite | Spine | DragonBones>(type: new () => T): T {
  const node = new Node();
  scenes.running.add(node);
  return node.attach(type);
}

describe('a picture', () => {
  test('that is asked for later is the one that shows', async () => {
    const sprite = place(Sprite);
    const seen = vi.fn();
    KovData._set_loader_photo(sprite, 'goods/ui_10004', seen);
    await player.during(KovData._set_loader_photo(sprite, 'goods/ui_10014', seen));
    expect(sprite.picture?.name).toBe('ui_10014');
    expect(seen.mock.calls).toEqual([[sprite.picture]]);
  });

  test('that is missing leaves the last one', async () => {
    const sprite = place(Sprite);
    sprite.image = 'goods/ui_10004';
    const loading = KovData._set_loader_photo(sprite, 'goods/none');
    await expect(player.during(loading)).rejects.toThrow('没找到图片名称为goods/none');
    player.expectsError('没找到图片名称为goods/none');
    expect(sprite.picture?.name).toBe('ui_10004');
  });
});

describe('the head of a player', () => {
  let sprite: Sprite;
  beforeEach(() => {
    sprite = place(Sprite);
  });

  test.each([
    { record: { HeadId: 7 }, path: 'enemyWIXINhead/7' },
    { record: { HeadId: 10001, HeadPic: '' }, path: 'head/monster_head10001' },
    { record: { HeadPic: 'https://heads.example/1.jpg', HeadId: 7 }, path: 'https://heads.example/1.jpg' },
    { record: { HeadPic: 'javascript:alert(1)', HeadId: 7 }, path: 'enemyWIXINhead/7' },
    { record: { HeadPic: null, HeadId: 0 }, path: '' },
  ])('$record is the picture $path', async ({ record, path }) => {
    KovData._set_header_photo(sprite, record);
    await player.wait(0.1);
    expect(sprite.image).toBe(path);
  });

  test('is not the one of the last player, however late that comes from the web', async () => {
    let arrive = (): void => {};
    vi.spyOn(player.host, 'decodePicture').mockReturnValueOnce(
      new Promise((resolve) => {
        arrive = () => resolve(null);
      }),
    );
    KovData._set_header_photo(sprite, { HeadPic: 'https://heads.example/late.jpg' });
    KovData._set_header_photo(sprite, { HeadId: 7 });
    arrive();
    await player.wait(0.1);
    expect(sprite.image).toBe('enemyWIXINhead/7');
  });
});

describe('a skeleton', () => {
  test('of a player without a figure of his own is the first one', async () => {
    const skeleton = place(Spine);
    KovData._set_player_model({ AdvenId: 999 }, skeleton, 1);
    await player.wait(0.1);
    expect(skeleton.path).toBe(tables.playerModelData[1]?.flank);
    expect(skeleton.animation).toBe('idle');
  });

  test('that is missing leaves what was shown, and one without a component is an error', async () => {
    const skeleton = place(Spine);
    await player.during(KovData._set_loader_monsterSpine(skeleton, 10025, 'wait', true));
    const { path } = skeleton;
    await expect(
      player.during(KovData._set_loader_monsterSpine(skeleton, 1, 'wait', true)),
    ).rejects.toThrow();
    expect(skeleton.path).toBe(path);
    expect(skeleton.animation).toBe('wait');
    await expect(KovData._set_loader_monsterSpine(null, 10025, 'wait', true)).rejects.toThrow('组件未找到');
    player.expectsError('there is no monster 1');
    player.expectsError('组件未找到');
  });

  test('from a folder shows when it is there, and tells its end', async () => {
    const display = place(DragonBones);
    display.node.active = false;
    const ended = vi.fn();
    KovData._set_loader_dragonBones_listen(display, 'logo', 'logodonghua', ended);
    KovData._set_loader_dragonBones(place(DragonBones), 'no folder', '', true).then(ended);
    await player.wait(0.5);
    expect(display.node.active).toBe(true);
    expect(ended).not.toHaveBeenCalled();
    player.expectsError('there is no skeleton in "no folder"');
    await player.wait(5);
    expect(ended).toHaveBeenCalledOnce();

    const [once, every] = [vi.fn(), vi.fn()];
    KovData._set_loader_dragonBones_listen2(display, 'logo', 'logodonghua', false, once, every, display);
    await player.wait(5);
    display.play('logodonghua');
    await player.wait(5);
    expect([once, every].map((listener) => listener.mock.calls.length)).toEqual([1, 2]);
  });
});

test.each([
  { type: 5, level: 30, file: 'LXmofa' },
  { type: 19, level: 1, file: 'timedoor/timedoor' },
  { type: 'zhuchengZhengfu' as const, level: 1, file: 'zhuchengZhengfu' },
  { type: 1, level: 9, file: '101/101' },
  { type: 10, level: 10, file: '1002/1002' },
  { type: 1, level: 30, file: '103/103' },
])('building $type at level $level looks like $file', ({ type, level, file }) => {
  const path = KovData.getFileName(type, level);
  expect(path).toBe(`homeScene/Home_amphibious_scene/${file}`);
  expect(resources.has(path)).toBe(true);
});

test.each([
  [0, '01分'],
  [119, '01分'],
  [3659, '60分'],
  [3660, '01时01分'],
  [36000, '10时00分'],
])('%i seconds read %s', (seconds, text) => {
  expect(KovData.timeConversionFunc2(seconds)).toBe(text);
});
