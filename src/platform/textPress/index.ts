/*
 * Passes the press handlers through untouched, since a phone's `Text` takes props of these names
 * itself.
 */
import type {UseTextPress} from './types';

export const useTextPress: UseTextPress = press => press;
