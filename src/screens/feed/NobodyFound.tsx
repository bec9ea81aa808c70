/*
 * Draws a page with a picture, a text and one button that opens the filters. The caller supplies
 * the words and the picture, and says whether the page lies on black. Since it is wrapped in
 * `Pausable` with `listPause`, it takes part in the same pause as the list.
 */
import {Image, type ImageSourcePropType, View} from 'react-native';
import {Button} from '@/components/buttons';
import {listPause} from '@/components/pressPause/createPressPause';
import {Pausable} from '@/components/pressPause/Pausable';
import {LabelText} from '@/components/texts';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {tabBarHeightWithOffset} from '@/navigation/home/tabBarStyles';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';

/**
 * The route behind the button is fixed, so `buttonTitle` should speak of changing the search.
 */
type NobodyFoundProps = {
  picture: ImageSourcePropType;
  text: string;
  buttonTitle: string;
  /**
   * Left out, it keeps the default colours, as over the gradient of `EmptyListPlaceholder`. Set,
   * it recolours the text, the button and the button's title together.
   */
  isOnBlack?: boolean;
};

/** Fills the screen below the header, and leads to the filters. It takes the last card's place. */
export const NobodyFound = ({picture, text, buttonTitle, isOnBlack}: NobodyFoundProps) => (
  <Pausable pause={listPause} style={styles.page}>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    <View style={styles.words}>
      <LabelText text={text} style={[styles.text, isOnBlack && styles.textOnBlack]} />
      <Button
        title={buttonTitle}
        style={isOnBlack && styles.buttonOnBlack}
        titleStyle={isOnBlack && styles.titleOnBlack}
        onPress={() => NavigationService.navigate(AppRoutes.Filters, {})}
      />
    </View>
  </Pausable>
);

/**
 * The page's paddings keep its content clear of the header and the tab bar, which lie over it. The
 * styles for black come after the base ones where they are used, so they change the colour and
 * keep the alignment.
 */
const styles = createStyles({
  page: {
    flex: 1,
    paddingTop: HEADER_HEIGHT_WITH_INSET,
    paddingBottom: tabBarHeightWithOffset + scaleSize(16),
  },
  picture: {
    width: '100%',
    height: scaleSize(296),
    // On a small phone it gives way, so that the button stays above the tab bar.
    flexShrink: 1,
    marginTop: scaleSizeByHeight(47),
    marginBottom: scaleSizeByHeight(20),
  },
  words: {paddingHorizontal: scaleSize(32), gap: scaleSizeByHeight(24)},
  text: {textAlign: 'center'},
  textOnBlack: {color: '$white'},
  buttonOnBlack: {backgroundColor: '$frenchLilacLight'},
  titleOnBlack: {color: '$black'},
});
