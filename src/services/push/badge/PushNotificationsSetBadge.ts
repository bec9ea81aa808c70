/*
 * Keeps the tray and the icon's number in step with what the member has seen. Each activation
 * sorts the delivered pushes into `groups`; when a screen appears, its group leaves the tray and
 * its size is subtracted from the badge. When a member leaves, groups, tray and badge are emptied.
 */
import {filter, pairwise, type Subscription} from 'rxjs';
import {logFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {NavigationService} from '@/navigation/NavigationService';
import {AppRoutes, type RouteName} from '@/navigation/routes';
import {notifications} from '@/platform/notifications';
import {DeviceTokenController} from '@/services/pushTokens/DeviceTokenController';
import {inBadgeTurn} from '@/services/pushTokens/storedBadgeCount';
import {
  BuyPremiumAppearance,
  BuyVozizAppearance,
  ChatScreenAppearance,
  LikesScreenAppearance,
  ProfileVisitorsScreenAppearance,
} from '@/services/tracking/appearances';
import {context} from '@/stores/context';
import {activations$} from './activations';
import {type Group, groupNotifications, groupOfScreen} from './notificationGroups';

const APPEARANCES = [
  LikesScreenAppearance,
  ProfileVisitorsScreenAppearance,
  BuyPremiumAppearance,
  BuyVozizAppearance,
  ChatScreenAppearance,
];

/**
 * Clearing reads the badge, awaits and writes it back, so two runs that overlapped could subtract
 * from the same old number. That is why whatever touches `groups` or the badge here goes through
 * this function.
 */
const inTurn = (work: () => Promise<void>) => {
  inBadgeTurn(work).catch(logFailure('Tidying the tray'));
};

/** On iOS a push stays in the tray, and counts on the icon, until the member has seen its screen. */
export class PushNotificationsSetBadge {
  static readonly shared = singleton(() => new PushNotificationsSetBadge());

  /** As they were at the last activation. */
  private groups = new Map<Group, string[]>();

  start(subscription: Subscription) {
    subscription.add(safeSubscribe(activations$, () => inTurn(() => this.regroup())));
    for (const appearance of APPEARANCES) {
      const {route, active} = appearance.shared();
      subscription.add(
        safeSubscribe(active.pipe(filter(Boolean)), () => inTurn(() => this.clearScreen(route))),
      );
    }
    // A change from member 9 to nobody or to member 7 counts as leaving; one from nobody to 9 does
    // not, nor does the first value, which has no predecessor.
    const leavings$ = context.identity.selectors.userId$.pipe(
      pairwise(),
      filter(([former, present]) => Boolean(former) && former !== present),
    );
    subscription.add(safeSubscribe(leavings$, () => inTurn(() => this.forget())));
  }

  private async regroup() {
    const delivered = await notifications.getDelivered();
    this.groups = groupNotifications(delivered);
    // The badge is capped at what the tray still holds: with 5 on the icon, 3 pushes delivered and
    // 1 of them in "rest", it becomes 3 - 1 = 2.
    await this.clear('rest', Math.min(await notifications.getBadge(), delivered.length));
    await this.clearScreen(NavigationService.getLastRoute());
  }

  private async clearScreen(screen: RouteName | '') {
    const chatId = NavigationService.routeInStackWithName(AppRoutes.Chat)?.params?.id;
    const group = groupOfScreen(screen, chatId);
    // A chat without pushes in the tray leaves the badge alone; another screen with a group writes
    // and reports the count even when it is unchanged.
    if (group && (screen !== AppRoutes.Chat || this.groups.has(group))) {
      await this.clear(group, await notifications.getBadge());
    }
  }

  private async clear(group: Group, badge: number) {
    const identifiers = this.groups.get(group) ?? [];
    // Forgotten at once, so a second visit to the screen subtracts nothing. If a later step fails,
    // the next activation rebuilds the groups from the tray.
    this.groups.delete(group);
    const count = Math.max(badge - identifiers.length, 0);
    await notifications.setBadge(count);
    DeviceTokenController.shared().setBadgeCount(count);
    await notifications.removeDelivered(identifiers);
  }

  /** The tray holds the messages of the member who has left. */
  private async forget() {
    this.groups.clear();
    await notifications.removeAllDelivered();
    await notifications.setBadge(0);
  }
}
