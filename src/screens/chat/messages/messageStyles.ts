import {createStyles, scaleSize} from '@/core/theme';

export const bubbleRadius = scaleSize(14);

const font = {fontFamily: '$brandFontFamily', fontWeight: '400', color: '$woodSmoke'} as const;

export const messageStyles = createStyles({
  text: {...font, fontSize: scaleSize(16), lineHeight: scaleSize(24)},
  smallText: {...font, fontSize: scaleSize(14), lineHeight: scaleSize(21)},
  time: {...font, fontSize: scaleSize(10), lineHeight: scaleSize(15), color: '$black'},
  icon: {width: scaleSize(24), height: scaleSize(24)},
  /** Every view between the row and a text, or the text would not wrap. */
  shrinking: {flexShrink: 1},
});

const incoming = createStyles({
  colour: {backgroundColor: '$perfume'},
  edge: {alignSelf: 'flex-start'},
});
const own = createStyles({colour: {backgroundColor: '$white'}, edge: {alignSelf: 'flex-end'}});

/** The colour of a member's bubbles, and the edge that they stand at. */
export const sideOf = (outgoing: boolean) => (outgoing ? own : incoming);
