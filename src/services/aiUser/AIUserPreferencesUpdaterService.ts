import {combineLatest, filter, map, type Subscription, switchMap, take} from 'rxjs';
import {UserPreferences, UserTagType} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {companionGender} from '@/screens/questionnaire/flow/answers';
import {context} from '@/stores/context';

const hasAnswered = (tags: readonly string[]) =>
  tags.includes(UserTagType.OnboardingFirstPartComplete) ||
  tags.includes(UserTagType.OnboardingComplete);

const introduction$ = () =>
  combineLatest([
    context.user.profile.store.rxState(),
    context.user.preferences.selectors.preferences$,
  ]).pipe(
    map(([{name, birthday}, preferences]) => ({
      name,
      birthday,
      identity: preferences[UserPreferences.GenderIdentity],
    })),
    filter(({name, birthday, identity}) => Boolean(name && birthday && identity)),
    take(1),
  );

/** Tells the AI companion who the member is, where the questionnaire has not. */
export class AIUserPreferencesUpdaterService {
  static readonly shared = singleton(() => new AIUserPreferencesUpdaterService());

  start(subscription: Subscription) {
    const {actions, selectors} = context.aiUserPreferences;
    actions.get();
    const missing$ = combineLatest([
      context.user.tags.selectors.tags$,
      selectors.preferences$,
    ]).pipe(
      filter(
        ([tags, {name, birthday, gender}]) => hasAnswered(tags) && !(name && birthday && gender),
      ),
      take(1),
      switchMap(introduction$),
    );
    subscription.add(
      safeSubscribe(missing$, ({name, birthday, identity}) =>
        actions.patch({name, birthday, gender: companionGender(identity), personality: 'flirty'}),
      ),
    );
  }
}
