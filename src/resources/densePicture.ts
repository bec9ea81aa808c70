import type {ImageRequireSource} from 'react-native';

/** Phones choose the file for their screen by themselves. */
export const densePicture = (picture: ImageRequireSource) => picture;
