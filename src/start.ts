import { bring, insist, loadPrefab, platform, resources, scenes } from '#engine';
import { addBattles, type BattleFile } from './core/battles';
import { CommonData } from './core/CommonData';
import { readPackedJson } from './core/jsonFileLoader';
import { bridges } from './core/SDKs';
import type { Host } from './engine/host';
import { openLayer } from './engine/start';
import { layouts } from './layouts';
import { applySettings, type Settings, settings } from './settings';
import { phrase } from './texts/phrases';

/** Starts the game in a browser, in a phone's shell or in a test: all the same from here on. */
export async function startGame(host: Host): Promise<void> {
  CommonData.add_cc_vv(phrase);
  addBattles(import.meta.glob<BattleFile>('./**/*.battle.ts', { eager: true }));
  if (host.shell) {
    platform.publish(bridges);
    resources.setJsonReader(readPackedJson);
  }
  const opening = openLayer(host, layouts);
  applySettings(await insist(() => bring(() => readSettings(host))));
  await opening;
  await insist(() => scenes.load('Login'));
  // The sign that the connection is lost has to be here before that.
  insist(() => loadPrefab('Copy/loadingpre'));
  if (settings.developer) scenes.running.add((await loadPrefab('prefabs/nodePathTool')).create());
}

async function readSettings(host: Host): Promise<Partial<Settings>> {
  const answer = await host.request('GET', 'settings.json');
  if (answer.status !== 200) throw new Error(`settings.json was answered with ${answer.status}`);
  return JSON.parse(await answer.text()) as Partial<Settings>;
}
