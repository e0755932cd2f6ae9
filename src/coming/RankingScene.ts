/**
 * Adds RankingScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    RankingScene: 'to come';
  }
}

export {};
