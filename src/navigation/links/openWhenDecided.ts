import {first} from 'rxjs';
import {UserGender, UserTagType, WaitListAutoApproveType, WaitListTag} from '@/api/enumerations';
import {untilMemberLeaves} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {safeSubscribe} from '@/core/streams';
import {openMailInbox} from '@/platform/mailInbox';
import {PaymentReason} from '@/services/purchases/paymentReasons';
import {NotificationState} from '@/services/waitingList/notificationState';
import {WaitingListAutoApproveHelper} from '@/services/waitingList/WaitingListAutoApproveHelper';
import {WaitingListHandlerService} from '@/services/waitingList/WaitingListHandlerService';
import {context} from '@/stores/context';
import {NavigationService} from '../NavigationService';
import {AppRoutes, HomeTabsRoutes} from '../routes';
import {memberIdFrom} from './address';
import {DeepLinkSegment} from './deepLinkSegments';
import {openOffer} from './openOffer';

const {navigate} = NavigationService;

const openPurchase = (isHeld: boolean) => {
  const tags$ = context.user.tags.selectors.tags$.pipe(
    first(tags => tags.length > 0),
    untilMemberLeaves(),
  );
  safeSubscribe(tags$, tags => {
    if (tags.includes(UserTagType.Subscription)) {
      navigate(AppRoutes.PremiumDescription);
    } else if (isHeld) {
      openOffer(AppRoutes.BuyPremium, {
        fromPushOnWaitingList: true,
        proposeBoost: false,
        reason: PaymentReason.WaitingList,
      });
    } else {
      openOffer(AppRoutes.BuyPremium);
    }
  });
};

const askAboutReview = () => {
  context.user.tags.actions.fetchUserWaitListTag();
  context.waitingList.actions.fetchWaitListDeclinedCount();
  const approval = WaitingListAutoApproveHelper.shared();
  approval.setClickType(WaitListAutoApproveType.SkipLine);
  approval.triggerRequest();
};

const letWomanIn = () => {
  const waitingList = WaitingListHandlerService.shared();
  waitingList.applyOrDeleteNoDiscountTagIfNeeded(() => waitingList.goToFeedWithSearchTag());
  waitingList.setNotificationState(NotificationState.NoNeedToNotify);
};

type Open = (argument: string | undefined, isHeld: boolean) => void;

/** Links that work also, or only, for members whom the waiting list holds. */
export const openWhenDecided: Partial<Record<string, Open>> = {
  [DeepLinkSegment.Purchase]: (_argument, isHeld) => openPurchase(isHeld),
  [DeepLinkSegment.WaitList]: argument => {
    if (argument === WaitListTag.Approved) {
      WaitingListHandlerService.shared().goToFeedWithSearchTag();
    } else {
      askAboutReview();
    }
  },
  [DeepLinkSegment.Verification]: () => navigate(AppRoutes.VerifyPhoto),
  [DeepLinkSegment.Mailbox]: () => {
    openMailInbox().catch(logFailure('Opening the mail inbox'));
  },
  [DeepLinkSegment.People]: (_argument, isHeld) => {
    if (isHeld && context.user.profile.selectors.gender === UserGender.Female) {
      letWomanIn();
    }
  },
  [DeepLinkSegment.Dialogs]: (argument, isHeld) => {
    if (isHeld && !context.user.tags.selectors.tags.includes(UserTagType.WLMalShown)) {
      return;
    }
    openDialogs(memberIdFrom(argument), {isFromPush: true});
    context.contacts.actions.fetchContacts();
  },
};

/** The chats, and above them the one with a member. */
export const openDialogs = (id?: string, params: {isFromPush?: boolean} = {}) => {
  navigate(HomeTabsRoutes.ContactsTab);
  if (id) {
    navigate(AppRoutes.Chat, {id, ...params});
  }
};
