/*
 * Checks what the AppsFlyer library is told at the start, and in which order, depending on whether
 * the member is undecided and whether a consent service can ask.
 */
import {hasService} from '../hasService';
import {attribution} from '.';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables only when their
 * names begin with "mock".
 */
const mockTold: unknown[] = [];
jest.mock('react-native-appsflyer', () => ({
  __esModule: true,
  default: {
    setConsentData: (data: object) => mockTold.push(data),
    startSdk: () => mockTold.push('start'),
  },
}));

const refusal = {
  isUserSubjectToGDPR: true,
  hasConsentForDataUsage: false,
  hasConsentForAdsPersonalization: false,
  hasConsentForAdStorage: false,
};

test.each([
  {who: 'nobody can ask', isUndecided: true, canAsk: false, told: [refusal, 'start']},
  {who: 'the consent service will ask', isUndecided: true, canAsk: true, told: ['start']},
  {who: 'nobody has to ask', isUndecided: false, canAsk: false, told: ['start']},
])('the start for a member whom $who', async ({isUndecided, canAsk, told}) => {
  hasService.consent = canAsk;
  attribution.start({isUndecided});
  // A timer runs after the pending promise callbacks, which gives the start time to reach the
  // library.
  await new Promise(resolve => setTimeout(resolve));
  // Splicing empties the shared list, so each case begins with nothing told.
  expect(mockTold.splice(0)).toEqual(told);
});
