import { type ReactNode, useEffect, useState } from 'react';
import { Screen } from '@/component';
import { LoadError } from '@/component/LoadError/LoadError';
import { ErrorBoundary } from '@/framework';
import { Navigation } from '@/service/Navigation';

interface RetryBoundaryProps {
  /** Renders what stands in place of children that failed. */
  render: (tryAgain: () => void) => ReactNode;
  children: ReactNode;
}

function RetryBoundary({ render, children }: RetryBoundaryProps) {
  const [attempt, setAttempt] = useState(0);
  return (
    <ErrorBoundary key={attempt} render={() => render(() => setAttempt(attempt + 1))}>
      {children}
    </ErrorBoundary>
  );
}

/** Some pages are never returned to, and the first one has none below. */
function leaveFailedPage(): void {
  const { length } = Navigation.routes;
  Navigation.goBack();
  if (Navigation.routes.length === length) Navigation.switchToHomepage();
}

/** A page that fails while rendering says so, and can be tried again or left. The others stay as they are. */
export const PageBoundary = ({ children }: { children: ReactNode }) => (
  <RetryBoundary
    render={(tryAgain) => (
      <Screen pageTestID="FAILED_PAGE" leftIconConfig={{ onPress: leaveFailedPage }}>
        <LoadError onRetry={tryAgain} />
      </Screen>
    )}
  >
    {children}
  </RetryBoundary>
);

function AtOnce({ run }: { run: () => void }) {
  // oxlint-disable-next-line react-hooks/exhaustive-deps -- a failure is handled once
  useEffect(run, []);
  return null;
}

/** Shows nothing in place of a hop-up that fails while rendering; `onFail` closes it. */
export const HopUpBoundary = ({ onFail, children }: { onFail: () => void; children: ReactNode }) => (
  <ErrorBoundary render={() => <AtOnce run={onFail} />}>{children}</ErrorBoundary>
);

/** Mounts a layer anew when it fails while rendering. It is empty then, until something is shown on it again. */
export const LayerBoundary = ({ children }: { children: ReactNode }) => (
  <RetryBoundary render={(tryAgain) => <AtOnce run={tryAgain} />}>{children}</RetryBoundary>
);
