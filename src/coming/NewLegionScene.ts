/**
 * Adds NewLegionScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    NewLegionScene: 'to come';
  }
}

export {};
