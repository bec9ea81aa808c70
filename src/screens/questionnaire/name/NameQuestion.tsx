import {useEffect, useState} from 'react';
import {appleAuthInfoStorage} from '@/core/state';
import {cleanName, LONGEST_NAME} from '@/core/utilities/memberName';
import {useObservable} from '@/hooks/useObservable';
import {useSelector} from '@/hooks/useSelector';
import {useStopWordCheck} from '@/hooks/useStopWordCheck';
import {Resources} from '@/resources';
import {fillInName} from '@/services/signIn/accountFilling';
import {context} from '@/stores/context';
import type {QuestionScreenProps} from '../questionScreen';
import {TypedAnswerScreen} from '../typedAnswer/TypedAnswerScreen';
import {useSavedAnswer} from '../useSavedAnswer';

/** The first name that Apple told at the sign-in, for a profile that has none. */
const useAppleName = () => {
  const info = useObservable(
    () => appleAuthInfoStorage.authInfo$,
    [],
    appleAuthInfoStorage.authInfo,
  );
  return info?.fullName?.givenName ?? '';
};

export const NameQuestion = (props: QuestionScreenProps) => {
  const {strings, images} = Resources;
  const profileName = useSelector(context.user.profile.selectors, 'name');
  const isProfileLoaded = Boolean(useSelector(context.user.profile.selectors, 'userId'));
  const appleName = useAppleName();
  const [written, setWritten] = useState<string>();
  const hasWritten = written !== undefined;
  const {hasError, clearError, check} = useStopWordCheck();
  const {goOn, isSaving} = useSavedAnswer(props);

  // The member may never come to press "Next".
  useEffect(() => {
    if (isProfileLoaded && !profileName && appleName && !hasWritten) {
      fillInName(appleName);
    }
  }, [isProfileLoaded, profileName, appleName, hasWritten]);

  const text = written ?? (profileName || appleName);
  const name = text.trim();

  const write = (next: string) => {
    setWritten(cleanName(next));
    clearError();
  };
  return (
    <TypedAnswerScreen
      title={strings['registration-quiz-name-question']}
      illustration={images.nameQuestionImage()}
      field={{
        placeholder: strings['registration-quiz-name-question-placeholder'],
        value: text,
        maxLength: LONGEST_NAME,
        autoComplete: 'given-name',
        autoCapitalize: 'words',
        autoCorrect: false,
        error: hasError,
        onChangeText: write,
      }}
      isReady={name !== '' && !hasError}
      isSaving={isSaving}
      onNext={() => check(name) && goOn(name)}
    />
  );
};
