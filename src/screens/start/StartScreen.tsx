import {Pressable, View} from 'react-native';
import {Text} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';

export const StartScreen = () => (
  <View style={styles.screen}>
    <Text style={styles.title}>ORVEL</Text>
    <Pressable accessibilityRole="button" style={styles.button}>
      <Text style={styles.label}>Join with Email</Text>
    </Pressable>
  </View>
);

const styles = createStyles({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'space-evenly'},
  title: {
    fontFamily: '$mainTitleFontFamily',
    fontSize: scaleSize(48),
    fontWeight: '700',
    color: '$orvelMainColor',
  },
  button: {
    borderRadius: scaleSize(28),
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(64),
    backgroundColor: '$woodSmoke',
  },
  label: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    fontWeight: '600',
    color: '$white',
  },
});
