/*
 * Gathers the route groups of the server in one list. A group such as `dialogsRoutes` is a
 * function that registers its handlers when it is called with the app and the world, so importing
 * it here does not yet open any route.
 */
import {realtimeRoutes} from '../realtime';
import type {Area} from '../types';
import {accountRoutes} from './account';
import {benefitsRoutes} from './benefits';
import {channelRoutes} from './channel';
import {creditsRoutes} from './credits';
import {dialogsRoutes} from './dialogs';
import {dictionariesRoutes} from './dictionaries';
import {drawRoutes} from './draw';
import {eventsRoutes} from './events';
import {gameRoutes} from './game';
import {invitesRoutes} from './invites';
import {likesRoutes} from './likes';
import {mediaFilesRoutes} from './mediaFiles';
import {photosRoutes} from './photos';
import {preferencesRoutes} from './preferences';
import {profileRoutes} from './profile';
import {reportsRoutes} from './reports';
import {safeModeRoutes} from './safeMode';
import {searchRoutes} from './search';
import {servicesRoutes} from './services';
import {tagsRoutes} from './tags';

/**
 * A new group has to be imported above and added here as well. `realtimeRoutes` is the one entry
 * that comes from outside this folder.
 */
export const areas: Area[] = [
  accountRoutes,
  realtimeRoutes,
  tagsRoutes,
  searchRoutes,
  profileRoutes,
  preferencesRoutes,
  likesRoutes,
  eventsRoutes,
  benefitsRoutes,
  creditsRoutes,
  dictionariesRoutes,
  drawRoutes,
  invitesRoutes,
  reportsRoutes,
  servicesRoutes,
  dialogsRoutes,
  gameRoutes,
  channelRoutes,
  safeModeRoutes,
  photosRoutes,
  mediaFilesRoutes,
];
