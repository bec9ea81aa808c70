import {applicationState$} from '@/core/applicationState';
import {compactMap} from '@/core/streams';
import type {ActivityState, ActivityStates} from './types';

export type {ActivityState} from './types';

/** A page is in the background while another tab shows. */
export const activityStates: ActivityStates = applicationState$.pipe(
  compactMap((state): ActivityState => (state === 'active' ? 'active' : 'background')),
);
