import type {DisplayPlace} from '@/core/theme';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {formatDistance} from '@/stores/profile/formatters';

/** Whether a distance shows depends on the location filter, and a card may outlast a change of it. */
export const useDistanceText = (distance: number | undefined, place: DisplayPlace) =>
  useStore(context.filters.store, () => formatDistance(distance, place));
