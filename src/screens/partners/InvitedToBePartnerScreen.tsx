import {useEffect} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {showProfileDeletedAlert, showSomethingWentWrongAlert} from '@/components/alerts';
import {createStyles} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {acceptInvitation, dropInvitation} from '@/services/partners/partnerInvitation';
import {PartnerInvitation} from './PartnerInvitation';
import {type NoInviter, useInviter} from './useInviter';

const explain = (reason: NoInviter) => {
  if (reason === 'deleted') {
    showProfileDeletedAlert();
  } else if (reason === 'not-loaded') {
    showSomethingWentWrongAlert();
  }
};

/** An invitation for a member who is past the questionnaire. */
export const InvitedToBePartnerScreen = () => {
  // The news of the partnership may open above this screen before the server has answered it.
  const {close} = useScreenEnd();
  const inviter = useInviter(reason => close(() => explain(reason)));
  useEffect(() => {
    Redevu.trackEvent(RedevuEvents.InviteFromPartnerShowPage);
  }, []);

  const accept = useAction(
    async () => {
      Redevu.trackEvent(RedevuEvents.InviteFromPartnerClickNext);
      if (!(await acceptInvitation())) {
        showSomethingWentWrongAlert();
      }
      dropInvitation();
      close();
    },
    () => showSomethingWentWrongAlert(),
  );
  const decline = () =>
    close(() => {
      dropInvitation();
      Redevu.trackEvent(RedevuEvents.InviteFromPartnerClickSkip);
    });

  return (
    <View style={styles.screen}>
      <PartnerInvitation inviter={inviter} accept={accept} decline={{run: decline}} />
    </View>
  );
};

const styles = createStyles({screen: {flex: 1, backgroundColor: '$white'}});
