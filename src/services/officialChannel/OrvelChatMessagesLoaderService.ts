import isEqual from 'fast-deep-equal';
import {
  BehaviorSubject,
  distinctUntilChanged,
  filter,
  map,
  type Observable,
  type Subscription,
  switchMap,
  take,
} from 'rxjs';
import {finished} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {singleton} from '@/core/singleton';
import {safeSubscribe, unwrap} from '@/core/streams';
import type {Contact} from '@/stores/contacts/contactsState';
import {context} from '@/stores/context';
import type {Conversation} from '@/stores/messages/conversation';
import {untilAnswered} from '@/stores/shared/untilAnswered';

const forOperator = <T>(watch: (operatorId: string) => Observable<T>) =>
  context.orvelChat.selectors.operatorId$.pipe(unwrap(), switchMap(watch));

const postIdsOf = ({messages, messagesIds}: Conversation) =>
  messagesIds.flatMap(tag => messages.get(tag)?.channelMessageId || []);

const previewIdOf = (contact: Contact | undefined) =>
  String(contact?.payload.meta['channel-message-id'] ?? '');

const isHeld = (id: string) => Boolean(context.orvelChat.selectors.getMessageById(id));

/** Resolves after a failure too: what follows goes by the posts that are held. */
const fetchPosts = (ids: string[], reload = false) =>
  finished(done => context.orvelChat.actions.fetchMessages({ids, reload}, done)).catch(
    ignoreFailure,
  );

const previewFirstPost = (userId: string) =>
  context.contacts.actions.updateContactChannelMessageId({
    userId,
    channelMessageId: context.orvelChat.selectors.messagesIds[0],
  });

/** Keeps the posts loaded that the channel's messages and its row in the list of chats point to. */
export class OrvelChatMessagesLoaderService {
  static readonly shared = singleton(() => new OrvelChatMessagesLoaderService());

  private readonly triggerMessagesReloadSubject = new BehaviorSubject(false);
  private readonly shouldReloadSubject = new BehaviorSubject(false);

  start(subscription: Subscription) {
    untilAnswered(done => context.orvelChat.actions.fetchOperatorId(done));
    subscription.add(this.watchDialog(subscription));
    subscription.add(this.watchLastEvent(subscription));
  }

  /** The next change of any chat fetches the channel's posts. */
  triggerMessagesReload() {
    this.triggerMessagesReloadSubject.next(!this.triggerMessagesReloadSubject.value);
  }

  /** Whether the answer to the next of those fetches replaces the posts that are held. */
  setShouldReload(shouldReload: boolean) {
    this.shouldReloadSubject.next(shouldReload);
  }

  private watchDialog(subscription: Subscription) {
    const posts$ = forOperator(operatorId =>
      context.messages.store.rxState().pipe(
        map(({users}) => users[operatorId]),
        unwrap(),
        map(dialog => ({dialog, trigger: this.triggerMessagesReloadSubject.value})),
        distinctUntilChanged(isEqual),
        map(({dialog}) => ({operatorId, ids: postIdsOf(dialog)})),
        filter(({ids}) => ids.length > 0),
      ),
    );
    return safeSubscribe(posts$, async ({operatorId, ids}) => {
      const reload = this.shouldReloadSubject.value;
      this.setShouldReload(false);
      await fetchPosts(ids, reload);
      const previewId = previewIdOf(context.contacts.store.getState().contacts.get(operatorId));
      if (!subscription.closed && previewId && !isHeld(previewId)) {
        previewFirstPost(operatorId);
      }
    });
  }

  private watchLastEvent(subscription: Subscription) {
    const missing$ = forOperator(operatorId =>
      context.contacts.store.rxState().pipe(
        map(({contacts}) => previewIdOf(contacts.get(operatorId))),
        filter(id => id !== '' && !isHeld(id)),
        distinctUntilChanged(),
        map(id => ({operatorId, id})),
      ),
    );
    return safeSubscribe(missing$, async ({operatorId, id}) => {
      const {selectors} = context.orvelChat;
      await fetchPosts([id]);
      if (subscription.closed || selectors.messagesIds.length > 0) {
        return;
      }
      // The row's post is not to be had, but the dialog may name others.
      await finished(done =>
        context.messages.actions.fetchMessages({userId: operatorId}, done),
      ).catch(ignoreFailure);
      const loaded$ = selectors.messagesIds$.pipe(
        filter(ids => ids.length > 0 && !subscription.closed),
        take(1),
      );
      subscription.add(safeSubscribe(loaded$, () => previewFirstPost(operatorId)));
    });
  }
}
