import {FilterLocation, SearchArea} from '@/api/enumerations';
import {SearchConfig} from '@/core/state';
import {context} from '../context';
import {MAX_DISTANCE} from '../filters/limits';

/** Where the search goes when it has found too few: first farther around, then everywhere. */
const widerArea = () => {
  const {virtualLocation, maxDistance} = context.filters.selectors.filters;
  if (virtualLocation === FilterLocation.Virtual) {
    return undefined;
  }
  const canReachFarther =
    virtualLocation === FilterLocation.Current &&
    SearchConfig.searchArea === SearchArea.Local &&
    maxDistance !== MAX_DISTANCE;
  return canReachFarther ? SearchArea.MaxDistance : SearchArea.Virtual;
};

/** False when there is nowhere left to look. */
export const tryUpdateSearchArea = () => {
  const area = widerArea();
  SearchConfig.searchArea = area ?? SearchConfig.searchArea;
  return area !== undefined;
};
