import {useState} from 'react';
import {Image, ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {ActivityIndicator} from '@/components/indicators';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight, topInset} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useDisabledBackButton} from '@/hooks/focus';
import {Resources} from '@/resources';
import {LikedUser} from './LikedUser';
import {useDelayedLikes} from './useDelayedLikes';
import {useTakeSelfie} from './useTakeSelfie';

export const ScreenState = {Likes: 0, GoToVerification: 1} as const;
export type ScreenState = (typeof ScreenState)[keyof typeof ScreenState];

/** Shows whose answer waits for the selfie, then asks for it. */
export const VerifyPhotoWithLikesScreen = () => {
  useDisabledBackButton();
  const [state, setState] = useState<ScreenState>(ScreenState.Likes);
  const delayedLikes = useDelayedLikes();
  const takeSelfie = useTakeSelfie();

  const goOn = () => {
    withLayoutAnimation(setState)(ScreenState.GoToVerification);
    Redevu.trackEvent(RedevuEvents.VerifyPhotoWithLikesClickNext, {value: delayedLikes?.length});
  };

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {state === ScreenState.Likes ? (
          <Likes delayedLikes={delayedLikes} onPress={goOn} />
        ) : (
          <Explanation onPress={takeSelfie} />
        )}
      </ScrollView>
    </View>
  );
};

type StepProps = {onPress: () => void};

const Likes = ({
  delayedLikes,
  onPress,
}: StepProps & {delayedLikes: ReturnType<typeof useDelayedLikes>}) => {
  const {strings, images} = Resources;
  return (
    <>
      <View style={styles.texts}>
        <TitleText text={strings['verify-photo-with-likes-screen-1-title']} style={styles.title} />
        <LabelText text={strings['verify-photo-with-likes-screen-1-subtitle']} />
        <View style={styles.likes}>
          {delayedLikes ? (
            delayedLikes.map(user => <LikedUser key={user.userId} user={user} />)
          ) : (
            <ActivityIndicator />
          )}
        </View>
      </View>
      <View style={styles.bottom}>
        <Image source={images.verificationWomanIllustration()} style={styles.illustration} />
        <Button title={strings.continue} onPress={onPress} />
      </View>
    </>
  );
};

const Explanation = ({onPress}: StepProps) => {
  const {strings, images} = Resources;
  return (
    <>
      <View style={styles.texts}>
        <TitleText text={strings['verify-photo-with-likes-screen-2-title']} style={styles.title} />
        <LabelText
          text={strings['verify-photo-with-likes-screen-2-subtitle-1']}
          style={styles.firstText}
        />
        <LabelText text={strings['verify-photo-with-likes-screen-2-subtitle-2']} />
      </View>
      <View style={styles.middle}>
        <Image source={images.verificationExample()} style={styles.example} />
      </View>
      <View style={styles.bottom}>
        <Button
          title={strings['verify-photo-with-likes-screen-2-button-title']}
          onPress={onPress}
        />
      </View>
    </>
  );
};

const INSET = scaleSize(24);

const styles = createStyles({
  screen: {
    flex: 1,
    paddingTop: topInset + scaleSizeByHeight(33),
    backgroundColor: '$athensGrayDarker',
  },
  content: {flexGrow: 1, justifyContent: 'space-between'},
  texts: {paddingHorizontal: INSET},
  title: {
    fontSize: scaleSize(32),
    lineHeight: scaleSize(42),
    marginBottom: scaleSizeByHeight(12),
  },
  firstText: {marginBottom: scaleSizeByHeight(12)},
  likes: {flexDirection: 'row', gap: scaleSize(15), marginTop: scaleSizeByHeight(20)},
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: scaleSizeByHeight(32),
  },
  example: {
    width: scaleSizeByHeight(231),
    height: scaleSizeByHeight(231),
    borderRadius: scaleSize(14),
    marginBottom: scaleSizeByHeight(24),
  },
  bottom: {paddingHorizontal: INSET, paddingBottom: scaleSizeByHeight(48)},
  illustration: {
    width: scaleSizeByHeight(370),
    height: scaleSizeByHeight(182),
    left: scaleSize(-11),
    marginTop: scaleSizeByHeight(50),
    marginBottom: scaleSizeByHeight(30),
  },
});
