import type { ResourceIndex } from '../../src/engine/resources/resource-index';
import { tables } from '../tables';
import { pictures } from './pictures';
import { skeletons } from './skeletons';
import { sounds } from './sounds';
import type { ResourceSource } from './source';

const sources: readonly ResourceSource[] = [pictures, sounds, skeletons, tables];

let joined: ResourceIndex | undefined;

/** All resources of the local world. */
export const resources: ResourceSource = {
  index() {
    joined ??= Object.assign({}, ...sources.map((source) => source.index()));
    return joined ?? {};
  },
  file(name) {
    for (const source of sources) {
      const file = source.file(name);
      if (file) return file;
    }
    return null;
  },
};
