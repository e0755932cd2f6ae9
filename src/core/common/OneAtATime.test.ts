import { expect, it } from 'vitest';
import { OneAtATime } from './OneAtATime';

it('drops what comes meanwhile, and goes on after an error', async () => {
  const requests = new OneAtATime();
  let sent = 0;
  const ask = async (): Promise<void> => {
    sent += 1;
    throw new Error('no answer');
  };
  const first = requests.run(ask);
  await requests.run(ask);
  await expect(first).rejects.toThrow('no answer');
  expect(sent).toBe(1);
  await expect(requests.run(ask)).rejects.toThrow('no answer');
  expect(sent).toBe(2);
});
