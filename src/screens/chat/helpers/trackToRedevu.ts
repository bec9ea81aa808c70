/*
 * Builds the parameters that chat events share and sends such events to analytics. The dialog's
 * key goes into the common parameters, and `trackToRedevu` adds the details its caller gave. The
 * member's own id is read from the identity store at each call, so it need not be passed in.
 */
import {getOnOffValueForRedevu, Redevu, type RedevuEvents} from '@/analytics';
import {getChatIdPair} from '@/core/utilities/getChatIdPair';
import {context} from '@/stores/context';

/** The key of the member's dialog with another one: "lower:higher". */
export const chatIdWith = (userId: string) => {
  // The pair is ordered, so both members of a dialog get the same key: 12 and 9 give "9:12" from
  // either side.
  const {lower, higher} = getChatIdPair(context.identity.selectors.userId ?? '', userId);
  return `${lower}:${higher}`;
};

/** What every event of a chat carries. */
export const chatParams = (userId: string) => ({chat_id: chatIdWith(userId), recipient_id: userId});

type ChatEvent = {
  event: RedevuEvents;
  userId: string;
  messageId?: number | string;
  isHidden?: boolean;
  /** As `getDisappearValueForRedevu` writes it. */
  disappear?: string;
  cameraPosition?: string;
  loopOn?: boolean;
  soundOn?: boolean;
};

export const trackToRedevu = ({event, userId, ...given}: ChatEvent) => {
  const {messageId, isHidden, disappear, cameraPosition, loopOn, soundOn} = given;
  // Comparing with undefined keeps `false` and 0 in the event, where a plain truth test would drop
  // them. Spreading `false` adds nothing, so a detail not given leaves no key.
  Redevu.trackEvent(event, {
    ...chatParams(userId),
    ...(messageId !== undefined && {object: messageId}),
    ...(isHidden !== undefined && {is_hidden: isHidden}),
    ...(disappear !== undefined && {disappear}),
    ...(cameraPosition !== undefined && {camera: cameraPosition}),
    ...(loopOn !== undefined && {loop: getOnOffValueForRedevu(loopOn)}),
    ...(soundOn !== undefined && {sound: getOnOffValueForRedevu(soundOn)}),
  });
};
