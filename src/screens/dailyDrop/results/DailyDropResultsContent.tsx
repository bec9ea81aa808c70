import {useEffect, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {DailyDropBenefit} from '@/api/enumerations';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {withLayoutAnimation} from '@/core/utilities/withLayoutAnimation';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {VectorAnimation} from '@/platform/vectorAnimation';
import {animations} from '@/resources/animations';
import {strings} from '@/resources/strings';
import {isCardScratched, saveCardScratchedTime} from '@/services/dailyDrop/cardScratchedTime';
import {RulesLink} from '../game/RulesLink';
import {DailyDropScreenHeader} from '../kit/DailyDropScreenHeader';
import {useClaimEnd} from '../kit/phaseEnds';
import {ResultButton} from './ResultButton';
import {ResultCard} from './ResultCard';
import {ScratchLabelWithTimer} from './ScratchLabelWithTimer';
import {useAnalytics} from './useAnalytics';
import {useDrawResult} from './useDrawResult';

type Card = {isScratched: boolean; isWinner: boolean; isVoziz: boolean; isClaimed: boolean};

const subtitleOf = ({isScratched, isWinner, isVoziz, isClaimed}: Card) => {
  if (isClaimed || (isScratched && !isWinner)) {
    return strings['daily-drop-results-no-win-subtitle'];
  }
  return isScratched && isVoziz
    ? strings['daily-drop-results-next-draw']
    : strings['daily-drop-results-claim-subtitle'];
};

/** The member's card of the day. */
export const DailyDropResultsContent = () => {
  const {isKnown, isWinner, benefit, isClaimed} = useDrawResult();
  const isVoziz = benefit === DailyDropBenefit.Voziz;
  const claimEnd = useClaimEnd();
  const [hasScratched, setScratched] = useState(() => isCardScratched(claimEnd));
  const isScratched = hasScratched && isKnown;
  // Only this screen closes at the claim's end, not the rules or a sheet above it.
  const {dismiss, isOpen} = useScreenEnd();

  const analytics = useAnalytics({isWinner, isScratched, benefit});
  const trackShowPage = useEffectEvent(analytics.trackShowPage);
  useEffect(() => trackShowPage(), [isWinner, isScratched, benefit]);

  const reveal = () => {
    if (isOpen()) {
      withLayoutAnimation(setScratched)(true);
      saveCardScratchedTime(new Date());
      analytics.trackClickScratch();
    }
  };

  return (
    <>
      <DailyDropScreenHeader onClose={analytics.trackClose} />
      <ScrollView
        // Before, a finger on the card scratches.
        scrollEnabled={isScratched}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <TitleText text={strings['daily-drop-title']} style={styles.centred} />
        <LabelText text={strings['daily-drop-results-subtitle']} style={styles.selected} />
        <ResultCard
          isWinner={isWinner}
          benefit={benefit}
          isKnown={isKnown}
          isScratched={isScratched}
          onCardScratched={reveal}
        />
        {!isScratched && (
          <ScratchLabelWithTimer timerEndTime={claimEnd} onTimerFinished={dismiss} />
        )}
        <LabelText
          text={subtitleOf({isScratched, isWinner, isVoziz, isClaimed})}
          style={styles.centred}
        />
        {isScratched && (
          <ResultButton
            isWinner={isWinner}
            isVoziz={isVoziz}
            isClaimed={isClaimed}
            timerEndTime={claimEnd}
            onTimerFinished={dismiss}
            onClaimPress={analytics.trackClaim}
            onTryAgainPress={analytics.trackTryAgain}
          />
        )}
        <RulesLink onOpened={analytics.trackOpenRules} />
      </ScrollView>
      {isScratched && isWinner && (
        <View style={styles.hearts}>
          <VectorAnimation
            source={animations.fallingHeartsAnimation()}
            loop={false}
            resizeMode="cover"
            style={StyleSheet.absoluteFill}
          />
        </View>
      )}
    </>
  );
};

const styles = createStyles({
  content: {paddingHorizontal: scaleSize(22), paddingBottom: scaleSize(24) + bottomInset},
  centred: {textAlign: 'center'},
  selected: {
    marginTop: scaleSizeByHeight(8),
    marginBottom: scaleSizeByHeight(24),
    textAlign: 'center',
  },
  hearts: {...StyleSheet.absoluteFill, pointerEvents: 'none'},
});
