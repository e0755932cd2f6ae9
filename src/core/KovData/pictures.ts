import { log, type Picture, resources, type Sprite } from '#engine';
import { logged, never } from './promises';

/** Whose head picture a player is known by: an address on the web, or the number of one of the game's own. */
export interface HeadRecord {
  HeadPic?: string | null;
  HeadId?: number;
}

type WhenLoaded = (picture: Picture) => void;

/**
 * Shows a picture. The sprite takes it at once, with its size, so a late one never replaces a newer one. Settles
 * when it is seen; a picture that is missing leaves the sprite as it was.
 */
export function _set_loader_photo(sprite: Sprite, path: string, done?: WhenLoaded): Promise<Picture> {
  return logged(showPicture(sprite, path, done));
}

async function showPicture(sprite: Sprite, path: string, done?: WhenLoaded): Promise<Picture> {
  if (resources.has(path)) sprite.image = path;
  const picture = await resources.loadPicture(path).catch((cause: unknown) => {
    throw new Error(`没找到图片名称为${path}`, { cause });
  });
  if (!sprite.exists || sprite.picture !== picture) return never();
  done?.(picture);
  return picture;
}

/** The record whose head each sprite is to show: one that comes late from the web is not for the next player. */
const wanted = new WeakMap<Sprite, HeadRecord>();

export function _set_header_photo(sprite: Sprite, record: HeadRecord): void {
  wanted.set(sprite, record);
  const show = (picture: Picture): void => {
    if (sprite.exists && wanted.get(sprite) === record) sprite.picture = picture;
  };
  if (record.HeadPic) loadPicFromNet(record, show);
  else loadPicFromLocal(record, show);
}

/** Without its own picture the player is shown with the one of the game. */
export function loadPicFromNet(record: HeadRecord, done: WhenLoaded): void {
  resources.loadWebPicture(record.HeadPic ?? '').then(done, () => loadPicFromLocal(record, done));
}

export function loadPicFromLocal({ HeadId = 0 }: HeadRecord, done: WhenLoaded): void {
  if (HeadId === 0) return;
  const path = HeadId > 99 ? `head/monster_head${HeadId}` : `enemyWIXINhead/${HeadId}`;
  resources.loadPicture(path).then(done, (error) => log.info(error));
}
