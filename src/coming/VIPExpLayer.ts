/**
 * Types the panel VIPExpLayer, which gets its three numbers in one object.
 */
declare module '../core/panels' {
  interface Panels {
    VIPExpLayer: { initData(days: { Day: number; CurExp: number; NextExp: number }): void };
  }
}

export {};
