/**
 * Adds PokedexScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    PokedexScene: 'to come';
  }
}

export {};
