import {useEffect, useState} from 'react';
import {distinctUntilChanged} from 'rxjs';
import {actionButtonSize} from '@/components/buttons/ActionButtonWithShadow';
import {actionButtonSparkTrigger} from '@/core/state';
import {createStyles} from '@/core/theme';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {Resources} from '@/resources';

const FRAMES = [4, 40] as const;

/** Lets the sparks of a member's buttons fly once more, if they are the ones that spark. */
export const replaySpark = (userId: string) => {
  if (actionButtonSparkTrigger.userId === userId) {
    actionButtonSparkTrigger.setUserId(null);
    actionButtonSparkTrigger.triggerForUser(userId);
  }
};

/** Lies over a button. Every card has two, so a player exists only while it plays. */
export const ActionButtonSpark = ({userId}: {userId: string}) => {
  const [run, setRun] = useState<{userId: string; count: number}>();

  useEffect(() => {
    const subscription = actionButtonSparkTrigger.userId$
      .pipe(distinctUntilChanged())
      .subscribe(named => {
        if (named === userId) {
          setRun(last => ({userId, count: (last?.count ?? 0) + 1}));
        }
      });
    return () => {
      subscription.unsubscribe();
      setRun(undefined);
    };
  }, [userId]);

  return (
    run?.userId === userId && (
      <VectorAnimation
        key={run.count}
        source={Resources.animations.buttonSparkAnimation()}
        frames={FRAMES}
        loop={false}
        resizeMode="cover"
        style={styles.spark}
        onFinish={() => setRun(undefined)}
      />
    )
  );
};

const styles = createStyles({
  spark: {
    position: 'absolute',
    left: -15,
    top: -16,
    width: actionButtonSize + 31,
    height: actionButtonSize + 31,
    pointerEvents: 'none',
  },
});
