/*
 * Blocks screen capture once, at the first moment when protection is wanted, the member is past
 * onboarding and the gender is known. Each of these conditions is a stream that opens the next,
 * and the first gender to come through ends the chain.
 */
import {
  combineLatest,
  EMPTY,
  filter,
  map,
  type Observable,
  type Subscription,
  switchMap,
  take,
} from 'rxjs';
import {LoadState, UserGender, UserTagType} from '@/api/enumerations';
import {DeviceSettingsKeys, initialPersistence, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {getIsWhiteListing} from '@/hooks/whiteListing';
import {isIOS} from '@/platform/device';
import {screenCapture} from '@/platform/screenCapture';
import {context} from '@/stores/context';
import {isProtectionWanted} from './isProtectionWanted';

/** What captures show on iOS. */
const imageFor = (gender: string) => {
  if (getIsWhiteListing()) {
    return require('./assets/secure_image-white-listing.png');
  }
  // Any value other than Male gets the second image.
  return gender === UserGender.Male
    ? require('./assets/secure_image_male.png')
    : require('./assets/secure_image_female.png');
};

const isWanted$ = () => {
  // Read once for each `start`; configuration and email are followed, but a newly stored override
  // counts from the next start.
  const override = initialPersistence.read(
    PersistenceScopes.DeviceSettings,
    DeviceSettingsKeys.PreventScreenShotEnabled,
  );
  return combineLatest([context.config.store.rxState(), context.identity.selectors.email$]).pipe(
    map(([config, email]) => isProtectionWanted(config, email, override)),
  );
};

/** Who is still answering the questionnaire, or studies on a campus, may show others the screen. */
const isPastOnboarding$ = () => {
  // Until the campus tags are loaded, an empty list does not prove that the member is not on a
  // campus, hence the wait for Fulfilled.
  const {tags$, campusTagsLoadState$} = context.user.tags.selectors;
  return combineLatest([tags$, campusTagsLoadState$]).pipe(
    filter(
      ([tags, loadState]) =>
        loadState === LoadState.Fulfilled &&
        (tags.includes(UserTagType.OnboardingComplete) ||
          tags.includes(UserTagType.OnboardingFirstPartComplete)) &&
        !context.quiz.selectors.step &&
        context.user.tags.selectors.campusTags.length === 0,
    ),
  );
};

/**
 * If protection stops being wanted before a gender arrives, EMPTY replaces the waiting streams;
 * when it is wanted again, they begin anew.
 */
const genderOfProtected$ = (): Observable<string> =>
  isWanted$().pipe(
    switchMap(isWanted => (isWanted ? isPastOnboarding$() : EMPTY)),
    switchMap(() => context.user.profile.selectors.gender$),
    filter(Boolean),
    take(1),
  );

/** Keeps what members show each other out of screenshots and recordings. */
export class ScreenshotsPreventerService {
  static readonly shared = singleton(() => new ScreenshotsPreventerService());

  /** Once on, the protection stays until the application ends. */
  start(subscription: Subscription) {
    subscription.add(
      safeSubscribe(genderOfProtected$(), gender =>
        screenCapture.block(isIOS ? imageFor(gender) : undefined),
      ),
    );
  }

  stop() {
    screenCapture.allow();
  }
}
