import type { Spine, Sprite } from '#engine';
import { KovData } from '../../core/KovData';
import type { HeadRecord } from '../../core/KovData/pictures';
import { tables } from '../../core/tables/tables';

// What is refilled shows nothing until its own picture is there, never that of its last record.

export function showPicture(sprite: Sprite, path: string | undefined): void {
  sprite.picture = null;
  if (path) KovData._set_loader_photo(sprite, path);
}

export function showHead(sprite: Sprite, player: HeadRecord): void {
  sprite.picture = null;
  KovData._set_header_photo(sprite, player);
}

export function showFigure(bone: Spine, monsterId: number, loop = true): void {
  bone.path = '';
  if (tables.MonsterData[monsterId]) KovData._set_loader_monsterSpine(bone, monsterId, 'wait', loop);
}
