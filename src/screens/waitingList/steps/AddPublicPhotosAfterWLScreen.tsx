import {useState} from 'react';
import {View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {GalleryItem, GalleryItemEmpty} from '@/components/media';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {getMediaBlurHash} from '@/core/utilities/mediaTags';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {useOnChange} from '@/hooks/useOnChange';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {useSelector} from '@/hooks/useSelector';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {photoGrid} from '@/screens/questionnaire/photos/photoGrid';
import {context} from '@/stores/context';
import {ButtonsWithContainer} from '../kit/ButtonsWithContainer';
import {ScrollingContent} from '../kit/ScrollingContent';
import {textStyles} from '../kit/textStyles';
import {useMoveOn} from '../kit/useMoveOn';
import {useShowEvent} from '../kit/useShowEvent';
import {WaitingListFrame} from '../kit/WaitingListFrame';

const TILES = 6;

const ADDING = {
  title: strings['add-public-photos-screen-button-add'],
  show: RedevuEvents.RegistrationWLDeclinedAddPhoto1ShowPage,
  press: RedevuEvents.RegistrationWLDeclinedAddPhoto1ClickAddPhoto,
  pay: RedevuEvents.RegistrationWLDeclinedAddPhoto1ClickPay,
};

const DONE = {
  title: strings.next,
  show: RedevuEvents.RegistrationWLDeclinedAddPhoto2ShowPage,
  press: RedevuEvents.RegistrationWLDeclinedAddPhoto2ClickNext,
  pay: RedevuEvents.RegistrationWLDeclinedAddPhoto2ClickPay,
};

/** The second step after a decline: one more photo, unless there is no place for it. */
export const AddPublicPhotosAfterWLScreen = () => {
  const moveOn = useMoveOn();
  const scroll = useScrollHandler();
  const {openAddMediaActionsSheet, selectedMedia} = useAddMediaActions();
  const media = useSelector(context.user.media.selectors, 'media');
  const photos = photoGrid(media).photos.slice(0, TILES);
  const [isUploading, setUploading] = useState(false);
  const [isPhotoAdded, setPhotoAdded] = useState(false);
  useOnChange(photos.length, () => setPhotoAdded(photos.length > 0));

  const isDone = isPhotoAdded || photos.length === TILES;
  const mode = isDone ? DONE : ADDING;
  useShowEvent(mode.show);

  const press = () => {
    if (isDone) {
      moveOn(AppRoutes.LocationRequestAfterWL, 'replace');
    } else {
      openAddMediaActionsSheet();
    }
    Redevu.trackEvent(mode.press);
  };
  return (
    <WaitingListFrame>
      <ScrollingContent scroll={scroll}>
        <TitleText text={strings['add-public-photos-after-wl-screen-title']} />
        <LabelText
          text={strings['add-public-photos-after-wl-screen-subtitle']}
          style={textStyles.paragraph}
        />
        <View style={styles.grid}>
          {photos.map(({basename, tags}) => (
            <GalleryItem
              key={basename}
              basename={basename}
              blurHash={getMediaBlurHash(tags)}
              showOptions={false}
              style={styles.tile}
              imageStyle={styles.tile}
            />
          ))}
          {Array.from({length: TILES - photos.length}, (_, place) => (
            <GalleryItemEmpty
              key={place}
              style={styles.tile}
              selectedMedia={place === 0 ? selectedMedia : undefined}
              disabled={isUploading}
              setUploading={setUploading}
              onPress={openAddMediaActionsSheet}
            />
          ))}
        </View>
      </ScrollingContent>
      <ButtonsWithContainer
        buttonTitle={mode.title}
        disabled={isUploading}
        containerStyle={scroll.buttonContainerAnimatedStyle}
        premiumPressRedevuEvent={mode.pay}
        onButtonPress={press}
      />
    </WaitingListFrame>
  );
};

const GAP = scaleSize(10);

const styles = createStyles({
  grid: {flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: scaleSizeByHeight(24)},
  tile: {
    // Rounded up, the third tile would not fit into its row.
    width: Math.floor((deviceWidth - 2 * scaleSize(24) - 2 * GAP) / 3),
    height: scaleSizeByHeight(144),
  },
});
