import {useRef} from 'react';
import type {Filter} from '@/api/enumerations';
import {closeScreen} from '@/components/modals/closeScreen';
import {useNavigation} from '@/hooks/navigation';
import {filterToClickBackEvent, filterToClickSaveEvent, trackEditorEvent} from './filterEvents';

/** The two ways out of a filter's editor, with their events. It saves once, however it is tapped. */
export const useEditor = (type: Filter) => {
  const navigation = useNavigation();
  const isSaved = useRef(false);
  return {
    isSaved: () => isSaved.current,
    goBack: () => closeScreen(navigation, () => trackEditorEvent(filterToClickBackEvent, type)),
    saveAndClose: (save: () => void) => {
      if (!isSaved.current) {
        isSaved.current = true;
        save();
        closeScreen(navigation);
        trackEditorEvent(filterToClickSaveEvent, type);
      }
    },
  };
};
