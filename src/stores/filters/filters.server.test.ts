import {LoadState} from '@/api/enumerations';
import {completed, signIn} from '../../../test/member';
import {startStandIn, until} from '../../../test/standIn';
import {context} from '../context';

const standIn = startStandIn();

const enter = () => {
  const {id, token} = standIn.server.control.member();
  signIn(standIn.server, {id, token});
  context.filters.actions.reset();
  standIn.server.log.clear();
  return id;
};
/** Pauses between repeated loads pass at once; requests take their real time. */
const skipPauses = () => {
  const real = setInterval;
  const timers = jest.spyOn(global, 'setInterval');
  timers.mockImplementation((work, _pause, ...rest) => real(work, 1, ...rest));
  return () => timers.mockRestore();
};
const state = () => context.filters.store.getState();
const save = (filters: object) =>
  completed(done => context.filters.actions.saveFilters(filters, done));

test('filters are saved in parts, completed when they come back, and edited in a copy', async () => {
  const {fetchFilters, setTempFilters, resetTempFilters} = context.filters.actions;
  enter();
  await completed(fetchFilters, 2);
  expect(state()).toMatchObject({loadState: LoadState.Fulfilled, filters: {}});
  expect(Object.keys(state().filters)).toEqual([]);

  await save({'looking-for': ['woman'], maxDistance: 20});
  await save({'recently-online': true});
  setTempFilters({maxDistance: 50});
  expect(state()).toMatchObject({filters: {maxDistance: 20}, tempFilters: {maxDistance: 50}});
  resetTempFilters();
  expect(state().tempFilters).toEqual(state().filters);
  await completed(fetchFilters, 2);
  expect(state().filters).toEqual({
    'looking-for': ['woman'],
    'looking-for-for-search': ['woman'],
    'recently-online': true,
    maxDistance: 20,
  });
});

test('a save that gets no answer fails soon, and lets the next one through', async () => {
  enter();
  standIn.server.rule({method: 'PATCH', path: '/users/*/search-filters', silent: true, times: 1});
  const [lost, next] = await Promise.all([save({maxDistance: 20}), save({maxDistance: 30})]);
  expect([Boolean(lost), Boolean(next)]).toEqual([true, false]);
  expect(state().filters.maxDistance).toBe(30);
}, 25_000);

test('the server forgets search parameters that are left out; equal ones are not sent', async () => {
  const {fetchSearchParams, saveSearchParams} = context.filters.actions;
  const me = enter();
  await completed(fetchSearchParams);
  await completed(done => saveSearchParams({isFirst: true, virtualLocation: 'Paris'}, done));
  await completed(done => saveSearchParams({isFirst: false}, done));
  saveSearchParams({isFirst: false});
  context.filters.actions.reset();
  await completed(fetchSearchParams);
  expect(state().searchParams).toEqual({isFirst: false});
  const puts = standIn.server.log.after().filter(({method}) => method === 'PUT');
  expect(puts.map(({path, body}) => [path, body])).toEqual([
    [`/users/${me}/search-params`, {isFirst: true, virtualLocation: 'Paris'}],
    [`/users/${me}/search-params`, {isFirst: false, virtualLocation: null}],
  ]);
});

test('a load that fails is repeated until it succeeds; without the configuration the own one serves', async () => {
  const me = enter();
  standIn.server.rule({path: `/users/${me}/search-filters`, status: 500, times: 1});
  standIn.server.rule({path: '/users/search-filters/config/**', status: 500, times: 1});
  const {fetchFilters, fetchFiltersConfig} = context.filters.actions;
  const restorePauses = skipPauses();
  expect(await completed(fetchFilters, 2)).toMatchObject({status: 500});
  await until(() => state().loadState === LoadState.Fulfilled);
  restorePauses();

  await completed(fetchFiltersConfig);
  expect(state().filtersConfig['looking-for']?.options).toHaveLength(14);
  await completed(fetchFiltersConfig);
  expect(Object.keys(state().filtersConfig)).toContain('looking-for');
});
