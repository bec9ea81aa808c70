import {useEffect} from 'react';
import {Flux, finished} from '@/core/flux';
import {useStore} from '@/hooks/useStore';
import {UserProfileModel} from '@/stores/profile/createUserProfileModel';
import type {UserProfile} from '@/stores/profile/profileState';
import {coalesceRequests} from '@/stores/shared/coalesceRequests';

const EMPTY: UserProfile = {};
/** Without an id the model would give the signed-in member's own profile. */
const NOBODY = {getState: () => EMPTY, listen: () => () => {}};

export const profileOf = (id: string) => Flux.shared().get(UserProfileModel, id);

/** A member's profile, loaded anew for each caller; an empty record until it is there. */
export const useMemberProfile = (id: string) => {
  useEffect(() => {
    if (id) {
      coalesceRequests(`user.controller.${id}.get`, answer =>
        finished(done => profileOf(id).actions.get(done)).then(answer, answer),
      );
    }
  }, [id]);
  return useStore<UserProfile>(id ? profileOf(id).store : NOBODY);
};
