/**
 * Adds petWorkScene to the engine's Scenes type, so it is a scene and not a panel.
 */
declare module '#engine' {
  interface Scenes {
    petWorkScene: 'to come';
  }
}

export {};
