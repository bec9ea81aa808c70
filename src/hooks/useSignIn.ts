import {filter, firstValueFrom} from 'rxjs';
import {Flux, untilMemberLeaves} from '@/core/flux';
import {loadPatiently} from '@/core/loadPatiently';
import {context} from '@/stores/context';
import {useIsWhiteListing} from './member';
import {useNavigation} from './navigation';
import {useAction} from './useAction';

/** Who has come in by an attempt; nothing when it was refused or given up. */
export type SignedIn = 'newMember' | 'knownMember' | undefined;

/** The questionnaire is much to load, and members who sign in do not need it. */
const loadQuestionnaire = () =>
  loadPatiently(() => import('@/screens/questionnaire/QuizFillingHelper'));

const firstTags = () =>
  firstValueFrom(
    context.user.tags.selectors.tags$.pipe(
      filter(tags => tags.length > 0),
      untilMemberLeaves(),
    ),
    {defaultValue: []},
  );

/**
 * `useAction` for a way of signing in. A new member is led to the questionnaire. For a known one it
 * runs on until the tags are there: by them the root stack chooses the next screen.
 */
export const useSignIn = (
  attempt: () => Promise<SignedIn>,
  onFailure?: (error: unknown) => void,
) => {
  const navigation = useNavigation();
  const isWhiteListing = useIsWhiteListing();

  return useAction(async () => {
    const signedIn = await attempt();
    if (signedIn === 'knownMember') {
      await firstTags();
    } else if (signedIn === 'newMember') {
      const isWanted = Flux.shared().followMember();
      const {QuizFillingHelper} = await loadQuestionnaire();
      if (isWanted()) {
        QuizFillingHelper.goToQuiz(navigation, isWhiteListing);
      }
    }
  }, onFailure);
};
