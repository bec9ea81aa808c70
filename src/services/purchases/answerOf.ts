import {axiosErrorAdapter} from '@/api';
import {DROPPED} from '@/core/dropped';
import {getUserId} from '@/stores/identity/getUserId';

/**
 * The body of the answer to a request for that member. Requests carry the token of whoever is signed
 * in, so none is sent for a member who has left.
 */
export const answerOf = async <T>(userId: string, send: () => Promise<{data: T}>) => {
  if (getUserId() !== userId) {
    throw DROPPED;
  }
  try {
    return (await send()).data as T | undefined;
  } catch (error) {
    throw axiosErrorAdapter(error);
  }
};
