import type {ReactNode} from 'react';
import {View} from 'react-native';
import {EditorScreen, SaveButton, useEditor} from '@/components/editor';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useLatest} from '@/hooks/useLatest';
import {type ProfileOption, profileEditorEvents} from '../profileOptions';

type WheelEditorProps = {
  option: ProfileOption;
  hasChanged: boolean;
  onSave: () => void;
  children: ReactNode;
};

/** An editor with wheels in its middle. */
export const WheelEditor = ({option, hasChanged, onSave, children}: WheelEditorProps) => {
  const {goBack, saveAndClose} = useEditor(profileEditorEvents[option]);
  // A press counts a moment later; until then the wheels may still come to rest.
  const save = useLatest(onSave);
  return (
    <EditorScreen onBack={goBack}>
      <View style={styles.body}>{children}</View>
      <SaveButton disabled={!hasChanged} onPress={() => saveAndClose(save.current)} />
    </EditorScreen>
  );
};

const styles = createStyles({
  body: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: scaleSize(24),
    // The room of the button.
    paddingBottom: scaleSizeByHeight(131),
  },
});
