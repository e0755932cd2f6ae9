/**
 * Adds NewGoodFirends to the scene names; the spelling is part of the key.
 */
declare module '#engine' {
  interface Scenes {
    NewGoodFirends: 'to come';
  }
}

export {};
