import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {createStyles} from '@/core/theme';
import {quizHeaderHeightWithTop} from './headerHeight';

type QuestionScreenContainerProps = {children: ReactNode; style?: StyleProp<ViewStyle>};

/** The frame of a question under the header: its first part at the top, its last at the bottom. */
export const QuestionScreenContainer = ({children, style}: QuestionScreenContainerProps) => (
  <View style={[styles.screen, style]}>{children}</View>
);

const styles = createStyles({
  screen: {
    flex: 1,
    justifyContent: 'space-between',
    paddingTop: quizHeaderHeightWithTop,
    backgroundColor: '$orvelBackgroundColor',
  },
});
