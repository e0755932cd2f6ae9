import { Mask, Node, platform, resources, Sprite, scenes, Tilt } from '#engine';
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
  /** How much a star covers of its own rectangle, and a square that was cut to the star's shape. */
  cut(): Promise<[star: number, square: number]>;
  /** How much of a window a square takes up that lies on a board seen through it, in its upper and in its lower half. */
  tilt(): Promise<[far: number, near: number]>;
  /** How many textures are made while the camera moves along such a board. */
  travel(): Promise<number>;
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

async function cut(): Promise<[number, number]> {
  await Promise.all(['ui/star', 'ui/white'].map(resources.loadPicture));
  const star = add(new Node(), 'ui/star');
  const picture = platform.capture(star);
  const square = add(new Node(), 'ui/white');
  square.resize(star.width, star.height);
  square.attach(Mask, { picture });
  const shares: [number, number] = [covered(star), covered(square)];
  star.destroy();
  square.destroy();
  return shares;
}

/** A square of 100 on a board that is seen at a slant. */
async function openBoard(): Promise<Node> {
  await resources.loadPicture('ui/white');
  const room = Object.assign(new Node(), { width: 200, height: 200 });
  scenes.running.add(room);
  room.attach(Tilt, { angle: 60, distance: 200 });
  const board = new Node();
  room.add(board);
  board.attach(Sprite, { image: 'ui/white' });
  board.resize(100, 100);
  return room;
}

async function tilt(): Promise<[number, number]> {
  const room = await openBoard();
  const shares = ([0, 1] as const).map((anchorY) => {
    // The window shows only one half.
    Object.assign(room, { anchorY, height: 100 });
    return covered(room);
  });
  room.destroy();
  return [shares[0]!, shares[1]!];
}

async function travel(): Promise<number> {
  const room = await openBoard();
  const camera = room.need<Tilt>('Tilt');
  await new Promise(requestAnimationFrame);
  const made = countTextures();
  for (let y = 0; y < 30; y += 1.3) {
    camera.lookAt(y / 3, y);
    await new Promise(requestAnimationFrame);
  }
  room.destroy();
  return made();
}

function countTextures(): () => number {
  const { prototype } = WebGL2RenderingContext;
  const { createTexture } = prototype;
  let count = 0;
  prototype.createTexture = function create() {
    count += 1;
    return createTexture.call(this);
  };
  return () => {
    prototype.createTexture = createTexture;
    return count;
  };
}

function add(node: Node, image: string): Node {
  scenes.running.add(node);
  node.attach(Sprite, { image });
  return node;
}

/** The share of a node's rectangle that is not transparent. */
function covered(node: Node): number {
  const canvas = platform.capture(node)?.source;
  if (!(canvas instanceof HTMLCanvasElement)) throw new Error('nothing was captured');
  const pixels = canvas.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height).data ?? [];
  const opaque = pixels.filter((value, index) => index % 4 === 3 && value > 127);
  return (4 * opaque.length) / pixels.length;
}

globalThis.stage = { show: scenes.load, isBusy, stats: rendererStats, loseContext, cut, tilt, travel };

await openPage((host) => openLayer(host, import.meta.glob<LayoutFile>('./*.scene.tsx')));
