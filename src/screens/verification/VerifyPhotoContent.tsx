import {Image, View} from 'react-native';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {Resources} from '@/resources';

/** Why a new selfie is needed, with an example that was declined and one that was approved. */
export const VerifyPhotoContent = ({
  wlDeclined = false,
}: {
  /** Shown after the waiting list has declined the member. */
  wlDeclined?: boolean;
}) => {
  const {strings, images} = Resources;
  return (
    <View>
      <TitleText
        text={
          wlDeclined
            ? strings['verify-photo-after-wl-screen-title']
            : strings['verify-photo-screen-title']
        }
        style={styles.title}
      />
      <LabelText text={strings['verify-photo-screen-subtitle-1']} style={styles.firstText} />
      <LabelText text={strings['verify-photo-screen-subtitle-2']} />
      <View style={styles.examples}>
        <Image source={images.verificationDeclinedExample()} style={styles.example} />
        <Image source={images.verificationApprovedExample()} style={styles.example} />
      </View>
      <LabelText text={strings['verify-photo-screen-subtitle-3']} />
    </View>
  );
};

const styles = createStyles({
  title: {
    fontSize: scaleSize(32),
    lineHeight: scaleSize(42),
    marginBottom: scaleSizeByHeight(12),
  },
  firstText: {marginBottom: scaleSizeByHeight(12)},
  examples: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scaleSize(15),
    marginTop: scaleSizeByHeight(32),
    marginBottom: scaleSizeByHeight(21),
  },
  example: {width: scaleSizeByHeight(156), height: scaleSizeByHeight(241)},
});
