/*
 * Runs one bootstrap through a host that becomes known, two members, a sign-out and a restart, and
 * compares the exact order of what happens. The services module and the clearing of stored data
 * are replaced by fakes that write into one shared log. Reading the log empties it, so each
 * expectation covers only the steps since the one before.
 */
import {Subscription} from 'rxjs';
import {context} from '@/stores/context';
import {IdentityModel} from '@/stores/identity/createIdentityModel';
import {prepareContext} from '@/stores/rootContext';
import {Flux} from '../flux';
import {ApplicationBootstrap} from './ApplicationBootstrap';

/**
 * Jest lifts the mocks above the imports and lets their factories name outer variables that begin
 * with "mock". The fakes touch the log only when they are called, and by then it exists.
 */
const mockDone: string[] = [];
jest.mock('@/services/session/clearPersistence', () => ({
  clearPersistence: (id: string) => mockDone.push(`forget ${id}`),
}));
jest.mock('./services', () => {
  const note = (name: string) => (first?: unknown) => {
    mockDone.push(typeof first === 'string' ? `${name} ${first}` : name);
  };
  const service = (name: string) => (subscription: Subscription, id?: string) => {
    mockDone.push(`start ${name}${id ? ` ${id}` : ''}`);
    subscription.add(() => mockDone.push(`stop ${name}`));
  };
  // Stands first in its groups, so an error that got out would keep the fakes behind it from being
  // noted.
  const broken = () => {
    throw new Error('Broken');
  };
  return {
    firstSteps: {configuration: service('configuration')},
    applicationFetches: {broken, countries: note('countries')},
    applicationServices: {broken, network: service('network')},
    memberFetches: {broken, profile: note('profile')},
    memberServices: {broken, inbox: service('inbox')},
    memberResets: {broken, feed: note('reset')},
  };
});

const signIn = (id?: string) => Flux.shared().get(IdentityModel).store.setState({id});

/** What has happened since the last call. */
const done = () => mockDone.splice(0);

beforeAll(prepareContext);
beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

test('services follow the server, then the member; a broken one stops nobody', () => {
  const bootstrap = ApplicationBootstrap.shared();
  const subscription = new Subscription();
  bootstrap.bootstrapped.subscribe(isDone => mockDone.push(isDone ? 'DONE' : 'NOT DONE'));

  bootstrap.start(subscription);
  bootstrap.start(new Subscription());
  expect(done()).toEqual(['NOT DONE', 'start configuration']);

  context.config.actions.setHost('https://api.test');
  expect(done()).toEqual(['countries', 'start network', 'reset', 'DONE']);

  signIn('1');
  expect(done()).toEqual(['profile 1', 'start inbox 1']);
  signIn('2');
  expect(done()).toEqual([
    'stop inbox',
    'forget 1',
    'reset',
    'countries',
    'profile 2',
    'start inbox 2',
  ]);
  // No "forget 2" follows: stored data is cleared only when one member directly replaces another.
  signIn();
  expect(done()).toEqual(['stop inbox', 'reset', 'countries']);

  subscription.unsubscribe();
  expect(done()).toEqual(['NOT DONE', 'stop configuration', 'stop network']);

  // With the host known, everything happens at once.
  signIn('3');
  bootstrap.start(new Subscription());
  expect(done()).toEqual([
    ...['start configuration', 'countries', 'start network'],
    ...['profile 3', 'start inbox 3', 'DONE'],
  ]);
});
