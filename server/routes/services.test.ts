/*
 * Tests the routes that answer without a signed-in member: the GIF service and what is asked for
 * before the sign-in. Both tests just read, so they share one server without a reset in between.
 */
import {type StandIn, startServer} from '../startServer';

let standIn: StandIn;
beforeAll(async () => {
  standIn = await startServer();
});
afterAll(() => standIn.close());

const get = (path: string) => fetch(standIn.url + path);
const gifs = async (query: string) => (await get(`/v1/gifs/${query}`)).json();

test('GIFs come in pages, are found by words or emoji, and can be loaded', async () => {
  const [first, second] = [
    await gifs('trending?limit=25'),
    await gifs('trending?limit=25&offset=25'),
  ];
  const ids = [...first.data, ...second.data].map(gif => gif.id);
  // Two pages of 25 with 50 different ids prove that the offset leaves no overlap.
  expect(new Set(ids).size).toBe(50);

  // Neither the id nor the title contains this text, so the match has to come from another word of
  // the picture.
  const found = await gifs('search?q=Lov');
  expect(found.data[0]).toMatchObject({id: 'red-heart', title: 'red heart'});
  expect(found.pagination.total_count).toBe(found.data.length);
  expect((await gifs(`search?q=${encodeURIComponent('🌹')}`)).data).toMatchObject([{id: 'rose'}]);
  expect((await gifs('search?q=nothing+like+this')).data).toEqual([]);

  const file = await fetch(found.data[0].images.fixed_height_small.url);
  const content = Buffer.from(await file.arrayBuffer());
  expect(content.subarray(0, 6).toString()).toBe('GIF89a');
  // Every plain object inherits a property called constructor, so a careless lookup by key would
  // take it for a GIF.
  expect((await get('/v1/gifs/constructor/small.gif')).status).toBe(404);
});

test('everything that is asked for before the sign-in needs no session', async () => {
  const open = [
    '/dict/countries',
    '/dict/interests',
    '/benefits/dailydrop/config/orvel',
    '/maps/api/geocode/json?latlng=1,2',
    '/terms',
    '/policy',
  ];
  expect(await Promise.all(open.map(async path => [path, (await get(path)).status]))).toEqual(
    open.map(path => [path, 200]),
  );
  // The counterpart: a route that is not open refuses a request without a session.
  expect((await get('/quiz/onboarding/config')).status).toBe(401);
});
