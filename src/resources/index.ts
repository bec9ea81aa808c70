import {animations} from './animations';
import {images} from './images';
import {strings} from './strings';
import {videos} from './videos';

export type {ImageKey} from './images';
export type {CommonStringsType, TextKey} from './strings';
export type {VideoKey} from './videos';

/** The application's texts and artwork by key. */
export const Resources = {strings, images, animations, videos};
