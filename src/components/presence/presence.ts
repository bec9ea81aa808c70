import {timeInterval} from '@/core/timeInterval';
import {formatApiDateToTimestamp} from '@/core/utilities/apiDates';

const {minute, hour, day, week} = timeInterval;

/** From here on no number of days is told. */
const LONG_AGO = week + hour;

export type Presence = {
  /** The server's date text. */
  lastOnline?: string;
  /** Online whatever the time says, as an AI companion is. */
  isOnline?: boolean;
};

/** Milliseconds since the member was online; nothing when that is not known. */
export const timeAway = ({lastOnline, isOnline}: Presence) => {
  if (isOnline) {
    return 0;
  }
  if (!lastOnline) {
    return undefined;
  }
  const now = Date.now();
  return now - (formatApiDateToTimestamp(lastOnline) ?? now);
};

/** Unlike `timeAway` it takes an unreadable time for none. */
export const wasOnlineLately = (lastOnline: string | undefined) => {
  const time = formatApiDateToTimestamp(lastOnline);
  return time !== undefined && Date.now() - time < LONG_AGO;
};

export const dotLevel = (away: number) => {
  if (away <= hour) {
    return 'full';
  }
  if (away <= 3 * day) {
    return 'half';
  }
  return away <= week ? 'empty' : undefined;
};

export const longLastSeen = (away: number) => {
  const texts: [upTo: number, text: string][] = [
    [minute, 'Online'],
    [30 * minute, `Last seen ${Math.round(away / minute)} m ago`],
    [hour, 'Last seen less than an hour ago'],
    [2 * hour, 'Last seen less than 2 hours ago'],
    [3 * hour, 'Last seen less than 3 hours ago'],
    [day, 'Last seen today'],
    [2 * day, 'Last seen yesterday'],
    [LONG_AGO, `Last seen ${Math.floor(away / day)} days ago`],
  ];
  return texts.find(([upTo]) => away <= upTo)?.[1] ?? 'Last seen more than a week ago';
};

export const shortLastSeen = (away: number) => {
  if (away <= minute) {
    return 'Online';
  }
  const days = Math.floor(away / day);
  const texts: [below: number, text: string][] = [
    [hour, `${Math.round(away / minute)} min ago`],
    [day, `${Math.round(away / hour)} h ago`],
    [LONG_AGO, `${days} ${days === 1 ? 'day' : 'days'} ago`],
  ];
  return texts.find(([below]) => away < below)?.[1];
};
