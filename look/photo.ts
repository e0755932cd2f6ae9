/**
 * The page that `npm run look` opens. Drawing takes nearly all of the time where there is no graphics card, so the game
 * runs without it, as fast as it can, until the picture is to be taken.
 */

import { scenes } from '#engine';
import { CommonData } from '../src/core/CommonData';
import { KovData } from '../src/core/KovData';
import { Scut } from '../src/core/net/Scut';
import { bringLetters } from '../src/engine/browser/letters';
import { pageHost } from '../src/engine/browser/page-host';
import { step } from '../src/engine/frame';
import { logTo } from '../src/engine/log';
import { isBusy } from '../src/engine/platform/busy';
import { fitRenderer, openRenderer } from '../src/engine/render/renderer';
import { fitScreen } from '../src/engine/screen';
import { touchEnd, touchStart } from '../src/engine/touch/fingers';
import { nodesUnder } from '../src/engine/touch/hits';
import { startGame } from '../src/start';
import { findShown, touchPoint } from '../test/eyes';
import { logIn, open } from './open';
import type { View } from './view';

const FRAME = 1 / 30;
const LONGEST_WAIT = 30;

let time = Date.now();
let isDrawing = false;

/** Lets the game run for so many seconds of its own time. */
async function play(seconds: number): Promise<void> {
  await settle();
  for (let left = seconds; left > 1e-9; left -= FRAME) {
    time += FRAME * 1000;
    step(FRAME);
    await settle();
  }
}

/** Until no file, module or reply is on its way. */
async function settle(): Promise<void> {
  do await new Promise((resolve) => setTimeout(resolve));
  while (isBusy());
}

async function during<T>(work: Promise<T>): Promise<T> {
  let isDone = false;
  const done = (): void => {
    isDone = true;
  };
  work.then(done, done);
  for (let waited = 0; !isDone; waited += 0.1) {
    if (waited > LONGEST_WAIT) throw new Error('the screen does not open');
    await play(0.1);
  }
  return work;
}

const look = {
  // For code that is to run first.
  CommonData,
  KovData,
  Scut,
  scenes,
  play,
  during,

  /** Starts the game, and lets the developer in. */
  async logIn(view: View): Promise<void> {
    fitScreen(frame.clientWidth, frame.clientHeight);
    await bringLetters();
    await during(startGame({ ...pageHost(), now: () => time }));
    await during(logIn(view));
  },

  open: (view: View) => during(open(view)),

  /** Taps what has this path or reads so. */
  async tap(what: string): Promise<void> {
    const { running } = scenes;
    const { x, y } = touchPoint(findShown(running, what), (left, bottom) =>
      nodesUnder(running, left, bottom),
    );
    touchStart(1, x, y);
    await play(FRAME);
    touchEnd(1, x, y);
  },

  /** Draws the screen as it is now, in the window's present size. */
  async draw(): Promise<void> {
    if (isDrawing) fitRenderer();
    else await openRenderer(frame);
    isDrawing = true;
    await play(2 * FRAME);
  },
};
export type Look = typeof look;

logTo(console);
const frame = document.body.appendChild(document.createElement('main'));
Object.assign(globalThis, { look });
