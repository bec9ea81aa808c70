import {useEffect, useState} from 'react';
import {combineLatest, map} from 'rxjs';
import {appState} from '@/core/state';
import {safeSubscribe} from '@/core/streams';
import {CredentialsStorage} from '@/services/credentials/CredentialsStorage';
import {context} from '@/stores/context';
import {deriveRootState, nothingDecided, type RootInputs} from './rootState';

const rootInputs = () =>
  combineLatest([
    context.identity.selectors.userId$,
    CredentialsStorage.shared().hasStoredToken,
    // The questionnaire's step and the member's tags join when their models exist.
  ]).pipe(
    map(
      ([memberId, hasStoredToken]): RootInputs => ({
        memberId,
        hasStoredToken,
        tags: [],
        areCampusTagsSettled: false,
      }),
    ),
  );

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
      setRoot(held);
    });
    return () => subscription.unsubscribe();
  }, []);
  return root;
};
