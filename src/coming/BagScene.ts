/**
 * Adds BagScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    BagScene: 'to come';
  }
}

/**
 * Makes the file a module, so that the block above extends the engine's types instead of declaring
 * them anew.
 */
export {};
