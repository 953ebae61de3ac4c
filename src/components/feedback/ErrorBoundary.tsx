import { Component, type ReactNode } from 'react';

import { reportError } from '@/platform/crashReporter';

type ErrorBoundaryProps = {
  /** The name of this place for the error report. */
  place: string;
  children: ReactNode;
  fallback: (retry: () => void, error: unknown) => ReactNode;
};

export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean; error?: unknown }> {
  state = { failed: false, error: undefined };

  static getDerivedStateFromError = (error: unknown) => ({ failed: true, error });

  componentDidCatch(error: unknown) {
    reportError(this.props.place, error);
  }

  render() {
    const { failed, error } = this.state;
    return failed ? this.props.fallback(() => this.setState({ failed: false }), error) : this.props.children;
  }
}
