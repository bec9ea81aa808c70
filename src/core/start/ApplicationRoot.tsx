import {useEffect, useState} from 'react';
import {StatusBar} from 'react-native';
import {BottomActionSheet, VerifiedProfileActionSheet} from '@/components/sheets';
import {Router} from '@/navigation/Router';
import {GestureRoot} from '@/platform/gestures';
import {createStyles} from '../theme';
import {useStart} from './useStart';

const Application = () => {
  const start = useStart();
  return (
    <>
      <StatusBar translucent backgroundColor="transparent" />
      <Router {...start} />
      <BottomActionSheet />
      <VerifiedProfileActionSheet />
    </>
  );
};

export const createApplicationRoot = (whenStoresMayBeMade: Promise<void>) => () => {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    whenStoresMayBeMade.then(() => setReady(true));
  }, []);
  return <GestureRoot style={styles.root}>{isReady && <Application />}</GestureRoot>;
};

const styles = createStyles({root: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
