import {createStyles, deviceWidth, scaleSize} from '@/core/theme';

/** From the bar's bottom edge to the bottom of the screen. */
export const tabBarBottomOffset = scaleSize(29);
export const tabBarHeight = scaleSize(80);
export const tabBarBorderRadius = scaleSize(20);
/** What lists and controls of the tabs keep free at their end. */
export const tabBarHeightWithOffset = tabBarBottomOffset + tabBarHeight;

const sideMargin = scaleSize(28);

/** The look of the home tabs' bar, which floats over the tabs. */
export const homeTabBarStyles = createStyles({
  tabBarPrimary: {
    position: 'absolute',
    bottom: tabBarBottomOffset,
    left: 0,
    right: 0,
    marginHorizontal: sideMargin,
    width: deviceWidth - 2 * sideMargin,
    height: tabBarHeight,
    borderRadius: tabBarBorderRadius,
    paddingHorizontal: scaleSize(20),
    borderTopWidth: 0,
    elevation: 0,
    shadowOpacity: 0,
    backgroundColor: 'transparent',
  },
  tabBarBackground: {
    overflow: 'hidden',
    borderWidth: 1,
    borderTopWidth: 1,
    borderColor: '$white5',
    backgroundColor: '$frenchLilacLight28',
  },
  tabBarBackgroundTransparent: {borderColor: 'transparent', backgroundColor: 'transparent'},
  tabBarBackgroundDark: {
    borderTopWidth: 0,
    elevation: 0,
    borderRadius: tabBarBorderRadius,
    borderColor: '$black3',
    backgroundColor: '$black3',
  },
  fill: {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0},
  blurView: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    borderRadius: tabBarBorderRadius,
  },
});
