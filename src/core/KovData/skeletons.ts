import { loadSkeleton, type Spine } from '#engine';
import { tables } from '../tables/tables';
import { logged, never, Unneeded } from './promises';

// Skeletons take their data by its path at once, and play when it is there; so the newest one asked for wins.

/** Shows a player's own figure from the front, or from its side. */
export function _set_player_model(
  player: { AdvenId: number },
  skeleton: Spine,
  side = 0,
  track = 0,
  animation = 'idle',
  loop = true,
): void {
  const row = tables.playerModelData[player.AdvenId] ?? tables.playerModelData[1];
  if (row) _set_loader_spineBone(skeleton, side === 0 ? row.front : row.flank, animation, loop, track);
}

export function _set_loader_monsterSpine(
  skeleton: Spine | null,
  monsterId: number,
  animation: string,
  loop: boolean,
  track = 0,
): Promise<void> {
  const monster = tables.MonsterData[monsterId];
  if (!monster) return logged(Promise.reject(new Error(`there is no monster ${monsterId}`)));
  return _set_loader_monsterSpine_boneid(skeleton, monster.boneid, animation, loop, track);
}

export function _set_loader_monsterSpine_boneid(
  skeleton: Spine | null,
  boneId: number | undefined,
  animation: string,
  loop: boolean,
  track = 0,
): Promise<void> {
  if (!skeleton) return logged(Promise.reject(new Error('组件未找到')));
  return _set_loader_spineBone(skeleton, `Spine/${boneId}/${boneId}`, animation, loop, track);
}

/** Settles when the skeleton is there. One that is missing leaves what was shown before. */
export function _set_loader_spineBone(
  skeleton: Spine,
  path: string,
  animation: string,
  loop: boolean,
  track = 0,
): Promise<void> {
  return logged(showSpine(skeleton, path, () => skeleton.play(animation, { loop, track })));
}

async function showSpine(skeleton: Spine, path: string, play: () => void): Promise<void> {
  const loading = loadSkeleton(path);
  skeleton.path = path;
  play();
  await loading;
  if (!skeleton.exists) throw new Unneeded('骨骼已经销毁');
  if (skeleton.path !== path) await never();
}

export function _set_loader_building(skeleton: Spine, type: BuildingType, level: number): Promise<void> {
  return _set_loader_spineBone(skeleton, getFileName(type, level), 'animation', true);
}

/** The number of a building of the town, or the name of its government. */
type BuildingType = number | 'zhuchengZhengfu';

const BUILDINGS = 'homeScene/Home_amphibious_scene/';

/** Those that look the same at every level. */
const PLAIN_BUILDINGS: Record<BuildingType, string> = {
  2: 'LXtuteng',
  3: 'LXchengmen',
  5: 'LXmofa',
  6: 'LXfeixing',
  9: 'LXdanlu',
  19: 'timedoor/timedoor',
  zhuchengZhengfu: 'zhuchengZhengfu',
};

/** Where the skeleton of a building lies. Most look grander from level 10 on, and again from level 20. */
export function getFileName(type: BuildingType, level: number): string {
  const plain = PLAIN_BUILDINGS[type];
  if (plain) return BUILDINGS + plain;
  const tier = level < 10 ? 1 : level < 20 ? 2 : 3;
  const name = `${type}0${tier}`;
  return `${BUILDINGS}${name}/${name}`;
}
