import { PageNotice } from './PageNotice';

export interface LoadErrorProps {
  onRetry: () => void;
}

/** Stands where a part of the page would, when it could not be loaded. */
export const LoadError = ({ onRetry }: LoadErrorProps) => (
  <PageNotice
    title="Connection error"
    description="Check your internet connection and try again."
    buttonText="TRY AGAIN"
    innerTestID="try_again_button"
    onPress={onRetry}
  />
);
