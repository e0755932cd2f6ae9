/**
 * Adds Copy to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    Copy: 'to come';
  }
}

export {};
