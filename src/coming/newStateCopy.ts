/**
 * Adds the scene name newStateCopy to the engine's Scenes type.
 */
declare module '#engine' {
  interface Scenes {
    newStateCopy: 'to come';
  }
}

export {};
