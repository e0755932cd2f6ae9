import {
  AnimationState,
  AnimationStateData,
  AtlasAttachmentLoader,
  Physics,
  Skeleton,
  SkeletonJson,
  TextureAtlas,
} from '@esotericsoftware/spine-core';
import { expect, test, vi } from 'vitest';
import { rowsOf } from '../../tables';
import { skeletons } from './index';

const index = skeletons.index();

function text(file: string): string {
  const body = skeletons.file(file)?.body;
  if (typeof body !== 'string') throw new Error(`There is no text file "${file}".`);
  return body;
}

/** Plays one clip as the game does and tells the events that fired. */
function play(skeleton: Skeleton, clip: string): string[] {
  const state = new AnimationState(new AnimationStateData(skeleton.data));
  const events: string[] = [];
  state.addListener({ event: (_entry, event) => events.push(event.data.name) });
  const { animation } = state.setAnimation(0, clip, false);
  for (let time = 0; time <= (animation?.duration ?? 0) + 0.05; time += 1 / 30) {
    state.update(1 / 30);
    state.apply(skeleton);
    skeleton.updateWorldTransform(Physics.update);
  }
  return events;
}

function spine(path: string): Skeleton {
  const entry = index[path];
  if (entry?.kind !== 'spine') throw new Error(`There is no Spine skeleton at "${path}".`);
  const loader = new AtlasAttachmentLoader(new TextureAtlas(text(entry.atlas)));
  return new Skeleton(new SkeletonJson(loader).readSkeletonData(text(entry.file)));
}

const blows = ['attack', 'attack1', 'attack2', 'skill1', 'skill2', 'skill3', 'skill4', 'skill5'];
const others = ['wait', 'walk', 'underattack', 'die', 'dizz', 'win', 'opening1', 'skill6'];
const marks = ['shippoint', 'body', 'attackpoint', 'weapons', 'chest', 'skillpoint'];

test.each([
  { bone: 1001, is: 'a head on a body' },
  { bone: 10043, is: 'one bending drawing', harmless: ['skill2'] },
  { bone: 80035, is: 'a flyer with arms' },
])('monster $bone, $is, plays all that battles ask for', ({ bone, harmless = [] }) => {
  const skeleton = spine(`Spine/${bone}/${bone}`);
  for (const clip of blows)
    expect(play(skeleton, clip), clip).toEqual(harmless.includes(clip) ? [] : ['hit']);
  for (const clip of others) expect(play(skeleton, clip), clip).toEqual([]);
  for (const mark of [...marks, ...Array.from({ length: 7 }, (_, i) => `ballpoint${i + 1}`)]) {
    expect(skeleton.findBone(mark), mark).not.toBeNull();
  }
});

test.each([
  { path: 'Spine/player1_side/player1_side', clips: ['idle', 'idle1', 'walk', 'jingtan'] },
  { path: 'homeScene/Home_amphibious_scene/103/103', clips: ['animation'] },
  { path: 'homeScene/Home_amphibious_scene/timedoor/timedoor', clips: ['animation'] },
  { path: 'Spine/starwin/starwin', clips: ['animation'] },
  { path: 'Spine/buildup/buildup', clips: ['animation'] },
  { path: 'home/visitor/visitor', clips: ['animation1', 'animation2'] },
  { path: 'Spine/OP1/OP1', clips: [1, 2, 3, 4, 5, 6].map((number) => `animation${number}`) },
  { path: 'Spine/OP2/OP2', clips: [1, 2, 3].map((number) => `animation${number}`) },
  { path: 'Spine/readygo/readygo', clips: ['animation'], events: ['go'] },
  { path: 'Spine/cutin_banner/cutin_banner', clips: ['cutin'], events: ['word_cutin', 'monster_cutin'] },
  { path: 'Spine/skillglow/skillglow', clips: ['animation'] },
  { path: 'Spine/wing_fly/wing_fly', clips: ['animation'] },
  { path: 'Spine/hit_wing/hit_wing', clips: ['hit'] },
])('$path has just the clips $clips, with the events $events', ({ path, clips, events = [] }) => {
  const skeleton = spine(path);
  expect(skeleton.data.animations.map(({ name }) => name)).toEqual(clips);
  expect(clips.flatMap((clip) => play(skeleton, clip))).toEqual(events);
});

test('the DragonBones skeletons play to their end', async () => {
  // The runtime looks for a browser when it loads.
  vi.stubGlobal('navigator', { userAgent: '' });
  vi.stubGlobal('requestAnimationFrame', () => 0);
  const { PixiFactory } = await import('pixi-dragonbones-runtime');
  const factory = new PixiFactory(null, false);
  const shown = (path: string, clip: string, bone: string) => {
    const data = factory.parseDragonBonesData(JSON.parse(text(`${path}.json`)), path);
    const display = factory.buildArmatureDisplay(data?.armatureNames[0] ?? '', path);
    const state = display?.animation.play(clip, 1);
    for (let time = 0; time < 3; time += 1 / 30) display?.armature.advanceTime(1 / 30);
    return { ended: state?.isCompleted, height: -(display?.armature.getBone(bone)?.global.y ?? 0) };
  };
  expect(shown('logo/logo', 'logodonghua', 'title')).toEqual({ ended: true, height: 95 });
  expect(shown('Copy/zhuangchang/zhuangchang', 'walk', 'head').ended).toBe(true);
  expect(shown('BattleEffect/BattleText/BattleText', '29', 'sign').ended).toBe(true);
  expect(shown('allBones/btnBoss/btnBoss', 'bosson', 'awake').ended).toBe(true);
  expect(shown('monster/10004/10004', 'fall', 'head').ended).toBe(true);
  vi.unstubAllGlobals();
});

test('every effect that the tables name is there', () => {
  const skills = Object.values(rowsOf('monsterNewSkillData')).map(({ beffect }) => beffect);
  const lasting = Object.values(rowsOf('battleBuffData')).map(({ ename }) => ename);
  for (const effect of new Set([...skills, ...lasting])) {
    if (effect) expect(index, effect).toHaveProperty([`Spine/${effect}/${effect}`]);
  }
});

test('every page is a picture of the size that the index tells', () => {
  for (const [path, entry] of Object.entries(index)) {
    if (entry.kind === 'picture') {
      const body = text(entry.file);
      expect(body, path).toContain(`width="${entry.width}" height="${entry.height}"`);
      expect(body, path).not.toMatch(/undefined|NaN|<text|<image/);
    }
  }
});
