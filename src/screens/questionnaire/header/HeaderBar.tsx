import type {ReactNode} from 'react';
import {Image, type ImageSourcePropType, View} from 'react-native';
import {TouchableOpacity} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, hitSlop, scaleSize, topInset} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {quizHeaderHeight} from '../headerHeight';

type HeaderBarProps = {
  /** Such as "3 of 14". */
  label: string;
  onBack?: () => void;
  /** The controls at the right end. */
  children?: ReactNode;
};

/** Lies over the questions, which leave its height free. */
export const HeaderBar = ({label, onBack, children}: HeaderBarProps) => (
  <View style={styles.bar}>
    {onBack && (
      <HeaderIcon
        image={images.headerBackIcon()}
        label={strings['navigation-bar-back-button-accessibility-label']}
        onPress={onBack}
      />
    )}
    <LabelText
      text={label}
      style={[styles.label, onBack ? styles.labelByBack : styles.labelAlone]}
    />
    <View style={styles.controls}>{children}</View>
  </View>
);

type HeaderIconProps = {image: ImageSourcePropType; label: string; onPress: () => void};

export const HeaderIcon = ({image, label, onPress}: HeaderIconProps) => (
  <TouchableOpacity accessibilityLabel={label} hitSlop={hitSlop} onPress={onPress}>
    <Image source={image} style={styles.icon} />
  </TouchableOpacity>
);

export const SkipButton = ({onPress}: {onPress: () => void}) => (
  <TouchableOpacity hitSlop={hitSlop} onPress={onPress}>
    <LabelText text={strings['registration-quiz-skip-button-title']} />
  </TouchableOpacity>
);

const styles = createStyles({
  bar: {
    position: 'absolute',
    top: topInset,
    left: 0,
    right: 0,
    height: quizHeaderHeight,
    paddingHorizontal: scaleSize(16),
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  // As high as the bar, so that the controls' slop lies inside it.
  controls: {height: '100%', flexDirection: 'row', alignItems: 'center', gap: scaleSize(32)},
  icon: {width: scaleSize(24), height: scaleSize(24)},
  label: {flex: 1},
  labelByBack: {marginLeft: scaleSize(10)},
  labelAlone: {marginLeft: scaleSize(8)},
});
