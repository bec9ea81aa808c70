import {scaleSize} from '@/core/theme';
import {strings} from '@/resources/strings';
import {ConfirmationSheet, type SheetProps} from '../ConfirmationSheet';

/** Android's question; an iPhone asks in the system's sheet. */
export const ClearActivityActionSheet = ({
  onClearPress,
  ...sheet
}: SheetProps & {onClearPress: () => void}) => (
  <ConfirmationSheet
    {...sheet}
    minHeight={scaleSize(261)}
    paragraphs={[strings['clear-account-action-sheet-title']]}
    buttons={[
      {title: strings['clear-account-action-sheet-option-1'], onPress: onClearPress},
      {title: strings.cancel, isSecondary: true},
    ]}
  />
);
