import {UserTagType} from '@/api/enumerations';
import {SAN_FRANCISCO} from './members';
import type {World} from './World';

export const SEEDED_PASSWORD = 'orvel-local';

/** The accounts a tester can sign in with. */
export const seed = (world: World) => {
  world.add({
    id: '9',
    email: 'anna@orvel.test',
    password: SEEDED_PASSWORD,
    name: 'Anna',
    gender: 'fem',
    birthday: '1995-07-04T00:00:00.000Z',
    height: 168,
    place: SAN_FRANCISCO,
    verification: 'verified',
    tags: new Set([
      UserTagType.IsOnboardingGranted,
      UserTagType.OnboardingComplete,
      UserTagType.OnboardingSearchAvailable,
    ]),
  });
};
