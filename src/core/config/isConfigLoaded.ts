import {BehaviorSubject} from 'rxjs';

/**
 * True once the configuration's model has been filled. It stands apart from that model because the
 * credentials may ask before there are any models.
 */
export const isConfigLoaded$ = new BehaviorSubject(false);
