import {useRef} from 'react';
import {Redevu, type RedevuEvents} from '@/analytics';
import {closeScreen} from '@/components/modals/closeScreen';
import {useNavigation} from '@/hooks/navigation';
import {useOnFocus} from '@/hooks/useOnFocus';

export type EditorEvents = Partial<Record<'showPage' | 'clickBack' | 'clickSave', RedevuEvents>>;

/** The two ways out of an editor, and its events if it has any. It saves once, however it is tapped. */
export const useEditor = (events: EditorEvents | undefined) => {
  const navigation = useNavigation();
  const isSaved = useRef(false);
  const track = (kind: keyof EditorEvents) => {
    const event = events?.[kind];
    if (event) {
      Redevu.trackEvent(event);
    }
  };
  useOnFocus(() => track('showPage'));
  return {
    isSaved: () => isSaved.current,
    goBack: () => closeScreen(navigation, () => track('clickBack')),
    saveAndClose: (save: () => void) => {
      if (!isSaved.current) {
        isSaved.current = true;
        save();
        closeScreen(navigation);
        track('clickSave');
      }
    },
    /** For a press on "Save" that the editor turns down. */
    trackRefusedSave: () => track('clickSave'),
  };
};
