import {useState} from 'react';
import {View} from 'react-native';
import {UserPreferences} from '@/api/enumerations';
import {relationshipField} from '@/components/answers/relationshipField';
import {EditorScreen, SaveButton, useEditor} from '@/components/editor';
import {TextInput} from '@/components/inputs';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {cleanName, LONGEST_NAME} from '@/core/utilities/memberName';
import {useKeyboard} from '@/hooks/keyboard';
import {useStopWordCheck} from '@/hooks/useStopWordCheck';
import type {ScreenProps} from '@/navigation/types';
import {profileEditorEvents} from '../profileOptions';

/** Edits the name, or the free text. Whoever opened it stores the result. */
export const EditAccountTextScreen = ({route}: ScreenProps<'EditAccountText'>) => {
  const {
    option = UserPreferences.Relationship,
    text = '',
    placeholder,
    isName = false,
    onClose,
  } = route.params ?? {};
  const {goBack, saveAndClose, trackRefusedSave} = useEditor(profileEditorEvents[option]);
  const {hasError, clearError, refuse, check} = useStopWordCheck();
  const keyboardHeight = useKeyboard();
  const [typed, setTyped] = useState<string>();
  const value = typed?.trim() ?? text;

  const write = (next: string) => {
    setTyped(isName ? cleanName(next) : next);
    clearError();
  };
  const save = () => {
    if (check(value) && (value !== '' || !isName)) {
      saveAndClose(() => onClose?.(value));
    } else {
      refuse();
      trackRefusedSave();
    }
  };
  return (
    <EditorScreen onBack={goBack}>
      <View style={styles.body}>
        <TextInput
          {...(isName ? nameField : freeField)}
          autoFocus
          accessibilityLabel={placeholder}
          aria-invalid={hasError}
          placeholder={placeholder}
          value={typed ?? text}
          error={hasError}
          onChangeText={write}
        />
      </View>
      <SaveButton
        disabled={value === text}
        containerStyle={[
          styles.button,
          keyboardHeight > 0 && [styles.buttonByKeyboard, {marginBottom: keyboardHeight}],
        ]}
        onPress={save}
      />
    </EditorScreen>
  );
};

const styles = createStyles({
  body: {flex: 1, paddingTop: scaleSize(16), paddingHorizontal: scaleSize(24)},
  freeField: {flexShrink: 1, maxHeight: scaleSizeByHeight(218)},
  button: {position: 'relative', backgroundColor: '$white'},
  buttonByKeyboard: {paddingTop: scaleSizeByHeight(24), paddingBottom: scaleSizeByHeight(24)},
});

const nameField = {maxLength: LONGEST_NAME, autoCapitalize: 'words', autoCorrect: false} as const;
const freeField = {...relationshipField, style: [relationshipField.style, styles.freeField]};
