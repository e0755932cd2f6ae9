/**
 * Types the panel SignInforTheMonth, whose `initData` takes nothing.
 */
declare module '../core/panels' {
  interface Panels {
    SignInforTheMonth: { initData(): void };
  }
}

export {};
