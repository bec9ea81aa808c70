import {StatusBar} from 'react-native';
import {Router} from '@/navigation/Router';
import {GestureRoot} from '@/platform/gestures';
import {AboveNavigationBar} from '@/platform/systemBars/AboveNavigationBar';
import {createStyles} from '../theme';
import type {CampusCheck} from './startUp';
import {useStart} from './useStart';

export const createApplicationRoot = (campusCheck: CampusCheck) => () => {
  const start = useStart(campusCheck);
  return (
    <GestureRoot style={styles.root}>
      <AboveNavigationBar>
        <StatusBar translucent backgroundColor="transparent" />
        <Router {...start} />
      </AboveNavigationBar>
    </GestureRoot>
  );
};

const styles = createStyles({root: {flex: 1, backgroundColor: '$orvelBackgroundColor'}});
