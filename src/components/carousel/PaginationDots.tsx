import {useEffect, useState} from 'react';
import {PixelRatio, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {TransitionView} from '@/components/motion/TransitionView';
import {DOT_MARGIN, dotRow, LONGEST_ROW, SEED} from './dotRow';

type PaginationDotsProps = {
  curPage: number;
  /** The number of pages. */
  maxPage: number;
  sizeRatio?: number;
  activeDotColor: string;
  inactiveDotColor?: string;
  /** Of the box in which the row is centred. */
  style?: StyleProp<ViewStyle>;
};

/** One dot for each page. Of many pages it shows those around the current one. */
export const PaginationDots = ({
  curPage,
  maxPage,
  sizeRatio = 1,
  activeDotColor,
  inactiveDotColor = activeDotColor,
  style,
}: PaginationDotsProps) => {
  const ratio = Math.max(1, sizeRatio);
  const page = Math.max(0, Math.min(maxPage - 1, curPage));
  const {dots, padding, offset} = dotRow(page, maxPage, ratio);
  // The dots grow into view.
  const [hasShown, setShown] = useState(false);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setShown(true));
    return () => cancelAnimationFrame(frame);
  }, []);
  const looks = hasShown ? dots : dots.map(dot => (dot.opacity > 0 ? SEED : dot));
  return (
    <View style={[styles.box, style]}>
      <View
        accessible
        role="img"
        aria-label={`Page ${page + 1} of ${maxPage}`}
        style={[styles.window, {maxWidth: LONGEST_ROW * ratio}]}
      >
        <TransitionView
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            height: 11 * ratio,
            paddingHorizontal: padding,
            transform: [{translateX: -offset}],
            transitionProperty: 'transform',
            transitionDuration: '300ms',
          }}
        >
          {looks.map(({size, opacity}, index) => (
            <TransitionView
              key={index}
              style={{
                width: PixelRatio.roundToNearestPixel(size * ratio),
                height: PixelRatio.roundToNearestPixel(size * ratio),
                margin: DOT_MARGIN * ratio,
                borderRadius: 3 * ratio,
                opacity,
                backgroundColor: index === page ? activeDotColor : inactiveDotColor,
                transitionProperty: 'all',
                transitionDuration: '300ms',
              }}
            />
          ))}
        </TransitionView>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
  window: {flexDirection: 'row', overflow: 'hidden'},
});
