import {useIsFocused} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {Redevu, type RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {useNavigation} from '@/hooks/navigation';
import type {DeletePartnerSheet} from './DeletePartnerActionSheet';

type PartnersScreen = {
  showEvent: RedevuEvents;
  deleteEvent: RedevuEvents;
  /** The other one of the two, when the list has come to suit that one. */
  givesWayTo?: 'AddNewPartner' | 'ManagePartners';
};

/** What the screens for adding and for managing partners have in common. */
export const usePartnersScreen = ({showEvent, deleteEvent, givesWayTo}: PartnersScreen) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const sheet = useRef<DeletePartnerSheet>(null);

  useEffect(() => {
    Redevu.trackEvent(showEvent);
  }, [showEvent]);
  useEffect(() => {
    // From beneath another screen it would replace that one.
    if (givesWayTo && isFocused && navigation.isFocused()) {
      navigation.replace(givesWayTo, {});
    }
  }, [givesWayTo, isFocused, navigation]);

  return {
    sheet,
    leave: (event: RedevuEvents) => closeScreen(navigation, () => Redevu.trackEvent(event)),
    askToDelete: (userIds: string[], names: string[]) => {
      sheet.current?.present({userIds, names, place: 'profile'});
      Redevu.trackEvent(deleteEvent, {user_id: userIds[0]});
    },
  };
};
