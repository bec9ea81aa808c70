import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {LinkButton} from '@/components/texts';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';

type RulesBarProps = {
  /** The screen's main button. */
  children: ReactNode;
  linkTitle?: string;
  style?: StyleProp<ViewStyle>;
  onRulesPress: () => void;
};

/** What scrolls beneath the bar ends with this much room. */
export const RULES_BAR_HEIGHT = scaleSize(113) + bottomInset;

/** Lies over the foot of a screen: a button, and the way to the rules below it. */
export const RulesBar = ({children, linkTitle, style, onRulesPress}: RulesBarProps) => (
  <View style={[styles.bar, style]}>
    {children}
    <LinkButton title={linkTitle ?? strings['official-rules']} onPress={onRulesPress} />
  </View>
);

const styles = createStyles({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: RULES_BAR_HEIGHT,
    alignItems: 'center',
    gap: scaleSize(14),
    paddingTop: scaleSize(12),
    paddingHorizontal: scaleSize(24),
  },
});
