import {realtimeRoutes} from '../realtime';
import type {Area} from '../types';
import {accountRoutes} from './account';

export const areas: Area[] = [accountRoutes, realtimeRoutes];
