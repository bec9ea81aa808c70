import {Dimensions, StatusBar} from 'react-native';
import {isAndroid, isIOS} from '@/platform/device';
import {isBrowser} from '@/platform/isBrowser';
import {hasStartedWithoutWindow, systemInsets} from '@/platform/systemBars';

// Read once: the application restarts when the width of its window changes.
const window = Dimensions.get(isAndroid && hasStartedWithoutWindow ? 'screen' : 'window');
const screen = Dimensions.get('screen');

export const top = systemInsets.top;
export const bottom = systemInsets.bottom;
/** Android's navigation bar. The application's root ends above it, so no screen adds it. */
export const androidBottomInset = isIOS ? 0 : bottom;

export const deviceWidth = window.width;
/** The height that the screens have. */
export const deviceHeight = window.height - androidBottomInset;
export const screenWidth = screen.width;
export const screenHeight = screen.height;
export const deviceAspectRatio = deviceWidth / deviceHeight;
/** Tablets and other wide windows, where nothing is scaled. */
export const isWideScreen = window.width / window.height > 0.6;

export const ip_5_width = 320;
export const ip_5_height = 568;
export const ip_6_width = 375;
export const ip_6_height = 667;
export const ip_plus_width = 414;
export const ip_plus_height = 736;
export const ip_x_width = 375;
export const ip_x_height = 812;
export const ip_max_width = 414;
export const ip_max_height = 896;
export const iphone13miniHeight = 812;
export const iphone15ProHeight = 852;
export const iphone15ProMaxHeight = 932;
export const defaultAspectRatio = ip_x_width / ip_x_height;

export const isIPhoneX = isIOS && deviceWidth === ip_x_width && deviceHeight === ip_x_height;
export const isIPhoneXMax = isIOS && deviceWidth === ip_max_width && deviceHeight === ip_max_height;
export const isSmallScreen = screenHeight < ip_x_height;
export const isSmallDeviceScreen = deviceHeight < ip_x_height;
/** Lower than any phone that the places of pictures were drawn for, as with Android's three buttons. */
export const isLowScreen = deviceHeight < ip_6_height;

// Without a window Android says 0.
const androidStatusBar = StatusBar.currentHeight || top || 20;

export const statusBarHeight = isAndroid ? androidStatusBar : isIPhoneX || isIPhoneXMax ? 44 : 20;
export const headerHeight = isIOS ? 44 : 56;
export const topInset = isIOS ? top : top || statusBarHeight;
/** For a sheet with a header of its own: only on a real iPhone it begins below the status bar. */
export const sheetTopInset = isIOS && !isBrowser ? 0 : topInset;
export const bottomInset = isIOS ? bottom : 0;
export const HEADER_HEIGHT_WITH_INSET = headerHeight + topInset;

export const screenMultiplier = deviceWidth / ip_x_width;
export const screenHeightMultiplier = deviceHeight / ip_x_height;
export const aspectRatioMultiplier = deviceAspectRatio / defaultAspectRatio;

/** Thousands of styles ask while the first screens are made, hence the memory. */
const makeScale = (factor: number) => {
  const known = new Map<number, number>();
  return (size: number) => {
    if (isWideScreen) {
      return size;
    }
    const scaled = known.get(size) || Math.round(size * factor);
    known.set(size, scaled);
    return scaled;
  };
};

/** Sizes drawn for a window of 375 × 812, brought to this one by its width, height or shape. */
export const scaleSize = makeScale(screenMultiplier);
export const scaleSizeByHeight = makeScale(screenHeightMultiplier);
export const scaleSizeByAspectRatio = makeScale(aspectRatioMultiplier);

export const tabBarIconSize = scaleSize(40);
export const defaultIconSize = scaleSize(24);

/** Photos are asked for in pixels, with a suffix on their path. */
export const profileImageSize = '.670x840';
export const chatAvatarSize = '.144x144';
export const chatAvatarWidth = 72;
export const tabBarAvatarSize = '.60x60';
export const tabBarAvatarWidth = 30;
export const accountAvatarSize = '.192x192';
export const accountAvatarWidth = 96;
export const photoMessageSize = '.534x652';
export const photoMessagePreviewSize = '.267x326';
export const photoMessageWidth = 267;
export const photoMessageHeight = 326;
export const maxFullScreenImageSize = '.1280x1280';

const FULL_SCREEN_SIZES = [
  {ratio: 2.22, size: '.720x1600'},
  {ratio: 2.16, size: '.828x1792'},
  {ratio: 1.78, size: '.720x1280'},
];

/** The server's variant whose shape comes nearest to the screen; the first of equals. */
export const chooseFullScreenImageSize = (ratio: number) =>
  FULL_SCREEN_SIZES.reduce((best, candidate) =>
    Math.abs(candidate.ratio - ratio) < Math.abs(best.ratio - ratio) ? candidate : best,
  ).size;
export const fullScreenImageSize = chooseFullScreenImageSize(screenHeight / deviceWidth);

export const maxImageSize = 1280;
export const defaultPhotoAspectRatio = 0.75;

/** Extra touchable area around small controls. */
export const hitSlop = {top: 10, bottom: 10, left: 10, right: 10};
export const hitSlop12 = {top: 12, bottom: 12, left: 12, right: 12};
export const hitSlopLeft16 = {top: 10, bottom: 10, left: 16, right: 10};
