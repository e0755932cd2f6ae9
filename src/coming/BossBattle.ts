/**
 * Adds BossBattle to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    BossBattle: 'to come';
  }
}

export {};
