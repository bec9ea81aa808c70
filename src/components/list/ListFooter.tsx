import {ActivityIndicatorLottie} from '@/components/indicators';
import {Entrance} from '@/components/motion/Entrance';
import {createStyles, deviceHeight} from '@/core/theme';
import {LoadFailure} from './LoadFailure';

export type NextPage = 'idle' | 'loading' | 'failed';

/** Tells below the last row what becomes of the next page. */
export const ListFooter = ({nextPage, onRetry}: {nextPage: NextPage; onRetry: () => void}) =>
  nextPage !== 'idle' && (
    // It comes in by itself: a layout animation would also move the rows that are being recycled.
    <Entrance duration={300} testID={`next-page-${nextPage}`} style={styles.footer}>
      {nextPage === 'failed' ? (
        <LoadFailure onRetry={onRetry} />
      ) : (
        <ActivityIndicatorLottie size="extraLarge" />
      )}
    </Entrance>
  );

const styles = createStyles({
  footer: {minHeight: deviceHeight / 4, alignItems: 'center', justifyContent: 'center'},
});
