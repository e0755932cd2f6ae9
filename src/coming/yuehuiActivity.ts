/**
 * Types yuehuiActivity in Panels, started without arguments.
 */
declare module '../core/panels' {
  interface Panels {
    yuehuiActivity: { initData(): void };
  }
}

export {};
