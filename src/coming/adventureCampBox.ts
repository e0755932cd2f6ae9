import type { CampGuest } from '../adventure/board/records';

declare module '../core/panels' {
  interface Panels {
    adventureCampBox: {
      initData(guests: readonly CampGuest[]): void;
      /** Hears the ids of those who were invited, as JSON. */
      set_add_func(invite: (guests: string) => void): void;
    };
  }
}
