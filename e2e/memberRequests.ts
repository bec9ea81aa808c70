import type {StandIn} from '../server/startServer';

const postedTo = (server: StandIn, pattern: RegExp) =>
  server.log
    .after()
    .flatMap(({method, path}) => (method === 'POST' && pattern.exec(path)?.[1]) || []);

/** Whom the member has asked the server to like, in order; likewise the next two. */
export const likesSent = (server: StandIn) =>
  postedTo(server, /^\/users\/targeted\/\d+\/(\d+)\/tags$/);
export const hidesSent = (server: StandIn) => postedTo(server, /\/search\/orvel\/(\d+)\/hide$/);
export const swipesSent = (server: StandIn) =>
  postedTo(server, /(\d+)\/search\/liveactivity\/swipe$/);

/** The parameters of each analytics event of that name. */
export const eventsSent = (server: StandIn, name: string) =>
  server.log.after().flatMap(({path, body}) => (path === `/redevu/${name}` ? [body] : []));

/** The next like gets this answer. */
export const refuseLike = (server: StandIn, status: number, reason?: string) =>
  server.rule({method: 'POST', path: '/users/targeted/*/*/tags', status, body: {reason}, times: 1});
