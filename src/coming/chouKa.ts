/**
 * Types the panel chouKa, whose `initData` takes nothing.
 */
declare module '../core/panels' {
  interface Panels {
    chouKa: { initData(): void };
  }
}

export {};
