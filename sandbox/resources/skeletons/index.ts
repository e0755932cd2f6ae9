import type { ResourceIndex } from '../../../src/engine/resources/resource-index';
import type { ResourceFile, ResourceSource } from '../source';
import { dragonBonesAtlas, dragonBonesSkeleton } from './dragon-bones';
import { drawPage, layOut, type Page } from './page';
import type { Figure } from './rig';
import { spineAtlas, spineSkeleton } from './spine';

/** What a file of this folder, or of the one for battles, can export: its figures by their resource paths, for either format. */
interface FigureFile {
  spineFigures?(): Map<string, Figure>;
  dragonBonesFigures?(): Map<string, Figure>;
}

const figureFiles = import.meta.glob<FigureFile>(['./*.ts', './battle/*.ts', '!./*.test.ts'], {
  eager: true,
});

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
  const add = (kind: Skeleton['kind'], figures: Map<string, Figure> = new Map()) => {
    for (const [path, figure] of figures) found.set(path, { kind, figure, page: layOut(figure) });
  };
  for (const file of Object.values(figureFiles)) {
    add('spine', file.spineFigures?.());
    add('dragonbones', file.dragonBonesFigures?.());
  }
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
