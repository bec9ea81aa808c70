import type {ComponentProps, ReactNode} from 'react';
import Animated from 'react-native-reanimated';
import {Text} from '@/components/texts';
import {createStyles, HEADER_HEIGHT_WITH_INSET, scaleSize, topInset} from '@/core/theme';
import {DailyDropButton} from '@/screens/dailyDrop/DailyDropButton';

type TitleRowProps = {
  title: string;
  style: ComponentProps<typeof Animated.View>['style'];
  children?: ReactNode;
};

/** The title of a tab, below the phone's status bar. */
export const TitleRow = ({title, style, children}: TitleRowProps) => (
  <Animated.View style={[styles.row, style]}>
    <DailyDropButton />
    <Text role="heading" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {children}
  </Animated.View>
);

const styles = createStyles({
  row: {
    height: HEADER_HEIGHT_WITH_INSET,
    paddingTop: topInset,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  title: {
    fontFamily: '$brandFontFamily',
    fontSize: scaleSize(16),
    lineHeight: scaleSize(24),
    fontWeight: '600',
    color: '$brandTextColor',
  },
});
