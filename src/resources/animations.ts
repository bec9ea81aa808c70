import type {AnimationObject} from 'lottie-react-native';
import {singleton} from '@/core/singleton';
import {logoAnimation} from './logoAnimation';

const documents = {
  // Loading and buttons
  casinoLoading: () => require('./assets/animations/casino-loading.json'),
  casinoLoadingWhite: () => require('./assets/animations/casino-loading-white.json'),
  buttonSparkAnimation: () => require('./assets/animations/button-spark.json'),
  // Offers
  sandClockAnimation: () => require('./assets/animations/sand-clock.json'),
  saleAnimation: () => require('./assets/animations/sale.json'),
  personalOfferAnimation: () => require('./assets/animations/personal-offer.json'),
  trialOfferAnimation: () => require('./assets/animations/trial-offer.json'),
  freePremium: () => require('./assets/animations/free-premium.json'),
  freePremiumBeforeDeleteAnimation: () =>
    require('./assets/animations/free-premium-before-delete.json'),
  // Premium benefits
  benefitPopularUsersMan: () => require('./assets/animations/benefit-popular-users-man.json'),
  benefitPopularUsersWoman: () => require('./assets/animations/benefit-popular-users-woman.json'),
  benefitPopularUsersOther: () => require('./assets/animations/benefit-popular-users-other.json'),
  benefitLastSeenMan: () => require('./assets/animations/benefit-last-seen-man.json'),
  benefitLastSeenWoman: () => require('./assets/animations/benefit-last-seen-woman.json'),
  benefitLastSeenOther: () => require('./assets/animations/benefit-last-seen-other.json'),
  benefitReadStatusMan: () => require('./assets/animations/benefit-read-status-man.json'),
  benefitReadStatusWoman: () => require('./assets/animations/benefit-read-status-woman.json'),
  benefitReadStatusOther: () => require('./assets/animations/benefit-read-status-other.json'),
  benefitCitiesMan: () => require('./assets/animations/benefit-cities-man.json'),
  benefitCitiesWoman: () => require('./assets/animations/benefit-cities-woman.json'),
  benefitCitiesOther: () => require('./assets/animations/benefit-cities-other.json'),
  benefitVozizMan: () => require('./assets/animations/benefit-voziz-man.json'),
  benefitVozizWoman: () => require('./assets/animations/benefit-voziz-woman.json'),
  benefitVozizOther: () => require('./assets/animations/benefit-voziz-other.json'),
  benefitExtraLikes: () => require('./assets/animations/benefit-extra-likes.json'),
  // Voziz gifts
  freeVoziz: () => require('./assets/animations/free-voziz.json'),
  freeVoziz1: () => require('./assets/animations/free-voziz1.json'),
  freeVoziz2: () => require('./assets/animations/free-voziz2.json'),
  freeVoziz3: () => require('./assets/animations/free-voziz3.json'),
  freeVoziz4: () => require('./assets/animations/free-voziz4.json'),
  freeVoziz5: () => require('./assets/animations/free-voziz5.json'),
  dailyDropVozizAnimation: () => require('./assets/animations/daily-drop-voziz.json'),
  // Matches, chats and partners
  matchHearts: () => require('./assets/animations/match-hearts.json'),
  chatFlashMessage: () => require('./assets/animations/chat-flash-message.json'),
  fireAnimation: () => require('./assets/animations/fire.json'),
  fallingHeartsAnimation: () => require('./assets/animations/falling-hearts.json'),
  partners: () => require('./assets/animations/partners.json'),
  writeAReviewFem: () => require('./assets/animations/write-a-review-fem.json'),
  writeAReviewMal: () => require('./assets/animations/write-a-review-mal.json'),
  veyaProfile: () => require('./assets/animations/veya-profile.json'),
  // Ridud Uvuz button
  dailyDropIconAnimation: () => require('./assets/animations/daily-drop-icon.json'),
  dailyDropIconWithPrizeAnimation: () =>
    require('./assets/animations/daily-drop-icon-with-prize.json'),
  dailyDropIconInVLAnimation: () => require('./assets/animations/daily-drop-icon-in-vl.json'),
  dailyDropIconWithPrizeInVLAnimation: () =>
    require('./assets/animations/daily-drop-icon-with-prize-in-vl.json'),
};

export type AnimationKey = 'logoAnimation' | keyof typeof documents;

type Asset = {id: string; layers: unknown[]; uses: string[]};
/** A document names the people and things that it shares with others. */
type Named = Omit<AnimationObject, 'assets'> & {assets: string[]};

const withAssets = (document: Named): AnimationObject => {
  const shared: Record<string, Asset> = require('./assets/animations/shared.json');
  const found = new Map<string, Asset>();
  const add = (name: string) => {
    const asset = shared[name];
    if (asset && !found.has(name)) {
      found.set(name, asset);
      asset.uses.forEach(add);
    }
  };
  document.assets.forEach(add);
  return {...document, assets: [...found.values()]};
};

const loaders = Object.entries(documents).map(([key, load]) => [
  key,
  singleton(() => withAssets(load())),
]);

/** The vector animations. A document is read and put together when its function is first called. */
export const animations: Record<AnimationKey, () => AnimationObject> = {
  logoAnimation,
  ...Object.fromEntries(loaders),
};
