import {growsWithText} from '@/components/inputs/growsWithText';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {strings} from '@/resources/strings';

const styles = createStyles({
  field: {
    height: 'auto',
    minHeight: scaleSize(50),
    maxHeight: scaleSizeByHeight(128),
    paddingVertical: scaleSize(12),
  },
});

/** Props of the `TextInput` in which members say what they are looking for. */
export const relationshipField = {
  placeholder: strings['registration-quiz-relationship-input-placeholder'],
  maxLength: 300,
  multiline: true,
  style: [styles.field, growsWithText],
};
