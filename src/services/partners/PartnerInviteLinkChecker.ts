import {InviteCodeType} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {type Invitation, InviteLinkChecker} from './InviteLinkChecker';

/** An invitation to be somebody's partner; the questionnaire notes the answer in it. */
export type PartnerInviteData = Invitation & {
  declined?: boolean;
  accepted?: boolean;
  /** The code was sent, so the two may be linked even if no answer came. */
  isSent?: boolean;
  isAvailable?: boolean;
};

export class PartnerInviteLinkChecker extends InviteLinkChecker<PartnerInviteData> {
  static readonly shared = singleton(
    () =>
      new PartnerInviteLinkChecker(
        InviteCodeType.Partner,
        Persistence.shared(PersistenceScopes.Partners).value(PersistenceKeys.PartnerInviteData),
      ),
  );

  protected isUsed({isSent, accepted}: PartnerInviteData) {
    return Boolean(isSent || accepted);
  }

  protected onAvailable(data: PartnerInviteData) {
    this.write({...data, isAvailable: true}).catch(logFailure('Storing an invitation'));
  }
}
