import {View} from 'react-native';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {createStyles} from '@/core/theme';
import {mediaStyles} from './mediaStyles';

/** Over a picture that is being sent or loaded. */
export const LoadingLayer = () => (
  <View style={[mediaStyles.layer, mediaStyles.centred, styles.veil]}>
    <ActivityIndicatorLottie size="large" />
  </View>
);

const styles = createStyles({veil: {backgroundColor: '$white5'}});
