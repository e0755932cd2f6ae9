/**
 * Adds arena to the scene names, as a key apart from NewArena.
 */
declare module '#engine' {
  interface Scenes {
    arena: 'to come';
  }
}

export {};
