import { defineConfig } from 'vitest/config';
import { localWorld } from './sandbox/plugin.ts';

export default defineConfig({
  base: './',
  plugins: [localWorld(process.env.WORLD)],
  build: {
    target: 'es2022',
    // Classes and fields are looked up by their names at run time.
    rolldownOptions: { output: { keepNames: true } },
  },
  test: {
    // Test files share a few threads, so that the packages are loaded once and not for each file.
    pool: 'threads',
    isolate: false,
    setupFiles: './test/fresh-modules.ts',
    include: ['{src,sandbox,test}/**/*.test.{ts,tsx}'],
    // The first test of a file loads the whole game, which takes its time on a busy machine.
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
