/*
 * Folds the member id, the stored-token flag, the tags and the campus tags' load state into one
 * root state. Each input is applied to the state derived before it, so the order of arrival
 * matters, and nothing is derived until all five streams have emitted. A decided result reaches
 * `appState` before the component renders with it.
 */
import isEqual from 'fast-deep-equal';
import {useEffect, useState} from 'react';
import {combineLatest, map} from 'rxjs';
import {LoadState} from '@/api/enumerations';
import {appState} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {context} from '@/stores/context';
import {deriveRootState, nothingDecided, type RootInputs} from './rootState';

/**
 * A rejected load counts too, so failed campus tags do not leave `areCampusTagsSettled` false.
 */
const isSettled = (state: LoadState) =>
  state === LoadState.Fulfilled || state === LoadState.Rejected;

const rootInputs = () => {
  const {tags$, advertisingTag$, campusTagsLoadState$} = context.user.tags.selectors;
  return combineLatest([
    context.identity.selectors.userId$,
    CredentialsStorage.shared().hasStoredToken,
    tags$,
    advertisingTag$,
    campusTagsLoadState$,
  ]).pipe(
    map(
      ([memberId, hasStoredToken, tags, advertisingTag, campusTags]): RootInputs => ({
        memberId,
        hasStoredToken,
        tags,
        advertisingTag,
        areCampusTagsSettled: isSettled(campusTags),
      }),
    ),
  );
};

/** Where the member stands, told to the whole application through `appState`. */
export const useRootState = () => {
  const [root, setRoot] = useState(nothingDecided);
  useEffect(() => {
    let held = nothingDecided;
    const subscription = safeSubscribe(rootInputs(), inputs => {
      held = deriveRootState(held.state, inputs);
      if (held.isDecided) {
        appState.setState(held.state);
      }
      // React may run the updater later, when `held` already belongs to a newer input; this
      // constant keeps its own.
      const next = held;
      // Most changes of the tags lead nowhere else.
      setRoot(root => (isEqual(root, next) ? root : next));
    });
    return () => subscription.unsubscribe();
  }, []);
  return root;
};
