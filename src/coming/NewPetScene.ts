/**
 * Adds NewPetScene to the scene names, as a key apart from PetScene.
 */
declare module '#engine' {
  interface Scenes {
    NewPetScene: 'to come';
  }
}

export {};
