/**
 * Adds the scene name newCopy to the engine's Scenes type, with the literal 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    newCopy: 'to come';
  }
}

export {};
