import type { ResourceSource } from '../source';
import type { MapFile } from './drawn-map';

/** The files of this folder. Those that export `maps` add theirs, by their resource paths. */
const files = import.meta.glob<{ maps?(): Record<string, () => MapFile> }>('./*.ts', { eager: true });

let all: Record<string, () => MapFile> | undefined;

function everyMap(): Record<string, () => MapFile> {
  all ??= Object.assign({}, ...Object.values(files).map((file) => file.maps?.())) as typeof all;
  return all ?? {};
}

/** Tile maps of the local world, as the Tiled editor exports them. */
export const maps: ResourceSource = {
  index() {
    return Object.fromEntries(
      Object.keys(everyMap()).map((path) => [path, { kind: 'json', file: `${path}.json` }]),
    );
  },
  file(name) {
    const path = name.replace(/\.json$/, '');
    const draw = Object.hasOwn(everyMap(), path) && path !== name ? everyMap()[path] : undefined;
    return draw ? { type: 'application/json', body: JSON.stringify(draw()) } : null;
  },
};
