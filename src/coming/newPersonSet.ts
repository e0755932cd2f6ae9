/**
 * Types newPersonSet in Panels; initData takes nothing and returns nothing.
 */
declare module '../core/panels' {
  interface Panels {
    newPersonSet: { initData(): void };
  }
}

export {};
