import { PageNotice } from './PageNotice';

export interface LoadErrorProps {
  onRetry: () => void;
}

/** Shown in place of a part of the page that could not be loaded. */
export const LoadError = ({ onRetry }: LoadErrorProps) => (
  <PageNotice
    title="Connection error"
    description="Check your internet connection and try again."
    buttonText="TRY AGAIN"
    innerTestID="try_again_button"
    onPress={onRetry}
  />
);
