import { expect, test } from 'vitest';
import { FakeShell, FakeUpdater } from '../../test/fake-shell';
import { type Player, startGame } from '../../test/play';

interface Phone {
  player: Player;
  shell: FakeShell;
  updater: FakeUpdater;
}

/** A phone whose app has begun to look for new assets. */
async function startUpdate(): Promise<Phone> {
  const shell = new FakeShell();
  const updater = new FakeUpdater();
  shell.updater = updater;
  updater.searchPaths = ['/app/'];
  const player = await startGame({ shell });
  await player.until('the update', () => updater.running !== null);
  return { player, shell, updater };
}

test.each(['noLocalManifest', 'manifestDownloadFailed', 'manifestInvalid', 'upToDate'] as const)(
  'the game starts with the assets it has: %s',
  async (kind) => {
    const { player, updater } = await startUpdate();
    updater.tell({ kind });
    expect(updater.running).toBeNull();
    await player.arrivesIn('LogRegister');
  },
);

test('an update that fails again and again is given up', async () => {
  const { player, updater } = await startUpdate();
  for (let pass = 1; pass < 99; pass += 1) updater.tell({ kind: 'failed' });
  expect(updater.retries).toBe(98);
  await player.wait(1);
  expect(player.scene).toBe('Login');
  updater.tell({ kind: 'failed' });
  await player.arrivesIn('LogRegister');
});

test('the player sees how far the download has come, and how fast', async () => {
  const { player, updater } = await startUpdate();
  const totalBytes = 4 * 1024 * 1024;
  updater.tell({ kind: 'progress', percent: 0.25, downloadedBytes: totalBytes / 4, totalBytes });
  await player.sees('[1.00MB/4.00MB]，当前下载速度：0KB/s');
  await player.wait(2);
  updater.tell({ kind: 'progress', percent: 0.5, downloadedBytes: totalBytes / 2, totalBytes });
  await player.sees('[2.00MB/4.00MB]，当前下载速度：5');
});

test('only files that the manifest vouches for are taken, from one place to one place', async () => {
  const { updater } = await startUpdate();
  const { running } = updater;
  const file = new TextEncoder().encode('abc');
  const md5 = '900150983cd24fb0d6963f7d28e17f72';
  expect(running?.verify(file, { path: 'src/game.js', md5 })).toBe(true);
  expect(running?.verify(file, { path: 'src/game.js', md5: md5.toUpperCase() })).toBe(false);
  for (const path of ['../core/game.js', 'src/..\\..\\game.js', '/etc/hosts', 'C:\\game.js']) {
    expect(running?.verify(file, { path, md5 }), path).toBe(false);
  }
  const { settings } = await import('../settings');
  settings.assetHost = 'https://assets.example';
  expect(running?.accepts('https://assets.example/project.manifest')).toBe(true);
  expect(running?.accepts('http://assets.example/project.manifest')).toBe(false);
  expect(running?.accepts('https://assets.example.net/project.manifest')).toBe(false);
  expect(running?.compareVersions('1.2.0', '1.1.0')).toBeLessThan(0);
  expect(running?.compareVersions('1.2.0', '1.2.0')).toBe(0);
});

test('new assets go before the old ones, and the game starts anew', async () => {
  const { player, shell, updater } = await startUpdate();
  updater.tell({ kind: 'finished', searchPaths: ['/data/app/remote/'] });
  expect(updater.searchPaths).toEqual(['/data/app/remote/', '/app/']);
  expect(player.host.stored.get('HotUpdateSearchPaths')).toBe('["/data/app/remote/","/app/"]');
  expect(player.host.heard.every(({ state }) => state === 'stopped')).toBe(true);
  expect(shell.restarts).toBe(1);
});
