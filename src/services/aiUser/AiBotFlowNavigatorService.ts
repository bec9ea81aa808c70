import {combineLatest, filter, type Subscription, switchMap, take} from 'rxjs';
import {AdvertisingTag, UserTagType} from '@/api/enumerations';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes} from '@/navigation/routes';
import {whenNavigationIsReady} from '@/navigation/whenNavigationIsReady';
import {context} from '@/stores/context';
import {enterChat, getCompanionId} from './companion';

/** Whoever closed the application in the chat between the questionnaire's parts returns to it. */
export class AiBotFlowNavigatorService {
  static readonly shared = singleton(() => new AiBotFlowNavigatorService());

  start(subscription: Subscription) {
    const {tags$, advertisingTag$} = context.user.tags.selectors;
    const due$ = combineLatest([
      context.quiz.selectors.step$,
      context.config.store.rxState(),
      tags$,
      advertisingTag$,
    ]).pipe(
      filter(
        ([step, config, tags, advertisingTag]) =>
          step === AppRoutes.Chat &&
          Object.keys(config).length > 0 &&
          tags.includes(UserTagType.OnboardingFirstPartComplete) &&
          advertisingTag === AdvertisingTag.AiBotFlow,
      ),
      take(1),
      switchMap(whenNavigationIsReady),
    );
    subscription.add(
      safeSubscribe(due$, () => {
        const id = getCompanionId();
        if (id && NavigationService.getLastRoute() !== AppRoutes.Chat) {
          enterChat(id);
        }
      }),
    );
  }
}
