import {Component} from 'react';
import {ImageButton} from '@/components/buttons/ImageButton';
import {appTheme, createStyles} from '@/core/theme';
import {lazyScreen} from '@/navigation/stacks/lazyScreen';
import type {LegacyNavigation, LegacyOptions} from '@/navigation/stacks/legacyScreen';
import {ScreenOnItsWay} from '@/navigation/stacks/ScreenOnItsWay';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';

type Props = {navigation: LegacyNavigation};

const WebPage = lazyScreen(
  () => import('./WebPage').then(module => module.WebPage),
  ScreenOnItsWay,
);

/** Terms, policies and guides: a page of the web under a header of ours. */
export class WebContentScreen extends Component<Props> {
  static preload = WebPage.preload;

  static navigationOptions = ({navigation}: Props): LegacyOptions => ({
    title: String(navigation.getParam('title') ?? ''),
    headerStyle: styles.header,
    headerTitleStyle: styles.title,
    headerLeft: () => null,
    headerRight: (
      <ImageButton
        image={images.closeIcon()}
        tint={appTheme.$brandTextColor}
        accessibilityLabel={strings.close}
        onPress={navigation.pop}
      />
    ),
  });

  shouldComponentUpdate({navigation}: Props) {
    return navigation.getParam('uri') !== this.props.navigation.getParam('uri');
  }

  render() {
    const address = String(this.props.navigation.getParam('uri') ?? '');
    return <WebPage key={address} address={address} />;
  }
}

const styles = createStyles({
  header: {
    backgroundColor: '$brandColor',
    borderBottomWidth: 0,
    elevation: 0,
    shadowOpacity: 0,
  },
  title: {fontFamily: '$brandFontFamily', color: '$brandTextColor'},
});
