import {useRef} from 'react';
import {View} from 'react-native';
import type Animated from 'react-native-reanimated';
import {Redevu} from '@/analytics';
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {afterInteractions} from '@/core/afterInteractions';
import {createStyles, scaleSize} from '@/core/theme';
import {useOnFocus} from '@/hooks/useOnFocus';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {BottomBar} from '../kit/BottomBar';
import {ContinueWithPremiumButton} from '../kit/ContinueWithPremiumButton';
import {ScrollingContent} from '../kit/ScrollingContent';
import {textStyles} from '../kit/textStyles';
import {useMoveOn} from '../kit/useMoveOn';
import type {StatusEvents} from './statusEvents';

const SUBTITLES = [1, 2, 3] as const;
const INSTRUCTIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18] as const;

/** So near to its end the list counts as read. */
const NEAR_END = 30;

/** After a decline: what moderators look at, and the way to a second review. */
export const ProfileIncomplete = ({events}: {events: StatusEvents}) => {
  const moveOn = useMoveOn();
  const list = useRef<Animated.ScrollView>(null);
  const wasRead = useRef(false);
  const scroll = useScrollHandler(({layoutMeasurement, contentOffset, contentSize}) => {
    const isAtEnd = layoutMeasurement.height + contentOffset.y + NEAR_END >= contentSize.height;
    if (isAtEnd && !wasRead.current) {
      wasRead.current = true;
      Redevu.trackEvent(events.scroll);
    }
  });

  useOnFocus(() => {
    const rewind = () => afterInteractions(() => list.current?.scrollTo({y: 0, animated: false}));
    rewind();
    return rewind;
  });

  const improve = () => {
    moveOn(AppRoutes.VerifyPhotoAfterWL);
    Redevu.trackEvent(events.improve);
  };
  return (
    <>
      <ScrollingContent ref={list} scroll={scroll}>
        <TitleText text={strings['waiting-list-declined-screen-title']} />
        {SUBTITLES.map(number => (
          <LabelText
            key={number}
            text={strings[`waiting-list-declined-screen-subtitle-${number}`]}
            style={textStyles.paragraph}
          />
        ))}
        <TitleText
          size="small"
          text={strings['waiting-list-declined-instructions-title']}
          style={styles.apart}
        />
        {INSTRUCTIONS.map(number => (
          <View key={number} accessible style={styles.instruction}>
            <LabelText text={`${number}.`} style={styles.number} />
            <LabelText
              text={strings[`waiting-list-declined-instructions-${number}`]}
              style={styles.text}
            />
          </View>
        ))}
        <Button
          type="stroke"
          title={strings['waiting-list-declined-improve-profile-button']}
          style={styles.apart}
          onPress={improve}
        />
      </ScrollingContent>
      <BottomBar style={scroll.buttonContainerAnimatedStyle}>
        <ContinueWithPremiumButton track={() => Redevu.trackEventLazy(events.pay)} />
      </BottomBar>
    </>
  );
};

const styles = createStyles({
  apart: {marginTop: scaleSize(24)},
  instruction: {flexDirection: 'row', gap: scaleSize(8), marginTop: scaleSize(8)},
  number: {width: scaleSize(26), textAlign: 'right'},
  text: {flex: 1},
});
