/*
 * Builds the options of a stack screen from the application's common header and the changes a
 * screen asks for. Four style keys are merged with the common styles, while a given value for
 * another key replaces the common one. The styles are declared last, so the functions can be
 * called only once this module has been evaluated.
 */
import type {StackNavigationOptions} from '@react-navigation/stack';
import {ImageButton} from '@/components/buttons/ImageButton';
import {createStyles} from '@/core/theme';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

const STYLE_LISTS = [
  'headerStyle',
  'headerTitleStyle',
  'headerLeftContainerStyle',
  'headerRightContainerStyle',
] as const;

/** The application's header: its back arrow without a text, the brand's font, no shadow. */
export const getCommonStackNavigationOptions = (): StackNavigationOptions => ({
  headerBackTitle: '',
  headerBackAccessibilityLabel: strings['navigation-bar-back-button-accessibility-label'],
  headerBackTruncatedTitle: '',
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: styles.title.color as string,
  headerBackImage: ({tintColor}) => (
    <ImageButton image={images.backIcon()} tint={tintColor} style={styles.backButton} />
  ),
  cardShadowEnabled: true,
  headerStyle: styles.header,
  headerTitleStyle: styles.title,
});

/** The given options over the common ones; given styles add to the common styles. */
export const stackOptions = (options: StackNavigationOptions): StackNavigationOptions => {
  const common = getCommonStackNavigationOptions();
  // Each pair is a style list in which the later entry wins. A given {elevation: 4} for
  // headerStyle changes only the elevation and keeps shadowRadius at 0; an undefined entry is
  // ignored.
  const lists = STYLE_LISTS.map(name => [name, [common[name], options[name]]]);
  // The lists come last, as the spread options would otherwise put the bare style back.
  return {...common, ...options, ...Object.fromEntries(lists)};
};

const styles = createStyles({
  header: {shadowRadius: 0, shadowOpacity: 0, shadowOffset: {width: 0, height: 0}, elevation: 0},
  title: {fontFamily: '$brandFontFamily', color: '$brandTextColor'},
  backButton: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});
