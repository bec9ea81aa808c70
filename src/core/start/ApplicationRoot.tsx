import {useEffect, useState} from 'react';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {StartScreen} from '@/screens/start/StartScreen';
import {createStyles} from '../theme';

export const createApplicationRoot = (whenStoresMayBeMade: Promise<void>) => () => {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    whenStoresMayBeMade.then(() => setReady(true));
  }, []);
  return (
    <GestureHandlerRootView style={styles.root}>
      {isReady && <StartScreen />}
    </GestureHandlerRootView>
  );
};

const styles = createStyles({root: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
