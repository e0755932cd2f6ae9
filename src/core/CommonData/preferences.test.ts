import { beforeEach, expect, it, vi } from 'vitest';
import { store } from '#engine';
import { getAutoBattle, getBattleSpeed, setAutoBattle, setBattleSpeed } from './preferences';
import { state } from './state';

const device = new Map<string, string>();
vi.spyOn(store, 'get').mockImplementation((key) => device.get(key) ?? null);
vi.spyOn(store, 'set').mockImplementation((key, text) => void device.set(key, text));

beforeEach(() => device.clear());

function logIn(UserId: number): void {
  state._playerInfo = Object.assign({}, state._playerInfo, { UserId });
}

it('keeps a battle speed for each user of the device', () => {
  logIn(1);
  setBattleSpeed(0.5);
  logIn(2);
  expect(getBattleSpeed()).toBe(1);
  logIn(1);
  expect(getBattleSpeed()).toBe(0.5);
  expect(JSON.parse(device.get('battleSpeed') ?? '')).toHaveLength(2);
});

it.each(['[]', 'fast', '{}', '[null]'])('starts anew from the stored text %s', (stored) => {
  state._battleSpeed = null;
  device.set('battleSpeed', stored);
  logIn(3);
  expect(getBattleSpeed()).toBe(1);
  expect(device.get('battleSpeed')).toBe('[{"userId":3,"speed":1}]');
});

it('fights by hand in the first battle of the tutorial', () => {
  setAutoBattle(true);
  expect(getAutoBattle()).toBe(true);
  Object.assign(state, { _guidBig: 2, _guidSmall: 10 });
  expect(getAutoBattle()).toBe(false);
});
