import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, type StyleProp, type ViewStyle} from 'react-native';
import {TouchableWrapper} from '@/components/buttons/TouchableWrapper';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {NavigationService} from '@/navigation/NavigationService';
import {sideInset} from './cardSizes';

type BoostBannerProps = {
  title: string;
  picture: ImageSourcePropType;
  /** The lines below the title. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  trackClick: () => void;
};

/** Leads to the offer of a boost. */
export const BoostBanner = ({title, picture, children, style, trackClick}: BoostBannerProps) => {
  const offerBoost = () => {
    NavigationService.navigate('BoostProfileModal');
    trackClick();
  };
  return (
    <TouchableWrapper
      accessibilityRole="button"
      style={[styles.banner, style]}
      onPress={offerBoost}
    >
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <LabelText size="small" text={title} style={styles.title} />
      {children}
    </TouchableWrapper>
  );
};

const styles = createStyles({
  banner: {
    height: scaleSize(95),
    marginHorizontal: sideInset,
    paddingLeft: scaleSize(14),
    justifyContent: 'center',
    gap: scaleSize(4),
    borderRadius: scaleSize(18),
    overflow: 'hidden',
    backgroundColor: '$frenchLilacLight',
  },
  picture: {position: 'absolute', top: 0, right: 0, width: scaleSize(149), height: scaleSize(95)},
  title: {fontWeight: '600'},
});
