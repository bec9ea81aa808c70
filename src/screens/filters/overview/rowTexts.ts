import {FilterLocation} from '@/api/enumerations';
import {strings} from '@/resources/strings';
import type {SearchFilters} from '@/stores/filters/filtersState';

export const locationText = ({virtualLocation = '', locationFormatted}: SearchFilters) => {
  switch (virtualLocation) {
    case FilterLocation.Current:
      return strings['filters-location-screen-current'];
    case FilterLocation.Virtual:
      return strings['virtual-realm'];
    default:
      return locationFormatted || virtualLocation;
  }
};

/** In the order of the options. No choice, or as many as there are options, is "All". */
export const chosenTexts = (options: {id: string; text: string}[], applied: string[] = []) =>
  applied.length === 0 || applied.length === options.length
    ? [strings['filters-screen-all']]
    : options.filter(({id}) => applied.includes(id)).map(({text}) => text);
