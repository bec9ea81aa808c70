/*
 * Answers in place of outside services: GIF search, geocoding, push messaging and web pages with
 * legal texts. Every route here is marked open, so it works without a session. The GIF lists
 * contain links back to this same server, where a further route delivers the picture itself.
 * Messaging is the one lasting connection and gets its messages from world.messaging.
 */
import type {FastifyRequest} from 'fastify';
import {Type} from 'typebox';
import {type Gif, type GifSize, hasGif, searchGifs, sizeOf, trendingGifs} from '../data/gifs';
import {legalPage, PAGE_NAMES} from '../data/legalPages';
import {notFound} from '../errors';
import {gifPicture} from '../media/pictures';
import type {Area} from '../types';
import {SAN_FRANCISCO} from '../world/members';

const open = {open: true};

/**
 * The link is built from the host that the client used, so it can be reached from wherever the
 * list was asked for.
 */
const rendition = (request: FastifyRequest, gif: Gif, size: GifSize) => ({
  url: `${request.protocol}://${request.host}/v1/gifs/${gif.id}/${size}.gif`,
  ...sizeOf(gif, size),
});

/** Services of other makers, which the application asks at addresses of their own. */
export const servicesRoutes: Area = (app, world) => {
  // The defaults apply when a key is absent, so a bare request gets the first 25.
  const Page = Type.Object({
    limit: Type.Integer({minimum: 1, default: 25}),
    offset: Type.Integer({minimum: 0, default: 0}),
  });
  // The total counts all matches, not the page. With 60 found, limit 25 and offset 50, data holds
  // 10 entries and total_count is 60; an offset past the end gives an empty page.
  const pageOf = (request: FastifyRequest, found: Gif[], limit: number, offset: number) => ({
    data: found.slice(offset, offset + limit).map(gif => ({
      id: gif.id,
      title: gif.title,
      images: {
        fixed_height_small: rendition(request, gif, 'small'),
        downsized: rendition(request, gif, 'downsized'),
      },
    })),
    pagination: {total_count: found.length},
  });

  app.get('/v1/gifs/trending', {config: open, schema: {querystring: Page}}, async request =>
    pageOf(request, trendingGifs(), request.query.limit, request.query.offset),
  );

  // Search takes the same paging keys and defaults as trending, plus the words looked for.
  const Search = Type.Intersect([Page, Type.Object({q: Type.String()})]);
  app.get('/v1/gifs/search', {config: open, schema: {querystring: Search}}, async request => {
    const {q, limit, offset} = request.query;
    return pageOf(request, searchGifs(q), limit, offset);
  });

  const File = Type.Object({id: Type.String(), size: Type.Enum(['small', 'downsized'])});
  app.get(
    '/v1/gifs/:id/:size.gif',
    {config: open, schema: {params: File}},
    async (request, reply) => {
      // Checked before a picture is made, so an unknown id ends as a 404.
      if (!hasGif(request.params.id)) {
        throw notFound('gif');
      }
      const gif = await gifPicture(request.params.id, request.params.size);
      // Clients may keep the picture for a day, which is 86400 seconds.
      return reply.type('image/gif').header('Cache-Control', 'public, max-age=86400').send(gif);
    },
  );

  // Wherever the tester is, so that the seeded members are near.
  const {city, state, country, latitude, longitude} = SAN_FRANCISCO;
  // The coordinates have to look right but are not used further: each valid request gets the same
  // address.
  const Place = Type.Object({latlng: Type.String({pattern: '^[-\\d.e]+,[-\\d.e]+$'})});
  app.get('/maps/api/geocode/json', {config: open, schema: {querystring: Place}}, async () => ({
    results: [
      {
        geometry: {location: {lat: latitude, lng: longitude}},
        address_components: [
          {long_name: city, short_name: 'SF', types: ['locality', 'political']},
          {long_name: state, short_name: 'CA', types: ['administrative_area_level_1', 'political']},
          {long_name: 'United States', short_name: country, types: ['country', 'political']},
        ],
      },
    ],
    status: 'OK',
  }));

  app.get('/messaging/:token', {config: open, websocket: true}, (socket, request) => {
    const {token} = request.params as {token: string};
    // Listening starts as soon as the socket is connected, and each message goes out as JSON. The
    // function that listen returns is called when the socket closes.
    socket.on(
      'close',
      world.messaging.listen(token, fields => socket.send(JSON.stringify(fields))),
    );
  });

  const RetentionMessage = Type.Object({messageId: Type.String({minLength: 1})});
  for (const url of ['/messages/open', '/messages/click']) {
    app.post(url, {config: open, schema: {body: RetentionMessage}}, async () => ({}));
  }

  for (const name of PAGE_NAMES) {
    app.get(`/${name}`, {config: open}, async (_request, reply) =>
      reply.type('text/html; charset=utf-8').send(legalPage(name)),
    );
  }
};
