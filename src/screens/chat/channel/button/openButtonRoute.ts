/*
 * Turns a parsed button route into navigation. Editor routes go to openEditor, a few names stand
 * for another screen or need an id first, and other routes are passed on with their params as they
 * came. The companion's id is looked up at the time of the press, and without one an alert takes
 * the place of navigation.
 */
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {getIsSubscriber} from '@/hooks/tags';
import {NavigationService} from '@/navigation/NavigationService';
import {navigateFromOutside} from '@/navigation/navigateFromOutside';
import {openTextEditor} from '@/screens/account/edit/openTextEditor';
import {getCompanionId} from '@/services/aiUser/companion';
import {context} from '@/stores/context';

type Params = Record<string, string>;

/**
 * These open without params, so whatever the address carries is dropped, as a=1 is in
 * 'EditAccountHeight/a=1'.
 */
const PLAIN_EDITORS = ['EditAccount', 'EditAccountHeight', 'EditAccountBirthday'];

/**
 * A route that fits no branch, or lacks the type it needs, opens nothing and shows no alert.
 */
const openEditor = (route: string, params: Params) => {
  if (PLAIN_EDITORS.includes(route)) {
    navigateFromOutside(route);
  } else if (route === 'EditAccountSelect' && params.type) {
    navigateFromOutside(route, params);
  } else if (route === 'EditAccountText' && params.type) {
    openTextEditor(params.type);
  }
};

const withCompanion = (open: (id: string) => void) => {
  const id = getCompanionId();
  return id ? open(id) : showSomethingWentWrongAlert();
};

const openProfile = (userId: string) => navigateFromOutside('ViewProfileModal', {userId});

/**
 * The pop comes first, so that it takes away the current screen and not the chat that is about to
 * open.
 */
const changeToChat = (id: string) => {
  NavigationService.pop();
  NavigationService.navigate('Chat', {id});
};

/** Goes where a post's button leads: a route, or a name that stands for one. */
export const openButtonRoute = (route: string, params: Params) => {
  if (route.startsWith('EditAccount')) {
    return openEditor(route, params);
  }
  switch (route) {
    case 'MyProfile':
      return openProfile(context.identity.selectors.userId ?? '');
    case 'VeyaProfile':
      return withCompanion(openProfile);
    case 'ChatWithVeya':
      return withCompanion(changeToChat);
    case 'BuyPremium':
      return navigateFromOutside(getIsSubscriber() ? 'PremiumDescription' : route, params);
  }
  // This branch does not return: 'Filters/goToFeed=false' navigates to Filters with true first,
  // and then once more with the address's own params.
  if (route.startsWith('Filter')) {
    // A filter's editor goes back to the list of filters.
    NavigationService.navigate('Filters', {goToFeed: true});
  }
  return navigateFromOutside(route, params);
};
