import { clock, log, scenes } from '#engine';
import { state } from '../CommonData/state';
import { ErrorCode, type ReplyRecord } from '../records';
import { toast } from '../toast';

const SECONDS_TO_READ = 3;
const LOGIN = 1004;
const REGISTRATION = 1005;

/** What a refusal by the game or the login server means for the player's session. */
export function endSession({ ErrorCode: code, ErrorInfo, ActionId }: ReplyRecord): void {
  if (isSessionLost(code)) {
    state._isLogin = false;
    if (ActionId !== LOGIN) leaveSoon(ErrorInfo);
  } else if (code === ErrorCode.notLoggedIn && !state._isLogin) {
    if (ActionId !== LOGIN && ActionId !== REGISTRATION) leaveSoon(ErrorInfo);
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

/**
 * All requests on their way are refused when a session ends; the player leaves once. He is told why also where he has
 * asked for nothing himself.
 */
function leaveSoon(why: string): void {
  if (leaving) return;
  leaving = true;
  toast(scenes.running, why, SECONDS_TO_READ);
  clock.after(SECONDS_TO_READ, () => {
    leaving = false;
    openLogin();
  });
}
