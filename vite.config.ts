import { fileURLToPath } from 'node:url';
import { type Connect, type Plugin, runnerImport } from 'vite';
import { defineConfig } from 'vitest/config';
import type { Settings } from './src/settings';

type Serve = typeof import('./sandbox/serve');

/** The key between the client and its local world. Real servers have another. */
const signKey = '00112233445566778899aabbccddeeff';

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
    response.end(JSON.stringify(settingsAt(`http://${request.headers.host}`)));
  });
  middlewares.use(async (request, response, next) => {
    try {
      const latest = await load();
      if (latest !== loaded) world = latest.serveWorld({ signKey, developer: true });
      loaded = latest;
      world(request, response, next);
    } catch (error) {
      next(error);
    }
  });
}

function settingsAt(address: string): Partial<Settings> {
  return {
    loginServer: `${address}/login/Service.aspx`,
    chatServer: `${address}/chat/Service.aspx`,
    backOffice: address,
    signKey,
  };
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
  },
});
