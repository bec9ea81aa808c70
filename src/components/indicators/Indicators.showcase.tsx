import {View} from 'react-native';
import {GradientBackground} from '@/components/GradientBackground';
import {Sample, Samples} from '@/developer/showcase/Samples';
import {ActivityIndicator, ActivityIndicatorLottie} from '.';

export default () => (
  <View style={{flex: 1}}>
    <GradientBackground style={{position: 'absolute', top: 0, right: 0, bottom: 0, left: 0}} />
    <Samples>
      <Sample name="Image spinners">
        <ActivityIndicator />
        <ActivityIndicator size="large" />
      </Sample>
      <Sample name="System spinners">
        <ActivityIndicatorLottie />
        <ActivityIndicatorLottie size="large" />
      </Sample>
      <Sample name="Animation">
        <ActivityIndicatorLottie size="extraLarge" />
        <View style={{backgroundColor: 'black'}}>
          <ActivityIndicatorLottie size="extraLarge" isWhite />
        </View>
      </Sample>
    </Samples>
  </View>
);
