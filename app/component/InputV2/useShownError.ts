import { useState } from 'react';

/**
 * The error that a field shows: none until the first blur, and from then on the validator's result.
 * An error set by the parent stays until that result next changes.
 */
export function useShownError(validatorError: string) {
  const [wasLeft, setWasLeft] = useState(false);
  const [errorText, setErrorText] = useState('');
  const followed = wasLeft ? validatorError : null;
  const [lastFollowed, setLastFollowed] = useState(followed);

  if (followed !== lastFollowed) {
    setLastFollowed(followed);
    setErrorText(followed ?? '');
  }

  return {
    errorText,
    wasLeft,
    leave: () => setWasLeft(true),
    error: setErrorText,
    init: () => {
      setWasLeft(false);
      setLastFollowed(null);
      setErrorText('');
    },
  };
}
