import {Image, type StyleProp, TouchableOpacity, type ViewStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {verifiedProfileBottomActionSheetHandler} from '@/core/state';
import {type DisplayPlace, scaleSize} from '@/core/theme';
import {Resources} from '@/resources';

export const VerifiedIconSize = {Small: 'small', Default: 'default', Large: 'large'} as const;
export type VerifiedIconSize = (typeof VerifiedIconSize)[keyof typeof VerifiedIconSize];

const SIZES: Record<VerifiedIconSize, number> = {
  small: scaleSize(16),
  default: scaleSize(18),
  large: scaleSize(25),
};

type VerifiedIconProps = {
  size?: VerifiedIconSize;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  isMyProfile?: boolean;
  place?: DisplayPlace;
};

/** The verified badge beside a member's name; a tap opens the sheet that explains it. */
export const VerifiedIcon = ({
  size = VerifiedIconSize.Default,
  style,
  disabled = false,
  isMyProfile = false,
  place,
}: VerifiedIconProps) => {
  const explain = () => {
    verifiedProfileBottomActionSheetHandler.setHandlerState({isMyProfile, place});
    Redevu.trackEvent(RedevuEvents.MarkVerifiedClicked, {source_from: place});
  };
  return (
    <TouchableOpacity
      accessibilityRole={disabled ? 'image' : 'button'}
      accessibilityLabel="Verified"
      disabled={disabled}
      hitSlop={16}
      style={style}
      onPress={explain}
    >
      <Image
        source={Resources.images.verifiedIcon()}
        style={{width: SIZES[size], height: SIZES[size]}}
      />
    </TouchableOpacity>
  );
};
