import {type StyleProp, View, type ViewStyle} from 'react-native';
import {ActionButtonWithShadow} from '@/components/buttons/ActionButtonWithShadow';
import {appTheme, createStyles, DisplayPlace, scaleSize} from '@/core/theme';
import {useIsWaitingListBlocked} from '@/hooks/access';
import {useIsFreeFlashExperiment} from '@/hooks/member';
import {Resources} from '@/resources';
import {ActionButtonSpark} from './ActionButtonSpark';
import {type ProfileButtonsOptions, useProfileButtons} from './useProfileButtons';

type ActionButtonsProps = ProfileButtonsOptions & {
  /** The gallery shows a photo. */
  isWhiteTintForHideButton?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Hide, like and chat under the profile popup's card and in a member's gallery. */
export const ActionButtons = ({
  isWhiteTintForHideButton,
  style,
  ...options
}: ActionButtonsProps) => {
  const {userId, place, isGallery} = options;
  const {isLikedOrMatched, like, chat, hide} = useProfileButtons(options);
  const isFreeFlash = useIsFreeFlashExperiment();
  const isBlocked = useIsWaitingListBlocked();
  const {images} = Resources;

  if (isLikedOrMatched && place === DisplayPlace.Profile) {
    return null;
  }

  const isChatHighlighted = isFreeFlash || isLikedOrMatched;
  const look = (isHighlighted: boolean) =>
    isHighlighted
      ? {background: images.perfumeButtonBackground(), style: !isGallery && styles.highlighted}
      : {background: images.lightButtonBackground(), style: !isGallery && styles.light};

  const likeButton = !isLikedOrMatched && (
    <View>
      <ActionButtonWithShadow
        label="Like"
        icon={images.addUserIcon()}
        onPress={like}
        {...look(!isChatHighlighted)}
      />
      <ActionButtonSpark userId={userId} />
    </View>
  );
  return (
    <View testID="profile-buttons" style={[styles.row, style]}>
      <ActionButtonWithShadow
        label="Hide"
        icon={images.hideUserIcon()}
        tintColor={isWhiteTintForHideButton ? appTheme.$white : appTheme.$black}
        background={images.transparentButtonBackground()}
        style={isGallery && !isWhiteTintForHideButton ? styles.hideOnDetails : styles.hide}
        disabled={isBlocked}
        onPress={hide}
      />
      <View style={styles.pair}>
        {isFreeFlash && likeButton}
        <View>
          <ActionButtonWithShadow
            label="Chat"
            icon={images.chatButtonIcon()}
            onPress={chat}
            {...look(isChatHighlighted)}
          />
          <ActionButtonSpark userId={userId} />
        </View>
        {!isFreeFlash && likeButton}
      </View>
    </View>
  );
};

const styles = createStyles({
  row: {
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  pair: {flexDirection: 'row', gap: scaleSize(6)},
  highlighted: {backgroundColor: '$perfume'},
  light: {backgroundColor: 'transparent', borderWidth: 1, borderColor: '$newTextInputBorderColor'},
  hide: {backgroundColor: 'transparent'},
  hideOnDetails: {backgroundColor: '$hideButtonBackground'},
});
