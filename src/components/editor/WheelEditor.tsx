import type {ComponentProps, ReactNode} from 'react';
import {View} from 'react-native';
import {createStyles, scaleSize, scaleSizeByHeight} from '@/core/theme';
import {useLatest} from '@/hooks/useLatest';
import {EditorScreen} from './EditorScreen';
import {SaveButton} from './SaveButton';
import {type EditorEvents, useEditor} from './useEditor';

type WheelEditorProps = {
  events?: EditorEvents;
  action?: ComponentProps<typeof EditorScreen>['action'];
  hasChanged: boolean;
  onSave: () => void;
  children: ReactNode;
};

/** An editor with wheels in its middle. */
export const WheelEditor = ({events, action, hasChanged, onSave, children}: WheelEditorProps) => {
  const {goBack, saveAndClose} = useEditor(events);
  // A press counts a moment later; until then the wheels may still come to rest.
  const save = useLatest(onSave);
  return (
    <EditorScreen onBack={goBack} action={action}>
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
