import { fileURLToPath } from 'node:url';
import { type Connect, type Plugin, runnerImport } from 'vite';
import { worldSettings, worldSignKey } from './settings.ts';

type Serve = typeof import('./serve');

const worldFile = fileURLToPath(new URL('./serve.ts', import.meta.url));

/**
 * Serves the local world beside the client, and tells the client that everything is at its own address. The world keeps
 * its state in `file`. Otherwise `npm start` and `npx vite preview` have one each: both may run at the same time.
 */
export function localWorld(file?: string): Plugin {
  const mount = (middlewares: Connect.Server, ownFile: string, load: () => Promise<Serve>): void => {
    const options = { signKey: worldSignKey, developer: true, file: file ?? ownFile };
    let loaded: Serve | undefined;
    let world: Connect.NextHandleFunction;
    middlewares.use('/settings.json', (request, response) => {
      response.setHeader('content-type', 'application/json');
      response.end(JSON.stringify(worldSettings(`http://${request.headers.host}`)));
    });
    middlewares.use(async (request, response, next) => {
      try {
        const latest = await load();
        if (latest !== loaded) world = latest.serveWorld(options);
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
      mount(server.middlewares, '.world/state.json', () => server.ssrLoadModule(worldFile) as Promise<Serve>),
    configurePreviewServer(server) {
      const loading = runnerImport<Serve>(worldFile);
      mount(server.middlewares, '.world/preview.json', async () => (await loading).module);
    },
    // An address such as "/#BagScene" leads straight to a screen, for developers only.
    transformIndexHtml: (_page, { server, path }) =>
      server && path === '/index.html'
        ? [{ tag: 'script', attrs: { type: 'module', src: '/look/address.ts' }, injectTo: 'body' }]
        : [],
  };
}
