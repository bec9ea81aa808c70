import {RegistrationQuizRoutes} from '@/navigation/routes';

export type QuizRoute = RegistrationQuizRoutes;

/** Where each route leads; null where the road ends. */
export type RouteTable = Record<QuizRoute, QuizRoute | null>;
export type RouteChanges = Partial<RouteTable>;

const nowhere = Object.fromEntries(
  Object.keys(RegistrationQuizRoutes).map(route => [route, null]),
) as RouteTable;

const steps = (road: QuizRoute[]): RouteChanges =>
  Object.fromEntries(road.slice(0, -1).map((route, place) => [route, road[place + 1]]));

/** Every route of a road leads to the one after it. */
export const forwardAlong = (...roads: QuizRoute[][]): RouteTable =>
  Object.assign({...nowhere}, ...roads.map(steps));

export const backAlong = (...roads: QuizRoute[][]): RouteTable =>
  forwardAlong(...roads.map(road => [...road].reverse()));

// A screen that a question opened for its photo leads where the question leads.
export const afterUploads: RouteChanges = {
  VerificationPhotoUpload: 'PhotoQuestion',
  PhotoUpload: 'AddMorePhotos',
};

/** What changes for members with a partner, with an invitation and with one that they declined. */
export const detours = {
  withPartner: {PartnerQuestion: 'AddNewPartner', AddNewPartner: 'LookingForQuestion'},
  invited: {
    SexualOrientationQuestion: 'InvitedToBePartner',
    InvitedToBePartner: 'LookingForQuestion',
  },
  declined: {SexualOrientationQuestion: 'PartnerQuestion', InvitedToBePartner: 'PartnerQuestion'},
} satisfies Record<string, RouteChanges>;
