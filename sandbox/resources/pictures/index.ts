import { svg } from '../drawing';
import type { ResourceSource } from '../source';
import { cardPictures } from './cards';
import { creaturePictures } from './creatures';
import { itemPictures } from './items';
import { kit } from './kit';
import { logo } from './logo';
import { menuPictures } from './menu';
import type { Pictures } from './picture';
import { sceneryPictures } from './scenery';
import { signPictures } from './signs';
import { skillPictures } from './skills';
import { townPictures } from './town';

let all: Pictures | undefined;

function everyPicture(): Pictures {
  all ??= {
    ...Object.fromEntries(Object.entries(kit).map(([name, one]) => [`ui/${name}`, one])),
    'ui/logo': logo,
    ...itemPictures(),
    ...creaturePictures(),
    ...cardPictures(),
    ...skillPictures(),
    ...sceneryPictures(),
    ...signPictures(),
    ...townPictures(),
    ...menuPictures(),
  };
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
