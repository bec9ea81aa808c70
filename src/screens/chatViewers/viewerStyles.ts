/*
 * Gives the viewers a black screen and a centred spinner layer that lets touches through.
 */
import {createStyles} from '@/core/theme';

export const viewerStyles = createStyles({
  screen: {flex: 1, justifyContent: 'center', backgroundColor: '$black'},
  spinner: {position: 'absolute', inset: 0, pointerEvents: 'none'},
});
