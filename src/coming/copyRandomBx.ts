declare module '../core/panels' {
  interface Panels {
    /** Three chests, of which the player opens one. */
    copyRandomBx: { initData(): Promise<string> };
  }
}

export {};
