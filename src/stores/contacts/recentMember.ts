import {api} from '@/api';
import type {User} from '@/api/adapters';
import {timeInterval} from '@/core/timeInterval';
import {fetchMember} from '../shared/fetchMember';

const FRESH_FOR = timeInterval.minute;

/** By both members' ids, since the distance is between the two; the oldest first. */
const requests = new Map<string, {at: number; member: Promise<User>}>();

/** Each message tells of its contact anew, but the member's record seldom changes in between. */
export const recentMember = (userId: string): Promise<User> => {
  for (const [key, {at}] of requests) {
    if (Date.now() - at < FRESH_FOR) {
      break;
    }
    requests.delete(key);
  }
  const key = `${api.userId}.${userId}`;
  const member =
    requests.get(key)?.member ??
    fetchMember(userId).catch(error => {
      requests.delete(key);
      throw error;
    });
  if (!requests.has(key)) {
    requests.set(key, {at: Date.now(), member});
  }
  return member;
};
