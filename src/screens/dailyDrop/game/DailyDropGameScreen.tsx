/*
 * Switches between a countdown and the result of the day's draw, with a spinner until a
 * configuration is there. The route parameter is the source of the state: when the countdown ends,
 * the result is read and the parameter set, and the change of parameter then moves the state. If
 * the claim is no longer open by then, the countdown is mounted afresh instead.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {FadeInDown, FadeOutDown, LayoutAnimationConfig} from 'react-native-reanimated';
import {HeaderCloseButton} from '@/components/buttons/HeaderCloseButton';
import {ActivityIndicator} from '@/components/indicators';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSizeByHeight, topInset} from '@/core/theme';
import {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
import {useOnChange} from '@/hooks/useOnChange';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ScreenProps} from '@/navigation/types';
import {readDrawResult} from '@/services/dailyDrop/drawResult';
import {DailyDropGameScreenState} from '@/services/dailyDrop/routing';
import {isClaimOpen, PAST_THE_DRAW} from '@/services/dailyDrop/schedule';
import {context} from '@/stores/context';
import {Clouds} from '../kit/Clouds';
import {DailyDropResultsContent} from '../results/DailyDropResultsContent';
import {DailyDropWaitingContent} from '../waiting/DailyDropWaitingContent';
import {CloudsBackground} from './CloudsBackground';

const {Waiting, Results} = DailyDropGameScreenState;

/** The countdown to the day's draw, or the card with its result. */
export const DailyDropGameScreen = ({route, navigation}: ScreenProps<'DailyDropGame'>) => {
  const config = useDailyDropConfig();
  // An empty configuration object means that it has not arrived, and neither content is mounted
  // without it.
  const hasConfig = Object.keys(config).length > 0;
  const {isOpen, dismiss} = useScreenEnd();
  const asked = route.params?.screenState ?? Waiting;
  const [state, setState] = useState(asked);
  // The state starts from the parameter and follows its later changes, since useState looks at its
  // argument on the first render alone.
  useOnChange(asked, () => setState(asked));

  // Serves as the key of the waiting content: going from 0 to 1 discards the old countdown and
  // mounts a new one.
  const [missedDraws, setMissedDraws] = useState(0);

  const endDraw = async () => {
    // Asks about a moment shifted by PAST_THE_DRAW, not about the present one.
    if (isClaimOpen(config, new Date(Date.now() + PAST_THE_DRAW))) {
      // Awaited before the switch, so the results are not mounted until the reading is done.
      await readDrawResult();
      // The screen may have been closed during the reading, and then its parameters are left
      // alone.
      if (isOpen()) {
        // Through the parameter, so that a later navigation to "waiting" is a change.
        navigation.setParams({screenState: Results});
      }
    } else {
      // The phone has slept until the prizes expired: the countdown to the next draw begins.
      context.benefits.actions.fetchDailyDropStatus();
      setMissedDraws(missedDraws + 1);
    }
  };

  // The state is the key of the animated view, so a switch is an exit and an entry: the old
  // content fades down while the new one fades in.
  return (
    // What shows leaves together with the screen, without a fade of its own.
    <LayoutAnimationConfig skipExiting>
      <View style={styles.screen}>
        {/* It stays while the contents take turns. */}
        {hasConfig && state === Results ? (
          <Clouds top={scaleSizeByHeight(468)} />
        ) : (
          <CloudsBackground />
        )}
        {hasConfig ? (
          <Animated.View
            key={state}
            entering={FadeInDown}
            exiting={FadeOutDown}
            style={styles.fill}
          >
            {state === Results ? (
              <DailyDropResultsContent />
            ) : (
              <DailyDropWaitingContent key={missedDraws} onTimerFinished={endDraw} />
            )}
          </Animated.View>
        ) : (
          <Animated.View key="loading" exiting={FadeOutDown} style={styles.fill}>
            <View style={styles.loading}>
              <ActivityIndicator size="large" />
            </View>
            <View style={styles.header}>
              <HeaderCloseButton onClosePress={dismiss} />
            </View>
          </Animated.View>
        )}
      </View>
    </LayoutAnimationConfig>
  );
};

const styles = createStyles({
  screen: {flex: 1, overflow: 'hidden', backgroundColor: '$white'},
  fill: {flex: 1},
  header: {height: HEADER_HEIGHT_WITH_INSET, paddingTop: topInset, justifyContent: 'center'},
  loading: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
