import {useEffect, useState} from 'react';
import {StatusBar} from 'react-native';
import {BottomActionSheet, VerifiedProfileActionSheet} from '@/components/sheets';
import {Router} from '@/navigation/Router';
import {GestureRoot} from '@/platform/gestures';
import {AboveNavigationBar} from '@/platform/systemBars/AboveNavigationBar';
import {createStyles} from '../theme';
import type {startUp} from './startUp';
import {useStart} from './useStart';

type Started = ReturnType<typeof startUp>;

const Application = ({campusCheck}: Pick<Started, 'campusCheck'>) => {
  const start = useStart(campusCheck);
  return (
    <>
      <StatusBar translucent backgroundColor="transparent" />
      <Router {...start} />
      <BottomActionSheet />
      <VerifiedProfileActionSheet />
    </>
  );
};

export const createApplicationRoot =
  ({whenStoresMayBeMade, campusCheck}: Started) =>
  () => {
    const [isReady, setReady] = useState(false);
    useEffect(() => {
      whenStoresMayBeMade.then(() => setReady(true));
    }, []);
    return (
      <GestureRoot style={styles.root}>
        <AboveNavigationBar>
          {isReady && <Application campusCheck={campusCheck} />}
        </AboveNavigationBar>
      </GestureRoot>
    );
  };

const styles = createStyles({root: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
