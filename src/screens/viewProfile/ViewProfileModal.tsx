import {Pressable, StyleSheet, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Blur} from '@/components/Blur';
import {ImageButton} from '@/components/buttons';
import {actionButtonSize} from '@/components/buttons/ActionButtonWithShadow';
import {ClosingDrag} from '@/components/closingDrag/ClosingDrag';
import {closeScreen} from '@/components/modals/closeScreen';
import {modalScreenStyles} from '@/components/modals/modalScreenStyles';
import {
  appTheme,
  createStyles,
  DisplayPlace,
  defaultIconSize,
  scaleSize,
  topInset,
} from '@/core/theme';
import {useIsMyPartner} from '@/hooks/member';
import {useHasChatWith} from '@/hooks/useHasChatWith';
import type {ScreenProps} from '@/navigation/types';
import {Resources} from '@/resources';
import {ActionButtons} from '../cardActions/ActionButtons';
import {TurningCard} from './TurningCard';
import {useBackgroundTasks} from './useBackgroundTasks';
import {useMutualLike} from './useMutualLike';
import {useShownMember} from './useShownMember';

/** A member's card over the screen below. The route opens one popup for each member. */
export const ViewProfileModal = ({route, navigation}: ScreenProps<'ViewProfileModal'>) => {
  const {userId, sourceFrom, isFromPush, isFromInApp, basename, parentTab, lastOnline} =
    route.params;
  const {user, isSelf} = useShownMember(userId);
  const hasChatWithUser = useHasChatWith(userId, route.params.hasChatWithUser);
  const isMyPartner = useIsMyPartner(userId);
  const flip = useMutualLike(userId);
  useBackgroundTasks(userId, sourceFrom);

  const close = () =>
    closeScreen(navigation, () =>
      Redevu.trackEvent(RedevuEvents.ProfilePopupClose, {source_from: sourceFrom}),
    );

  return (
    <View testID="profile-popup" style={styles.screen} onAccessibilityEscape={close}>
      <Pressable
        role="button"
        aria-label={Resources.strings.close}
        style={StyleSheet.absoluteFill}
        onPress={close}
      >
        <Blur type="dark" amount={14} style={StyleSheet.absoluteFill}>
          <View style={modalScreenStyles.lightening} />
        </Blur>
      </Pressable>
      {isFromInApp && (
        <ImageButton
          accessibilityLabel={Resources.strings['navigation-bar-back-button-accessibility-label']}
          image={Resources.images.headerBackIcon()}
          style={styles.back}
          tint={appTheme.$white}
          iconStyle={styles.arrow}
          onPress={close}
        />
      )}
      <ClosingDrag onClose={close}>
        <TurningCard
          user={user}
          place={DisplayPlace.Profile}
          parentTab={parentTab}
          lastOnline={lastOnline}
          hasChatWithUser={hasChatWithUser}
          basename={basename}
          flip={flip}
        />
        {!isSelf && (
          <View style={styles.buttons}>
            <ActionButtons
              userId={userId}
              name={user.name}
              place={DisplayPlace.Profile}
              hasChatWithUser={hasChatWithUser}
              checkIfLiked={!isMyPartner}
              onLikeSuccess={flip.onLikeSuccess}
              sourceFrom={sourceFrom}
              isProfileFromNotification={isFromPush || isFromInApp}
              isAiUser={user.isAi}
            />
          </View>
        )}
      </ClosingDrag>
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  // The row keeps its room when it goes: the card stays where it is, and the second tap of a double
  // tap on "like" does not reach the backdrop.
  buttons: {height: actionButtonSize, marginTop: scaleSize(32)},
  back: {position: 'absolute', top: topInset, left: scaleSize(10)},
  arrow: {width: defaultIconSize, height: defaultIconSize},
});
