import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin, Rolldown } from 'vite';

const source = fileURLToPath(new URL('./src/', import.meta.url)).replaceAll('\\', '/');
const FOLDER = 'folder:';
const ENGINE = `${source}engine/`;

/** Stands in the program for the files that a folder needs, until those have their names. */
const partsOf = (id: string): string => `parts of ${id};`;
const PARTS = new RegExp(partsOf(`(${FOLDER}\\w+)`), 'g');

/** What every player sees first comes with the program itself: the login, and the boxes that any scene can show. */
const FIRST = /^(login\/|core\/|ui\/loading\/)|\/(lowPromptBox|PromptBox|GuideLayer)\./;

/**
 * Players get the layouts of a folder, with the code behind them, in one file: a line with a long way to the server
 * brings that sooner than dozens of small ones. `src/layouts.ts` is made anew for it.
 */
export const wholeFolders: Plugin = {
  name: 'whole-folders',
  apply: 'build',
  enforce: 'pre',
  resolveId: (id) => (id.startsWith(FOLDER) ? id : null),
  load(id) {
    if (id === `${source}layouts.ts`) return listAll();
    return id.startsWith(FOLDER) ? listFolder(id.slice(FOLDER.length)) : null;
  },
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
      for (const chunk of chunks) chunk.code = chunk.code.replace(PARTS, (_, id) => listParts(id, chunks));
    },
  },
};

function findLayouts(): string[] {
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' });
  return files
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.(scene|prefab)\.tsx$/.test(file));
}

const folderOf = (file: string): string => file.slice(0, file.indexOf('/'));

function listAll(): string {
  const files = findLayouts();
  const first = files.filter((file) => FIRST.test(file));
  const later = files.filter((file) => !FIRST.test(file));
  const folders = [...new Set(later.map(folderOf))];
  const listOf = (folder: string): string => later.filter((file) => folderOf(file) === folder).join();
  // Each `import` brings a list of the files that it needs, so there is one for a folder.
  return `${importAll(first)}
import { fetchParts } from '${source}engine/browser/fetch-parts.ts';
export const layouts = {
${first.map((file, index) => `'./${file}': async () => layout${index},`).join('\n')}
};
const add = (files, parts, load) => {
  for (const file of files.split(',')) {
    layouts['./' + file] = async () => (await fetchParts(parts.split(',')).then(load)).default[file];
  }
};
${folders
  .map(
    (folder) =>
      `add('${listOf(folder)}', '${partsOf(FOLDER + folder)}', () => import('${FOLDER}${folder}'));`,
  )
  .join('\n')}`;
}

/** What a folder's file stands on and does not come with the page, and what the engine asks for with the first folder. */
function listParts(id: string, chunks: Rolldown.OutputChunk[]): string {
  const page = chunks.filter(({ isEntry }) => isEntry);
  const own = chunks.filter(
    ({ facadeModuleId }) => facadeModuleId === id || facadeModuleId?.startsWith(ENGINE),
  );
  const first = withImports(page, chunks);
  return [...withImports(own, chunks)].filter((file) => !first.has(file)).join();
}

function withImports(some: Rolldown.OutputChunk[], chunks: Rolldown.OutputChunk[]): Set<string> {
  const files = new Set(some.map(({ fileName }) => fileName));
  // It grows on the way.
  for (const file of files) {
    for (const next of chunks.find(({ fileName }) => fileName === file)?.imports ?? []) files.add(next);
  }
  return files;
}

function listFolder(folder: string): string {
  const files = findLayouts().filter((file) => folderOf(file) === folder && !FIRST.test(file));
  return `${importAll(files)}
export default { ${files.map((file, index) => `'${file}': layout${index}`).join(', ')} };`;
}

function importAll(files: string[]): string {
  return files.map((file, index) => `import * as layout${index} from '${source}${file}';`).join('\n');
}
