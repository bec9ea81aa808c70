import {useNavigation} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {View} from 'react-native';
import {ActivityIndicator} from '@/components/indicators/ActivityIndicator';
import {closeScreen} from '@/components/modals/closeScreen';
import {LinkButton} from '@/components/texts/LinkButton';
import {createStyles, scaleSize} from '@/core/theme';
import {backButton} from '@/platform/backButton';
import {strings} from '@/resources/strings';

/** Most screens are there sooner, and a spinner would only flash. */
const PATIENCE = 400;

const Waiting = ({onClose}: {onClose?: () => void}) => {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.screen}>
      {isLate && (
        <View style={styles.panel}>
          <ActivityIndicator size="large" />
          {onClose && <LinkButton title={strings.cancel} onPress={onClose} />}
        </View>
      )}
    </View>
  );
};

/** Stands in for a screen whose script has not come yet; many have no header to leave them by. */
export const ScreenOnItsWay = () => {
  const navigation = useNavigation();
  const isFirst = navigation.getState()?.index === 0;
  return <Waiting onClose={isFirst ? undefined : () => closeScreen(navigation)} />;
};

/** The same for a screen that the member must not get past. */
export const GateOnItsWay = () => {
  useEffect(() => backButton.onPress(() => true), []);
  return <Waiting />;
};

const styles = createStyles({
  screen: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  panel: {
    alignItems: 'center',
    gap: scaleSize(16),
    padding: scaleSize(32),
    borderRadius: scaleSize(30),
    backgroundColor: '$white',
  },
});
