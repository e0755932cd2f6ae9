/**
 * Types missionScene in Panels, started by open without arguments rather than by initData.
 */
declare module '../core/panels' {
  interface Panels {
    missionScene: { open(): void };
  }
}

export {};
