import {NoticeModal} from '@/components/modals/NoticeModal';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {goToFeed} from '@/navigation/goToFeed';
import {strings} from '@/resources/strings';

/** However it is closed, the feed follows. */
export const AccountHiddenModal = () => {
  useScreenEnd(goToFeed);
  return (
    <NoticeModal
      title={strings['account-hidden-modal-title']}
      subtitle={[
        strings['account-hidden-modal-subtitle-1'],
        strings['account-hidden-modal-subtitle-2'],
      ]}
      buttonTitle={strings['got-it']}
      onPress={goToFeed}
    />
  );
};
