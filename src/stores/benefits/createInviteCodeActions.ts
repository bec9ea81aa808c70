import {type ApiError, api, axiosErrorAdapter, InviteCodeType} from '@/api';
import type {ServerInvite} from '@/api/records';
import type {Dispatch} from '@/core/flux';
import {getUserId} from '../identity/getUserId';

type Code = {code: string};
type CodeResult = Dispatch<string | null | undefined, ApiError>;

const {Partner, Students} = InviteCodeType;

const invites = () => api.benefits.invites(getUserId());

const apply =
  (type: InviteCodeType) =>
  ({code}: Code) =>
  (dispatch: Dispatch<void, ApiError>) => {
    invites()
      .put({code, type})
      .then(
        () => dispatch(),
        error => dispatch(undefined, axiosErrorAdapter(error)),
      );
  };

/** A new code to share. Without an answer there is none: an earlier one belongs to somebody else. */
const getCode = (type: InviteCodeType) => () => (dispatch: CodeResult) => {
  invites()
    .code.get(type)
    .then(
      ({data}) => dispatch(data?.code ?? null),
      error => dispatch(null, axiosErrorAdapter(error)),
    );
};

const getCodes =
  (type: InviteCodeType) => () => (dispatch: Dispatch<ServerInvite[] | null, ApiError>) => {
    invites()
      .get(`?types=${type}`)
      .then(
        ({data}) => dispatch(data?.invites ?? []),
        error => dispatch(null, axiosErrorAdapter(error)),
      );
  };

const remove = (request: Promise<unknown>, code: string) => (dispatch: CodeResult) => {
  request.then(
    () => dispatch(code),
    error => dispatch(null, axiosErrorAdapter(error)),
  );
};

export const createInviteCodeActions = () => ({
  applyPartnerInviteCode: apply(Partner),
  applyStudentInviteCode: apply(Students),
  getPartnerInviteCode: getCode(Partner),
  getStudentInviteCode: getCode(Students),
  getPartnerInviteCodes: getCodes(Partner),
  getStudentInviteCodes: getCodes(Students),

  /** Once the member has shared it. */
  addPartnerInviteCodeToState:
    ({code}: Code) =>
    (dispatch: Dispatch<string>) =>
      dispatch(code),

  deletePartnerInviteCode: ({code}: Code) =>
    remove(invites().code.delete({type: Partner, code}), code),
  deleteStudentInviteCode: ({code}: Code) =>
    remove(invites().code.delete({type: Students, code}), code),

  /** Ends the invitation between the signed-in member and another one, whoever of them made it. */
  deleteInviteCodeForUser: ({
    type,
    code,
    attendeeId,
  }: Code & {type: InviteCodeType; attendeeId: string}) =>
    remove(
      api.benefits
        .invites(attendeeId)
        .code.deleteCodeForUser({type, code, attendeeId: getUserId()}),
      code,
    ),
});
