import { useRef, useState } from 'react';
import { CommonStyles } from '@/shared/CommonStyles';

const { Subdued, Subtle } = CommonStyles.Surface;

/** How the list and what lies over it look at the offset that the customer has reached. */
export function useScrollLook(isWaitList: boolean) {
  const [bounce, setBounce] = useState(true);
  const [showHighLight, setShowHighLight] = useState(false);
  const [statusBarColor, setStatusBarColor] = useState<string>(Subdued);
  const lastOffset = useRef(0);

  const followScroll = (offset: number) => {
    const isPastHeader = offset > CommonStyles.headerHeight;
    setShowHighLight(isPastHeader);
    if (!isPastHeader || offset < lastOffset.current) {
      setStatusBarColor(Subdued);
    } else if (offset > lastOffset.current) {
      setStatusBarColor(Subtle);
    }
    lastOffset.current = offset;
    // Pulling refreshes at the top; the end of the list stays put.
    setBounce(offset <= 0 || isWaitList);
  };
  return { bounce, showHighLight, statusBarColor, followScroll };
}
