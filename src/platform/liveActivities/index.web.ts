import {noteCall} from '../browserCalls';
import type {LiveActivities} from './types';

export const liveActivities: LiveActivities = {
  trackOpenAndEndAllActivities: () => noteCall('liveActivities', 'trackOpenAndEndAllActivities'),
};
