import type { Component } from '#engine';
import { get_server_CurTime, nextDay, TOLERANCE } from '../CommonData/time';
import { Scut } from '../net/Scut';
import { OneAtATime } from './OneAtATime';
import { Patience } from './Patience';

/** Seconds over which the players of a server spread their questions. */
const SPREAD = 20;

/**
 * Lets a page ask how things stand when the server's day begins: tries and gifts come back then, and prices fall. It asks
 * soon, and again when the server's clock, too, must have got there. `ask` tells whether the page knows more by then;
 * otherwise it asks again after growing pauses. A page that was hidden asks when it shows again.
 */
export function onNewDay(page: Component, ask: () => Promise<boolean>): void {
  const delay = 1 + (Scut.Params.getUserId() % SPREAD);
  const nextMoment = (): number => {
    const moments = [delay, delay + TOLERANCE].map((late) => nextDay(get_server_CurTime() - late) + late);
    return Math.min(...moments);
  };
  const asking = new OneAtATime();
  let patience = new Patience();
  let moment = nextMoment();
  page.every(1, () => {
    // The clock may have been put right.
    moment = Math.min(moment, nextMoment());
    if (asking.isBusy || !patience.isOver(moment)) return;
    asking.run(async () => {
      if (!(await ask())) return;
      patience = new Patience();
      moment = nextMoment();
    });
  });
}
