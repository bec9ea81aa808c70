import {useState} from 'react';
import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {GalleryItem, GalleryItemEmpty} from '@/components/media';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {getMediaBlurHash} from '@/core/utilities/mediaTags';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {useSelector} from '@/hooks/useSelector';
import {RegistrationQuizRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {context} from '@/stores/context';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';
import type {PhotoUploadParams} from './PhotoUpload';
import {MOST_PHOTOS, photoGrid} from './photoGrid';

/** The gallery belongs to the application, which is not there yet. */
const doNothing = () => {};

/** A profile with several photos is liked more often. */
export const AddMorePhotos = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const {photos, emptyTiles} = photoGrid(useSelector(context.user.media.selectors, 'media'));
  const [isUploading, setUploading] = useState(false);
  const scroll = useScrollHandler();

  const takeByCamera = () => {
    const params: PhotoUploadParams = {
      shouldResetOtherPhotos: false,
      shouldSetAsThumbnail: false,
      onNextPress: () => navigation.goBack(),
    };
    navigation.navigate(RegistrationQuizRoutes.PhotoUpload, {...route.params, ...params});
  };
  const {openAddMediaActionsSheet, selectedMedia} = useAddMediaActions({
    onTakeByCameraPress: takeByCamera,
  });

  const [shownCount, setShownCount] = useState(photos.length);
  if (shownCount !== photos.length) {
    setShownCount(photos.length);
    withLayoutAnimation(undefined);
  }
  const add = () => {
    openAddMediaActionsSheet();
    Redevu.trackEvent(RedevuEvents.RegistrationMorePhotosClickAdd);
  };
  const hasSeveral = photos.length > 1;
  return (
    <QuestionScreenContainer>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        {...scroll.listProps}
        style={[styles.list, scroll.listAnimatedStyle]}
        contentContainerStyle={[styles.content, hasSeveral && styles.contentAboveTwo]}
      >
        <TitleText text={strings['add-more-photos-title']} />
        <LabelText text={strings['add-more-photos-subtitle-1']} style={styles.label} />
        <View style={styles.grid}>
          {photos.map(({basename, tags}) => (
            <GalleryItem
              key={basename}
              basename={basename}
              blurHash={getMediaBlurHash(tags)}
              showOptions={hasSeveral}
              onPress={doNothing}
            />
          ))}
          {Array.from({length: emptyTiles}, (_, place) => (
            <GalleryItemEmpty
              key={place}
              selectedMedia={place === 0 ? selectedMedia : undefined}
              disabled={isUploading}
              setUploading={setUploading}
              onPress={openAddMediaActionsSheet}
            />
          ))}
        </View>
        <LabelText text={strings['add-more-photos-subtitle-2']} />
      </Animated.ScrollView>
      <Animated.View style={[styles.buttons, scroll.buttonContainerAnimatedStyle]}>
        {photos.length < MOST_PHOTOS && (
          <Button
            type={hasSeveral ? 'stroke' : 'default'}
            title={
              hasSeveral
                ? strings['add-more-photos-button-more']
                : strings['add-more-photos-button']
            }
            disabled={isUploading}
            onPress={add}
          />
        )}
        {hasSeveral && (
          <Button
            title={strings['registration-quiz-next']}
            onPress={() => route.params?.onComplete?.(navigation, route.name)}
          />
        )}
      </Animated.View>
    </QuestionScreenContainer>
  );
};

const BUTTON = scaleSize(50);
const GAP = scaleSize(16);

const styles = createStyles({
  list: {borderTopColor: '$frenchLilacLight'},
  content: {
    paddingTop: scaleSize(16),
    paddingHorizontal: scaleSize(24),
    paddingBottom: BUTTON + 2 * GAP + bottomInset,
  },
  contentAboveTwo: {paddingBottom: 2 * BUTTON + 3 * GAP + bottomInset},
  label: {marginTop: scaleSizeByHeight(12)},
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: GAP,
    marginVertical: scaleSizeByHeight(24),
  },
  buttons: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: GAP,
    paddingTop: GAP,
    paddingBottom: GAP + bottomInset,
    paddingHorizontal: scaleSize(24),
    borderTopColor: '$frenchLilacLight',
    backgroundColor: '$orvelBackgroundColor',
  },
});
