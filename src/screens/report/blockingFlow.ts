import {Redevu, RedevuEvents} from '@/analytics';
import {Blocking, showBlockReportAlert, showSomethingWentWrongAlert} from '@/components/alerts';
import {Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {within} from '@/core/within';
import {NavigationService} from '@/navigation/NavigationService';
import {HomeTabsRoutes} from '@/navigation/routes';
import {showAlert} from '@/platform/dialogs';
import {strings} from '@/resources/strings';
import {UserBlocking} from '@/services/userBlocking/UserBlocking';
import {context} from '@/stores/context';
import type {reportPayload} from './reportPayload';

/** After so long the member is taken to the tab without the answer; the alert follows with it. */
const LONGEST_WAIT = 2000;

const EVENTS = {
  [Blocking.Block]: {
    asked: RedevuEvents.BlockPopupShown,
    confirmed: RedevuEvents.BlockPopupClickBlock,
    cancelled: RedevuEvents.BlockPopupClickCancel,
    done: RedevuEvents.BlockDonePopupShown,
  },
  [Blocking.Report]: {
    asked: RedevuEvents.ReportPopupShown,
    confirmed: RedevuEvents.ReportPopupClickReport,
    cancelled: RedevuEvents.ReportPopupClickCancel,
    done: RedevuEvents.ReportThankYouPopupShown,
  },
};

type Flow = {
  kind: Blocking;
  payload: ReturnType<typeof reportPayload>;
  parentTab?: HomeTabsRoutes;
  /** Gives what the member can be told of. */
  send: (service: UserBlocking, memberId: string) => Promise<Blocking>;
};

/** It outlives the control that began it: a blocked member's card leaves its list at once. */
const carryOut = async ({payload, parentTab = HomeTabsRoutes.FeedTab, send}: Flow) => {
  const memberId = context.identity.selectors.userId;
  if (!memberId) {
    return;
  }
  const isStillHere = Flux.shared().followMember();
  const pressedAt = NavigationService.currentStack();
  const answer = send(UserBlocking.shared(memberId), memberId).catch(ignoreFailure);

  await within(LONGEST_WAIT, answer).catch(ignoreFailure);
  // Whoever has opened something else meanwhile stays there.
  const hasGoneOn = NavigationService.currentStack().some(route => !pressedAt.includes(route));
  if (isStillHere() && !hasGoneOn) {
    NavigationService.navigate(parentTab);
  }

  const done = await answer;
  if (!isStillHere()) {
    return;
  }
  if (done) {
    showBlockReportAlert(done);
    Redevu.trackEvent(EVENTS[done].done, payload);
  } else {
    showSomethingWentWrongAlert();
  }
};

/** Asks whether the member means it, sends, returns to the tab and tells how it went. */
export const startBlockingFlow = (flow: Flow) => {
  const {kind, payload} = flow;
  const events = EVENTS[kind];
  const isStillHere = Flux.shared().followMember();
  showAlert(strings[`${kind}-user-alert-title`], strings['block-user-alert-message'], [
    {
      text: strings[kind],
      style: 'destructive',
      onPress: () => {
        // A system alert stays when the session ends below it.
        if (isStillHere()) {
          carryOut(flow);
          Redevu.trackEvent(events.confirmed, payload);
        }
      },
    },
    {
      text: strings.cancel,
      style: 'cancel',
      onPress: () => Redevu.trackEvent(events.cancelled, payload),
    },
  ]);
  Redevu.trackEvent(events.asked, payload);
};
