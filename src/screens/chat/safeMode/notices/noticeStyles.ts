/*
 * Styles shared by the notices: the margins face the messages, and a row wraps when its text and
 * link do not fit.
 */
import {createStyles, scaleSize} from '@/core/theme';

export const noticeStyles = createStyles({
  below: {marginTop: scaleSize(16)},
  above: {marginBottom: scaleSize(16)},
  row: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center'},
  text: {textAlign: 'center'},
  link: {textDecorationLine: 'underline'},
});
