/*
 * Presents premium's benefits on a card and reports how the member leaves it. Both ways out build
 * their callback with the same helper, which calls the route's `onModalClose` before it tracks an
 * event. The carousel's cross goes through `dismiss`, while the button passes its own callback to
 * `close`.
 */
import {useEffect} from 'react';
import {Redevu, RedevuEvents} from '@/analytics';
import {Button} from '@/components/buttons';
import {buttonWidth, ModalScreenContainer} from '@/components/modals';
import {LabelText, TitleText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {useScreenEnd} from '@/hooks/useScreenEnd';
import type {ScreenProps} from '@/navigation/types';
import {strings} from '@/resources/strings';
import {PremiumBenefitsCarousel} from '../benefits/PremiumBenefitsCarousel';

/** Follows the purchase of premium. */
export const PremiumDescriptionModal = ({route}: ScreenProps<'PremiumDescriptionModal'>) => {
  // Takes the event first and returns the callback, so calling `report(...)` during render neither
  // closes nor tracks anything.
  const report = (event: RedevuEvents) => () => {
    route.params.onModalClose?.();
    Redevu.trackEvent(event);
  };
  const {close, dismiss} = useScreenEnd(report(RedevuEvents.PremiumDescriptionModalClose), {
    alwaysAnswers: true,
  });
  // The empty dependency list ties this event to mounting; a re-render does not send it again.
  useEffect(() => Redevu.trackEvent(RedevuEvents.PremiumDescriptionModalShown), []);

  return (
    <ModalScreenContainer showCloseButton={false} contentContainerStyle={styles.card}>
      <PremiumBenefitsCarousel onClosePress={dismiss} />
      <TitleText text={strings['premium-description-modal-title']} style={styles.title} />
      <LabelText
        size="small"
        // Its first line is wider than the card, so its own break would leave a stub.
        text={strings['premium-description-modal-subtitle'].replace('\n', ' ')}
        style={styles.subtitle}
      />
      <Button
        title={strings['premium-description-modal-button']}
        style={styles.button}
        onPress={() => close(report(RedevuEvents.PremiumDescriptionModalClickNext))}
      />
    </ModalScreenContainer>
  );
};

/**
 * With no side padding and hidden overflow, the carousel can reach the card's edges and is clipped
 * to them, so the title and subtitle bring their own side margins.
 */
const styles = createStyles({
  card: {alignSelf: 'stretch', paddingHorizontal: 0, paddingTop: 0, overflow: 'hidden'},
  title: {
    margin: scaleSize(16),
    fontSize: scaleSize(26),
    lineHeight: scaleSize(31),
    fontWeight: 'bold',
    textAlign: 'center',
  },
  subtitle: {marginHorizontal: scaleSize(16), textAlign: 'center'},
  button: {width: buttonWidth, marginTop: scaleSize(24)},
});
