import type { DragonBones } from '#engine';
import { Rarity } from '../../core/tables/rows';

/** Lets light burst out behind a rare monster; others stand in the dark. */
export function showGlow(glow: DragonBones, rarity: number): void {
  glow.node.active = rarity >= Rarity.sr;
  if (glow.node.active) glow.play(rarity === Rarity.ssr ? 'baozhatexiao' : 'guaiwubeijing', { loop: true });
}
