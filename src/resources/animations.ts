/*
 * Gives a loader function for each vector animation. A call fetches the animation's own JSON
 * together with `shared.json`, and `putTogether` replaces the asset names in the first with the
 * assets themselves from the second. Each loader is wrapped twice: `loadPatiently` sits around the
 * fetching and `loadOnce` around both, so a finished document is shared by its callers while a
 * failed one can be asked for again.
 */
import type {AnimationObject} from 'lottie-react-native';
import {loadOnce} from '@/core/loadOnce';
import {loadPatiently} from '@/core/loadPatiently';
import {logoAnimation} from './logoAnimation';

/**
 * Each path is written out in its own `import()`, because Metro finds the files by reading these
 * literals; a path put together from the key would not be found. The functions are called only
 * through the loaders below, so listing a document here fetches nothing.
 */
const documents = {
  // Loading and buttons
  casinoLoading: () => import('./assets/animations/casino-loading.json'),
  casinoLoadingWhite: () => import('./assets/animations/casino-loading-white.json'),
  buttonSparkAnimation: () => import('./assets/animations/button-spark.json'),
  // Offers
  sandClockAnimation: () => import('./assets/animations/sand-clock.json'),
  saleAnimation: () => import('./assets/animations/sale.json'),
  personalOfferAnimation: () => import('./assets/animations/personal-offer.json'),
  trialOfferAnimation: () => import('./assets/animations/trial-offer.json'),
  freePremium: () => import('./assets/animations/free-premium.json'),
  freePremiumBeforeDeleteAnimation: () =>
    import('./assets/animations/free-premium-before-delete.json'),
  // Premium benefits
  benefitPopularUsersMan: () => import('./assets/animations/benefit-popular-users-man.json'),
  benefitPopularUsersWoman: () => import('./assets/animations/benefit-popular-users-woman.json'),
  benefitPopularUsersOther: () => import('./assets/animations/benefit-popular-users-other.json'),
  benefitLastSeenMan: () => import('./assets/animations/benefit-last-seen-man.json'),
  benefitLastSeenWoman: () => import('./assets/animations/benefit-last-seen-woman.json'),
  benefitLastSeenOther: () => import('./assets/animations/benefit-last-seen-other.json'),
  benefitReadStatusMan: () => import('./assets/animations/benefit-read-status-man.json'),
  benefitReadStatusWoman: () => import('./assets/animations/benefit-read-status-woman.json'),
  benefitReadStatusOther: () => import('./assets/animations/benefit-read-status-other.json'),
  benefitCitiesMan: () => import('./assets/animations/benefit-cities-man.json'),
  benefitCitiesWoman: () => import('./assets/animations/benefit-cities-woman.json'),
  benefitCitiesOther: () => import('./assets/animations/benefit-cities-other.json'),
  benefitVozizMan: () => import('./assets/animations/benefit-voziz-man.json'),
  benefitVozizWoman: () => import('./assets/animations/benefit-voziz-woman.json'),
  benefitVozizOther: () => import('./assets/animations/benefit-voziz-other.json'),
  // One document for everybody, unlike the benefits above with their `Man`, `Woman` and `Other`.
  benefitExtraLikes: () => import('./assets/animations/benefit-extra-likes.json'),
  // Voziz gifts
  freeVoziz: () => import('./assets/animations/free-voziz.json'),
  freeVoziz1: () => import('./assets/animations/free-voziz1.json'),
  freeVoziz2: () => import('./assets/animations/free-voziz2.json'),
  freeVoziz3: () => import('./assets/animations/free-voziz3.json'),
  freeVoziz4: () => import('./assets/animations/free-voziz4.json'),
  freeVoziz5: () => import('./assets/animations/free-voziz5.json'),
  dailyDropVozizAnimation: () => import('./assets/animations/daily-drop-voziz.json'),
  // Matches, chats and partners
  matchHearts: () => import('./assets/animations/match-hearts.json'),
  chatFlashMessage: () => import('./assets/animations/chat-flash-message.json'),
  fireAnimation: () => import('./assets/animations/fire.json'),
  fallingHeartsAnimation: () => import('./assets/animations/falling-hearts.json'),
  partners: () => import('./assets/animations/partners.json'),
  writeAReviewFem: () => import('./assets/animations/write-a-review-fem.json'),
  writeAReviewMal: () => import('./assets/animations/write-a-review-mal.json'),
  veyaProfile: () => import('./assets/animations/veya-profile.json'),
  // Ridud Uvuz button
  dailyDropIconAnimation: () => import('./assets/animations/daily-drop-icon.json'),
  dailyDropIconWithPrizeAnimation: () =>
    import('./assets/animations/daily-drop-icon-with-prize.json'),
  dailyDropIconInVLAnimation: () => import('./assets/animations/daily-drop-icon-in-vl.json'),
  dailyDropIconWithPrizeInVLAnimation: () =>
    import('./assets/animations/daily-drop-icon-with-prize-in-vl.json'),
};

/** The bundlers disagree on whether a file of data is a module or its content. */
const contentOf = (module: unknown) => (module as {default?: unknown}).default ?? module;

/**
 * `uses` holds keys of `shared.json`: the further assets that have to come along with this one.
 */
type Asset = {id: string; layers: unknown[]; uses: string[]};
/** A document names the people and things that it shares with others. */
type Named = Omit<AnimationObject, 'assets'> & {assets: string[]};

/**
 * The cast rests on the order of the array: the document comes first and the shared assets second.
 * Both must arrive, as `Promise.all` fails if either does.
 */
const putTogether = async (load: () => Promise<unknown>): Promise<AnimationObject> => {
  const [document, shared] = (await Promise.all([
    load(),
    import('./assets/animations/shared.json'),
  ]).then(modules => modules.map(contentOf))) as [Named, Record<string, Asset>];
  // Keeps each asset once, in the order in which it was first met.
  const found = new Map<string, Asset>();
  const add = (name: string) => {
    const asset = shared[name];
    // A name that `shared.json` lacks adds nothing.
    if (asset && !found.has(name)) {
      // Entered before its uses are followed, so assets that use each other do not recurse for
      // ever. With `assets: ['a']`, where `a` uses `b` and `b` uses `a`, the walk adds `a`, then
      // `b`, then meets `a` again and stops.
      found.set(name, asset);
      asset.uses.forEach(add);
    }
  };
  document.assets.forEach(add);
  // A new object, so that the imported module goes on holding names. The assets themselves are the
  // same objects in each document that names them, so nobody may write into one.
  return {...document, assets: [...found.values()]};
};

type Loaders = Record<keyof typeof documents, () => Promise<AnimationObject>>;

/**
 * `Object.fromEntries` forgets which keys it was given; the cast restores them.
 */
const loaders = Object.fromEntries(
  Object.entries(documents).map(([key, load]) => [
    key,
    loadOnce(() => loadPatiently(() => putTogether(load))),
  ]),
) as Loaders;

/**
 * The vector animations. A document is fetched and put together when its function is first called;
 * the logo's is there at once, because the first screen plays it.
 */
export const animations = {logoAnimation, ...loaders};
