import { advanceMotion } from './motion/motion';
import { advanceClock } from './time/clock';
import { runTimers } from './time/timers';
import { finishLeaving, runStarts, runUpdates } from './tree/life';
import { switchScene } from './tree/scenes';
import { arrangeAll } from './widgets/Arrange';

type FrameTask = (seconds: number) => void;

const lastTasks: FrameTask[] = [];

/** Adds what closes every frame, when everything has its place: drawing. */
export function atFrameEnd(task: FrameTask): void {
  lastTasks.push(task);
}

/** One frame of the game. Everything that happens by itself happens here, in this order. */
export function step(seconds: number): void {
  // What came since the last frame has its place before anything asks for it.
  arrangeAll();
  advanceClock(seconds);
  switchScene();
  runStarts();
  runTimers(seconds);
  advanceMotion(seconds);
  runUpdates(seconds);
  runStarts();
  finishLeaving();
  arrangeAll();
  for (const task of lastTasks) task(seconds);
}
