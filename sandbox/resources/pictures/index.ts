import { svg } from '../drawing';
import type { ResourceSource } from '../source';
import type { Pictures } from './picture';

/** The files of this folder. Those that export `pictures` add theirs, by their resource paths. */
const files = import.meta.glob<{ pictures?(): Pictures }>(['./*.ts', '!./*.test.ts'], { eager: true });

let all: Pictures | undefined;

function everyPicture(): Pictures {
  all ??= Object.assign({}, ...Object.values(files).map((file) => file.pictures?.())) as Pictures;
  return all;
}

/** Pictures of the local world, drawn when asked for: the file of a path is the path plus ".svg". */
export const pictures: ResourceSource = {
  index() {
    return Object.fromEntries(
      Object.entries(everyPicture()).map(([path, { width, height, border }]) => [
        path,
        { kind: 'picture', file: `${path}.svg`, width, height, ...(border && { border }) },
      ]),
    );
  },
  file(name) {
    const path = name.replace(/\.svg$/, '');
    const one = Object.hasOwn(everyPicture(), path) && path !== name ? everyPicture()[path] : undefined;
    return one ? { type: 'image/svg+xml', body: svg(one.width, one.height, one.draw()) } : null;
  },
};
