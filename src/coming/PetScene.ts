/**
 * Adds PetScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    PetScene: 'to come';
  }
}

export {};
