/*
 * Announces that a member is online and opens their profile on a tap. `MemberNews` decides when
 * the row is ready; only then is the banner shown, the server told and the event tracked.
 */
import {RedevuEvents} from '@/analytics';
import {api} from '@/api';
import {ignoreFailure} from '@/core/guard';
import {NavigationService} from '@/navigation/NavigationService';
import {strings} from '@/resources/strings';
import type {ContentProps} from './contentProps';
import {MemberNews} from './MemberNews';
import {useBannerEvents} from './useBannerEvents';

export const UserOnlinePopup = ({id, onReadyForDisplay, hide}: ContentProps & {id: string}) => {
  const {trackShown, trackClick, sourceFrom} = useBannerEvents(
    RedevuEvents.InAppUserOnlineShown,
    RedevuEvents.InAppUserOnlineClick,
  );
  const show = () => {
    onReadyForDisplay();
    // Tells the server that the notice was seen.
    api.notifications.skip(api.userId, id).post().catch(ignoreFailure);
    trackShown();
  };
  const openProfile = () => {
    // `sourceFrom` is called here, so the source is read at the tap and before the banner hides.
    NavigationService.navigate('ViewProfileModal', {
      userId: id,
      sourceFrom: sourceFrom(),
      isFromInApp: true,
    });
    hide();
    trackClick();
  };
  return (
    <MemberNews
      id={id}
      text={strings['user-is-online']}
      isOnline
      onReady={show}
      onPress={openProfile}
    />
  );
};
