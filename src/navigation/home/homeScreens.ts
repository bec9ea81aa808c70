/*
 * Describes the screen behind each home tab: how its script is loaded, its stack options and the
 * routes it opens. HomeTabs looks its tabs' screens up here by route name, and Required turns a
 * route without an entry into a type error.
 */
import {appTheme} from '@/core/theme';
import type {HomeRoutes} from '../routes';
import {noHeader} from '../stacks/optionSets';
import type {ScreenList} from '../stacks/screens';

/** The first screen of each home tab. */
export const homeScreens: Required<ScreenList<HomeRoutes>> = {
  Feed: {
    // The import runs only when load is called, so listing a screen here doesn't load its script;
    // then picks the component from the module's named exports.
    load: () => import('@/screens/feed/FeedListScreen').then(m => m.FeedListScreen),
    // Black also while its script is on its way.
    options: {...noHeader, cardStyle: {flex: 1, backgroundColor: appTheme.$black}},
    opens: ['FeedMediaGallery', 'ViewProfileModal', 'Filters', 'FilterLocation'],
  },
  ProfileVisitors: {
    load: () =>
      import('@/screens/visitors/ProfileVisitorsScreen').then(m => m.ProfileVisitorsScreen),
    options: noHeader,
    opens: ['MediaGallery', 'Chat'],
  },
  Likes: {
    load: () => import('@/screens/likes/LikesListScreen').then(m => m.LikesListScreen),
    options: noHeader,
    opens: ['MediaGallery', 'Chat'],
  },
  Contacts: {
    load: () => import('@/screens/chats/MyChatsScreen').then(m => m.MyChatsScreen),
    options: noHeader,
    opens: ['Chat'],
  },
  Account: {
    load: () => import('@/screens/account/tab/AccountScreen').then(m => m.AccountScreen),
    options: noHeader,
    opens: [
      'EditAccount',
      'AccountMediaGallery',
      'AccountSettings',
      'AIUsersSwitch',
      'ContactSupport',
    ],
  },
};
