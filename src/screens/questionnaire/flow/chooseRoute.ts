import {UserGender} from '@/api/enumerations';
import {getIsAiBotFlow} from '@/hooks/tags';
import {getIsWhiteListing} from '@/hooks/whiteListing';
import {type PartnerInviteData, readInvitation} from '@/services/partners/partnerInvitation';
import {context} from '@/stores/context';
import {knownGender} from '@/stores/quiz/knownGender';
import {QuizQuestionIds} from '@/stores/quiz/quizState';
import * as companion from './aiBotFlowRoutingTables';
import {hasPartner, isQuestionAnswer, profileGender, type StepAnswer} from './answers';
import type {QuizRoute, RouteTable} from './routeTable';
import * as usual from './routingTables';
import {unsavedAnswers} from './unsavedAnswers';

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

/** What has just been answered counts before the server knows it. */
const knownPartner = () =>
  unsavedAnswers().preferences?.partner ??
  context.user.preferences.selectors.preferences.partner ??
  hasPartner(answered(QuizQuestionIds.PartnerQuestion));

/** `points` are the routes at which an invitation counts. */
const situationOf = (
  {code, userId, declined, accepted}: PartnerInviteData,
  route: QuizRoute,
  points: QuizRoute[],
  withPartner: boolean,
): Situation => {
  const isInvited = Boolean(code && userId);
  if (!points.includes(route) || !(isInvited || declined || route === 'InvitedToBePartner')) {
    return withPartner ? 'withPartner' : 'alone';
  }
  // Only "yes" takes the partner question's place: a dead or unanswered invitation is as good as declined.
  const isBeforeIt = route === 'SexualOrientationQuestion';
  return isInvited && !declined && (accepted || isBeforeIt) ? 'invited' : 'declined';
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
  const points = isWhiteListing ? [] : INVITATION_POINTS;
  const situation = situationOf(invitation, route, points, withPartner);
  const usualNext =
    nextTables[gender][situation](isWhiteListing)[route] ??
    usual.returnsToTheRoad(isWhiteListing)[route];
  if (isWhiteListing || !getIsAiBotFlow()) {
    return usualNext;
  }
  // The chat follows the first part. A campaign that is reported late finds the member on a screen
  // that the companion's road does not have.
  return route === 'AreYouReady' ? null : (companionTables[gender][situation][route] ?? usualNext);
};

export const getPreviousRoute = async (route: QuizRoute) => {
  const isWhiteListing = getIsWhiteListing();
  if (!isWhiteListing && getIsAiBotFlow()) {
    return companion.aiBotFlowGoBackRoutingMap[route];
  }
  const situation = situationOf(
    await readInvitation(),
    route,
    isWhiteListing ? [] : INVITATION_POINTS_BACK,
    knownPartner(),
  );
  return backTables[genderKey(knownGender())][situation](isWhiteListing)[route];
};
