import {Image, type ImageSourcePropType, View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight, topInset} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAction} from '@/hooks/useAction';
import type {QuestionScreenProps} from '../questionScreen';

type StoryScreenProps = QuestionScreenProps & {
  image: ImageSourcePropType;
  /** How much of the picture lies below the screen's edge. */
  imageOverlap: number;
  title: string;
  subtitle: string;
  button: string;
};

/** A few words over a picture of the whole screen, between two parts of the questionnaire. */
export const StoryScreen = ({
  navigation,
  route,
  image,
  imageOverlap,
  title,
  subtitle,
  button,
}: StoryScreenProps) => {
  useDisabledBackButton();
  const {run, isRunning} = useAction(async () =>
    route.params?.onComplete?.(navigation, route.name),
  );
  return (
    <View style={styles.screen}>
      <Image source={image} style={[styles.image, {bottom: -imageOverlap}]} />
      <View style={storyStyles.content}>
        <View>
          <TitleText text={title} />
          <LabelText text={subtitle} style={storyStyles.text} />
        </View>
        <Button title={button} loading={isRunning} onPress={run} />
      </View>
    </View>
  );
};

export const storyStyles = createStyles({
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    paddingTop: topInset + scaleSizeByHeight(60),
    paddingBottom: scaleSizeByHeight(48),
    paddingLeft: scaleSize(24),
    paddingRight: scaleSize(32),
  },
  text: {marginTop: scaleSizeByHeight(12)},
});

const styles = createStyles({
  screen: {flex: 1, overflow: 'hidden', backgroundColor: '$white'},
  image: {position: 'absolute', left: 0, width: deviceWidth, height: deviceWidth / 0.46},
});
