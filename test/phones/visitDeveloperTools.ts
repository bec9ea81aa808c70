/*
 * Visits the developer tools on the way to signing in: the endpoint list first, then the form that
 * creates a test member. The mode is switched on for the visit and off at its end, so the next
 * step finds the ordinary start screen.
 */
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {ActionSheetIOS, TurboModuleRegistry} from 'react-native';
import {type Phone, press} from './phone';

/**
 * Flips the mode, so calls have to come in pairs.
 */
const switchDeveloperMode = () => {
  const {
    DeveloperMode,
  }: typeof import('@/services/developerMode/DeveloperMode') = require('@/services/developerMode/DeveloperMode');
  DeveloperMode.shared().switch();
};

/** The system's next list of choices is answered with its first. */
const chooseFirstInNextSheet = () => {
  jest
    .spyOn(ActionSheetIOS, 'showActionSheetWithOptions')
    .mockImplementationOnce((_, choose) => choose(0));
  // Taken before the spy is set, because the replacement passes other names on to it. Read
  // afterwards, it would be the spy and call itself without end.
  const {getEnforcing} = TurboModuleRegistry;
  const dialogs = {
    getConstants: () => ({buttonClicked: 'clicked'}),
    showAlert: (_dialog: object, _onError: object, act: (action: string, index: number) => void) =>
      act('clicked', 0),
  };
  jest
    .spyOn(TurboModuleRegistry, 'getEnforcing')
    .mockImplementation(name => (name === 'DialogManagerAndroid' ? dialogs : getEnforcing(name)));
};

/** They open only while nobody is signed in: from the start screen and back to it. */
export const visitDeveloperTools = async ({goBack}: Phone) => {
  switchDeveloperMode();
  await press('Join with Email');
  await press('Change endpoint button');
  await press('Api Endpoint');
  await screen.findByPlaceholderText('Search or type an address');

  await press('Test members');
  await press('Base Info');
  // Jest computes no layout, so the width is supplied by hand.
  fireEvent(await screen.findByPlaceholderText('Height'), 'layout', {
    nativeEvent: {layout: {width: 300}},
  });
  await screen.findByRole('adjustable', {name: 'Year'});
  // Has to be in place before the press that opens the list.
  chooseFirstInNextSheet();
  await press('Create with a photo');
  await screen.findByText('Take a Photo');

  switchDeveloperMode();
  await waitFor(() => expect(screen.queryByText('Take a Photo')).toBeNull());
  await goBack();
};
