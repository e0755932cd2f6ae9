/**
 * Adds NewBattle, where the radar's fights lead, to the scene names.
 */
declare module '#engine' {
  interface Scenes {
    NewBattle: 'to come';
  }
}

export {};
