/**
 * Types the panel achieveScene, which is started with `open` instead of `initData`.
 */
declare module '../core/panels' {
  interface Panels {
    achieveScene: { open(): void };
  }
}

export {};
