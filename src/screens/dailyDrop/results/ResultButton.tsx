import {memo} from 'react';
import {UserTagType} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {Button} from '@/components/buttons';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useNavigation} from '@/hooks/navigation';
import {useUserTags} from '@/hooks/tags';
import {useAction} from '@/hooks/useAction';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import {strings} from '@/resources/strings';
import {claimPrize} from '@/services/dailyDrop/claimPrize';
import {goToDailyDropGameScreen} from '@/services/dailyDrop/routing';
import {useCountdownText} from '../kit/useCountdownText';

type ResultButtonProps = {
  timerEndTime: Date;
  isWinner: boolean;
  isVoziz: boolean;
  /** The button is gone then, and only the claim's end is still watched. */
  isClaimed: boolean;
  onTimerFinished: () => void;
  onClaimPress: () => void;
  onTryAgainPress: () => void;
};

/** Claims the prize on the scratched card, or leads back to the countdown when there is none. */
export const ResultButton = memo((props: ResultButtonProps) => {
  const {timerEndTime, isWinner, isVoziz, onTimerFinished, onClaimPress, onTryAgainPress} = props;
  const navigation = useNavigation();
  const {isOpen} = useScreenEnd();
  const isEmailConfirmed = useUserTags().includes(UserTagType.EmailConfirmed);
  const countdown = useCountdownText(timerEndTime, onTimerFinished);

  const claim = async () => {
    if (!isVoziz && !isEmailConfirmed) {
      return navigation.navigate('DailyDropConfirmEmail', {});
    }
    await claimPrize();
    if (!isVoziz) {
      await goToDailyDropGameScreen(isOpen);
    } else if (isOpen()) {
      navigation.navigate('DailyDropGotVoziz', {});
    }
  };

  const press = useAction(
    () => {
      const work = isWinner ? claim() : goToDailyDropGameScreen(isOpen);
      (isWinner ? onClaimPress : onTryAgainPress)();
      return work;
    },
    () => showSomethingWentWrongAlert(),
  );

  if (props.isClaimed && !press.isRunning) {
    return null;
  }
  const claimTitle = isVoziz
    ? strings['daily-drop-results-grab-voziz-button-title']
    : strings['daily-drop-results-claim-button-title'];
  return (
    <Button
      title={isWinner ? strings.formatString(claimTitle, countdown) : strings['try-again']}
      loading={press.isRunning}
      style={styles.button}
      onPress={() => navigation.isFocused() && press.run()}
    />
  );
});

const styles = createStyles({button: {marginTop: scaleSizeByHeight(20)}});
