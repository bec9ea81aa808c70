import type {CampusCheck} from './startUp';

const campusCheck = {whenDone: Promise.resolve({isStudent: false, isSplashDue: false})};

/** The file that outlasts a run. */
let file: object | undefined;
const rememberedInsets = {
  rememberInsets: (insets: object) => {
    file = insets;
  },
  recallInsets: () => file,
};

/** One run of the application: what it takes the phone's bars for. */
const startWith = async (initialWindowMetrics: object | null) => {
  jest.resetModules();
  jest.doMock('@/platform/systemBars/rememberedInsets', () => rememberedInsets);
  jest.doMock('react-native-safe-area-context', () => ({initialWindowMetrics}));
  const {wakeForPushes} = require('./wakeForPushes') as typeof import('./wakeForPushes');
  wakeForPushes(campusCheck as CampusCheck);
  await new Promise(resolve => setTimeout(resolve));
  const {systemInsets} = require('@/platform/systemBars') as typeof import('@/platform/systemBars');
  return systemInsets;
};

test('an iPhone that starts in the background has the insets of its last start', async () => {
  const insets = {top: 59, bottom: 34};
  await startWith({insets});
  expect(await startWith(null)).toEqual(insets);
});
