import { useState } from 'react';

/**
 * The error that a field shows. Until the user first leaves the field there is none; from then on it follows the
 * validator. An error that the owner sets stands until the followed one next changes.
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
