/*
 * Stores a refusal by applying the AIDisabled tag, and a consent by deleting it, after asking for
 * companions if none are available yet.
 */
import {api} from '@/api';
import {UserTagType} from '@/api/enumerations';
import {Flux, finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {getIsAIUserAvailable} from '@/hooks/tags';
import {context} from '@/stores/context';

/** Rejects when the server does not hold the member's decision. */
export const saveAIConsent = async (userId: string, isGiven: boolean) => {
  const {actions} = context.user.tags;
  if (!isGiven) {
    return finished(done => actions.applyUserTag(UserTagType.AIDisabled, done));
  }
  // Taken before the request, because the member may change while it runs; then neither tag is
  // touched and the promise still resolves.
  const isSameMember = Flux.shared().followMember();
  if (!getIsAIUserAvailable()) {
    // The consent counts also when this fails.
    await api.dialogs
      .messagesAI(userId)
      .post()
      .then(
        () => isSameMember() && actions.addTagToState(UserTagType.AIAvailable),
        logFailure('Asking for AI companions'),
      );
  }
  // Checked again after the wait, since the deletion acts on the current member's tags.
  if (isSameMember()) {
    await finished(done => actions.deleteUserTag(UserTagType.AIDisabled, done));
  }
};
