import {realtimeRoutes} from '../realtime';
import type {Area} from '../types';
import {accountRoutes} from './account';
import {benefitsRoutes} from './benefits';
import {creditsRoutes} from './credits';
import {dictionariesRoutes} from './dictionaries';
import {drawRoutes} from './draw';
import {invitesRoutes} from './invites';
import {reportsRoutes} from './reports';
import {servicesRoutes} from './services';

export const areas: Area[] = [
  accountRoutes,
  realtimeRoutes,
  benefitsRoutes,
  creditsRoutes,
  dictionariesRoutes,
  drawRoutes,
  invitesRoutes,
  reportsRoutes,
  servicesRoutes,
];
