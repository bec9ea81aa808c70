import {AdvertisingTag} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {
  initialPersistence,
  PersistenceKeys as Keys,
  Persistence,
  PersistenceScopes as Scopes,
} from '@/core/persistence';
import {type Owner, storedValuesOf} from '@/core/persistence/storedTable';
import {clearBlurhashCache} from '@/core/utilities/blurHash';
import {dropAnsweredInvitation} from '@/services/partners/partnerInvitation';
import {context} from '@/stores/context';

const failed = logFailure("Removing a member's value");

/** With a member's id, what lies under that. */
const removeAll = (owner: Owner, memberId?: string) => {
  for (const {scope, key} of storedValuesOf(owner)) {
    Persistence.shared(scope, memberId).removeAsync(key).catch(failed);
  }
};

const forgetMember = (userId: string) => {
  removeAll('lastMember');
  removeAll('memberSignedIn', userId);
  // The stores that began with stored values.
  const {waitingList, quiz, users, benefits} = context;
  waitingList.actions.setStep(null);
  waitingList.actions.setNewInfoUploaded(false);
  quiz.actions.setStep(null);
  quiz.actions.reset();
  users.actions.reset();
  benefits.store.setState({promoCodeData: {}});
  clearBlurhashCache();
};

/** Forgets what was stored for a member who leaves. Nobody waits for it. */
export const clearPersistence = (userId: string) => {
  removeAll('link');
  // A device that was told to leave the white list stays told.
  const tag = initialPersistence.read(Scopes.Advertising, Keys.AdvertisingTag);
  if (tag !== AdvertisingTag.WhiteListingDisabled) {
    Persistence.shared(Scopes.Advertising).removeAsync(Keys.AdvertisingTag).catch(failed);
  }
  Persistence.shared(Scopes.Users).removeAsync(Keys.StoredValuesOwner).catch(failed);
  forgetMember(userId);
};

/**
 * A session may end without a sign-out: its token is refused, or cannot be read. What the device has
 * kept is then there for the same member, and gone before anybody else sees it.
 */
export const keepStoredValuesForOwner = (memberId: string) => {
  const owner = initialPersistence.read(Scopes.Users, Keys.StoredValuesOwner);
  if (owner === memberId) {
    return;
  }
  if (owner) {
    forgetMember(owner);
    dropAnsweredInvitation();
  }
  Persistence.shared(Scopes.Users)
    .storeAsync(Keys.StoredValuesOwner, memberId)
    .catch(logFailure('Storing the owner of the values'));
};
