import {useState} from 'react';

/** A text field without white space around its text, which turns red when the text is refused. */
export const useCheckedField = (isValid: (text: string) => boolean, initialValue = '') => {
  const [value, setValue] = useState(initialValue);
  const [hasError, setError] = useState(false);

  const change = (text: string) => {
    const trimmed = text.trim();
    setValue(trimmed);
    if (isValid(trimmed)) {
      setError(false);
    }
  };
  return {
    value,
    hasError,
    /** For what only the server can refuse. */
    setError,
    change,
    check: () => {
      setError(!isValid(value));
      return isValid(value);
    },
    /** For the text input. */
    input: {
      value,
      error: hasError,
      autoCapitalize: 'none',
      autoCorrect: false,
      onChangeText: change,
      onBlur: () => setError(value !== '' && !isValid(value)),
    } as const,
  };
};
