import Animated, {FadeOut} from 'react-native-reanimated';
import {Button} from '@/components/buttons';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';

/** In the place of a photo or video, on black, that could not be loaded. */
export const PhotoFailure = ({onReload}: {onReload: () => void}) => (
  <Animated.View exiting={FadeOut} style={styles.failure}>
    <LabelText size="small" text={strings['could-not-load']} style={styles.text} />
    <Button
      type="stroke"
      title={strings.reload}
      style={styles.reload}
      titleStyle={styles.reloadTitle}
      onPress={onReload}
    />
  </Animated.View>
);

const styles = createStyles({
  failure: {alignItems: 'center', gap: scaleSize(8), paddingHorizontal: scaleSize(24)},
  text: {color: '$white', textAlign: 'center'},
  reload: {width: scaleSize(120), height: scaleSize(36)},
  reloadTitle: {fontSize: scaleSize(14), lineHeight: scaleSize(21)},
});
