/*
 * Holds the styles shared by the chat header and the bar for a selected message, which keeps the
 * height the same when one replaces the other in the standard look. `ruled` and `standard` are
 * laid over `bar`, and `group` lines up the items at either end.
 */
import {createStyles, scaleSize, topInset} from '@/core/theme';
import {chatHeaderHeight} from '../chatLayout';

export const headerStyles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: scaleSize(10) + topInset,
    paddingHorizontal: scaleSize(16),
    // The log of a new chat reaches up under it.
    zIndex: 1,
  },
  ruled: {
    paddingBottom: scaleSize(10),
    borderBottomWidth: 1,
    borderBottomColor: '$newTextInputBorderColor',
  },
  standard: {height: chatHeaderHeight, backgroundColor: '$white'},
  group: {flexDirection: 'row', alignItems: 'center'},
});
