declare module '../core/panels' {
  interface Panels {
    /** Gives how many suns the player has caught. */
    sunCollect: { initData(factor: number): Promise<number> };
  }
}

export {};
