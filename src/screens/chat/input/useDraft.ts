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
  /** Came back and have not been sent since, by tag. */
  const unsent = useRef(new Map<string, Returned>());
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
  const onEditChange = useEffectEvent(() => {
    if (!isEditing) {
      putBackWaiting();
    } else if (draft.current.text) {
      // The edit takes the place of what is in the field.
      waiting.current = [...unsent.current.values()];
    }
  });
  useEffect(() => onEditChange(), [isEditing]);

  return {
    text,
    setText,
    getText: () => draft.current.text,
    /** The tags that the next text replaces, whatever the member has made of their wording. */
    getReturnedTags: () => [...unsent.current.keys()],
    removeSent: (sent: string, returnedTags: readonly string[]) => {
      returnedTags.forEach(tag => unsent.current.delete(tag));
      change({text: withoutSent(draft.current.text, sent), returned: []});
    },
    takeBack: (message: Returned) => {
      if (!unsent.current.has(message.tag)) {
        unsent.current.set(message.tag, message);
        waiting.current.push(message);
        putBackWaiting();
      }
    },
  };
};
