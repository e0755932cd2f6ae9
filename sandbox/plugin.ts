import { fileURLToPath } from 'node:url';
import { type Connect, type Plugin, runnerImport } from 'vite';
import { worldSettings, worldSignKey } from './settings.ts';

type Serve = typeof import('./serve');

const worldFile = fileURLToPath(new URL('./serve.ts', import.meta.url));

/**
 * Serves the local world beside the client, and tells the client that everything is at its own address. `file` is
 * where the world keeps its state.
 */
export function localWorld(file?: string): Plugin {
  const mount = (middlewares: Connect.Server, load: () => Promise<Serve>): void => {
    let loaded: Serve | undefined;
    let world: Connect.NextHandleFunction;
    middlewares.use('/settings.json', (request, response) => {
      response.setHeader('content-type', 'application/json');
      response.end(JSON.stringify(worldSettings(`http://${request.headers.host}`)));
    });
    middlewares.use(async (request, response, next) => {
      try {
        const latest = await load();
        if (latest !== loaded) world = latest.serveWorld({ signKey: worldSignKey, developer: true, file });
        loaded = latest;
        world(request, response, next);
      } catch (error) {
        next(error);
      }
    });
  };
  return {
    name: 'local-world',
    // Loaded again whenever its files have changed; it keeps its state in a file.
    configureServer: (server) =>
      mount(server.middlewares, () => server.ssrLoadModule(worldFile) as Promise<Serve>),
    configurePreviewServer(server) {
      const loading = runnerImport<Serve>(worldFile);
      mount(server.middlewares, async () => (await loading).module);
    },
    // An address such as "/#BagScene" leads straight to a screen, for developers only.
    transformIndexHtml: (_page, { server, path }) =>
      server && path === '/index.html'
        ? [{ tag: 'script', attrs: { type: 'module', src: '/look/address.ts' }, injectTo: 'body' }]
        : [],
  };
}
