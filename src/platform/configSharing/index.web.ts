/*
 * Only notes the name and text it is given.
 */
import {noteCall} from '../browserCalls';

export const shareWithNative = (name: string, text: string) =>
  noteCall('config-sharing', 'set', name, text);
