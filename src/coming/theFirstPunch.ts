/**
 * Types theFirstPunch in Panels, started without arguments.
 */
declare module '../core/panels' {
  interface Panels {
    theFirstPunch: { initData(): void };
  }
}

export {};
