/**
 * Types sanItem in Panels, started without arguments.
 */
declare module '../core/panels' {
  interface Panels {
    sanItem: { initData(): void };
  }
}

export {};
