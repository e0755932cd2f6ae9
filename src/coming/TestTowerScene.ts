/**
 * Adds TestTowerScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    TestTowerScene: 'to come';
  }
}

export {};
