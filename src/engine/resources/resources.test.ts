import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { collectGarbage } from '../../../test/collect-garbage';
import { NodeHost } from '../../../test/node-host';
import { goOnWaiting } from '../platform/bring';
import { host, setHost } from '../platform/current-host';
import { advanceClock } from '../time/clock';
import { releasePictures, resources } from './resources';

const index = {
  'ui/panel': { kind: 'picture', file: 'panel.svg', width: 100, height: 40 },
  'ui/icons/sun': { kind: 'picture', file: 'sun.svg', width: 20, height: 20 },
  'jsonconfig/MonsterData': { kind: 'json', file: 'MonsterData.json' },
  'jsonconfig/slaves': { kind: 'json', file: 'tables.json', part: 'slaves' },
  'jsonconfig/dates': { kind: 'json', file: 'tables.json', part: 'dates' },
  'jsonconfig/lost': { kind: 'json', file: 'tables.json', part: 'lost' },
};

const request = vi.fn();

beforeAll(async () => {
  const host = new NodeHost({ now: () => 0, random: () => 0, request });
  setHost(Object.assign(host, { decodePicture: async () => ({ width: 100, height: 40 }) }));
  answer(JSON.stringify(index));
  await resources.open();
});

beforeEach(() => void request.mockReset());

function answer(text: string, status = 200): void {
  request.mockResolvedValueOnce({ status, text: async () => text });
}

test('all who ask at a time share one load, and one that failed tells why and can be tried again', async () => {
  const load = () => resources.loadJson('jsonconfig/MonsterData');
  answer('', 503);
  await expect(Promise.all([load(), load()])).rejects.toThrow('503');
  answer('[1]');
  expect(await Promise.all([load(), load()])).toEqual([[1], [1]]);
  expect(request).toHaveBeenCalledTimes(2);
  await expect(resources.loadJson('ui/panel')).rejects.toThrow('is a picture');
  await expect(resources.loadPicture('ui/nothing')).rejects.toThrow('"ui/nothing"');
});

test('what a silent line has swallowed is asked for again, once nothing else comes in either', async () => {
  let callOff = (): void => {};
  host().callOffRequests = () => callOff();
  request.mockImplementationOnce(
    () =>
      new Promise((_come, fail) => {
        callOff = () => fail(new Error('called off'));
      }),
  );
  const swallowed = resources.loadJson('jsonconfig/MonsterData');
  advanceClock(20);
  answer('{"slaves":[1]}');
  expect(await resources.loadJson('jsonconfig/slaves')).toEqual([1]);
  advanceClock(20);
  expect(request).toHaveBeenCalledTimes(2);
  answer('[1]');
  advanceClock(11);
  expect(await swallowed).toEqual([1]);
});

test('however long a line was silent, a file comes within a minute when it is back', async () => {
  let callOff = (): void => {};
  host().callOffRequests = () => callOff();
  request.mockImplementation(
    () => new Promise((_come, fail) => (callOff = () => fail(new Error('called off')))),
  );
  const swallowed = resources.loadJson('jsonconfig/MonsterData');
  const wait = async (seconds: number): Promise<void> => {
    for (let second = 0; second < seconds; second += 1) {
      advanceClock(1);
      await new Promise(setImmediate);
    }
  };
  await wait(525);
  request.mockReset();
  answer('[1]');
  await wait(61);
  expect(request).toHaveBeenCalledTimes(1);
  expect(await swallowed).toEqual([1]);
});

test('a file that comes in slowly is left alone', async () => {
  const callOff = vi.fn();
  host().callOffRequests = callOff;
  let end = (_answer: unknown): void => {};
  request.mockReturnValueOnce(new Promise((come) => (end = come)));
  const slow = resources.loadJson('jsonconfig/MonsterData');
  for (let piece = 0; piece < 10; piece += 1) {
    advanceClock(20);
    goOnWaiting();
  }
  end({ status: 200, text: async () => '[1]' });
  expect(await slow).toEqual([1]);
  expect(callOff).not.toHaveBeenCalled();
});

test('what shares a file comes in one request', async () => {
  answer('{"slaves":[1],"dates":[2]}');
  const load = (name: string) => resources.loadJson(`jsonconfig/${name}`);
  const parts = await Promise.allSettled([load('slaves'), load('dates'), load('lost')]);
  expect(parts.slice(0, 2)).toMatchObject([{ value: [1] }, { value: [2] }]);
  expect(parts[2]).toMatchObject({ reason: { message: 'tables.json has no part "lost"' } });
  expect(request).toHaveBeenCalledTimes(1);
});

test('paths are found by their folder', () => {
  expect(resources.list('ui')).toEqual(['ui/panel', 'ui/icons/sun']);
  expect(resources.list('ui/icons', 'json')).toEqual([]);
});

test('pixels stay for the scene that they were loaded for, and go with it', async () => {
  const panel = await resources.loadPicture('ui/panel');
  const nextScene = async (): Promise<boolean> => {
    releasePictures();
    await collectGarbage();
    return panel.source !== null;
  };
  expect(await nextScene()).toBe(true);
  await resources.loadPicture('ui/panel');
  expect([await nextScene(), await nextScene()]).toEqual([true, false]);
});

test('pictures come from the web only, and only from there', async () => {
  expect(await resources.loadWebPicture('https://web.example/head.png')).toMatchObject({ width: 100 });
  for (const address of ['javascript:alert(1)', 'file:///etc/passwd', 'data:image/png,1', 'head.png'])
    await expect(resources.loadWebPicture(address)).rejects.toThrow();
});

test('nothing is called off for a picture of the web whose server is silent', () => {
  const callOff = vi.fn();
  host().callOffRequests = callOff;
  vi.spyOn(host(), 'decodePicture').mockReturnValueOnce(new Promise(() => {}));
  resources.loadWebPicture('https://silent.example/head.png');
  advanceClock(100);
  expect(callOff).not.toHaveBeenCalled();
});
