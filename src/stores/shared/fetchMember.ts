import {api} from '@/api';
import {type User, type UserEvent, userAdapter, wsUserEventAdapter} from '@/api/adapters';
import type {ServerUserEvent} from '@/api/records';
import {Flux} from '@/core/flux';

/** Another member with the distance, which the server tells apart and may not know. */
export const fetchMember = async (userId: string): Promise<User> => {
  const isWanted = Flux.shared().followMember();
  const {data: member} = await api.user(userId).get();
  const distance = isWanted()
    ? await api
        .user(userId)
        .distance.get()
        .then(
          ({data}) => data?.distance,
          () => undefined,
        )
    : undefined;
  return userAdapter(member, distance);
};

/** Realtime entries come without the other member; without them nothing can be shown. */
export const withFetchedMember = async (
  event: ServerUserEvent,
  userId: string,
): Promise<UserEvent> => ({
  ...wsUserEventAdapter(event),
  'user-details': await fetchMember(userId),
});
