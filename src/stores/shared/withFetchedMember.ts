import {api} from '@/api';
import {type UserEvent, userAdapter, wsUserEventAdapter} from '@/api/adapters';
import type {ServerUserEvent} from '@/api/records';
import {Flux} from '@/core/flux';

/**
 * A realtime entry with the other member's record and distance, which the server sends apart.
 * Without the distance it is still shown, without the member it is not.
 */
export const withFetchedMember = async (
  event: ServerUserEvent,
  userId: string,
): Promise<UserEvent> => {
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
  return {...wsUserEventAdapter(event), 'user-details': userAdapter(member, distance)};
};
