import {View} from 'react-native';
import {Blur} from '@/components/Blur';
import {isIOS} from '@/platform/device';
import {mediaStyles} from './mediaStyles';

/** The dark ground of white words on a picture. It fills its parent. */
export const Shade = ({colour}: {colour: string}) => (
  <>
    {isIOS && <Blur type="light" amount={20} style={mediaStyles.layer} />}
    <View style={[mediaStyles.layer, {backgroundColor: colour}]} />
  </>
);
