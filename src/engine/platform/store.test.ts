import { expect, test } from 'vitest';
import { NodeHost } from '../../../test/node-host';
import { setHost } from './current-host';
import { store } from './store';

const host = new NodeHost({
  now: () => 0,
  random: () => 0,
  request: () => Promise.reject(),
  stored: { music: 'on', talk: 'hello' },
});
const device = { ...host.store };

function refuse(...operations: (keyof typeof device)[]): void {
  Object.assign(host.store, device);
  for (const operation of operations) {
    host.store[operation] = () => {
      throw new DOMException('no', 'SecurityError');
    };
  }
}

test('what a device refuses to keep lasts until the end of the run', () => {
  setHost(host);
  refuse('set', 'remove');
  store.set('music', 'off');
  store.remove('talk');
  expect([store.get('music'), store.get('talk')]).toEqual(['off', null]);

  // There is room again.
  refuse();
  store.set('music', 'low');
  expect(host.stored.get('music')).toBe('low');
  host.stored.set('music', 'off');
  expect(store.get('music')).toBe('off');

  refuse('get', 'set', 'remove');
  expect(store.get('language')).toBeNull();
  store.set('language', '2');
  expect(store.get('language')).toBe('2');
});
