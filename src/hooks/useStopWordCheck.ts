import {useCallback, useState} from 'react';
import {checkIfTextContainsStopWords} from '@/core/utilities/stopWords';
import {useFocusEffect} from '@/hooks/navigation';
import {context} from '@/stores/context';

/** Refuses texts with a word from the server's list. An error stands until the text is changed. */
export const useStopWordCheck = () => {
  const [hasError, setError] = useState(false);
  useFocusEffect(
    useCallback(() => {
      context.constants.actions.fetchStopWords(context.constants.store.getState());
    }, []),
  );
  return {
    hasError,
    clearError: () => setError(false),
    refuse: () => setError(true),
    /** Tells whether the text may be used, and whether to show the error. */
    check: (text: string) => {
      const isRefused = checkIfTextContainsStopWords(text, context.constants.selectors.stopWords);
      setError(isRefused);
      return !isRefused;
    },
  };
};
