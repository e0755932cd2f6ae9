import { dragonBones, spines } from '../../skeleton/skeletons';
import type { Drawing } from '../drawing';
import type { Painter } from '../painter';
import { sketchPainter } from './Sketch';
import { spritePainter } from './Sprite';
import { textPainter } from './TextDrawing';
import { tileMapPainter } from './TileMap';

const painters: Painter<Drawing>[] = [spritePainter, textPainter, tileMapPainter, sketchPainter];
const known = new Map<unknown, Painter<Drawing> | null>();

/** The painter for a component; null where there is none. */
export function painterOf(drawing: Drawing): Painter<Drawing> | null {
  const type = drawing.constructor;
  let painter = known.get(type);
  if (painter === undefined) {
    painter = painters.find((one) => drawing instanceof one.type) ?? null;
    known.set(type, painter);
  }
  return painter;
}

function add(painter: Painter<Drawing>): void {
  if (painters.includes(painter)) return;
  painters.push(painter);
  known.clear();
}

// Their libraries are large, and come with the first skeleton.
spines.loadPainter = async () => add((await import('./Spine')).spinePainter);
dragonBones.loadPainter = async () => add((await import('./DragonBones')).dragonBonesPainter);
