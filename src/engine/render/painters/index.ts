import { DragonBones } from '../../widgets/DragonBones';
import { Spine } from '../../widgets/Spine';
import type { Drawing } from '../drawing';
import type { LatePainter, Painter } from '../painter';
import { spritePainter } from './Sprite';
import { textPainter } from './TextDrawing';

export const painters: readonly Painter<Drawing>[] = [spritePainter, textPainter];

/** Those whose libraries are too large to be loaded before they are needed. */
export const latePainters: readonly LatePainter<Drawing>[] = [
  { type: Spine, load: async () => (await import('./Spine')).spinePainter },
  { type: DragonBones, load: async () => (await import('./DragonBones')).dragonBonesPainter },
];
