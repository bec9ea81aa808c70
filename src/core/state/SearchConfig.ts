import {SearchArea} from '@/api/enumerations';
import {resetWithMember} from './memberValues';

/** How far the feed's search reaches now; it widens when the neighbourhood runs dry. */
export const SearchConfig: {searchArea: SearchArea} = {searchArea: SearchArea.Local};
resetWithMember(() => {
  SearchConfig.searchArea = SearchArea.Local;
});
