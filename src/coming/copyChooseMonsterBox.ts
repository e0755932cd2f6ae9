import type { CopyMonsterEntry } from '../core/records';

declare module '../core/panels' {
  interface Panels {
    copyChooseMonsterBox: {
      setTitle(text: string): void;
      /** Gives the chosen monster. Closing the box, where that is allowed, rejects the promise. */
      initData(
        monsters: readonly CopyMonsterEntry[],
        closable?: boolean,
      ): Promise<CopyMonsterEntry> | undefined;
    };
  }
}
