import {AdvertisingTag, UserTagType} from '@/api/enumerations';
import {AppState} from '@/core/state';
import {RootRoutes} from '../routes';

/** What decides which group of screens the member sees. */
export type RootInputs = {
  memberId?: string | null;
  hasStoredToken: boolean;
  tags: readonly string[];
  /** Undefined until it has been fetched. */
  advertisingTag?: string | null;
  areCampusTagsSettled: boolean;
};

export type RootState = {
  /** Null until something has been decided; then it never returns to null. */
  state: AppState | null;
  /** False when nothing fits: the state stays and is not published again. */
  isDecided: boolean;
  /** The questionnaire and the application are both there, and this one shows first. */
  startsAt?: typeof RootRoutes.App | typeof RootRoutes.RegistrationQuiz;
};

export const nothingDecided: RootState = {state: null, isDecided: false};

const nextState = (held: AppState | null, inputs: RootInputs, isComplete: boolean) => {
  const {memberId, hasStoredToken, tags, advertisingTag} = inputs;
  const hasTags = tags.length > 0;
  if (!memberId && !hasStoredToken) {
    return AppState.AuthRequired;
  }
  if (!held && !hasTags && advertisingTag === undefined) {
    return null;
  }
  if (!memberId || !hasTags) {
    return undefined;
  }
  // Whatever the device has stored, the server knows who has finished.
  if (isComplete) {
    return AppState.Authorized;
  }
  return inputs.areCampusTagsSettled ? AppState.Onboarding : undefined;
};

export const deriveRootState = (held: AppState | null, inputs: RootInputs): RootState => {
  const {memberId, tags, advertisingTag} = inputs;
  const isComplete = tags.includes(UserTagType.OnboardingComplete);
  const isAiBotFlow =
    Boolean(memberId) &&
    tags.length > 0 &&
    !isComplete &&
    advertisingTag === AdvertisingTag.AiBotFlow;
  const next = nextState(held, inputs, isComplete);
  return {
    state: next === undefined ? held : next,
    isDecided: next !== undefined,
    startsAt: !isAiBotFlow
      ? undefined
      : tags.includes(UserTagType.OnboardingFirstPartComplete)
        ? RootRoutes.App
        : RootRoutes.RegistrationQuiz,
  };
};
