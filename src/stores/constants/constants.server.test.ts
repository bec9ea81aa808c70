import {LoadState} from '@/api/enumerations';
import {initializePersistence, initialPersistence} from '@/core/persistence';
import {completed} from '../../../test/member';
import {startStandIn} from '../../../test/standIn';
import {context} from '../context';
import {initialConstantsState} from './constantsState';
import {defaultInterestsDict} from './defaultInterestsDict';

const standIn = startStandIn();
beforeAll(() => initializePersistence());
beforeEach(() => {
  initialPersistence.write('constants', 'constants', undefined);
  context.constants.store.recycle();
  standIn.server.log.clear();
});

const state = () => context.constants.store.getState();
const requests = () => standIn.server.log.after().length;

test('a dictionary is loaded once; the next start has it at once and refreshes it', async () => {
  const {fetchCountriesDict} = context.constants.actions;
  await completed(fetchCountriesDict, 2);
  expect(state()).toMatchObject({
    countriesDict: {us: 'United States'},
    countriesDictLoadState: LoadState.Fulfilled,
  });
  await completed(fetchCountriesDict);
  expect(requests()).toBe(1);
  expect(initialConstantsState()).toMatchObject({
    countriesDict: {us: 'United States'},
    countriesDictLoadState: LoadState.Initial,
  });
});

test('after a failure the built-in interests stand in until the next try', async () => {
  const {fetchInterestsDict} = context.constants.actions;
  standIn.server.rule({path: '/dict/interests', status: 500, times: 1});
  await completed(fetchInterestsDict, 2);
  expect(state()).toMatchObject({
    interestsDict: defaultInterestsDict,
    interestsDictLoadState: LoadState.Rejected,
  });
  expect(Object.keys(defaultInterestsDict)).toHaveLength(37);
  await completed(fetchInterestsDict, 2);
  expect(state().interestsDict).toMatchObject({'yoga-fan': 'Yoga Fan'});
});

test('stop words of names and of chats', async () => {
  const {fetchStopWords} = context.constants.actions;
  standIn.server.rule({path: '/users/moderation/stopwords', status: 200, body: {}, times: 1});
  context.constants.store.setState({stopWords: ['kept']});
  await completed(done => fetchStopWords(state(), done), 2);
  expect(state()).toMatchObject({
    stopWords: ['kept'],
    stopWordsLoadState: LoadState.Fulfilled,
  });
});
