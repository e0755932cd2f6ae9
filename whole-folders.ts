import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const source = fileURLToPath(new URL('./src/', import.meta.url)).replaceAll('\\', '/');
const FOLDER = 'folder:';

/** What the build calls for each `import()`, with the files that it needs. */
const IMPORTER = '\0vite/preload-helper.js';

/**
 * Nothing else asks again for the program itself where it does not come: the page would stay empty. It begins anew only
 * when the server gives it again: an error message in its place would never go away.
 */
const INSIST = `onerror="(function insist() {
  setTimeout(async () => {
    const answer = await fetch('', { cache: 'no-store' }).catch(() => null);
    answer?.ok ? location.reload() : insist();
  }, 2000);
})()"`;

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
    if (id === IMPORTER)
      return `export { importPart as __vitePreload } from '${source}engine/browser/import-part.ts';`;
    return id.startsWith(FOLDER) ? listFolder(id.slice(FOLDER.length)) : null;
  },
  transformIndexHtml: (page) => page.replace('<script type="module"', `$& ${INSIST}`),
};

function findLayouts(): string[] {
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' });
  return files
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.(scene|prefab)\.tsx$/.test(file));
}

const folderOf = (file: string): string => file.slice(0, file.indexOf('/'));
/** All that the game knows it by. */
const nameOf = (file: string): string => file.slice(file.lastIndexOf('/') + 1, -'.tsx'.length);

function listAll(): string {
  const files = findLayouts();
  const first = files.filter((file) => FIRST.test(file));
  const later = files.filter((file) => !FIRST.test(file));
  const folders = [...new Set(later.map(folderOf))];
  const listOf = (folder: string): string =>
    later
      .filter((file) => folderOf(file) === folder)
      .map(nameOf)
      .join();
  // Each `import` brings a list of the files that it needs, so there is one for a folder.
  return `${importAll(first)}
export const layouts = {
${first.map((file, index) => `'${nameOf(file)}': async () => layout${index},`).join('\n')}
};
const add = (names, load) => {
  for (const name of names.split(',')) layouts[name] = async () => (await load()).default[name];
};
${folders.map((folder) => `add('${listOf(folder)}', () => import('${FOLDER}${folder}'));`).join('\n')}`;
}

function listFolder(folder: string): string {
  const files = findLayouts().filter((file) => folderOf(file) === folder && !FIRST.test(file));
  return `${importAll(files)}
export default { ${files.map((file, index) => `'${nameOf(file)}': layout${index}`).join(', ')} };`;
}

function importAll(files: string[]): string {
  return files.map((file, index) => `import * as layout${index} from '${source}${file}';`).join('\n');
}
