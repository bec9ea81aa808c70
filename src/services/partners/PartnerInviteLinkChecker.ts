import {InviteCodeType} from '@/api/enumerations';
import {logFailure} from '@/core/guard';
import {PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {singleton} from '@/core/singleton';
import {type Invitation, InviteLinkChecker} from './InviteLinkChecker';

/** An invitation to be somebody's partner; the questionnaire notes the answer in it. */
export type PartnerInviteData = Invitation & {
  declined?: boolean;
  accepted?: boolean;
  isAvailable?: boolean;
};

export class PartnerInviteLinkChecker extends InviteLinkChecker<PartnerInviteData> {
  static readonly shared = singleton(
    () =>
      new PartnerInviteLinkChecker(InviteCodeType.Partner, {
        scope: PersistenceScopes.Partners,
        key: PersistenceKeys.PartnerInviteData,
      }),
  );

  protected onAvailable(data: PartnerInviteData) {
    this.write({...data, isAvailable: true}).catch(logFailure('Storing an invitation'));
  }
}
