import {Image, ScrollView, View} from 'react-native';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import type {QuestionScreenProps} from '../questionScreen';
import {storyStyles} from './StoryScreen';

/** Introduces the AI companion. */
export const AiBotIsHereScreen = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={storyStyles.content}
    >
      <View>
        <TitleText text={strings['ai-bot-is-here-screen-title']} />
        <LabelText text={strings['ai-bot-is-here-screen-subtitle-1']} style={storyStyles.text} />
        <LabelText text={strings['ai-bot-is-here-screen-subtitle-2']} style={storyStyles.text} />
      </View>
      <View style={styles.photos}>
        <Image source={images.veyaPhoto1()} style={[styles.photo, styles.left]} />
        <Image source={images.veyaPhoto2()} style={[styles.photo, styles.middle]} />
        <Image source={images.veyaPhoto3()} style={[styles.photo, styles.right]} />
      </View>
      <Button
        title={strings['ai-bot-is-here-screen-button']}
        onPress={() => route.params?.onComplete?.(navigation, route.name)}
      />
    </ScrollView>
  );
};

const outer = {width: scaleSize(127), height: scaleSizeByHeight(192)};
const down = {translateY: scaleSizeByHeight(140)};

const styles = createStyles({
  screen: {flex: 1, backgroundColor: '$white'},
  // The outer photos hang below the row.
  photos: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginTop: scaleSizeByHeight(20),
    marginBottom: scaleSizeByHeight(100),
  },
  photo: {borderRadius: scaleSize(15)},
  // Before the middle one, which would hide her face.
  left: {...outer, zIndex: 1, transform: [{rotate: '-16deg'}, {translateX: scaleSize(24)}, down]},
  middle: {
    width: scaleSize(167),
    height: scaleSizeByHeight(252),
    transform: [{rotate: '5.4deg'}],
  },
  right: {...outer, transform: [{rotate: '19deg'}, {translateX: scaleSize(36)}, down]},
});
