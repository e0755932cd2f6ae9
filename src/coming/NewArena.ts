/**
 * Adds NewArena to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    NewArena: 'to come';
  }
}

export {};
