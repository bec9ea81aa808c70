import {Image, ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button, TextButton} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {appTheme, createStyles, scaleSize} from '@/core/theme';
import {useDisabledBackButton} from '@/hooks/focus';
import {useNavigationActions, useRouteParams} from '@/hooks/navigation';
import {links} from '@/platform/links';
import {images} from '@/resources/images';
import {strings} from '@/resources/strings';
import {useStorePage} from './useStorePage';

export const AppUpdatingScreen = () => {
  const {canSkip = false, onComplete} = useRouteParams<'AppUpdating'>();
  const {pop} = useNavigationActions();
  const insets = useSafeAreaInsets();
  const storePage = useStorePage();
  useDisabledBackButton(canSkip);

  const skip = () => {
    pop();
    onComplete?.();
  };
  const update = () => {
    // A phone without the store has nobody to open its page.
    links.open(storePage).catch(() => showSomethingWentWrongAlert());
  };

  return (
    <View style={[styles.screen, {paddingTop: insets.top, paddingBottom: insets.bottom}]}>
      <View style={styles.header}>
        {canSkip && (
          <TextButton
            title={strings['app-updating-screen-button-close-phrase']}
            tint={appTheme.$black}
            onPress={skip}
          />
        )}
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={images.logo()} style={styles.logo} />
        <TitleText
          text={strings['app-updating-screen-title-phrase']}
          size="medium"
          style={styles.text}
        />
        <LabelText
          text={strings['app-updating-screen-description-phrase']}
          size="small"
          type="info"
          style={styles.text}
        />
        {!canSkip && (
          <LabelText
            text={strings['app-updating-screen-description-additional-phrase']}
            size="small"
            style={styles.text}
          />
        )}
      </ScrollView>
      <Button
        title={strings['app-updating-screen-button-action-phrase']}
        style={styles.button}
        onPress={update}
      />
    </View>
  );
};

const styles = createStyles({
  screen: {flex: 1, paddingHorizontal: scaleSize(32), backgroundColor: '$white'},
  header: {height: 44, alignItems: 'flex-end', marginRight: scaleSize(-24)},
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(16),
    paddingVertical: scaleSize(24),
  },
  logo: {width: scaleSize(120), height: scaleSize(120), marginBottom: scaleSize(16)},
  text: {textAlign: 'center'},
  button: {width: '100%', marginBottom: scaleSize(24)},
});
