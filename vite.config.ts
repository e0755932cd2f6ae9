import { defineConfig, type Plugin } from 'vitest/config';
import { localWorld } from './sandbox/plugin.ts';
import { wholeFolders } from './whole-folders.ts';

/** A module that lists files is made anew in every test run: the list may have changed. */
const freshLists: Plugin = {
  name: 'fresh-lists',
  configureVitest({ experimental_defineCacheKeyGenerator: defineKey }) {
    defineKey(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : undefined));
  },
};

export default defineConfig({
  base: './',
  plugins: [localWorld(process.env.WORLD), freshLists, wholeFolders],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1500,
    // The packages ask for it.
    license: { fileName: 'licences.md' },
    rolldownOptions: {
      output: {
        // Classes and fields are looked up by their names at run time.
        keepNames: true,
        // Beside the files of the folders: what every start needs, and what many screens share.
        codeSplitting: {
          includeDependenciesRecursively: false,
          groups: [
            { name: 'start', tags: ['$initial'] },
            { name: 'shared', test: /src\/(core|ui)/ },
          ],
        },
      },
      // It makes sure that what is there already is not loaded again.
      checks: { ineffectiveDynamicImport: false },
    },
  },
  test: {
    include: ['{src,sandbox,test}/**/*.test.{ts,tsx}'],
    // Test files share a few threads, so that the packages are loaded once and not for each file.
    pool: 'threads',
    isolate: false,
    setupFiles: './test/fresh-modules.ts',
    globalSetup: './test/browser/find-browser.ts',
    // Modules that have not changed are not compiled again in the next run.
    experimental: { fsModuleCache: true },
    // The first test of a file loads the whole game, which takes its time on a busy machine.
    testTimeout: 120_000,
    hookTimeout: 120_000,
  },
});
