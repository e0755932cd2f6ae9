/**
 * Adds TechCenter to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    TechCenter: 'to come';
  }
}

export {};
