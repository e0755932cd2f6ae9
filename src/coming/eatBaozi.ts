declare module '../core/panels' {
  interface Panels {
    /** Gives how many times the player has tapped the bun. */
    eatBaozi: { initData(factor: number): Promise<number> };
  }
}

export {};
