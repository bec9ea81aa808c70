import {api} from '@/api';
import {MessageDeliveryStatus, MessagesError, MessageType, schemas, texts} from '@/api/adapters';
import {ApiMessageDeliveryStatus, CardGameAction} from '@/api/enumerations';
import type {OutgoingMessage} from '@/api/namespaces/dialogs';
import {Flux} from '@/core/flux';
import {ignoreFailure} from '@/core/guard';
import {resetWithMember} from '@/core/state/memberValues';
import {timeInterval} from '@/core/timeInterval';
import {within} from '@/core/within';
import {cardGameTracker} from '@/services/cardGame/cardGameTracker';
import {context} from '../context';
import {getFormData} from '../objectStorage/getFormData';
import {type ChatMessage, isUndelivered, type MessageMeta} from './chatMessage';
import type {SendStep} from './sendSteps';
import {getServerDate, guid} from './serverDate';
import {settleSentWith} from './settledMessages';
import {areStopPhrasesKnown, hasStopPhrase, loadStopPhrases} from './stopPhrases';

type Report = (step: SendStep) => void;

export type MessageToSend = {
  userId: string;
  message: {
    type: MessageType;
    /** The text, a sticker's id or a GIF's address. */
    content: string;
    /** Posted as the text of a sticker or GIF. */
    placeholderText?: string;
    meta?: MessageMeta;
  };
  safeModeEnabled?: boolean;
  /** Tags of messages that came back unpaid and go out as this one. */
  returned?: readonly string[];
};

export type MediaToSend = {
  userId: string;
  message: {
    type: typeof MessageType.Photo | typeof MessageType.Video;
    content: {uri: string; name?: string; type?: string};
    meta: MessageMeta;
    _preview?: string;
  };
  safeModeEnabled?: boolean;
};

/** What the later steps of one send need to know. */
type Sending = {
  userId: string;
  id: ChatMessage['id'];
  type: MessageType;
  content: string;
  meta?: MessageMeta;
  safeModeEnabled?: boolean;
  sentWith?: readonly string[];
  report: Report;
  /** The member who sends is still signed in. */
  isWanted: () => boolean;
};

const fail = (
  {userId, id, report}: Sending,
  errorType: MessagesError,
  tag: string,
  rest: {messageBody?: OutgoingMessage; mediaFormData?: FormData},
) => report({step: 'failed', userId, id, tag, failure: {errorType, ...rest}});

const postNow = async (sending: Sending, body: OutgoingMessage) => {
  const {userId, meta, sentWith, isWanted} = sending;
  if (!isWanted()) {
    return;
  }
  const ownId = api.userId;
  // A like that was hidden before would soon be blocked, and this chat with it.
  context.likes.actions.restoreLastDeletedLike(userId);
  try {
    await api.dialogs.messages(ownId, userId).post(body);
  } catch {
    fail(sending, MessagesError.SendMessageFailed, body.tag, {messageBody: body});
    return;
  }
  settleSentWith(ownId, userId, {_sentWith: sentWith});
  if (meta?.game?.action === CardGameAction.Answer && isWanted()) {
    cardGameTracker.trackQuestionAnswered(userId, {message_id: body.tag});
  }
  if (meta?.isFlashMessage && isWanted()) {
    context.feed.actions.removeUserFromList({userId});
    context.likes.actions.removeLikeFromStore(userId);
  }
};

const LONGEST_WAIT = 3 * timeInterval.second;

/** The latest post of each chat until it is answered, by the other member's id. */
const latestPosts = new Map<string, Promise<void>>();
resetWithMember(() => latestPosts.clear());

/** Messages stand in the order in which the server gets them, so each waits for the one before. */
const post = (sending: Sending, body: OutgoingMessage) => {
  const {userId} = sending;
  const former = latestPosts.get(userId) ?? Promise.resolve();
  const own: Promise<void> = within(LONGEST_WAIT, former)
    .catch(ignoreFailure)
    .then(() => postNow(sending, body))
    .finally(() => latestPosts.get(userId) === own && latestPosts.delete(userId));
  latestPosts.set(userId, own);
  return own;
};

/** Asks the server what an uploaded photo shows, and posts it if that may be sent. */
const recogniseAndPost = async (sending: Sending, basename: string, body: OutgoingMessage) => {
  const {userId, meta, safeModeEnabled, isWanted} = sending;
  if (!isWanted()) {
    return;
  }
  const holdBack = (error: MessagesError) => fail(sending, error, body.tag, {messageBody: body});
  try {
    const {data} = await api.media(api.userId).recognitions.get({
      basePath: `/dialogs/usermedia/${userId}/${api.userId}`,
      baseName: basename,
      mediaType: 'photo',
      types: [
        ...(safeModeEnabled ? ['adult' as const] : []),
        ...(meta?.isSelfie ? ['gender' as const] : []),
      ],
    });
    if (safeModeEnabled && data.adult) {
      return holdBack(MessagesError.ExplicitContent);
    }
    if (meta?.isSelfie && !data.hasFace) {
      return holdBack(MessagesError.NoFace);
    }
  } catch {
    return holdBack(MessagesError.SendMessageFailed);
  }
  return post(sending, body);
};

/** Under safe mode a text that cannot be checked is not delivered, just like such a photo. */
const postText = async (sending: Sending, body: OutgoingMessage) => {
  const {safeModeEnabled, content} = sending;
  if (!safeModeEnabled || !content) {
    return post(sending, body);
  }
  const holdBack = (error: MessagesError) => fail(sending, error, body.tag, {messageBody: body});
  if (!areStopPhrasesKnown()) {
    await loadStopPhrases();
  }
  if (!areStopPhrasesKnown()) {
    return holdBack(MessagesError.SendMessageFailed);
  }
  return hasStopPhrase(content) ? holdBack(MessagesError.ExplicitContent) : post(sending, body);
};

const postMedium = (sending: Sending, basename: string, body: OutgoingMessage) => {
  const isChecked = sending.safeModeEnabled || sending.meta?.isSelfie;
  return sending.type === MessageType.Photo && isChecked
    ? recogniseAndPost(sending, basename, body)
    : post(sending, body);
};

const optimistic = (
  {userId, type, content, meta, sentWith}: Sending,
  id: number,
  body: Pick<OutgoingMessage, 'tag' | 'text' | 'reference'>,
): ChatMessage => ({
  id,
  tag: body.tag,
  type,
  content,
  sender: api.userId,
  recipient: userId,
  timestamp: id,
  read: false,
  status: ApiMessageDeliveryStatus.Unknown,
  isBlurred: false,
  needPay: false,
  outgoing: true,
  placeholder: body.text,
  meta: {...(body.reference && {reference: body.reference}), ...meta},
  deliveryStatus: MessageDeliveryStatus.Sent,
  isLocal: true,
  ...(sentWith && {_sentWith: sentWith}),
});

const referenceOf = (type: MessageType, content: string) =>
  schemas[type] ? {reference: schemas[type] + content} : {};

/** Not those that have gone out since: another text would take the place of a paid one. */
const reusableTags = (userId: string, returned: readonly string[]) => {
  const listed = context.messages.selectors.getConversation(userId)?.messages;
  return returned.filter(tag => {
    const message = listed?.get(tag);
    return !message || isUndelivered(message);
  });
};

export const sendText = async (
  {userId, message, safeModeEnabled, returned = []}: MessageToSend,
  report: Report,
) => {
  const {type, content, placeholderText, meta} = message;
  const isWanted = Flux.shared().followMember();
  const id = guid(await getServerDate());
  if (!isWanted()) {
    return;
  }
  const [earlierTag, ...others] = reusableTags(userId, returned);
  const sentWith = earlierTag ? others : undefined;
  const sending = {userId, id, type, content, meta, safeModeEnabled, sentWith, report, isWanted};
  const body: OutgoingMessage = {
    tag: earlierTag ?? `${api.userId}_${id}`,
    instant: 1,
    text: placeholderText ?? (texts[type] || content),
    ...referenceOf(type, content),
    ...(meta && {meta: {...meta}}),
  };
  report({step: 'written', userId, message: optimistic(sending, id, body)});
  await postText(sending, body);
};

/** Uploads a file and posts the message that shows it. */
const upload = async (sending: Sending, tag: string, source: FormData | Promise<FormData>) => {
  const {userId, type, meta, report, isWanted} = sending;
  let form: FormData | undefined;
  let basename: string | undefined;
  try {
    form = await source;
    const {data} = await api.dialogs
      .usermedia(api.userId, userId)
      .post(form, ({loaded, total = 1}) => report({step: 'uploading', tag, loaded, total}));
    basename = Array.isArray(data) ? data[0] : data?.basename;
  } catch {
    // Told below, like an answer without a file.
  }
  if (!isWanted()) {
    return;
  }
  if (!basename) {
    return fail(sending, MessagesError.UploadFailed, tag, {mediaFormData: form});
  }
  return postMedium(sending, basename, {
    tag,
    instant: 1,
    text: '',
    ...referenceOf(type, basename),
    meta: {...meta},
  });
};

const formWith = ({uri, name, type}: MediaToSend['message']['content'], kind: MessageType) => {
  const fileName = uri.slice(uri.lastIndexOf('/') + 1) || kind;
  const extension = fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase();
  return getFormData({
    name: name ?? fileName,
    uri,
    type: type ?? `${kind === MessageType.Video ? 'video' : 'image'}/${extension}`,
  });
};

export const sendMedia = async (
  {userId, message, safeModeEnabled}: MediaToSend,
  report: Report,
) => {
  const {type, content: file, meta, _preview} = message;
  if (!file.uri) {
    return;
  }
  const isWanted = Flux.shared().followMember();
  const id = guid(await getServerDate());
  if (!isWanted()) {
    return;
  }
  const sending = {userId, id, type, content: '', meta, safeModeEnabled, report, isWanted};
  const tag = `${api.userId}_${id}`;
  const shown = optimistic(sending, id, {tag, text: `Sent you a ${type}.`});
  report({step: 'written', userId, message: {...shown, _source: file.uri, _preview}});
  await upload(sending, tag, formWith(file, type));
};

type Again = {userId: string; message: ChatMessage; safeModeEnabled?: boolean};

/** Safe mode may have been switched since the first try. */
const postAgain = (sending: Sending, body: OutgoingMessage) => {
  if (sending.type !== MessageType.Photo) {
    return sending.type === MessageType.Video ? post(sending, body) : postText(sending, body);
  }
  return postMedium(sending, body.reference?.replace(schemas.photo, '') ?? '', body);
};

/** The message as it was sent, without what the server noted about its price. */
const bodyOf = ({tag, type, content, meta}: ChatMessage): OutgoingMessage => {
  const {tariffication: _price, reference: _reference, ...own} = meta;
  return {
    tag,
    instant: 1,
    text: texts[type] || content,
    ...referenceOf(type, content),
    meta: own,
  };
};

/**
 * Does what the failure of the message left undone. One that the server has refused goes out anew;
 * after a restart only its status tells.
 */
export const resend = async (again: Again, report: Report) => {
  const {userId, safeModeEnabled} = again;
  // The caller's copy still says "failed" when a second press follows the first.
  const message = context.messages.selectors
    .getConversation(userId)
    ?.messages.get(again.message.tag);
  if (!message) {
    return;
  }
  const {id, tag, type, content, meta, _sentWith: sentWith} = message;
  const {errorType, messageBody, mediaFormData} =
    context.messages.selectors.errorsByMessageTag[tag] ?? {};
  const isWanted = Flux.shared().followMember();
  const sending = {userId, id, type, content, meta, safeModeEnabled, sentWith, report, isWanted};
  const isRefused = errorType
    ? errorType === MessagesError.PaymentRequired
    : isUndelivered(message);
  if (errorType === MessagesError.UploadFailed && mediaFormData) {
    report({step: 'retried', userId, tag});
    await upload(sending, tag, mediaFormData);
  } else if (isRefused || (messageBody && errorType !== MessagesError.NoFace)) {
    report({step: 'retried', userId, tag});
    await postAgain(sending, messageBody ?? bodyOf(message));
  }
};
