import fastifyStatic from '@fastify/static';
import type {Server} from '../types';

/** The built browser version, from the same address as the API. */
export const siteRoutes = (app: Server, folder: string) => {
  app.register(fastifyStatic, {
    root: folder,
    preCompressed: true,
    cacheControl: false,
    // Bundles carry their content's hash in the name; the page itself is always asked for anew.
    setHeaders: (response, path) =>
      response.setHeader(
        'Cache-Control',
        path.includes('/_expo/') || path.includes('/assets/')
          ? 'public, max-age=31536000, immutable'
          : 'no-cache',
      ),
  });
  for (const url of ['/app', '/app/*', '/mobile', '/mobile/*']) {
    app.get(url, {config: {open: true}}, (_request, reply) => reply.sendFile('index.html'));
  }
};
