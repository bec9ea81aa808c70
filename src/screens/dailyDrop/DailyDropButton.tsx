/*
 * Draws an animated icon that opens the daily draw and shows whether a prize is still to be
 * received. A timer compares the stored draw result with the `hasPrize` state; a difference swaps
 * the icon, and otherwise the animation plays again if the screen has focus. The outer component
 * decides whether any of this is mounted, so the timer does not run for members who get no button.
 */
import {memo, useEffect, useRef, useState} from 'react';
import {type StyleProp, TouchableOpacity, type ViewStyle} from 'react-native';
import {Redevu, RedevuEvents} from '@/analytics';
import {createStyles, hitSlop, scaleSize} from '@/core/theme';
import {timeInterval} from '@/core/timeInterval';
import {useConfig} from '@/hooks/member';
import {useNavigation} from '@/hooks/navigation';
import {useIsCampusStudent} from '@/hooks/tags';
import {useAction} from '@/hooks/useAction';
import {useDailyDropConfig} from '@/hooks/useDailyDropConfig';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useOnChange} from '@/hooks/useOnChange';
import {preloadRoutes} from '@/navigation/preloadRoutes';
import {isIOS} from '@/platform/device';
import {VectorAnimation, type VectorAnimationHandle} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {getDrawResult} from '@/services/dailyDrop/drawResult';
import {openDailyDrop} from '@/services/dailyDrop/routing';

type DailyDropButtonProps = {style?: StyleProp<ViewStyle>; isLightHeader?: boolean};

const CHECK_INTERVAL = 15 * timeInterval.second;

const ICONS = {
  light: {plain: 'dailyDropIconAnimation', prize: 'dailyDropIconWithPrizeAnimation'},
  dark: {plain: 'dailyDropIconInVLAnimation', prize: 'dailyDropIconWithPrizeInVLAnimation'},
} as const;

const isPrizeWaiting = () => {
  // A prize that has been received no longer counts, so the icon returns to the plain one at the
  // next check.
  const {isWinner, received} = getDrawResult();
  return Boolean(isWinner && !received);
};

const DrawIcon = ({style, isLightHeader = true}: DailyDropButtonProps) => {
  const navigation = useNavigation();
  const animation = useRef<VectorAnimationHandle>(null);
  const [hasPrize, setHasPrize] = useState(false);
  // The name is also the key of the animation, so a new header tint or prize state mounts a fresh
  // one instead of changing the source of the old.
  const icon = ICONS[isLightHeader ? 'light' : 'dark'][hasPrize ? 'prize' : 'plain'];
  // A press decides with the configuration that is there by then.
  useDailyDropConfig();

  const checkPrize = () => {
    if (isPrizeWaiting() !== hasPrize) {
      setHasPrize(!hasPrize);
    } else if (navigation.isFocused()) {
      // Each of the five tabs has an icon, and only one of them is seen.
      animation.current?.play();
    }
  };
  // The timer is set once, on mount. Without this wrapper it would go on comparing with the
  // `hasPrize` of the first render.
  const onInterval = useEffectEvent(checkPrize);
  useEffect(() => {
    const interval = setInterval(() => onInterval(), CHECK_INTERVAL);
    return () => clearInterval(interval);
  }, []);
  // Checks at once when the header changes, rather than up to 15 seconds later.
  useOnChange(isLightHeader, checkPrize);

  const open = useAction(() => {
    // Passes the function and not its present value, so that focus can be asked about after the
    // press as well.
    const opening = openDailyDrop({isWanted: navigation.isFocused});
    Redevu.trackEvent(RedevuEvents.SerpCardClickLottery);
    preloadRoutes(['DailyDrop', 'DailyDropGame']);
    return opening;
  });

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={hasPrize ? 'Daily draw, a prize is waiting' : 'Daily draw'}
      aria-busy={open.isRunning}
      testID="daily-drop-button"
      hitSlop={hitSlop}
      style={[styles.button, style]}
      onPress={() => navigation.isFocused() && open.run()}
    >
      <VectorAnimation
        key={icon}
        ref={animation}
        source={animations[icon]()}
        loop={false}
        style={[styles.icon, open.isRunning && styles.busy]}
      />
    </TouchableOpacity>
  );
};

/** The way to the daily draw in a tab's header, for campus students. Others load nothing of it. */
export const DailyDropButton = memo((props: DailyDropButtonProps) => {
  const isStudent = useIsCampusStudent();
  const {dailyDropEnabled} = useConfig();
  // Only an explicit false switches the button off; a setting that is undefined leaves it shown.
  return isStudent && dailyDropEnabled !== false ? <DrawIcon {...props} /> : null;
});

const styles = createStyles({
  button: {position: 'absolute', left: scaleSize(16), bottom: isIOS ? 0 : scaleSize(5)},
  icon: {width: scaleSize(38), height: scaleSize(38)},
  busy: {opacity: 0.5},
});
