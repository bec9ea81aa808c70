/*
 * Asks a declined member for his interests and sends him to the repeated status step once they are
 * stored. The hook holds the options, the selection and the writing, while the screen decides what
 * a press means: with nothing selected it turns the error border on, otherwise it runs the save.
 * Until the interests are loaded a spinner takes the place of the list and the button stays
 * disabled.
 */
import {useState} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {BubbleCheckboxesList} from '@/components/answers';
import {ActivityIndicatorLottie} from '@/components/indicators';
import {TitleText} from '@/components/texts';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useAction} from '@/hooks/useAction';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {AppRoutes} from '@/navigation/routes';
import {strings} from '@/resources/strings';
import {ButtonsWithContainer} from '../kit/ButtonsWithContainer';
import {ScrollingContent} from '../kit/ScrollingContent';
import {useMoveOn} from '../kit/useMoveOn';
import {useShowEvent} from '../kit/useShowEvent';
import {WaitingListFrame} from '../kit/WaitingListFrame';
import {useInterestsAfterWLParams} from './useInterestsAfterWLParams';

/** The last step after a decline; the second review follows. */
export const InterestsQuestionAfterWLScreen = () => {
  useShowEvent(RedevuEvents.RegistrationWLDeclinedInterestsShowPage);
  const moveOn = useMoveOn();
  const scroll = useScrollHandler();
  const {isLoaded, options, selected, handleToggle, updateUser} = useInterestsAfterWLParams();
  // Set by a press on an empty selection and not set back. The border also asks for isEmpty, so
  // the first interest picked hides it without another state change.
  const [wasRefused, setRefused] = useState(false);
  const isEmpty = selected.length === 0;

  const {run: save, isRunning} = useAction(
    async () => {
      Redevu.trackEvent(RedevuEvents.RegistrationWLDeclinedInterestsClickNext);
      // Awaited before the move: a rejected update skips moveOn, so the member stays on this step
      // with his choice kept.
      await updateUser();
      moveOn(AppRoutes.WaitingListRepeatStatus);
    },
    () => showSomethingWentWrongAlert(),
  );
  return (
    <WaitingListFrame>
      <ScrollingContent scroll={scroll}>
        <TitleText text={strings['interests-question-after-wl-title']} style={styles.title} />
        {isLoaded ? (
          <BubbleCheckboxesList
            options={options}
            selected={selected}
            showErrorBorder={wasRefused && isEmpty}
            handleToggle={handleToggle}
          />
        ) : (
          <ActivityIndicatorLottie size="large" />
        )}
      </ScrollingContent>
      <ButtonsWithContainer
        disabled={isRunning || !isLoaded}
        containerStyle={scroll.buttonContainerAnimatedStyle}
        premiumPressRedevuEvent={RedevuEvents.RegistrationWLDeclinedInterestsClickPay}
        onButtonPress={() => (isEmpty ? setRefused(true) : save())}
      />
    </WaitingListFrame>
  );
};

const styles = createStyles({title: {marginBottom: scaleSizeByHeight(24)}});
