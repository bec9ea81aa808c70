import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Redevu, RedevuEvents} from '@/analytics';
import {WaitListTag} from '@/api/enumerations';
import {Button} from '@/components/buttons';
import {GradientBackground} from '@/components/GradientBackground';
import {containerPadding} from '@/components/media';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize} from '@/core/theme';
import {useIsCampusStudent, useIsSubscriber, useWaitingListTag} from '@/hooks/tags';
import {useOnFocus} from '@/hooks/useOnFocus';
import {usePremiumPackages} from '@/hooks/usePremiumPackages';
import {useScrollForHeaderAndTabBar} from '@/hooks/useScrollForHeaderAndTabBar';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {shareInviteStudentLink} from '@/navigation/links/shareInviteStudentLink';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {
  BannerDisplayPlace,
  BannerModerationInProgress,
} from '@/screens/feed/banners/BannerModerationInProgress';
import {AccountFooter} from './AccountFooter';
import {AccountGallery} from './AccountGallery';
import {AccountScreenHeader} from './AccountScreenHeader';
import {NameBlock} from './NameBlock';
import {PurchaseRows} from './PurchaseRows';
import {SettingsRows} from './SettingsRows';

const inviteFriends = () => {
  shareInviteStudentLink();
  Redevu.trackEvent(RedevuEvents.ProfileClickInviteFriends);
};

/** The member's own tab. */
export const AccountScreen = () => {
  const isSubscriber = useIsSubscriber();
  const isInModeration = useWaitingListTag() === WaitListTag.InProgress && !isSubscriber;
  const isStudent = useIsCampusStudent();
  const {animatedScrollOffsetY, scrollHandler} = useScrollForHeaderAndTabBar();
  // So that the premium screens find their prices ready.
  usePremiumPackages(true);
  useOnFocus(() => Redevu.trackEventLazy(RedevuEvents.ProfileShowpage));

  return (
    <View style={styles.screen}>
      <GradientBackground style={StyleSheet.absoluteFill} />
      <AccountScreenHeader animatedScrollOffsetY={animatedScrollOffsetY} />
      <Animated.ScrollView
        testID="account-column"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={styles.column}
        onScroll={scrollHandler}
      >
        {isInModeration && <BannerModerationInProgress place={BannerDisplayPlace.MyProfile} />}
        <AccountGallery />
        <NameBlock />
        {isStudent && (
          <Button
            type="stroke"
            title={strings['invite-friends-invite-button']}
            icon={images.inviteIcon()}
            iconPosition="nearText"
            iconStyle={styles.inviteIcon}
            onPress={inviteFriends}
          />
        )}
        <PurchaseRows />
        <SettingsRows />
        <AccountFooter />
      </Animated.ScrollView>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1},
  column: {
    gap: scaleSize(8),
    paddingTop: HEADER_HEIGHT_WITH_INSET,
    paddingBottom: tabBarHeightWithOffset,
    paddingHorizontal: containerPadding,
  },
  inviteIcon: {marginRight: scaleSize(8), tintColor: '$woodSmoke'},
});
