import { fileURLToPath } from 'node:url';
import type { Plugin, Rolldown } from 'vite';

const source = fileURLToPath(new URL('./src/', import.meta.url)).replaceAll('\\', '/');
const IMPORT = /\bimport\(('[^']+')\)/g;

/** Stands in the program for the files of a part, until those have their names. */
const filesOf = (id: string): string => `files of <${id}>`;
const FILES = new RegExp(filesOf('([^>]+)'), 'g');

/** Has the page get each part of the program before the browser imports it: see `fetchParts`. */
export const partsFirst: Plugin = {
  name: 'parts-first',
  apply: 'build',
  enforce: 'pre',
  async transform(code, importer) {
    const parts = importer.startsWith(source) ? [...code.matchAll(IMPORT)] : [];
    if (parts.length === 0) return null;
    let changed = `import { fetchParts } from '${source}engine/browser/fetch-parts.ts';\n${code}`;
    for (const [load, part] of parts) {
      const id = (await this.resolve(part!.slice(1, -1), importer))?.id ?? '';
      changed = changed.replace(load, () => `fetchParts('${filesOf(id)}').then(() => import(${part}))`);
    }
    return { code: changed, map: null };
  },
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
      for (const chunk of chunks) chunk.code = chunk.code.replace(FILES, (_, id) => listFiles(id, chunks));
    },
  },
};

/** What a part stands on, itself included, and does not come with the page. */
function listFiles(id: string, chunks: Rolldown.OutputChunk[]): string {
  const page = withImports(
    chunks.filter(({ isEntry }) => isEntry),
    chunks,
  );
  const own = withImports(
    chunks.filter(({ facadeModuleId }) => facadeModuleId === id),
    chunks,
  );
  return [...own].filter((file) => !page.has(file)).join();
}

function withImports(some: Rolldown.OutputChunk[], chunks: Rolldown.OutputChunk[]): Set<string> {
  const files = new Set(some.map(({ fileName }) => fileName));
  // It grows on the way.
  for (const file of files) {
    for (const next of chunks.find(({ fileName }) => fileName === file)?.imports ?? []) files.add(next);
  }
  return files;
}
