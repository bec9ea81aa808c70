import type {ApiError} from '@/api';
import {InviteCodeType} from '@/api/enumerations';
import {showSomethingWentWrongAlert} from '@/components/alerts';
import {isDropped} from '@/core/dropped';
import {finished} from '@/core/flux';
import {context} from '@/stores/context';

/** The invitations that nobody has accepted yet. */
export const pendingCodes = () =>
  context.benefits.selectors.partnerInviteCodes.flatMap(({code, userId}) => (userId ? [] : [code]));

const unlink = async (attendeeId: string) => {
  const {actions, selectors} = context.benefits;
  const code = selectors.partnerInviteCodesByUserId[attendeeId];
  if (code) {
    const link = {type: InviteCodeType.Partner, attendeeId, code};
    await finished(done => actions.deleteInviteCodeForUser(link, done));
  }
};

const withdraw = (code: string) =>
  finished(done => context.benefits.actions.deletePartnerInviteCode({code}, done));

/** A second press, a lost answer or the partner may have removed it before. */
const unlessGone = (error: ApiError) => {
  if (error.status !== 404) {
    throw error;
  }
  context.benefits.actions.getPartnerInviteCodes();
};

type Removal = {userIds?: string[]; codes?: string[]};

/** Ends partnerships and open invitations. Others still see a partner who stays, so a failure is told. */
export const removePartners = async ({userIds = [], codes = []}: Removal) => {
  const removals = [...userIds.map(unlink), ...codes.map(withdraw)];
  try {
    await Promise.all(removals.map(removal => removal.catch(unlessGone)));
  } catch (error) {
    if (!isDropped(error)) {
      showSomethingWentWrongAlert();
    }
  }
};
