import {strings} from './strings';

export type {CommonStringsType, TextKey} from './strings';

/** The application's texts and artwork by key. */
export const Resources = {strings};
export default Resources;
