/*
 * Loads the generated skeletons the way a game would and checks that the clips, events and bones
 * asked of them are there. Files come from `skeletons`, whose index is read once and shared;
 * `spine` builds a skeleton from it, and `play` runs one clip and returns the names of the events
 * it fired, which the tests compare with fixed lists. DragonBones files run in their own runtime
 * or are read as plain JSON. The checks of table names and of pictures play nothing.
 */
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
import { monsters } from '../../monsters';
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
  // A new state for each call keeps clips apart: no earlier clip mixes into this one, even when
  // the caller passes the same skeleton again.
  const state = new AnimationState(new AnimationStateData(skeleton.data));
  const events: string[] = [];
  state.addListener({ event: (_entry, event) => events.push(event.data.name) });
  // Not looped, so running past the end does not fire the events again. A clip name that the
  // skeleton lacks makes spine-core throw here, which fails the test.
  const { animation } = state.setAnimation(0, clip, false);
  // The extra 0.05 s carries the clip past its end, so an event on the very last key fires too. A
  // clip of 1 s gets 32 steps, about 1.07 s of play.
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

/**
 * What the fights of monsters play, by bone id: the animations that strike, at one event, and those that are only seen;
 * then those of their effects, where a star stands for an event. Everybody has an attack that strikes.
 */
const fights: Record<number, { strikes?: string; seen?: string; effects?: string }> = {
  1001: { strikes: 'skill2 skill3', seen: 'skill1', effects: 'animation' },
  1002: { strikes: 'skill2', seen: 'skill1 skill3', effects: 'animation' },
  1003: { strikes: 'skill1', effects: 'attack' },
  1004: { strikes: 'attack1 skill1', seen: 'skill2' },
  1005: { strikes: 'skill1' },
  1006: { strikes: 'skill2', seen: 'skill1' },
  1007: { strikes: 'skill1', seen: 'skill2 skill3', effects: 'attack skill' },
  1008: { strikes: 'skill1', effects: 'attack' },
  1009: { strikes: 'attack2 skill1' },
  1010: { strikes: 'skill2', seen: 'skill1 skill3', effects: 'animation' },
  1011: { strikes: 'skill1', effects: 'animation' },
  1012: { strikes: 'skill1', effects: 'animation' },
  1013: { strikes: 'skill1', effects: 'animation1* animation2 animation3' },
  1014: { strikes: 'skill2', seen: 'skill1', effects: 'animation* animation2' },
  1015: { strikes: 'skill1', seen: 'skill2 skill3', effects: 'attack' },
  1567: { strikes: 'skill2 skill3', seen: 'skill1' },
  10006: { strikes: 'skill1', effects: 'animation' },
  10009: { seen: 'skill1 skill2 skill3', effects: 'animation' },
  10014: { strikes: 'skill2', seen: 'skill1' },
  10016: { strikes: 'skill1', effects: 'animation1 animation2 animation3 animation4' },
  10020: { strikes: 'skill1', seen: 'opening1', effects: 'animation1 animation2' },
  10021: { strikes: 'skill1 skill5', seen: 'skill2 skill3' },
  10027: { strikes: 'skill2', seen: 'opening1 skill3 skill4 skill5 skill6', effects: 'animation' },
  10032: { strikes: 'skill3', seen: 'skill1 skill2' },
  10033: {
    strikes: 'skill3',
    seen: 'skill1 skill2 skill4 skill5',
    effects: 'animation1 animation2 animation3',
  },
  10035: { strikes: 'skill1', effects: 'animation1 animation2 animation3*' },
  10036: {},
  10037: {},
  10038: { strikes: 'skill1' },
  10039: {},
  10040: { seen: 'skill1 skill2' },
  10041: { strikes: 'skill1', effects: 'animation' },
  10042: {},
  10043: { seen: 'skill1 skill2 skill3' },
  10044: { seen: 'skill1 skill2 skill3' },
  10049: {},
  10051: { effects: 'animation' },
  30001: {},
  30002: {},
  30003: {},
  40001: {},
  60104: { strikes: 'skill1' },
  70004: {},
  80013: { strikes: 'skill1', seen: 'skill2 skill3', effects: 'animation' },
  80016: { strikes: 'skill1', effects: 'animation1 animation2 animation3 animation4 animation5 animation6' },
  80025: { seen: 'skill1 skill2', effects: 'animation1 animation2' },
  80026: { strikes: 'attack1 skill1' },
  80027: { seen: 'skill1 skill2 skill3 skill4 skill5 skill6', effects: 'animation1 animation2 animation3*' },
  80030: { strikes: 'skill2', seen: 'skill1 skill3', effects: 'animation1 animation2 animation3*' },
  80033: {
    strikes: 'skill3',
    seen: 'skill1 skill2 skill4 skill5',
    effects: 'animation1 animation2 animation3',
  },
  80035: { strikes: 'skill1', effects: 'animation' },
  80038: { strikes: 'skill1', seen: 'skill2 skill3' },
};

const common = ['wait', 'walk', 'underattack', 'die', 'dizz', 'win'];
const marks = ['shippoint', 'body', 'attackpoint', 'weapons', 'chest', 'skillpoint'];

/**
 * A missing or empty list gives no words: ''.split(' ') alone would give [''], and a clip without
 * a name would be played.
 */
function words(text = ''): string[] {
  return text.split(' ').filter(Boolean);
}

test('every monster has the animations, events and marks that its fights ask for', () => {
  const bones = [...monsters.values()].map(({ boneid }) => boneid);
  // Object.keys lists such whole-number keys from the smallest up, so the bones are sorted as
  // numbers to match; as text, 10006 would come before 1002. A monster without a row, a row
  // without a monster and two monsters with one boneid all fail here.
  expect(Object.keys(fights).map(Number)).toEqual(bones.sort((a, b) => a - b));
  for (const [bone, { strikes, seen, effects }] of Object.entries(fights)) {
    const skeleton = spine(`Spine/${bone}/${bone}`);
    // 'attack' is put before the listed clips, so a row of {} still asks for it. Exactly one 'hit'
    // must fire: none or two fail.
    for (const clip of ['attack', ...words(strikes)])
      expect(play(skeleton, clip), `${bone} ${clip}`).toEqual(['hit']);
    for (const clip of [...common, ...words(seen)])
      expect(play(skeleton, clip), `${bone} ${clip}`).toEqual([]);
    for (const mark of [...marks, ...Array.from({ length: 7 }, (_, i) => `ballpoint${i + 1}`)]) {
      expect(skeleton.findBone(mark), `${bone} ${mark}`).not.toBeNull();
    }
    // Effects live in a second skeleton, loaded only for rows that name some. The star is cut off
    // before playing: for 10035, animation3* plays animation3 and expects ['hit'], while
    // animation1 expects no event.
    for (const clip of words(effects)) {
      const events = play(spine(`Spine/${bone}_fly/${bone}_fly`), clip.replace('*', ''));
      expect(events, `${bone}_fly ${clip}`).toEqual(clip.endsWith('*') ? ['hit'] : []);
    }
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
  // The events of all clips are joined in the order of play, and a row without events expects
  // none. For cutin_banner, word_cutin has to fire before monster_cutin.
  expect(clips.flatMap((clip) => play(skeleton, clip))).toEqual(events);
});

test('the DragonBones skeletons play to their end', async () => {
  // The runtime looks for a browser when it loads.
  vi.stubGlobal('navigator', { userAgent: '' });
  // The stub never calls the function it is given, so no frame loop runs and time passes only
  // through advanceTime below.
  vi.stubGlobal('requestAnimationFrame', () => 0);
  // Imported here and not at the top, because static imports load before a test body runs, and so
  // before the stubs are set.
  const { PixiFactory } = await import('pixi-dragonbones-runtime');
  const factory = new PixiFactory(null, false);
  const shown = (path: string, clip: string, bone: string) => {
    const data = factory.parseDragonBonesData(JSON.parse(text(`${path}.json`)), path);
    const display = factory.buildArmatureDisplay(data?.armatureNames[0] ?? '', path);
    const state = display?.animation.play(clip, 1);
    // About 3 s in steps of 1/30 s: a clip that lasts longer counts as not ended.
    for (let time = 0; time < 3; time += 1 / 30) display?.armature.advanceTime(1 / 30);
    // DragonBones counts y downwards, so the sign is turned: y = -95 gives a height of 95. If
    // nothing could be built, `ended` is undefined and the expectation fails.
    return { ended: state?.isCompleted, height: -(display?.armature.getBone(bone)?.global.y ?? 0) };
  };
  expect(shown('logo/logo', 'logodonghua', 'title')).toEqual({ ended: true, height: 95 });
  expect(shown('Copy/zhuangchang/zhuangchang', 'walk', 'head').ended).toBe(true);
  expect(shown('BattleEffect/BattleText/BattleText', '29', 'sign').ended).toBe(true);
  expect(shown('allBones/btnBoss/btnBoss', 'bosson', 'awake').ended).toBe(true);
  expect(shown('monster/10004/10004', 'fall', 'head').ended).toBe(true);
  vi.unstubAllGlobals();
});

test('every monster strikes in the older battle too, which knows its blows by their events', () => {
  for (const { boneid } of monsters.values()) {
    const { armature } = JSON.parse(text(`monster/${boneid}/${boneid}.json`));
    // Maps each animation of the first armature to one list of the events in its frames. Without
    // frames, or with frames that carry no events, the list is empty.
    const events = Object.fromEntries(
      armature[0].animation.map(({ name, frame = [] }: { name: string; frame?: { events?: object[] }[] }) => [
        name,
        frame.flatMap(({ events = [] }) => events),
      ]),
    );
    // Further animations and further fields of an event are allowed, but lists must match in
    // length: attack has exactly one event, and die must exist and have none.
    expect(events, `${boneid}`).toMatchObject({
      attack: [{ name: 'release' }],
      skill1: [{ name: 'skill1release' }],
      skill2: [{ name: 'skill2release' }],
      underattack: [],
      die: [],
    });
  }
});

test('every effect that the tables name is there', () => {
  const skills = Object.values(rowsOf('monsterNewSkillData')).map(({ beffect }) => beffect);
  const lasting = Object.values(rowsOf('battleBuffData')).map(({ ename }) => ename);
  const totems = Object.values(rowsOf('TutenSkillData')).map(({ bonename }) => bonename);
  // The set asks for an effect once even if several rows name it, and empty names are passed over.
  // The key stands in an array so that toHaveProperty takes it as one name and does not split it
  // at a dot.
  for (const effect of new Set([...skills, ...lasting, ...totems])) {
    if (effect) expect(index, effect).toHaveProperty([`Spine/${effect}/${effect}`]);
  }
});

test('every page is a picture of the size that the index tells', () => {
  for (const [path, entry] of Object.entries(index)) {
    if (entry.kind === 'picture') {
      const body = text(entry.file);
      expect(body, path).toContain(`width="${entry.width}" height="${entry.height}"`);
      // A missing number in a template string becomes the word undefined or NaN without an error,
      // so the finished picture is searched for both.
      expect(body, path).not.toMatch(/undefined|NaN|<text|<image/);
    }
  }
});
