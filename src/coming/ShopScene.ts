/**
 * Adds ShopScene to the engine's scene names, marked 'to come'.
 */
declare module '#engine' {
  interface Scenes {
    ShopScene: 'to come';
  }
}

export {};
