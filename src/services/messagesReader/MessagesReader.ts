import {
  asapScheduler,
  auditTime,
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  EMPTY,
  map,
  merge,
  type Subscription,
  switchMap,
} from 'rxjs';
import {singleton} from '@/core/singleton';
import {safeSubscribe} from '@/core/streams';
import {ApplicationFocus} from '@/hooks/ApplicationFocus';
import {context} from '@/stores/context';
import {unreadIn} from '@/stores/messages/messagesState';

/** Tells the id at once, and again whenever that chat's messages or its contact change. */
const changesOf = (userId: string) =>
  merge(
    context.messages.store.rxState().pipe(
      map(state => state.users[userId]?.messages),
      distinctUntilChanged(),
    ),
    context.contacts.store.rxState().pipe(
      map(state => state.contacts.get(userId)),
      distinctUntilChanged(),
    ),
  ).pipe(
    // Reading changes the stores, which are still telling of the last change.
    auditTime(0, asapScheduler),
    map(() => userId),
  );

const read = (userId: string) => {
  const conversation = context.messages.selectors.getConversation(userId);
  if (unreadIn(conversation, ({outgoing}) => !outgoing).length > 0) {
    context.messages.actions.readAllIncomingUnreadMessages({userId});
  }
  const contact = context.contacts.selectors.contacts.get(userId);
  if (contact && (!contact.stale || contact.stack > 0)) {
    context.contacts.actions.markAsRead({userId});
  }
};

/** Marks what comes into the open chat as read, while the member has the application before them. */
export class MessagesReader {
  static readonly shared = singleton(() => new MessagesReader());

  private readonly attendee = new BehaviorSubject<string | null>(null);

  /** The other member of the open chat. */
  readonly openedChatAttendee$ = this.attendee.pipe(distinctUntilChanged());

  setChatAttendee(userId?: string | null) {
    this.attendee.next(userId ?? null);
  }

  start(subscription: Subscription) {
    const seen$ = combineLatest([
      this.openedChatAttendee$,
      ApplicationFocus.shared().focusState,
    ]).pipe(switchMap(([id, focus]) => (id && focus === 'focused' ? changesOf(id) : EMPTY)));
    subscription.add(safeSubscribe(seen$, read));
    subscription.add(() => this.setChatAttendee(null));
  }
}
