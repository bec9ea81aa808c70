import {realtimeEvents} from '@/api/realtime/realtimeEvents';
import {WsEventType} from '@/api/realtime/wsEventType';
import {byValue, defineModel, Flux, selectorsOf} from '@/core/flux';
import {logFailure} from '@/core/guard';
import {Persistence, PersistenceKeys, PersistenceScopes} from '@/core/persistence';
import {
  boostPackageId,
  initialBenefitsState,
  withCodes,
  withoutInvite,
  withPartnerInvites,
} from './benefitsState';
import {createBenefitsActions} from './createBenefitsActions';
import {withDrawConfig} from './dailyDrop';

export const BenefitsModel = defineModel({
  name: 'benefits',
  state: initialBenefitsState,
  actions: createBenefitsActions,
  on: {
    fetchBenefits: (state, packages) => (packages ? {...packages, error: undefined} : state),
    purchaseBenefit: (_state, {error}) => ({error}),
    fetchBenefitCodes: withCodes,
    applyBenefitCode: withCodes,
    fetchBenefitsHistory: (_state, history) => ({benefitsHistory: history ?? null}),
    deleteBenefitsHistory: () => ({benefitsHistory: null}),
    applyPromoCode: (state, promoCodeData) => (promoCodeData ? {promoCodeData} : state),
    resetError: () => ({error: undefined}),

    // Without an answer there is no code: an earlier one belongs to somebody else by now.
    getPartnerInviteCode: (_state, code) => ({lastPartnerInviteCode: code ?? null}),
    getStudentInviteCode: (_state, code) => ({lastStudentInviteCode: code ?? null}),
    getPartnerInviteCodes: withPartnerInvites,
    getStudentInviteCodes: (state, invites) => (invites ? {studentInviteCodes: invites} : state),
    // The server's list may have brought it while the share sheet was open.
    addPartnerInviteCodeToState: (state, code) =>
      code && !state.partnerInviteCodes.some(invite => invite.code === code)
        ? {partnerInviteCodes: [...state.partnerInviteCodes, {code}]}
        : state,
    deletePartnerInviteCode: (state, code) =>
      code ? {partnerInviteCodes: withoutInvite(state.partnerInviteCodes, code)} : state,
    deleteStudentInviteCode: (state, code) =>
      code ? {studentInviteCodes: withoutInvite(state.studentInviteCodes, code)} : state,
    deleteInviteCodeForUser: (state, code) =>
      code ? {partnerInviteCodes: withoutInvite(state.partnerInviteCodes, code)} : state,

    fetchDailyDropConfig: withDrawConfig,
    fetchDailyDropStatus: (_state, dailyDropStatus = {}) => ({dailyDropStatus}),
    fetchDailyDropHistory: (state, told) => told ?? state,
    receiveDailyDropBenefit: (state, received) =>
      received ? {dailyDropHistory: {...state.dailyDropHistory, received}} : state,
  },
  loads: {
    fetchBenefitsHistory: state => state.benefitsHistory,
    getPartnerInviteCodes: state => state.partnerInviteCodes,
    getStudentInviteCodes: state => state.studentInviteCodes,
    fetchDailyDropStatus: state => state.dailyDropStatus,
    fetchDailyDropHistory: state => state.dailyDropHistory,
  },
  events: {
    [WsEventType.DailyDropFinished]: () => ({dailyDropFinishedTime: Date.now()}),
  },
  onCreated: ({store, actions}) => {
    store.bindAction(actions.applyPromoCode, result => {
      if (result) {
        Persistence.shared(PersistenceScopes.PromoCodes)
          .storeAsync(PersistenceKeys.PromoCodeData, result)
          .catch(logFailure("Storing the promo code's result"));
      }
    });
    realtimeEvents.addListener(WsEventType.DailyDropFinished, () =>
      actions.fetchDailyDropHistory(),
    );
  },
});

/** What the member can have besides premium: packages, codes, invitations and the daily draw. */
export const createBenefitsModel = () => {
  const {store, actions} = Flux.shared().get(BenefitsModel);
  const selectors = selectorsOf(store, {
    packages: state => state.packages,
    packagesIds: state => state.packagesIds,
    benefitCodes: state => state.benefitCodes,
    benefitsHistory: state => state.benefitsHistory,
    promoCodeData: state => state.promoCodeData,
    error: state => state.error,
    likesBenefitId: () => 'like-orvel',
    flashMessageBenefitId: () => 'flash-message-orvel',
    followUpBenefitId: () => 'followup-orvel',
    boostProfileBenefitId: boostPackageId,
    partnerInviteCodes: state => state.partnerInviteCodes,
    partnerInviteCodesByUserId: byValue(state => state.partnerInviteCodesByUserId),
    lastPartnerInviteCode: state => state.lastPartnerInviteCode,
    studentInviteCodes: state => state.studentInviteCodes,
    lastStudentInviteCode: state => state.lastStudentInviteCode,
    dailyDropConfig: state => state.dailyDropConfig,
    dailyDropStatus: state => state.dailyDropStatus,
    dailyDropHistory: state => state.dailyDropHistory,
  });
  return {store, actions, selectors};
};
