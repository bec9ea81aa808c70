import {BehaviorSubject} from 'rxjs';

/**
 * The random name of this installation; empty until the session service has read or made it. It
 * stands apart from that service so that logging and analytics reach it without a cycle.
 */
export const deviceUuid$ = new BehaviorSubject('');
