import type { DragonBones } from '#engine';

/** Lets little stars twinkle over what is precious, or takes them away. */
export function sparkle(stars: DragonBones, isPrecious: boolean): void {
  stars.node.active = isPrecious;
  if (!isPrecious) return;
  stars.path = 'allBones/wupinTX2/wupinTX2';
  stars.play('wupinxingmu1', { loop: true });
}
