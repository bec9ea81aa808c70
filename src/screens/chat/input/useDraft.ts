import {useEffect, useRef, useState} from 'react';
import {useEffectEvent} from '@/hooks/useEffectEvent';
import {isAndroid} from '@/platform/device';
import {animateNextLayout} from '@/platform/layoutAnimation';
import {type Draft, type Returned, withoutSent, withReturned} from './draftRules';

/** The field's text. It lives as long as its chat is open, and nowhere else. */
export const useDraft = (isEditing: boolean) => {
  const [text, showText] = useState('');
  // Presses and answers can come before the next drawing.
  const draft = useRef<Draft>({text: '', returned: []});
  const returnedTags = useRef(new Set<string>());
  const waiting = useRef<Returned[]>([]);

  const change = (next: Draft) => {
    if (!isAndroid && !next.text !== !draft.current.text) {
      // The send button comes or goes.
      animateNextLayout();
    }
    draft.current = next;
    showText(next.text);
  };
  const setText = (typed: string) => change({...draft.current, text: typed});

  /** Not into an edit, where they would become part of another message. */
  const putBackWaiting = () => {
    if (!isEditing && waiting.current.length > 0) {
      change(withReturned(draft.current, waiting.current.splice(0)));
    }
  };
  const onEditChange = useEffectEvent(putBackWaiting);
  useEffect(() => {
    if (!isEditing) {
      onEditChange();
    }
  }, [isEditing]);

  return {
    text,
    setText,
    getText: () => draft.current.text,
    removeSent: (sent: string) =>
      change({text: withoutSent(draft.current.text, sent), returned: []}),
    takeBack: (message: Returned) => {
      if (!returnedTags.current.has(message.tag)) {
        returnedTags.current.add(message.tag);
        waiting.current.push(message);
        putBackWaiting();
      }
    },
  };
};
