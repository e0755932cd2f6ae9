/**
 * Types newPrision in Panels, with an initData that takes no arguments.
 */
declare module '../core/panels' {
  interface Panels {
    newPrision: { initData(): void };
  }
}

export {};
