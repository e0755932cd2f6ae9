import { beforeEach, expect, it, vi } from 'vitest';
import { clock, store } from '#engine';
import { Scut } from '../../core/net/Scut';
import { CharUtility, History, type StoredMessage } from './CharUtility';

const ME = 7;
const device = new Map<string, string>();
vi.spyOn(store, 'get').mockImplementation((key) => device.get(key) ?? null);
vi.spyOn(store, 'set').mockImplementation((key, text) => void device.set(key, text));
vi.spyOn(store, 'remove').mockImplementation((key) => void device.delete(key));
const send = vi.spyOn(Scut, 'send').mockReturnValue(new Promise(() => {}));
const now = vi.spyOn(clock, 'now');
Scut.events.add(2250);

beforeEach(() => {
  device.clear();
  send.mockClear();
});

function say(type: number, from: number, to: number, Msg: string): void {
  CharUtility.addCharType(type, { UserId: from, ToUserId: to, Msg } as StoredMessage, ME);
}

it('keeps the newest messages of a public channel', () => {
  for (let turn = 1; turn <= 41; turn += 1) say(History.world, 3, 0, `${turn}`);
  const kept = CharUtility.getCharData(History.world, ME);
  expect(kept.map(({ Msg }) => Msg)).toEqual(Array.from({ length: 40 }, (_, index) => `${index + 2}`));
  expect(CharUtility.getCharData(History.world, ME + 1)).toEqual([]);
});

it('keeps what was said in private with whoever it was said', () => {
  say(History.private, 3, ME, 'hello');
  say(History.private, ME, 3, 'welcome');
  say(History.private, 4, ME, 'who is there?');
  expect(CharUtility.getSiLiaoData(ME, 3).map(({ Msg }) => Msg)).toEqual(['hello', 'welcome']);
  expect(CharUtility.getCharData(History.private, ME)).toMatchObject([
    { UserId: 3, TitleId: '7_siliao_3', HaveNew: 1 },
    { UserId: 4, TitleId: '7_siliao_4', HaveNew: 0 },
  ]);
  expect(device.get('msgnum_7')).toBe('[null,null,null,3]');
});

it('loses no talk to many taps on the button that opens it', () => {
  for (let turn = 1; turn <= 25; turn += 1) say(History.private, 3, ME, `${turn}`);
  for (let tap = 0; tap < 30; tap += 1) CharUtility.create_NewPrivateChar(ME, 3);
  expect(CharUtility.getSiLiaoData(ME, 3)).toHaveLength(25);
  say(History.private, 3, ME, 'next');
  expect(CharUtility.getSiLiaoData(ME, 3).map(({ Msg }) => Msg)).toContain('next');
  expect(CharUtility.getSiLiaoData(ME, 3)).toHaveLength(25);
});

it('asks for the contacts in the order of their last words', () => {
  for (const [partner, time] of [
    [3, 1000],
    [4, 3000],
    [5, 2000],
  ] as const) {
    now.mockReturnValue(time);
    say(History.private, partner, ME, 'hello');
  }
  expect(CharUtility.seedPrivateCharInfo(ME)).toBe(true);
  expect(send.mock.lastCall?.[0]).toEqual({ ActionId: 2250, UIds: '[3,5,4]' });
});

it('forgets a contact with his talk, and whom it was to show', () => {
  CharUtility.create_NewPrivateChar(ME, 3);
  expect(CharUtility.get_setnewPrivate()).toBe(3);
  CharUtility.deleteCharData(ME, 3);
  expect(CharUtility.get_setnewPrivate()).toBe(0);
  expect(CharUtility.seedPrivateCharInfo(ME)).toBe(false);
  expect(device.get('7_siliao_3')).toBeUndefined();
});

it('begins anew where the device keeps something else', () => {
  device.set('word_7', '{"broken"');
  say(History.world, 3, 0, 'hello');
  expect(CharUtility.getCharData(History.world, ME)).toHaveLength(1);
});
