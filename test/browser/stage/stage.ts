import { scenes } from '#engine';
import { openPage } from '../../../src/engine/browser/page';
import type { LayoutFile } from '../../../src/engine/layout/layouts';
import { rendererStats } from '../../../src/engine/render/renderer';
import { openLayer } from '../../../src/engine/start';

/** What a test does and sees from outside of the page. */
interface Stage {
  show(scene: string): Promise<boolean>;
  stats(): { views: number; textures: number };
}

declare global {
  var stage: Stage;
}

globalThis.stage = { show: scenes.load, stats: rendererStats };

await openPage((host) => openLayer(host, import.meta.glob<LayoutFile>('./*.scene.tsx')));
