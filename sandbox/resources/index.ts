import { gzipSync } from 'node:zlib';
import type { ResourceIndex } from '../../src/engine/resources/resource-index';
import { tables } from '../tables';
import { pictures } from './pictures';
import { skeletons } from './skeletons';
import { sounds } from './sounds';
import type { ResourceFile, ResourceSource } from './source';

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
    return name.endsWith('.gz') ? packed(name.replace(/gz$/, 'json')) : null;
  },
};

/** The phone app asks for its JSON files like this. */
function packed(name: string): ResourceFile | null {
  const file = resources.file(name);
  return file && { type: 'application/gzip', body: gzipSync(file.body) };
}
