import { PageNotice } from './PageNotice';

export interface LoadErrorProps {
  onRetry: () => void;
}

/** Shown in place of a part of the page that could not be loaded. */
export const LoadError = ({ onRetry }: LoadErrorProps) => (
  <PageNotice
    title="Something went wrong"
    description="We couldn’t load this. Please try again."
    buttonText="TRY AGAIN"
    innerTestID="try_again_button"
    onPress={onRetry}
  />
);
