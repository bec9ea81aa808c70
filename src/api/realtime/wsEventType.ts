/**
 * Names of the server's realtime events. They are matched exactly: the double dots and the
 * "events." beginnings are the server's own.
 */
export const WsEventType = {
  CoinsChanged: 'account:credits',
  CreditsMallReceiptExchanged: 'event.credits.mall.receipt.exchanged',
  Message: 'message:message:v2',
  MessagesSeen: 'event.dialogs.messages.seen',
  MessageUpdated: 'event.dialogs.messages.message.updated',
  MessagesRemoved: 'event.dialogs.messages.removed.period',
  ModerationProfileUpdated: 'event.moderation.user.profile.updated',
  OwnedTagsChanged: 'event.users.tags.owned.changed',
  SafeModeUpdated: 'event.dialogs.tariffication.message.safemode.updated',
  UserEventsAdded: 'event.users.events.added',
  UserEventsStaled: 'event.users.events.staled',
  UserEventsRemoved: 'event.users.events.removed',
  UserPreferencesUpdated: 'event.objects.users.preferences.updated',
  UserTagSet: 'event.users.tags.set',
  UserTagUnset: 'event.users.tags.unset',
  UserVerificationTagReplaced: 'event.users.tags.verification.replaced',
  UserWaitListTagReplaced: 'event.users.tags.waitlist.replaced',
  UserWelcomeBonusTagReplaced: 'event.users.tags.welcome.bonus.replaced',
  UserAdvertisingTagReplaced: 'event.users.tags.adv.company.replaced',
  UserCreated: 'event.common.users.created',
  UserLocationUpdated: 'event.profile.location.updated',
  UserSuspended: 'event.users.tags.roles.suspended.added',
  PersonalOwnedTagsChanged: 'event.users.tags.owned.personal.changed',
  ModerationLastPhotoRemoved: 'event.users.moderation.lastphoto.removed',
  UserTagRegistrationCompleted: 'event.users.tags.registration.completed',
  UserTagGenderInitiated: 'events.users.tags.gender.initiated',
  UserTagFirstSearchCompleted: 'events.users.tags.first.search.completed',
  TaskNotificationsOnlineUserSend: 'task.notifications.online.user.send',
  PartnerInviteCodeApplied: 'event.benefits.users.invites.code.applied..partner',
  PartnerInviteCodeRemoved: 'event.benefits.users.invites.code.removed..partner',
  BenefitsGranted: 'events.moderation.content.benefits.granted',
  StudentInviteCodeApplied: 'event.benefits.users.invites.code.applied..students',
  DailyDropFinished: 'event.benefits.dailydrop.finished..orvel',
} as const;
export type WsEventType = (typeof WsEventType)[keyof typeof WsEventType];

/** One frame of the realtime channel, and one element of a poll's answer. */
export type EventEnvelope = {
  type?: string;
  /** Takes the place of `type` when it is there. */
  label?: string;
  payload?: unknown;
  details?: unknown;
  /** Position in the member's event stream; given back unchanged to continue from there. */
  sync?: string;
};
