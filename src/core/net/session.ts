import { clock, log, scenes } from '#engine';
import { state } from '../CommonData/state';
import { ErrorCode, type ReplyRecord } from '../records';

const SECONDS_TO_READ = 3;
const LOGIN = 1004;
const REGISTRATION = 1005;

/** What a refusal by the game or the login server means for the player's session. */
export function endSession({ ErrorCode: code, ActionId }: ReplyRecord): void {
  if (isSessionLost(code)) {
    state._isLogin = false;
    if (ActionId !== LOGIN) leaveSoon();
  } else if (code === ErrorCode.notLoggedIn && !state._isLogin) {
    if (ActionId !== LOGIN && ActionId !== REGISTRATION) leaveSoon();
  }
}

export function isSessionLost(code: number): boolean {
  return code === ErrorCode.sessionLost || code === ErrorCode.loggedInElsewhere;
}

/** Goes back to the very first scene. */
export function openLogin(): void {
  scenes.load('Login').catch((error) => log.error('scene Login cannot be opened', error));
}

let leaving = false;

/** All requests on their way are refused when a session ends; the player leaves once. */
function leaveSoon(): void {
  if (leaving) return;
  leaving = true;
  clock.after(SECONDS_TO_READ, () => {
    leaving = false;
    openLogin();
  });
}
