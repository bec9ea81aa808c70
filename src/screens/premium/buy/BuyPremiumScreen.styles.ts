import {createStyles, deviceWidth, scaleSize, scaleSizeByHeight} from '@/core/theme';

const INSET = scaleSize(24);

export const cardWidth = (deviceWidth - 2 * INSET - 2 * scaleSize(8)) / 3;
export const cardWidthWithTrial = (deviceWidth - 2 * INSET - 2 * scaleSize(5)) / 3;

export const styles = createStyles({
  content: {paddingHorizontal: INSET},
  trialContent: {paddingTop: scaleSizeByHeight(24)},
  spinner: {alignSelf: 'center', marginVertical: scaleSize(52)},
  cards: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    rowGap: scaleSize(28),
    marginBottom: scaleSizeByHeight(24),
  },
  trialCards: {marginBottom: scaleSizeByHeight(8)},
  trialLines: {
    height: scaleSize(42),
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginBottom: scaleSizeByHeight(8),
  },
  button: {marginBottom: scaleSizeByHeight(20)},
  trialButton: {marginBottom: scaleSizeByHeight(12)},
});
