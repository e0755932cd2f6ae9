/**
 * Types testBuidingData in Panels: two of its layers open for a building and level, two without
 * arguments.
 */
declare module '../core/panels' {
  interface Panels {
    testBuidingData: {
      openCityInfo(building: number, level: number): void;
      openUpgradeLayer(building: number, level: number): void;
      openUpSpeedLayer(): void;
      openUpSpeedKejiLayer(): void;
    };
  }
}

export {};
