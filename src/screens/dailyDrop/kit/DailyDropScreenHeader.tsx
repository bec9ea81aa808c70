import {View} from 'react-native';
import {ImageButton} from '@/components/buttons';
import {
  appTheme,
  createStyles,
  defaultIconSize,
  HEADER_HEIGHT_WITH_INSET,
  scaleSize,
  topInset,
} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

export const DailyDropScreenHeader = ({onClose}: {onClose?: () => void}) => {
  const navigation = useNavigation();
  const goBack = () => {
    // The screen still takes presses while it slides out.
    if (navigation.isFocused()) {
      navigation.goBack();
      onClose?.();
    }
  };
  return (
    <View style={styles.bar}>
      <ImageButton
        image={images.headerBackIcon()}
        tint={appTheme.$brandTextColor}
        accessibilityLabel={strings['navigation-bar-back-button-accessibility-label']}
        iconStyle={styles.icon}
        onPress={goBack}
      />
    </View>
  );
};

const styles = createStyles($ => ({
  bar: {
    height: HEADER_HEIGHT_WITH_INSET,
    paddingTop: topInset,
    paddingLeft: scaleSize(16) - ($.$navigationHeaderButtonSize - defaultIconSize) / 2,
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  icon: {width: defaultIconSize, height: defaultIconSize},
}));
