import {scaleSize, topInset} from '@/core/theme';

export const quizHeaderHeight = scaleSize(44);

/** Where the content of a question begins. */
export const quizHeaderHeightWithTop = quizHeaderHeight + topInset;
