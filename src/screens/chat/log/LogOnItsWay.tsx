import {StyleSheet} from 'react-native';
import {ActivityIndicator} from '@/components/indicators';
import {LoadFailure} from '@/components/list';
import {Entrance} from '@/components/motion/Entrance';
import {useIsLate} from '@/hooks/useIsLate';

/** Most chats are there before anybody misses them. */
const UNNOTICED = 500;

/** In place of the messages, until the first of them have come. */
export const LogOnItsWay = ({hasFailed, onRetry}: {hasFailed: boolean; onRetry: () => void}) => {
  const isMissed = useIsLate(UNNOTICED);
  return (
    (hasFailed || isMissed) && (
      <Entrance key={String(hasFailed)} duration={300} style={styles.room}>
        {hasFailed ? <LoadFailure onRetry={onRetry} /> : <ActivityIndicator size="large" />}
      </Entrance>
    )
  );
};

const styles = StyleSheet.create({
  room: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
