import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {bottomActionSheetHandler, verifiedProfileBottomActionSheetHandler} from '@/core/state';
import {BottomActionSheet, VerifiedProfileActionSheet} from '.';
// The sheets load these when they open, for which a test would have to wait.
import './ExplanationSheet';
import './VerifiedSheet';

const {ClickClose, ClickNext, Shown} = {
  Shown: RedevuEvents.BannerVerifiedShown,
  ClickClose: RedevuEvents.BannerVerifiedClickClose,
  ClickNext: RedevuEvents.BannerVerifiedClickNext,
};

test('an explanation tells its opener before it goes, so what that sets goes, too', async () => {
  render(<BottomActionSheet />);
  const onDismiss = jest.fn(() =>
    bottomActionSheetHandler.setHandlerState({title: 'Another', description: ''}),
  );
  act(() =>
    bottomActionSheetHandler.setHandlerState({title: 'Poly', description: 'Many', onDismiss}),
  );
  await screen.findByText('Many');
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect(bottomActionSheetHandler.handlerState).toBeNull();
});

test.each([
  {isMyProfile: true, title: 'Verified Profile!', button: 'Close', event: ClickClose},
  {isMyProfile: false, title: 'Verified Realness!', button: 'Have Fun!', event: ClickNext},
])('the badge explained: $title, then $button', async ({isMyProfile, title, button, event}) => {
  const trackEvent = jest.spyOn(Redevu, 'trackEvent').mockImplementation(() => {});
  trackEvent.mockClear();
  render(<VerifiedProfileActionSheet />);
  act(() => verifiedProfileBottomActionSheetHandler.setHandlerState({isMyProfile, place: 'feed'}));
  await screen.findByText(title);
  expect(screen.queryByText(/^Fearlessly/) === null).toBe(isMyProfile);
  const closed = screen.UNSAFE_getByProps({enablePanDownToClose: true}).props.onClose;
  fireEvent.press(screen.getByLabelText(button));
  await act(() => new Promise(resolve => setTimeout(resolve, 320)));
  // What the library reports when the sheet has come down.
  act(() => closed());
  expect(verifiedProfileBottomActionSheetHandler.handlerState).toBeNull();
  const source = {source_from: 'feed'};
  expect(trackEvent.mock.calls).toEqual([
    [Shown, source],
    [event, source],
  ]);
});
