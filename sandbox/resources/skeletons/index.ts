import type { ResourceIndex } from '../../../src/engine/resources/resource-index';
import { monsters } from '../../monsters';
import { playerModelData } from '../../tables/playerModelData';
import type { ResourceFile, ResourceSource } from '../source';
import { adventurerFigure } from './adventurer';
import { buildings } from './building';
import { captionsFigure } from './captions';
import { doorFigure } from './door';
import { dragonBonesAtlas, dragonBonesSkeleton } from './dragon-bones';
import { effectFigures, levelUpFigures } from './effects';
import { evolutionFigures } from './evolution';
import { logoFigure } from './logo';
import { figureOf } from './monster';
import { drawPage, layOut, type Page } from './page';
import type { Figure } from './rig';
import { sparkleFigure } from './sparkle';
import { spineAtlas, spineSkeleton } from './spine';
import { storyFigures } from './story';
import { walkerFigure } from './walker';

interface Skeleton {
  kind: 'spine' | 'dragonbones';
  figure: Figure;
  page: Page;
}

let all: Map<string, Skeleton> | undefined;

/** Every skeleton by its resource path. */
function everySkeleton(): Map<string, Skeleton> {
  if (all) return all;
  const found = new Map<string, Skeleton>();
  const add = (kind: Skeleton['kind'], path: string, figure: Figure) =>
    found.set(path, { kind, figure, page: layOut(figure) });
  for (const monster of monsters.values()) {
    add('spine', `Spine/${monster.boneid}/${monster.boneid}`, figureOf(monster));
  }
  add('dragonbones', 'logo/logo', logoFigure());
  add('dragonbones', 'Copy/zhuangchang/zhuangchang', walkerFigure());
  add('dragonbones', 'BattleEffect/BattleText/BattleText', captionsFigure());
  add('dragonbones', 'Copy/door/door', doorFigure());
  add('dragonbones', 'allBones/wupinTX2/wupinTX2', sparkleFigure());
  for (const [id, row] of Object.entries(playerModelData())) {
    add('spine', row.front, adventurerFigure(Number(id), 'front'));
    add('spine', row.flank, adventurerFigure(Number(id), 'side'));
  }
  for (const figures of [buildings(), effectFigures(), evolutionFigures(), storyFigures()]) {
    for (const [path, figure] of figures) add('spine', path, figure);
  }
  for (const [path, figure] of levelUpFigures()) add('dragonbones', path, figure);
  all = found;
  return found;
}

/** The three files of a skeleton, by what they add to its path. */
const files: Record<string, (path: string, skeleton: Skeleton) => ResourceFile> = {
  '.json': (path, { kind, figure }) => ({
    type: 'application/json',
    body: kind === 'spine' ? spineSkeleton(figure) : dragonBonesSkeleton(figure, lastName(path)),
  }),
  '.atlas': (path, { kind, page, figure }) => {
    const picture = `${lastName(path)}_page.svg`;
    return kind === 'spine'
      ? { type: 'text/plain', body: spineAtlas(page, picture) }
      : { type: 'application/json', body: dragonBonesAtlas(page, figure, lastName(path), picture) };
  },
  '_page.svg': (_path, { figure, page }) => ({
    type: 'image/svg+xml',
    body: drawPage(page, figure),
  }),
};

function lastName(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** Skeletons of the local world, written when asked for. The page of each one is a picture beside it. */
export const skeletons: ResourceSource = {
  index() {
    const index: ResourceIndex = {};
    for (const [path, { kind, page }] of everySkeleton()) {
      const picture = `${path}_page`;
      index[path] = { kind, file: `${path}.json`, atlas: `${path}.atlas`, picture };
      index[picture] = { kind: 'picture', file: `${picture}.svg`, width: page.width, height: page.height };
    }
    return index;
  },
  file(name) {
    for (const [ending, write] of Object.entries(files)) {
      if (!name.endsWith(ending)) continue;
      const path = name.slice(0, -ending.length);
      const skeleton = everySkeleton().get(path);
      if (skeleton) return write(path, skeleton);
    }
    return null;
  },
};
