import { scenes } from '#engine';
import { openPage } from '../../../src/engine/browser/page';
import type { LayoutFile } from '../../../src/engine/layout/layouts';
import { isBusy } from '../../../src/engine/platform/busy';
import { rendererStats } from '../../../src/engine/render/renderer';
import { openLayer } from '../../../src/engine/start';

/** What a test does and sees from outside of the page. */
interface Stage {
  show(scene: string): Promise<boolean>;
  /** Whether pictures or libraries are still on their way. */
  isBusy(): boolean;
  stats(): { views: number; textures: number };
  /** Takes the graphics context away as phones do, and as many new ones the moment that they are made. */
  loseContext(more: number): void;
}

declare global {
  var stage: Stage;
}

let doomed = 0;
const { getContext } = HTMLCanvasElement.prototype;
Object.assign(HTMLCanvasElement.prototype, {
  getContext(this: HTMLCanvasElement, kind: string, options?: object) {
    const context: unknown = Reflect.apply(getContext, this, [kind, options]);
    if (doomed > 0 && context instanceof WebGL2RenderingContext) {
      doomed -= 1;
      context.getExtension('WEBGL_lose_context')?.loseContext();
    }
    return context;
  },
});

function loseContext(more: number): void {
  doomed = 1 + more;
  document.querySelector('canvas')?.getContext('webgl2');
}

globalThis.stage = { show: scenes.load, isBusy, stats: rendererStats, loseContext };

await openPage((host) => openLayer(host, import.meta.glob<LayoutFile>('./*.scene.tsx')));
