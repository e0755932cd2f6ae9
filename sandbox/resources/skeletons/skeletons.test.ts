import {
  AnimationState,
  AnimationStateData,
  AtlasAttachmentLoader,
  Physics,
  Skeleton,
  SkeletonJson,
  TextureAtlas,
} from '@esotericsoftware/spine-core';
import { expect, test } from 'vitest';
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

test('every page is a picture of the size that the index tells', () => {
  for (const [path, entry] of Object.entries(index)) {
    if (entry.kind === 'picture') {
      const body = text(entry.file);
      expect(body, path).toContain(`width="${entry.width}" height="${entry.height}"`);
      expect(body, path).not.toMatch(/undefined|NaN|<text|<image/);
    }
  }
});
