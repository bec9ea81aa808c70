import {RedevuEvents} from '@/analytics';

const IN_APPLICATION = {
  show: RedevuEvents.WLInAppIncompleteProfileShowPage,
  scroll: RedevuEvents.WLInAppIncompleteProfileScrollToImprove,
  improve: RedevuEvents.WLInAppIncompleteProfileClickImprove,
  pay: RedevuEvents.WLInAppIncompleteProfileClickPay,
  close: RedevuEvents.WLInAppIncompleteProfileClickClose,
};

const IN_REGISTRATION = {
  show: RedevuEvents.RegistrationWLDeclinedShowpage,
  scroll: RedevuEvents.RegistrationWLDeclinedScrollToImprove,
  improve: RedevuEvents.RegistrationWLDeclinedClickImprove,
  pay: RedevuEvents.RegistrationWLDeclinedClickPay,
  close: RedevuEvents.RegistrationWLDeclinedClickClose,
};

const IN_FIRST_REVIEW = {
  show: RedevuEvents.RegistrationWLWaitingShowpage,
  pay: RedevuEvents.RegistrationWLWaitingClickPay,
};

type Variant = {isInProgress: boolean; isInsideApp: boolean};

export const statusEvents = ({isInProgress, isInsideApp}: Variant) => ({
  ...(isInsideApp ? IN_APPLICATION : IN_REGISTRATION),
  ...(isInProgress && IN_FIRST_REVIEW),
});
export type StatusEvents = ReturnType<typeof statusEvents>;

type RepeatStatusEvents = {show: RedevuEvents; pay: RedevuEvents; close?: RedevuEvents};

export const repeatStatusEvents = ({isInProgress, isInsideApp}: Variant): RepeatStatusEvents => {
  if (isInProgress) {
    return {
      show: RedevuEvents.RegistrationWLDeclinedCheckShowPage,
      pay: RedevuEvents.RegistrationWLDeclinedCheckClickPay,
    };
  }
  return isInsideApp
    ? {
        show: RedevuEvents.WLInAppHottiesAwaitShowPage,
        pay: RedevuEvents.WLInAppHottiesAwaitClickPay,
        close: RedevuEvents.WLInAppHottiesAwaitClickClose,
      }
    : {
        show: RedevuEvents.RegistrationWLDeclinedHottiesAwaitShowPage,
        pay: RedevuEvents.RegistrationWLDeclinedHottiesAwaitClickPay,
      };
};
