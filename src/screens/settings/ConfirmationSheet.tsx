import {View} from 'react-native';
import {Button} from '@/components/buttons';
import {ActionSheet} from '@/components/sheets/ActionSheet';
import {LabelText, TitleText} from '@/components/texts';
import {bottomInset, createStyles, scaleSize} from '@/core/theme';

export type SheetProps = {
  isOpen: boolean;
  close: () => void;
  /** The buttons look the same and do nothing. */
  buttonsDisabled?: boolean;
};

type ConfirmationSheetProps = SheetProps & {
  title?: string;
  paragraphs: string[];
  /** Each closes the sheet, without waiting for what it has started. */
  buttons: {title: string; isSecondary?: boolean; onPress?: () => void}[];
  minHeight?: number;
};

/** Asks before something that cannot be undone. */
export const ConfirmationSheet = ({
  title,
  paragraphs,
  buttons,
  buttonsDisabled = false,
  ...sheet
}: ConfirmationSheetProps) => {
  const choose = (action?: () => void) => {
    if (sheet.isOpen && !buttonsDisabled) {
      action?.();
      sheet.close();
    }
  };
  return (
    <ActionSheet {...sheet} showHandle isBlurred>
      <View style={styles.content}>
        {title && <TitleText size="small" text={title} style={styles.text} />}
        {paragraphs.map(text => (
          <LabelText
            key={text}
            size={title ? 'small' : 'large'}
            text={text}
            style={[styles.text, !title && styles.question]}
          />
        ))}
        <View style={styles.buttons}>
          {buttons.map(button => (
            <Button
              key={button.title}
              title={button.title}
              style={button.isSecondary && styles.secondary}
              titleStyle={button.isSecondary && styles.secondaryTitle}
              onPress={() => choose(button.onPress)}
            />
          ))}
        </View>
      </View>
    </ActionSheet>
  );
};

const styles = createStyles({
  content: {gap: scaleSize(12), paddingBottom: Math.max(0, bottomInset - scaleSize(16))},
  text: {textAlign: 'center'},
  question: {marginTop: scaleSize(16)},
  buttons: {gap: scaleSize(10), marginTop: scaleSize(12)},
  secondary: {backgroundColor: '$frenchLilacLight'},
  secondaryTitle: {color: '$brandTextColor'},
});
