import {type ApiError, api, axiosErrorAdapter, sendAgainIfLost} from '@/api';
import {DROPPED} from '@/core/dropped';
import {type Dispatch, defineModel, Flux} from '@/core/flux';
import {makeTurns} from '@/core/inTurn';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';
import {
  type InterestsChange,
  initialInterestsState,
  withInterestsChange,
  withLoadedInterests,
} from './interestsState';

type Update = {interests: string[]; successCallback?: () => void};

/** Each member has their own: nobody waits for a change of the one before. */
const makeQueue = () => ({
  isSameMember: Flux.shared().followMember(),
  inTurn: makeTurns(),
  changesUnderWay: 0,
});

const createInterestsActions = (key?: string) => {
  let queue: ReturnType<typeof makeQueue> | undefined;
  return {
    get: () =>
      fromRequest(api.user(getUserId(key)).interests.get(), ({data}) => ({
        interests: data || undefined,
      })),

    /** Completes when the list shows and again with the server's answer. */
    update:
      ({interests, successCallback}: Update) =>
      (dispatch: Dispatch<InterestsChange, ApiError>) => {
        const id = getUserId(key);
        const own = queue?.isSameMember() ? queue : makeQueue();
        queue = own;
        const {isSameMember, inTurn} = own;
        own.changesUnderWay += 1;
        dispatch.early({pending: true, interests});
        // One after the other: the last list that the member chose is the last to arrive.
        inTurn(async () => {
          const send = () =>
            isSameMember() ? api.user(id).interests.put(interests) : Promise.reject(DROPPED);
          const failure = await sendAgainIfLost(send).then(() => undefined, axiosErrorAdapter);
          own.changesUnderWay -= 1;
          const pending = own.changesUnderWay > 0;
          if (!isSameMember()) {
            return;
          }
          if (failure) {
            dispatch({pending, error: failure}, failure);
          } else {
            successCallback?.();
            dispatch({pending, accepted: interests});
          }
        });
      },
  };
};

export const UserInterestsModel = defineModel({
  name: 'user-interests',
  isPerMember: true,
  state: initialInterestsState,
  actions: createInterestsActions,
  on: {
    get: withLoadedInterests,
    update: withInterestsChange,
  },
  loads: {get: state => state.interests},
});

/** What the member likes; the texts come from the interests dictionary. */
export const createUserInterestsModel = () => Flux.shared().get(UserInterestsModel);
