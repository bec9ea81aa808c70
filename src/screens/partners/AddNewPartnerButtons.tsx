import {useState} from 'react';
import {View} from 'react-native';
import {Redevu, type RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useAction} from '@/hooks/useAction';
import {shareInvitePartnerLink} from '@/navigation/links/shareInvitePartnerLink';
import {strings} from '@/resources/strings';
import {partnerStyles} from './partnerStyles';

type AddNewPartnerButtonsProps = {
  hasInvited: boolean;
  shareEvent: RedevuEvents;
  shareAgainEvent: RedevuEvents;
  onContinue: () => void;
};

/** Shares an invitation; once there is one, the member can go on. */
export const AddNewPartnerButtons = ({
  hasInvited,
  shareEvent,
  shareAgainEvent,
  onContinue,
}: AddNewPartnerButtonsProps) => {
  const [hadInvited, setHadInvited] = useState(hasInvited);
  if (hadInvited !== hasInvited) {
    setHadInvited(hasInvited);
    withLayoutAnimation(undefined);
  }
  const share = useAction(() => {
    Redevu.trackEvent(hasInvited ? shareAgainEvent : shareEvent);
    return shareInvitePartnerLink();
  });
  return (
    <View style={partnerStyles.buttons}>
      <Button
        type={hasInvited ? 'stroke' : 'default'}
        title={
          hasInvited
            ? strings['add-new-partner-share-again-title']
            : strings['add-new-partner-share-title']
        }
        loading={share.isRunning}
        onPress={() => share.run()}
      />
      {hasInvited && <Button title={strings.continue} onPress={onContinue} />}
    </View>
  );
};
