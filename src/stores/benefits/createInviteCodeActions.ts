import {api, InviteCodeType} from '@/api';
import type {Dispatch} from '@/core/flux';
import {getUserId} from '../identity/getUserId';
import {fromRequest} from '../shared/fromRequest';

type Code = {code: string};
type Invitation = Code & {type: InviteCodeType; attendeeId: string};

const {Partner, Students} = InviteCodeType;

const invites = () => api.benefits.invites(getUserId());

const applyCode = (type: InviteCodeType, code: string) =>
  fromRequest(invites().put({code, type}), () => undefined);

const getCode = (type: InviteCodeType) =>
  fromRequest(invites().code.get(type), ({data}) => data?.code);

const getCodes = (type: InviteCodeType) =>
  fromRequest(invites().get(`?types=${type}`), ({data}) => data?.invites ?? []);

const deleteCode = (type: InviteCodeType, code: string) =>
  fromRequest(invites().code.delete({type, code}), () => code);

export const createInviteCodeActions = () => ({
  applyPartnerInviteCode: ({code}: Code) => applyCode(Partner, code),
  applyStudentInviteCode: ({code}: Code) => applyCode(Students, code),
  getPartnerInviteCode: () => getCode(Partner),
  getStudentInviteCode: () => getCode(Students),
  getPartnerInviteCodes: () => getCodes(Partner),
  getStudentInviteCodes: () => getCodes(Students),
  deletePartnerInviteCode: ({code}: Code) => deleteCode(Partner, code),
  deleteStudentInviteCode: ({code}: Code) => deleteCode(Students, code),

  /** Once the member has shared it. */
  addPartnerInviteCodeToState:
    ({code}: Code) =>
    (dispatch: Dispatch<string>) =>
      dispatch(code),

  /** Ends the invitation between the signed-in member and another one, whoever of them made it. */
  deleteInviteCodeForUser: ({type, code, attendeeId}: Invitation) =>
    fromRequest(
      api.benefits
        .invites(attendeeId)
        .code.deleteCodeForUser({type, code, attendeeId: getUserId()}),
      () => code,
    ),
});
