import {type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native';
import {LabelText} from '@/components/texts';
import {createStyles, scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import type {PremiumPackageOption} from '@/services/purchases/catalogue/premiumOptions';

export type PremiumCardProps = {
  option: PremiumPackageOption;
  cardWidth: number;
  isActive: boolean;
  disabled: boolean;
  /** Options are compared by the week as soon as one of them lasts weeks. */
  pricePerPartOfDurationInWeeks: boolean;
  onPress: () => void;
};

/** A card is one choice among the others. */
export const choiceProps = ({isActive, disabled, onPress}: PremiumCardProps) =>
  ({role: 'radio', 'aria-checked': isActive, disabled, onPress}) as const;

export const partPrice = ({option, pricePerPartOfDurationInWeeks}: PremiumCardProps) =>
  pricePerPartOfDurationInWeeks
    ? strings.formatString(strings['buy-premium-screen-per-wk'], option.pricePerWeekWithSign)
    : strings.formatString(strings['buy-premium-screen-per-mo'], option.pricePerMonthWithSign);

type CardTextProps = {text: string; style?: StyleProp<TextStyle>};

/** Long prices, such as "IDR 160000.00", are written smaller, so that they keep off the edges. */
export const CardText = ({text, style}: CardTextProps) => {
  const {length} = text.replace(/<.*?>/g, '');
  return (
    <LabelText
      size="small"
      text={text}
      style={[
        styles.text,
        style,
        length > ROOMY_LENGTH && {fontSize: (FONT_SIZE * ROOMY_LENGTH) / length},
      ]}
    />
  );
};

const FONT_SIZE = scaleSize(14);
/** So many characters of that size leave a margin on both sides of the narrowest card. */
const ROOMY_LENGTH = 11;

type SavingProps = {discount?: number; isLight?: boolean; style?: StyleProp<ViewStyle>};

export const Saving = ({discount, isLight, style}: SavingProps) =>
  discount ? (
    <View style={[styles.pill, isLight && styles.lightPill, style]}>
      <LabelText
        size="small"
        text={strings.formatString(strings['buy-voziz-screen-discount'], discount)}
        style={[styles.saving, isLight && styles.darkSaving]}
      />
    </View>
  ) : null;

const styles = createStyles({
  text: {textAlign: 'center'},
  pill: {
    width: scaleSize(77),
    height: scaleSize(25),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(25),
    backgroundColor: '$black',
  },
  lightPill: {backgroundColor: '$frenchLilacLight'},
  darkSaving: {color: '$black'},
  saving: {fontSize: scaleSize(12), lineHeight: scaleSize(18), fontWeight: 'bold', color: '$white'},
});

export const restingCard = {
  alignItems: 'center',
  paddingVertical: scaleSize(12),
  borderWidth: 1,
  borderColor: '$newTextInputBorderColor',
  borderRadius: scaleSize(14),
  backgroundColor: '$white',
} as const;
