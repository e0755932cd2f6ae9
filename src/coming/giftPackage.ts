/**
 * Types the panel giftPackage, whose `initData` takes nothing.
 */
declare module '../core/panels' {
  interface Panels {
    giftPackage: { initData(): void };
  }
}

export {};
