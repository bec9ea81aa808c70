/*
 * Holds the member on a request for a profile photo until a new one has arrived. The button opens
 * the sheet for adding media, the choice goes to the tile as `selectedMedia`, and the tile reports
 * its upload through `setUploading`. `usePhotoAdded` combines that flag with the stored media, and
 * its result closes the screen.
 */
import {useEffect, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {GalleryItemEmpty} from '@/components/media';
import {closeScreen} from '@/components/modals/closeScreen';
import {LabelText, Text, TitleText} from '@/components/texts';
import {createStyles, scaleSize, scaleSizeByHeight, topInset} from '@/core/theme';
import {useConfigValues} from '@/hooks/configValues';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAddMediaActions} from '@/hooks/media/useAddMediaActions';
import {useFocusEffect, useIsFocused} from '@/hooks/navigation';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {usePhotoAdded} from './usePhotoAdded';

const trackShown = () => {
  Redevu.trackEvent(RedevuEvents.AddProfilePhotoShowPage);
};

/** Asks for a profile photo; only a new photo closes it. */
export const AddPublicPhotosScreen = ({route, navigation}: ScreenProps<'AddPublicPhotos'>) => {
  useDisabledBackButton();
  useFocusEffect(trackShown);
  // The default keeps `guide` a string for `openGuide` while the config value is undefined.
  const {guide = ''} = useConfigValues<{guide: string}>({guide: 'links.photo-guide'});
  const {openAddMediaActionsSheet, selectedMedia} = useAddMediaActions();
  const [isUploading, setUploading] = useState(false);

  // While the camera or the guide is on top, going back would close that in place of this.
  const isFocused = useIsFocused();
  // If the photo arrives while another screen is on top, this stays false and turns true when
  // focus returns, so the closing is delayed and not lost. The hook stands first in the condition
  // because it must run on every render.
  const isDone = usePhotoAdded(isUploading) && isFocused;
  // As an effect event it is left out of the dependencies below, so a new `route` or `navigation`
  // does not run the effect again.
  const complete = useEffectEvent(() => closeScreen(navigation, route.params?.onComplete));
  // Runs when `isDone` changes. For example, `isUploading` goes from true to false with a new
  // image in the list and the screen focused: `isDone` becomes true and the screen closes once.
  useEffect(() => (isDone ? complete() : undefined), [isDone]);

  const add = () => {
    openAddMediaActionsSheet();
    Redevu.trackEvent(RedevuEvents.AddProfilePhotoClickNext);
  };
  const openGuide = () =>
    navigation.navigate('Terms', {
      title: strings['add-public-photos-screen-link-title'],
      uri: guide,
    });

  return (
    <View style={styles.screen}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View>
          <TitleText text={strings['add-public-photos-screen-title']} style={styles.title} />
          <LabelText text={strings['add-public-photos-screen-subtitle-1']} />
          <GalleryItemEmpty
            style={styles.tile}
            plusIconStyle={styles.plus}
            selectedMedia={selectedMedia}
            disabled={isUploading}
            setUploading={setUploading}
          />
          <Text allowFontScaling={false} style={styles.hint}>
            {strings['add-public-photos-screen-subtitle-2']}{' '}
            {strings['add-public-photos-screen-subtitle-3']}{' '}
            <Text role="link" style={styles.link} onPress={openGuide}>
              {strings['add-public-photos-screen-link-text']}
            </Text>
          </Text>
        </View>
        <Button title={strings['add-public-photos-screen-button-add']} onPress={add} />
      </ScrollView>
    </View>
  );
};

/**
 * Scaled by height and used for both sides, so the tile stays square.
 */
const TILE = scaleSizeByHeight(187);

/**
 * In `content`, `flexGrow` with `space-between` pushes the button to the bottom when there is
 * height to spare; when there is not, the content grows past the screen and scrolls, with `gap`
 * keeping the button off the text.
 */
const styles = createStyles({
  screen: {flex: 1, paddingTop: topInset, backgroundColor: '$orvelBackgroundColor'},
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: scaleSizeByHeight(24),
    paddingTop: scaleSizeByHeight(33),
    paddingBottom: scaleSizeByHeight(48),
    paddingHorizontal: scaleSize(24),
  },
  title: {marginBottom: scaleSizeByHeight(12)},
  tile: {
    alignSelf: 'center',
    width: TILE,
    height: TILE,
    marginVertical: scaleSizeByHeight(40),
    borderRadius: scaleSizeByHeight(27),
  },
  plus: {width: scaleSizeByHeight(47), height: scaleSizeByHeight(47)},
  hint: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    lineHeight: scaleSize(24),
    color: '$brandTextColor',
  },
  link: {fontWeight: '600', textDecorationLine: 'underline'},
});
