import { Container, ImageSource, Sprite as PixiSprite, Texture, WebGLRenderer } from 'pixi.js';
import { step } from '../../src/engine/frame';
import { Node } from '../../src/engine/tree/node';
import { scenes } from '../../src/engine/tree/scenes';
import { Sprite } from '../../src/engine/widgets/Sprite';
import { median } from './median';
import { drawPicture, drawSquare, openScreen } from './screen';

const TURNS = 20;
const FRAMES_A_TURN = 50;

interface Movable {
  x: number;
  y: number;
  angle: number;
}

type Frame = () => void;

/** Milliseconds of work for a frame of moving pictures: through the layer, and with PixiJS alone. */
export async function measurePictures(count: number): Promise<{ layer: number; plain: number }> {
  const layer = { frame: await movingNodes(count), times: [] as number[] };
  const plain = { frame: await movingSprites(count), times: [] as number[] };
  // In turns, so that whatever slows the machine down slows both down.
  for (let turn = 0; turn < TURNS; turn += 1) {
    for (const { frame, times } of [layer, plain]) times.push(await averageTime(frame));
  }
  return { layer: median(layer.times), plain: median(plain.times) };
}

async function averageTime(frame: Frame): Promise<number> {
  let time = 0;
  for (let count = 0; count < FRAMES_A_TURN; count += 1) {
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    frame();
    time += performance.now() - start;
  }
  return time / FRAMES_A_TURN;
}

async function movingNodes(count: number): Promise<Frame> {
  await openScreen();
  const picture = drawPicture();
  const layer = new Node();
  scenes.running.add(layer);
  const nodes = Array.from({ length: count }, () => {
    const node = new Node();
    node.attach(Sprite, { picture });
    layer.add(node);
    return node;
  });
  return () => {
    move(nodes);
    step(1 / 60);
  };
}

async function movingSprites(count: number): Promise<Frame> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 480, height: 320, skipExtensionImports: true });
  document.body.append(renderer.canvas);
  const texture = new Texture({ source: new ImageSource({ resource: drawSquare() }) });
  const sprites = Array.from({ length: count }, () => new PixiSprite({ texture, anchor: 0.5 }));
  const layer = new Container({ children: sprites });
  const stage = new Container({ children: [layer] });
  return () => {
    move(sprites);
    renderer.render(stage);
  };
}

let turn = 0;

function move(things: readonly Movable[]): void {
  turn += 1;
  things.forEach((thing, index) => {
    thing.x = 240 + 200 * Math.sin(index + turn / 50);
    thing.y = 160 + 140 * Math.cos(index * 2 + turn / 50);
    thing.angle = index + turn;
  });
}
