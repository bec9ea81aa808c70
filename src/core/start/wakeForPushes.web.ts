import type {CampusCheck} from './startUp';

/** Nothing wakes a closed page. */
export const wakeForPushes = (_campusCheck: CampusCheck) => {};
