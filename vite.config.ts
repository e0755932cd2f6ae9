import { fileURLToPath } from 'node:url';
import { type Connect, type Plugin, runnerImport } from 'vite';
import { defineConfig } from 'vitest/config';
import { worldSettings, worldSignKey } from './sandbox/settings.ts';

type Serve = typeof import('./sandbox/serve');

const worldFile = fileURLToPath(new URL('./sandbox/serve.ts', import.meta.url));

/** Serves the local world beside the client, and tells the client that everything is at its own address. */
function localWorld(): Plugin {
  return {
    name: 'local-world',
    // Loaded again whenever its files have changed; it keeps its state in a file.
    configureServer: (server) =>
      mount(server.middlewares, () => server.ssrLoadModule(worldFile) as Promise<Serve>),
    configurePreviewServer(server) {
      const loading = runnerImport<Serve>(worldFile);
      mount(server.middlewares, async () => (await loading).module);
    },
  };
}

function mount(middlewares: Connect.Server, load: () => Promise<Serve>): void {
  let loaded: Serve | undefined;
  let world: Connect.NextHandleFunction;
  middlewares.use('/settings.json', (request, response) => {
    response.setHeader('content-type', 'application/json');
    response.end(JSON.stringify(worldSettings(`http://${request.headers.host}`)));
  });
  middlewares.use(async (request, response, next) => {
    try {
      const latest = await load();
      if (latest !== loaded) world = latest.serveWorld({ signKey: worldSignKey, developer: true });
      loaded = latest;
      world(request, response, next);
    } catch (error) {
      next(error);
    }
  });
}

export default defineConfig({
  base: './',
  plugins: [localWorld()],
  build: {
    target: 'es2022',
    // Classes and fields are looked up by their names at run time.
    rolldownOptions: { output: { keepNames: true } },
  },
  test: {
    include: ['{src,sandbox,test}/**/*.test.{ts,tsx}'],
    // The first test of a file loads the whole game, which takes its time on a busy machine.
    testTimeout: 30_000,
    hookTimeout: 30_000,
  },
});
