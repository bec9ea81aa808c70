import {
  initialPersistence,
  Persistence,
  PersistenceKeys,
  PersistenceScopes,
} from '@/core/persistence';
import {UserGender} from '@/hooks/member';
import {getIsAiBotFlow} from '@/hooks/tags';
import {getIsWhiteListing} from '@/hooks/whiteListing';
import {context} from '@/stores/context';
import {QuizQuestionIds} from '@/stores/quiz/quizState';
import * as companion from './aiBotFlowRoutingTables';
import {hasPartner, isQuestionAnswer, profileGender, type StepAnswer} from './answers';
import type {QuizRoute, RouteTable} from './routeTable';
import * as usual from './routingTables';
import {unsavedAnswers} from './unsavedAnswers';

type Invitation = {code?: string; userId?: string; declined?: boolean; accepted?: boolean};
type Situation = 'declined' | 'invited' | 'withPartner' | 'alone';
type Tables<Table> = Record<UserGender, Record<Situation, Table>>;
type MakeTable = (isWhiteListing: boolean) => RouteTable;

const nextTables: Tables<MakeTable> = {
  fem: {
    declined: usual.routingMapWomanInvitedToBePartnerDeclined,
    invited: usual.routingMapWomanInvitedToBePartner,
    withPartner: usual.routingMapWomanWithPartner,
    alone: usual.routingMapWoman,
  },
  mal: {
    declined: usual.routingMapManInvitedToBePartnerDeclined,
    invited: usual.routingMapManInvitedToBePartner,
    withPartner: usual.routingMapManWithPartner,
    alone: usual.routingMapMan,
  },
};

const backTables: Tables<MakeTable> = {
  fem: {
    declined: usual.goBackRoutingMapWomanInvitedToBePartnerDeclined,
    invited: usual.goBackRoutingMapWomanInvitedToBePartner,
    withPartner: usual.goBackRoutingMapWomanWithPartner,
    alone: usual.goBackRoutingMapWoman,
  },
  mal: {
    declined: usual.goBackRoutingMapManInvitedToBePartnerDeclined,
    invited: usual.goBackRoutingMapManInvitedToBePartner,
    withPartner: usual.goBackRoutingMapManWithPartner,
    alone: usual.goBackRoutingMapMan,
  },
};

const companionTables: Tables<RouteTable> = {
  fem: {
    declined: companion.aiBotFlowRoutingMapWomanInvitedToBePartnerDeclined,
    invited: companion.aiBotFlowRoutingMapWomanInvitedToBePartner,
    withPartner: companion.aiBotFlowRoutingMapWomanWithPartner,
    alone: companion.aiBotFlowRoutingMapWoman,
  },
  mal: {
    declined: companion.aiBotFlowRoutingMapManInvitedToBePartnerDeclined,
    invited: companion.aiBotFlowRoutingMapManInvitedToBePartner,
    withPartner: companion.aiBotFlowRoutingMapManWithPartner,
    alone: companion.aiBotFlowRoutingMapMan,
  },
};

const INVITATION_POINTS: QuizRoute[] = ['InvitedToBePartner', 'SexualOrientationQuestion'];
const INVITATION_POINTS_BACK: QuizRoute[] = [...INVITATION_POINTS, 'LookingForQuestion'];

const answered = (questionId: string) => context.quiz.selectors.temporaryAnswers[questionId];

/**
 * What has just been answered counts before the server knows it; a slow or failed request must not
 * lead a member to screens that are not theirs.
 */
const knownGender = () => {
  const identity = answered(QuizQuestionIds.GenderIdentityQuestion);
  return (
    unsavedAnswers().profile?.gender ??
    context.user.profile.selectors.gender ??
    (identity
      ? profileGender(identity)
      : initialPersistence.read(PersistenceScopes.RegistrationQuiz, PersistenceKeys.UserGender))
  );
};

const knownPartner = () =>
  unsavedAnswers().preferences?.partner ??
  context.user.preferences.selectors.preferences.partner ??
  hasPartner(answered(QuizQuestionIds.PartnerQuestion));

const readInvitation = async () =>
  (await Persistence.shared(PersistenceScopes.Partners).loadAsync<Invitation>(
    PersistenceKeys.PartnerInviteData,
  )) ?? {};

/** An invitation that was declined keeps its code, so that is asked first. */
const situationOf = (
  {code, userId, declined}: Invitation,
  isAtInvitationPoint: boolean,
  withPartner: boolean,
): Situation => {
  if (isAtInvitationPoint && declined) {
    return 'declined';
  }
  if (isAtInvitationPoint && code && userId) {
    return 'invited';
  }
  return withPartner ? 'withPartner' : 'alone';
};

const genderKey = (gender: unknown) =>
  gender === UserGender.Female ? UserGender.Female : UserGender.Male;

/** The step after `route`, by the answer that is just being given and by all that is known. */
export const getNextRoute = async (route: QuizRoute, answer?: StepAnswer) => {
  const isWhiteListing = getIsWhiteListing();
  const invitation = await readInvitation();
  const given = isQuestionAnswer(answer) ? answer : undefined;
  const gender = genderKey(
    given && route === 'GenderIdentityQuestion' ? profileGender(given.answer) : knownGender(),
  );
  const withPartner =
    given && route === 'PartnerQuestion' ? hasPartner(given.answer) : knownPartner();
  const situation = situationOf(
    invitation,
    !isWhiteListing && INVITATION_POINTS.includes(route),
    withPartner,
  );
  const table =
    !isWhiteListing && getIsAiBotFlow()
      ? companionTables[gender][situation]
      : nextTables[gender][situation](isWhiteListing);
  return table[route];
};

export const getPreviousRoute = async (route: QuizRoute) => {
  const isWhiteListing = getIsWhiteListing();
  if (!isWhiteListing && getIsAiBotFlow()) {
    return companion.aiBotFlowGoBackRoutingMap[route];
  }
  const situation = situationOf(
    await readInvitation(),
    !isWhiteListing && INVITATION_POINTS_BACK.includes(route),
    knownPartner(),
  );
  return backTables[genderKey(knownGender())][situation](isWhiteListing)[route];
};
