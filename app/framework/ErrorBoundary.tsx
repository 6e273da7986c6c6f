/*
 * Catches an error thrown while its children render, reports it through `captureError`, and keeps
 * the resulting exception in state to choose between fallback and children. Nothing here sets the
 * state back to null, so the children return only when the boundary is mounted anew.
 */
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { captureError } from './app';
import type { Exception } from './exceptions';

interface ErrorBoundaryProps {
  /** What to show in place of children that failed while rendering; nothing by default. */
  readonly render?: (exception: Exception) => ReactNode;
  readonly children?: ReactNode;
}

interface ErrorBoundaryState {
  readonly exception: Exception | null;
}

export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  static displayName = 'ErrorBoundary';

  override state: ErrorBoundaryState = { exception: null };

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    // The component stack may be absent, in which case the key is left out altogether.
    const extras = componentStack ? { extraStacktrace: componentStack } : {};
    this.setState({ exception: captureError(error, '@@framework/error-boundary', extras) });
  }

  override render(): ReactNode {
    const { render, children } = this.props;
    const { exception } = this.state;
    return exception ? render?.(exception) : children;
  }
}
