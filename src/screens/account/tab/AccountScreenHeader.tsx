import {Image} from 'react-native';
import type {SharedValue} from 'react-native-reanimated';
import {Redevu, RedevuEvents} from '@/analytics';
import {TouchableOpacity} from '@/components/buttons';
import {createStyles, hitSlop, scaleSize, topInset} from '@/core/theme';
import {useIsCampusStudent} from '@/hooks/tags';
import {shareInviteStudentLink} from '@/navigation/links/shareInviteStudentLink';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {LeavingHeader} from '@/screens/memberRows/LeavingHeader';

type AccountScreenHeaderProps = {animatedScrollOffsetY: SharedValue<number>};

const share = () => {
  shareInviteStudentLink();
  Redevu.trackEvent(RedevuEvents.ProfileClickShare);
};

export const AccountScreenHeader = ({animatedScrollOffsetY}: AccountScreenHeaderProps) => {
  const isStudent = useIsCampusStudent();
  return (
    <LeavingHeader
      followsPull
      title={strings['account-screen-title']}
      animatedScrollOffsetY={animatedScrollOffsetY}
    >
      {isStudent && (
        <TouchableOpacity
          accessibilityLabel="Share"
          hitSlop={hitSlop}
          style={styles.share}
          onPress={share}
        >
          <Image source={images.shareIcon()} style={styles.icon} />
        </TouchableOpacity>
      )}
    </LeavingHeader>
  );
};

const styles = createStyles({
  share: {
    position: 'absolute',
    top: topInset,
    bottom: 0,
    right: scaleSize(24),
    justifyContent: 'center',
  },
  icon: {width: scaleSize(24), height: scaleSize(24)},
});
