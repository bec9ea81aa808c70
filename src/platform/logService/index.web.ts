/*
 * Notes the calls under `log` instead of sending them; a record is noted by its level.
 */
import {noteCall} from '../browserCalls';
import type {LogService} from './types';

export const logService: LogService = {
  start: async environment => noteCall('log', 'start', environment),
  log: (level, message, attributes) => noteCall('log', level, message, attributes),
  setUser: user => noteCall('log', 'setUser', user),
};
