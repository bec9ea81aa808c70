/*
 * Shows the current route's name in the middle of the screen, with a Back link only when there is
 * somewhere to go back to. The name comes from `useRoute`, so the component needs no props and can
 * serve several routes.
 */
import {useNavigation, useRoute} from '@react-navigation/native';
import {View} from 'react-native';
import {LabelText, LinkButton} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

/** Names its route, for as long as the route has no screen of its own. */
export const PlaceholderScreen = () => {
  const {name} = useRoute();
  const navigation = useNavigation();
  return (
    <View style={styles.screen}>
      <LabelText text={name} style={styles.name} />
      {navigation.canGoBack() && <LinkButton title="Back" onPress={navigation.goBack} />}
    </View>
  );
};

const styles = createStyles({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(24),
    backgroundColor: '$orvelBackgroundColor',
  },
  name: {fontSize: scaleSize(20), fontWeight: '600', color: '$woodSmoke'},
});
