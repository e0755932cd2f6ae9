/**
 * Adds NewShopScene to the scene names, as a key apart from ShopScene.
 */
declare module '#engine' {
  interface Scenes {
    NewShopScene: 'to come';
  }
}

export {};
