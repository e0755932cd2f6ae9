// Despite its name, it spares PixiJS making code from text, which servers may forbid to pages.
import 'pixi.js/unsafe-eval';
import { Container, Rectangle, WebGLRenderer } from 'pixi.js';
import { atFrameEnd } from '../frame';
import type { PictureSource } from '../host';
import { log } from '../log';
import { fitScreen, screen } from '../screen';
import { clock, frameNumber } from '../time/clock';
import { Change, watchChanges } from '../tree/changes';
import type { Node } from '../tree/node';
import { atSceneEnd, scenes } from '../tree/scenes';
import { pixelsPerUnit, setPixelsPerUnit } from './density';
import { dropViews, followTree } from './mirror';
import { viewCount, viewOf } from './node-view';
import { dropTextures, sweepTextures, textureCount } from './textures';

const SECONDS_TO_NEXT_TRY = 1;
const MILLISECONDS_TO_FADE = 150;

/** One life of the picture: it ends with its graphics context, which phones take away at any time. */
interface Stage {
  renderer: WebGLRenderer;
  world: Container;
}

let frame: HTMLElement;
let stage: Stage | null = null;
let stale = true;
/** The frame of the last fade: all that goes in the same one is in its picture already. */
let lastFade = 0;

/** Draws the running scene into an element of the page, at the end of every frame from now on. */
export async function openRenderer(element: HTMLElement): Promise<void> {
  frame = element;
  watchChanges(true);
  fitRenderer();
  atFrameEnd(draw);
  atSceneEnd(fadeOut);
  await openStage();
}

/** The element has another size now, or the screen another density. */
export function fitRenderer(): void {
  const { clientWidth, clientHeight } = frame;
  // Apps and other pages may keep the game folded up while it loads. Nothing would find its place again afterwards.
  if (clientWidth === 0 || clientHeight === 0) return;
  const scale = fitScreen(clientWidth, clientHeight);
  const density = scale * devicePixelRatio;
  // Texts are drawn for one density.
  if (density !== pixelsPerUnit()) dropViews();
  setPixelsPerUnit(density);
  if (stage) fitStage(stage);
}

function fitStage({ renderer, world }: Stage): void {
  const { clientWidth, clientHeight } = frame;
  renderer.resize(clientWidth, clientHeight, devicePixelRatio);
  // When the player enlarges the page, the number of pixels stays, and PixiJS would leave this as it was.
  const { canvas } = renderer;
  canvas.style.width = `${canvas.width / devicePixelRatio}px`;
  canvas.style.height = `${canvas.height / devicePixelRatio}px`;
  world.scale = clientWidth / screen.width;
  world.y = clientHeight;
  stale = true;
}

async function openStage(isNextTry = false): Promise<void> {
  const canvas = document.createElement('canvas');
  const renderer = new WebGLRenderer();
  try {
    const context = openContext(canvas);
    await renderer.init({ canvas, context, skipExtensionImports: true });
  } catch (error) {
    if (!isNextTry) log.error('the screen cannot be drawn on', error);
    clock.after(SECONDS_TO_NEXT_TRY, () => openStage(true));
    return;
  }
  canvas.addEventListener('webglcontextlost', () => {
    if (stage?.renderer === renderer) reopenStage(stage);
  });
  stage = { renderer, world: new Container() };
  // The screen's density may have changed in the meantime.
  fitRenderer();
}

/** Null where the device knows only the older kind, which PixiJS then opens itself. */
function openContext(canvas: HTMLCanvasElement): WebGL2RenderingContext | null {
  const context = canvas.getContext('webgl2', { alpha: false, antialias: false, stencil: true });
  // Phones in the background give such ones, and PixiJS would never come to an end with one.
  if (context?.isContextLost()) throw new Error('the new graphics context is lost already');
  return context;
}

/** Nothing of the old picture is used again, so that nothing depends on what the loss has left. */
function reopenStage({ renderer }: Stage): void {
  stage = null;
  dropViews();
  dropTextures();
  renderer.destroy({ removeView: true, releaseGlobalResources: true });
  void openStage();
}

function draw(seconds: number): void {
  // Until there is something to see, the page shows.
  if (!stage || scenes.running.children.length === 0) return;
  const { renderer, world } = stage;
  // A window that goes to a screen of another density may keep its size, and then nothing tells of the new one.
  if (renderer.resolution !== devicePixelRatio) fitRenderer();
  if (!renderer.canvas.isConnected) frame.append(renderer.canvas);
  const changed = followTree(world, scenes.running);
  const swept = sweepTextures(seconds);
  if (swept && world.renderGroup) world.renderGroup.structureDidChange = true;
  // A picture that stands still costs nothing.
  if (!changed && !stale) return;
  stale = false;
  renderer.render(world);
}

/** What the screen shows, as a square picture that begins in the lower left corner, in the PNG format. */
export async function photograph(side: number, scale: number): Promise<Uint8Array | null> {
  if (!stage) return null;
  const { renderer, world } = stage;
  const picture = new OffscreenCanvas(side, side);
  const height = screen.height * scale;
  // The graphics card forgets what it has drawn when the page goes on.
  renderer.render(world);
  picture.getContext('2d')?.drawImage(renderer.canvas, 0, side - height, screen.width * scale, height);
  const file = await picture.convertToBlob();
  return new Uint8Array(await file.arrayBuffer());
}

/** What a node shows now, with all below it, in the node's rectangle. */
export function capture(node: Node): PictureSource | null {
  if (!stage) return null;
  const { renderer, world } = stage;
  if (followTree(world, scenes.running)) stale = true;
  const container = viewOf(node)?.container;
  if (!container) return null;
  const { x, y, width, height } = node.rect;
  const frame = new Rectangle(x, -y - height, width, height);
  const canvas = renderer.extract.canvas({ target: container, frame, resolution: pixelsPerUnit() });
  container.disableRenderGroup();
  return canvas as HTMLCanvasElement;
}

/**
 * What the screen shows, with a node that has just been hidden, fades over what comes next. The page sees to that,
 * so that it is smooth also while a new scene is built.
 */
export function fadeOut(hidden: Node): void {
  if (!stage?.renderer.canvas.isConnected || lastFade === frameNumber()) return;
  lastFade = frameNumber();
  const { renderer, world } = stage;
  try {
    if (followTree(world, scenes.running)) stale = true;
    const view = viewOf(hidden);
    if (view) view.container.visible = true;
    renderer.render(world);
    view?.update(Change.look);
    layOver(renderer.canvas);
  } catch (error) {
    // Nobody has to stay where he is for that.
    log.error('the last picture cannot be drawn', error);
  }
}

function layOver(drawn: HTMLCanvasElement): void {
  const picture = document.createElement('canvas');
  Object.assign(picture, { width: drawn.width, height: drawn.height });
  Object.assign(picture.style, { position: 'absolute', inset: '0', width: '100%', height: '100%' });
  picture.getContext('2d')?.drawImage(drawn, 0, 0);
  frame.append(picture);
  picture.animate({ opacity: [1, 0] }, MILLISECONDS_TO_FADE).onfinish = () => {
    picture.remove();
    // Some phones let go of its memory only then.
    picture.width = 0;
  };
}

/** What the picture holds at the moment. */
export function rendererStats(): { views: number; textures: number } {
  return { views: viewCount(), textures: textureCount() };
}
