import {Subject} from 'rxjs';

/** Each step of the list's scrolling, for work that should wait until it stands. */
export const feedScrolls$ = new Subject<void>();
