import {isFinalRefusal} from '@/api';
import {InviteCodeType} from '@/api/enumerations';
import {DROPPED} from '@/core/dropped';
import {Flux, finished} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {makeTurns} from '@/core/inTurn';
import {unlessDone} from '@/core/unlessDone';
import {context} from '@/stores/context';
import {isDeadInvitation} from './InviteLinkChecker';
import {type PartnerInviteData, PartnerInviteLinkChecker} from './PartnerInviteLinkChecker';

export type {PartnerInviteData};

const checker = () => PartnerInviteLinkChecker.shared();

/** Empty when there is none. */
export const readInvitation = async (): Promise<PartnerInviteData> =>
  (await checker().readAsync().catch(logFailure('Reading an invitation'))) ?? {};

export const dropInvitation = () => checker().remove();

/** An answer is that of whoever gave it: the next member on the phone is not invited by their partner. */
export const dropAnsweredInvitation = async () => {
  const {accepted, declined, isSent} = await readInvitation();
  if (accepted || declined || isSent) {
    await dropInvitation();
  }
};

const note = async (change: PartnerInviteData) =>
  checker().write({...(await readInvitation()), ...change});

const isPartner = (id?: string) =>
  Boolean(context.user.profile.selectors.partners?.some(({userId}) => userId === id));

const turns = makeTurns();

/** The member's last answer counts: a refusal must not overtake an acceptance that is on its way. */
const inTurn = <T>(answer: () => Promise<T>) => {
  const isSameMember = Flux.shared().followMember();
  return new Promise<T>((resolve, reject) => {
    turns(() => (isSameMember() ? answer() : Promise.reject(DROPPED)).then(resolve, reject));
  });
};

const accept = async () => {
  const {code, userId, accepted} = await readInvitation();
  if (!code || accepted) {
    return Boolean(accepted);
  }
  await note({isSent: true});
  const loadProfile = () => finished(done => context.user.profile.actions.get(done));
  try {
    await unlessDone(
      finished(done => context.benefits.actions.applyPartnerInviteCode({code}, done)).then(() => {
        context.user.profile.actions.get();
      }),
      async () => {
        await loadProfile();
        return isPartner(userId);
      },
    );
  } catch (error) {
    if (!isFinalRefusal(error)) {
      throw error;
    }
    await dropInvitation();
    return false;
  }
  await note({accepted: true});
  return true;
};

const decline = async () => {
  const {code, userId, accepted, isSent} = await readInvitation();
  if (code && userId && (accepted || isSent || isPartner(userId))) {
    const {actions} = context.benefits;
    const link = {type: InviteCodeType.Partner, attendeeId: userId, code};
    await finished(done => actions.deleteInviteCodeForUser(link, done)).catch(error => {
      if (!isDeadInvitation(error)) {
        throw error;
      }
    });
    actions.getPartnerInviteCodes();
    context.user.profile.actions.get();
  }
  await note({declined: true, accepted: false, isSent: false});
};

/** Tells whether the two are partners now. A refused invitation is dropped; any other failure keeps it. */
export const acceptInvitation = () => inTurn(accept);

/** The member may have accepted before and have come back. Fails as long as that link stands. */
export const declineInvitation = () => inTurn(decline);
