import {screen} from '@testing-library/react-native';
import {strings} from '@/resources/strings';
import {isOn, type Phone, press} from './phone';

/**
 * Where Anna goes after she has signed in, one stop after the other, on each phone with and without
 * keys. A new screen adds its stop: get there (`press`, or `open('Chat', {id})`), wait for something
 * that only the finished screen shows, and `goBack()` when it covers the tabs.
 */
export const stops: Record<string, (phone: Phone) => Promise<unknown>> = {
  'the feed': async () => {
    await isOn('FeedTab');
    await screen.findByTestId('feed-screen-tab');
  },

  'a profile from an in-app notice': async ({open}) => {
    await open('ViewProfileModal', {userId: '263', isFromInApp: true});
    await screen.findByText('User ID 263', {includeHiddenElements: true});
    await press(strings['navigation-bar-back-button-accessibility-label']);
    await isOn('FeedTab');
  },

  'a card and its gallery': async ({goBack}) => {
    await press('Photo of Theo');
    await screen.findByText('1 of 4');
    await screen.findByTestId('feed-gallery');
    await goBack();
  },

  'the pile of members to meet': async ({openLink, goBack}) => {
    await openLink('orvel:///want-to-meet/261&262');
    await screen.findByText('Want to Meet\nRight Now!');
    await goBack();
  },

  visitors: async ({open}) => open('ProfileVisitorsTab'),

  likes: async ({openLink}) => {
    await openLink('https://www.orvel.test/app/likes');
    await isOn('LikesTab');
  },

  chats: async ({open}) => open('ContactsTab'),

  'back to the feed': async () => {
    await press({testID: 'feed-screen-tab'});
    await isOn('FeedTab');
  },
};
