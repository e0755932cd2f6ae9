/**
 * Types the panel exchangeMoneyNode, whose `initData` takes nothing.
 */
declare module '../core/panels' {
  interface Panels {
    exchangeMoneyNode: { initData(): void };
  }
}

export {};
