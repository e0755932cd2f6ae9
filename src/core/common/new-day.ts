import type { Component } from '#engine';
import { get_server_CurTime, nextDay, TOLERANCE } from '../CommonData/time';
import { Scut } from '../net/Scut';

/** Seconds over which the players of a server spread their questions. */
const SPREAD = 20;

/**
 * Lets a page ask how things stand when the server's day begins: tries and gifts come back then, and prices fall. It asks
 * soon, and again when the server's clock, too, must have got there, and a phone that has just woken has its line back. A
 * page that was hidden asks when it shows again.
 */
export function onNewDay(page: Component, ask: () => void): void {
  const delay = 1 + (Scut.Params.getUserId() % SPREAD);
  const endOfDay = (): number => nextDay(get_server_CurTime() - delay);
  let known = endOfDay();
  page.every(1, () => {
    const before = known;
    known = endOfDay();
    if (known <= before) return;
    ask();
    page.after(TOLERANCE, ask);
  });
}
