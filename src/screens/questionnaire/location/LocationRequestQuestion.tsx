import {NextButtonWithContainer} from '@/components/answers';
import {LocationRequestContent} from '@/components/requests/LocationRequestContent';
import {useDisabledBackButton} from '@/hooks/focus';
import {useAllowLocation} from '@/hooks/useAllowLocation';
import {strings} from '@/resources/strings';
import {QuestionScreenContainer} from '../QuestionScreenContainer';
import type {QuestionScreenProps} from '../questionScreen';

/** Leads to the system settings, where the member can let Orvel know where they are. */
export const LocationRequestQuestion = ({navigation, route}: QuestionScreenProps) => {
  useDisabledBackButton();
  const allow = useAllowLocation(() => route.params?.onComplete?.(navigation, route.name));
  return (
    <QuestionScreenContainer>
      <LocationRequestContent />
      <NextButtonWithContainer title={strings['location-request-screen-button']} onPress={allow} />
    </QuestionScreenContainer>
  );
};
