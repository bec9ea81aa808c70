/*
 * Holds the walk through the signed-in application as named steps. The runner takes them with
 * `Object.entries`, so they run in the order written here. They share one mounted application and
 * one server, which means that a stop begins on the screen where the one before it ended. A screen
 * left open, or a server state changed by one stop, is therefore met by those after it.
 */
import {act, screen, waitFor} from '@testing-library/react-native';
import {DisplayPlace} from '@/core/theme';
import {strings} from '@/resources/strings';
import {isOn, type Phone, press, type} from './phone';

/** What the stand-in's geocoder makes of the phone's position. */
const HOME = expect.objectContaining({city: 'San Francisco', latitude: '37.7749'});

/**
 * Where Anna goes after she has signed in, one stop after the other, on each phone with and without
 * keys. A new screen adds its stop: get there (`press`, or `open('Chat', {id})`), wait for something
 * that only the finished screen shows, and `goBack()` when it covers the tabs.
 */
export const stops: Record<string, (phone: Phone) => Promise<unknown>> = {
  'the feed': async () => {
    // Signing in ends on the feed, so this stop waits for it and opens nothing.
    await isOn('FeedTab');
    await screen.findByTestId('feed-screen-tab');
    // Member 261 is Theo, whose photo a later stop presses on this feed.
    await screen.findByTestId('feed-card-261');
  },

  'a banner': async ({server, open, goBack}) => {
    // The server lets member 12, Ben, come online towards 9, the signed-in Anna.
    server.control.act({member: '12', does: 'online', to: '9'});
    // Testing Library skips elements hidden from accessibility unless told otherwise. The wait
    // below needs the same option, or a banner that is merely hidden would pass for one that has
    // gone.
    await screen.findByText(/Ben is online/, {includeHiddenElements: true});
    await open('ViewProfileModal', {userId: '12'});
    // Opening Ben's own profile has to take his banner away, so this is checked before going back.
    await waitFor(() =>
      expect(screen.queryByText(/Ben is online/, {includeHiddenElements: true})).toBeNull(),
    );
    await goBack();
  },

  'a profile from an in-app notice': async ({open}) => {
    await open('ViewProfileModal', {userId: '263', isFromInApp: true});
    await screen.findByText('User ID 263', {includeHiddenElements: true});
    // Leaves by the screen's own button in place of `goBack`, which also tests that the button
    // leads to the feed.
    await press(strings['navigation-bar-back-button-accessibility-label']);
    await isOn('FeedTab');
  },

  'a card and its gallery': async ({goBack}) => {
    await press('Photo of Theo');
    await screen.findByText('1 of 4');
    await screen.findByTestId('feed-gallery');
    await goBack();
  },

  "a match's gallery and the comment for a report": async ({open, goBack}) => {
    await open('MediaGallery', {
      userId: '261',
      user: {name: 'Theo'},
      place: DisplayPlace.Likes,
      isMatch: true,
    });
    await screen.findByText('Report or Block Theo');
    await open('ReportReview', {userId: '261', sendReport: () => {}});
    await screen.findByText(strings['report-review-subtitle']);
    // Two steps back, because the report was opened on top of the gallery.
    await goBack();
    await goBack();
  },

  'the prompt for a photo': async ({open, goBack}) => {
    await open('AddPublicPhotos');
    await screen.findByText(strings['add-public-photos-screen-title']);
    await goBack();
  },

  'the notices of gifts': async ({open, goBack}) => {
    for (const [route, button] of [
      ['WelcomeBonusModal', 'Claim Your Bonus'],
      ['DailyFreeVoziz', 'Take Them!'],
      ['FreePremiumAfterReg', 'Invite Friends!'],
      ['FreePremium', 'Off To Adventures!'],
    ] as const) {
      await open(route);
      await screen.findByText(button);
      await goBack();
    }
  },

  'the pile of members to meet': async ({openLink, goBack}) => {
    // The address names two members, 261 and 262, joined by "&". It goes to the listeners that the
    // application gave to `Linking`, so its own link handling picks the screen.
    await openLink('orvel:///want-to-meet/261&262');
    await screen.findByText('Want to Meet\nRight Now!');
    await goBack();
  },

  filters: async ({open, goBack, server}) => {
    // The position is sent without any press here, so the stop waits until the server has logged
    // it. A body matches when it has this city and latitude, whatever else it holds.
    await waitFor(() => expect(server.log.after().map(({body}) => body)).toContainEqual(HOME));
    await open('Filters', {});
    await screen.findByRole('adjustable', {name: 'Maximum distance', value: {text: '125'}});
    await open('FilterHeight');
    await screen.findByRole('adjustable', {name: 'Minimum height'});
    await goBack();
    await open('FilterSelect', {type: 'looking-for'});
    await screen.findByText('Deselect All');
    await goBack();
    await open('FilterLocation');
    await open('FilterLocationCity');
    await screen.findByPlaceholderText('Start typing a city name...');
    // Going to the tab leaves the filters, the location and the city screen together, where
    // `goBack` would take three calls.
    await open('FeedTab');
  },

  visitors: async ({open}) => {
    await open('ProfileVisitorsTab');
    // The pattern accepts whichever visitors there are. `findAll` is needed because `findBy` fails
    // on more than one match.
    await screen.findAllByTestId(/^visitor-card-/);
  },

  likes: async ({openLink}) => {
    // This time a web address, where the pile of members was reached through the application's own
    // scheme.
    await openLink('https://www.orvel.test/app/likes');
    await isOn('LikesTab');
    await screen.findAllByTestId(/^like-card-/);
  },

  chats: async ({open, goBack}) => {
    await open('ContactsTab');
    await screen.findByText('Chats');
    await screen.findByTestId('chat-row-12');
    await open('DeleteContactApproveModal', {name: 'Ben', userId: '12', chatId: '9:12'});
    await screen.findByText('You Sure?');
    await goBack();
  },

  'a long chat and a new one': async ({open, goBack, server}) => {
    await open('Chat', {id: '281'});
    await screen.findByText('Good to know for next time.');
    // First: right after "Send" a press on its place counts as the second of a double tap.
    await press('Stickers');
    await screen.findByLabelText('Sticker: hi');
    await press('GIFs');
    await screen.findAllByLabelText(/^GIF: /);
    await press('Keyboard');
    await type('Message...', 'From a phone');
    await press('Send');
    // Looks at what the server has received, since the text on the screen would not prove that the
    // message was sent.
    await waitFor(() =>
      expect(server.log.after().map(({body}) => body)).toContainEqual(
        expect.objectContaining({text: 'From a phone'}),
      ),
    );
    await goBack();
    await open('Chat', {id: '265'});
    await screen.findByTestId('chat-summary');
    await goBack();
  },

  'the photo and the video of a chat': async ({open, goBack}) => {
    const medium = {senderId: '278', recipientId: '9', basename: 'photo-cat.jpg'};
    await open('ViewPhoto', medium);
    await screen.findByTestId('photo-viewer');
    await goBack();
    // Reuses the photo's sender, recipient and name, and adds a local file as the source.
    await open('ViewVideo', {...medium, _source: 'file:///clip.mp4'});
    await screen.findByTestId('video-viewer');
    await goBack();
  },

  "the chat's camera": async ({open}) => {
    // Between two women there is no safe mode.
    await open('SelfieCamera', {userId: '201'});
    await press('Take photo');
    await screen.findByLabelText('Taken photo');
    await press('Keep in Chat');
    await press('Apply');
    // After "Apply" the camera's route has to show again before the photo is retaken.
    await isOn('SelfieCamera');
    await press('Retake');
    // The fake camera rejects a recording unless its mode is "video", so this press has to come
    // before "Record video".
    await press('Video');
    await press('Record video');
    // Resolves the promise that the recording has been waiting on; the "Send" button is expected
    // after that.
    await press('Stop recording');
    await screen.findByRole('button', {name: 'Send'});
    await press('Close');
  },

  'a chat with photos, a video, stickers and a GIF': async ({open, goBack}) => {
    await open('Chat', {id: '278'});
    await screen.findAllByLabelText(/^(Photo|Video|Gif)$/);
    await goBack();
  },

  offers: async ({open, goBack}) => {
    await open('BuyVoziz');
    await screen.findByText('100 Voziz');
    await goBack();
    await open('ConnectWithPopularUsersModal', {name: 'Ben'});
    await screen.findByText('Connect With Popular Users');
    await goBack();
    await open('LikesRenewModal', {onSuccess: () => {}});
    await screen.findByText(/get 30 more adds for 50 Voziz/);
    await goBack();
    await open('BoostProfileModal', {screenState: 'boosted'});
    await press('Great!');
    // The sheet closes by its own button, not by `goBack`. Waiting for its text to go keeps the
    // next stop from starting underneath it.
    await waitFor(() => expect(screen.queryByText('Your Boost Is On!')).toBeNull());
  },

  'the premium screens': async ({open, goBack}) => {
    await open('FreeVozizPremium', {premiumDays: 7});
    await screen.findByText('7 Days of Premium Are Yours!');
    await goBack();
    await open('PremiumDescriptionModal');
    await screen.findByText('Get Started!');
    await goBack();
    await open('BuyPremiumWithDiscount');
    await screen.findByText('Time left:');
    await goBack();
    await open('BuyPremium');
    await screen.findByText('3 months');
    await goBack();
  },

  'the settings, the way to deletion and the review prompts': async ({open, goBack}) => {
    await open('AccountSettings');
    await press('Delete Account');
    // Declining has to leave Anna in the settings with her account, which the stops after this one
    // still use.
    await press('No, Thanks');
    await screen.findByText('Clear all activity');
    await open('DeleteAccountReasons');
    await screen.findByText('Other');
    await open('AccountHiddenModal');
    // This button leads to the feed by itself, so the settings and the reasons opened above need
    // no `goBack`.
    await press('Got It');
    await isOn('FeedTab');
    await open('FreeVozizForReview', {});
    await press('Grab Free Voziz');
    await press('Write a Review');
    await goBack();
  },

  'the account, its gallery and the editors': async ({open, goBack}) => {
    await open('AccountTab');
    await screen.findByText('My Balance');
    await open('AccountMediaGallery', {});
    await screen.findByText('1 of 3');
    await goBack();
    await open('AIUsersSwitch');
    await screen.findByText('Consent to chat with AI');
    await goBack();
    await open('EditAccount');
    await press('Name: Anna');
    await screen.findByDisplayValue('Anna');
    await goBack();
    await open('EditAccountBirthday');
    await screen.findByRole('adjustable', {name: 'Year'});
    await goBack();
    await open('EditAccountSelect', {type: 'partner'});
    await screen.findByText("I'm Single");
    await goBack();
    // The call before this closes the partner editor; this one closes `EditAccount`, which lay
    // under all three editors.
    await goBack();
  },

  partners: async ({open, goBack}) => {
    await open('AddNewPartner');
    await screen.findByText('Share Invite Link');
    await goBack();
    await open('PartnerAcceptedModal', {userId: '263'});
    await screen.findByText(/Accepted Your Invitation/);
    await goBack();
  },

  'a card game': async ({open, goBack}) => {
    await open('Chat', {id: '285'});
    await screen.findByText('What is your idea of a perfect first date?');
    await press('Skip or stop');
    await screen.findByText('Keep Playing');
    await press('Stop the Game');
    // The game has to be reported as stopped before the "Card game" button is pressed for the
    // rules.
    await screen.findByText('You stopped the game.');
    await press('Card game');
    await press('Swipe up For Rules');
    await screen.findByText('end the game');
    await goBack();
  },

  'the official channel': async ({open, goBack}) => {
    await open('Chat', {id: '1'});
    await screen.findByText('Add Another Photo');
    await screen.findByText('$500');
    await screen.findByText('00:06');
    await screen.findByText('see who likes you');
    await goBack();
  },

  'safe mode': async ({open, goBack}) => {
    await open('Chat', {id: '12'});
    await type('Message...', 'Bring cash');
    await screen.findByText(strings['chat-screen-safe-mode-still-enabled']);
    await press('Send');
    // Sending in safe mode brings up a question first. The wait below lets it disappear, so that
    // `goBack` acts on the chat.
    await press('Keep Safe Mode On');
    await waitFor(() => expect(screen.queryByText('Keep Safe Mode On')).toBeNull());
    await goBack();
  },

  'the daily draw: its countdown, its card and the Voziz': async ({open, goBack}) => {
    await open('DailyDropGame', {screenState: 'waiting'});
    await screen.findByText(strings['daily-drop-winners-selected-in']);
    // The same route with another state. One `goBack` at the end leaves the game, although it was
    // opened twice.
    await open('DailyDropGame', {screenState: 'results'});
    await screen.findByLabelText(strings['daily-drop-results-scratch-to-see']);
    await open('DailyDropGotVoziz');
    await screen.findByText(strings['daily-drop-got-voziz-title']);
    await goBack();
    await isOn('DailyDropGame');
    await goBack();
  },

  'the daily draw and its sheets': async ({open, goBack}) => {
    for (const [route, text] of [
      ['DailyDrop', 'grand prize'],
      ['DailyDropJoin', 'Join The Daily Draw'],
      ['DailyDropInvitedFriends', 'Invite More Friends!'],
      ['DailyDropUpdateEmail', 'Update Your Email Address'],
      ['DailyDropConfirmEmail', 'This is My Email'],
    ] as const) {
      await open(route);
      await screen.findByText(text);
      await goBack();
    }
  },

  'the waiting list, as if she were not let in yet': async ({open}) => {
    // Required inside the step because the application reads its settings while it loads, and the
    // walk sets them in `beforeAll`. An import at the top would load the service too early.
    const {
      WaitingListHandlerService,
    }: typeof import('@/services/waitingList/WaitingListHandlerService') = require('@/services/waitingList/WaitingListHandlerService');
    const waitingList = WaitingListHandlerService.shared();
    // The change reaches mounted components, so it is wrapped in `act`. The screens below are then
    // opened by hand, one over the other.
    act(() => waitingList.setNotificationState('should-notify'));
    for (const [route, title] of [
      ['WaitingListStatus', 'waiting-list-declined-screen-title'],
      ['AddPublicPhotosAfterWL', 'add-public-photos-after-wl-screen-title'],
      ['RelationshipQuestionAfterWL', 'registration-quiz-desired-relationship-title'],
      ['InterestsQuestionAfterWL', 'interests-question-after-wl-title'],
      ['WaitingListRepeatStatus', 'waiting-list-repeat-declined-title'],
      ['YouAreIn', 'you-are-in-title'],
    ] as const) {
      await open(route);
      await screen.findByText(strings[title]);
    }
    await press(strings['you-are-in-button']);
    await isOn('FeedTab');
    // The button has to end the waiting list as well as change the screen, and the two need not
    // happen at the same moment.
    await waitFor(() => expect(waitingList.isLetIn).toBe(true));
  },

  'back to the feed': async () => {
    // Presses the tab itself instead of navigating, so the tab bar has to be back in reach after
    // all the stops.
    await press({testID: 'feed-screen-tab'});
    await isOn('FeedTab');
  },
};
