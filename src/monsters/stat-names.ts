import type { TextKey } from '#engine';
import { phrase } from '../texts/phrases';

const defences: TextKey[] = ['PetScene.hp', 'PetScene.wf', 'PetScene.mf'];

/** What a monster's attack, health, and defences against physical and magic attacks are called. */
export function statNames(isPhysical: boolean): string[] {
  const attack: TextKey = isPhysical ? 'PetScene.wla' : 'PetScene.ma';
  return [attack, ...defences].map((key) => phrase(key));
}
