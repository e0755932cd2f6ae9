/*
 * Types newCopySucBox: open takes a ClearReply and returns a promise, while setCallBack takes the
 * function named closed.
 */
import type { ClearReply } from '../adventure/board/records';

declare module '../core/panels' {
  interface Panels {
    newCopySucBox: {
      setCallBack(closed: () => void): void;
      open(reply: ClearReply): Promise<void>;
    };
  }
}
