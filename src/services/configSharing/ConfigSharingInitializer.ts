import {first, type Subscription} from 'rxjs';
import {ConfigResolver} from '@/core/config';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {ConfigSharing} from './ConfigSharing';

/** Shares the rules by which pictures in pushes are addressed, once they are known. */
export class ConfigSharingInitializer {
  static readonly shared = singleton(() => new ConfigSharingInitializer());

  start(subscription: Subscription) {
    const rules$ = ConfigResolver.shared().paramWithPath(['push-notifications', 'image-modifiers']);
    subscription.add(
      safeSubscribe(rules$.pipe(first(Boolean)), rules =>
        ConfigSharing.setMap({imageModifierInPushNotification: rules}),
      ),
    );
  }
}
