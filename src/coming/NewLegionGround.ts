/**
 * Adds NewLegionGround to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    NewLegionGround: 'to come';
  }
}

export {};
