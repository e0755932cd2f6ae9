import { beforeAll, expect, test } from 'vitest';
import { NodeHost } from '../../../test/node-host';
import { setHost } from '../platform/current-host';
import { resources } from '../resources/resources';
import { sound } from './sound';

const index = Object.fromEntries(
  ['tap', 'radar', 'home', 'battle'].map((name) => [name, { kind: 'sound', file: name }]),
);

const host = new NodeHost({
  now: () => 0,
  random: () => 0,
  request: async () => ({
    status: 200,
    text: async () => JSON.stringify(index),
    bytes: async () => new Uint8Array(),
  }),
});

beforeAll(async () => {
  setHost(host);
  await resources.open();
});

const heard = () => host.heard.map(({ url, loop, state }) => [url.slice('resources/'.length), loop, state]);

test('one music plays at a time, effects play on top of it, and all end together', () => {
  sound.playMusic('home');
  const radar = sound.play('radar', { loop: true });
  sound.play('tap');
  sound.playMusic('battle');
  expect(heard()).toEqual([
    ['home', true, 'stopped'],
    ['radar', true, 'playing'],
    ['tap', false, 'playing'],
    ['battle', true, 'playing'],
  ]);
  sound.stop(radar);
  sound.pauseMusic();
  expect(heard().map(([, , state]) => state)).toEqual(['stopped', 'stopped', 'playing', 'paused']);
  sound.stopAll();
  expect(heard().every(([, , state]) => state === 'stopped')).toBe(true);
  expect(sound.play('nothing')).toBe(0);
});
