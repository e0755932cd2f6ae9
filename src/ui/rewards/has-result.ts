import { type Component, scenes } from '#engine';
import { LevelUpBox } from './LevelUpBox';
import { newCopyTipsBox } from './newCopyTipsBox';

/** Whether a box shows that tells a result. */
export function hasResult(): boolean {
  return showsAny(newCopyTipsBox, LevelUpBox);
}

/** Whether the running scene shows any component of these kinds. */
export function showsAny(...kinds: (abstract new () => Component)[]): boolean {
  return kinds.some((kind) => scenes.running.getAllBelow(kind).some(({ node }) => node.shown));
}
