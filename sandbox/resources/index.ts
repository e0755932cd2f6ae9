import { gzipSync } from 'node:zlib';
import type { ResourceIndex } from '../../src/engine/resources/resource-index';
import { tables } from '../tables';
import { maps } from './maps';
import { pictures } from './pictures';
import { skeletons } from './skeletons';
import { sounds } from './sounds';
import type { ResourceFile, ResourceSource } from './source';

const sources: readonly ResourceSource[] = [pictures, sounds, skeletons, tables, maps];

let joined: ResourceIndex | undefined;
const made = new Map<string, ResourceFile>();

/** All resources of the local world. */
export const resources: ResourceSource = {
  index() {
    joined ??= Object.assign({}, ...sources.map((source) => source.index()));
    return joined ?? {};
  },
  file(name) {
    const known = made.get(name);
    if (known) return known;
    const file = make(name);
    if (file) made.set(name, file);
    return file;
  },
};

function make(name: string): ResourceFile | null {
  if (name === 'index.json') return { type: 'application/json', body: JSON.stringify(resources.index()) };
  for (const source of sources) {
    const file = source.file(name);
    if (file) return file;
  }
  return name.endsWith('.gz') ? packed(name.replace(/gz$/, 'json')) : null;
}

/** The phone app asks for its JSON files like this. */
function packed(name: string): ResourceFile | null {
  const file = resources.file(name);
  return file && { type: 'application/gzip', body: gzipSync(file.body) };
}
