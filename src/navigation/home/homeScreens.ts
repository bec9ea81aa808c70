import type {HomeRoutes} from '../routes';
import {noHeader} from '../stacks/optionSets';
import type {ScreenList} from '../stacks/screens';

/** The first screen of each home tab. */
export const homeScreens: Required<ScreenList<HomeRoutes>> = {
  Feed: {options: noHeader},
  ProfileVisitors: {options: noHeader},
  Likes: {options: noHeader},
  Contacts: {options: noHeader},
  Account: {options: noHeader},
};
