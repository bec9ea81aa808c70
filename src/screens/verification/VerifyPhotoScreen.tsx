import {ScrollView, View} from 'react-native';
import {Button} from '@/components/buttons';
import {createStyles, scaleSize, scaleSizeByHeight, topInset} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {Resources} from '@/resources';
import {useTakeSelfie} from './useTakeSelfie';
import {VerifyPhotoContent} from './VerifyPhotoContent';

/** Asks for another selfie; only its button leads on. */
export const VerifyPhotoScreen = () => {
  useDisabledBackButton();
  const takeSelfie = useTakeSelfie();
  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <VerifyPhotoContent />
        <View style={styles.buttonArea}>
          <Button
            title={Resources.strings['verify-photo-screen-button-title']}
            onPress={takeSelfie}
          />
        </View>
      </ScrollView>
    </View>
  );
};

const styles = createStyles({
  screen: {
    flex: 1,
    paddingTop: topInset + scaleSizeByHeight(33),
    backgroundColor: '$athensGrayDarker',
  },
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    paddingHorizontal: scaleSize(24),
  },
  buttonArea: {paddingTop: scaleSizeByHeight(55), paddingBottom: scaleSizeByHeight(48)},
});
