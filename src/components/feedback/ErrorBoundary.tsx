import { Component, type ReactNode } from 'react';

import { reportError } from '@/platform/crashReporter';

type ErrorBoundaryProps = {
  /** Where it stands, for the report. */
  place: string;
  children: ReactNode;
  fallback: (retry: () => void) => ReactNode;
};

export class ErrorBoundary extends Component<ErrorBoundaryProps, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch(error: unknown) {
    reportError(this.props.place, error);
  }

  render() {
    return this.state.failed ? this.props.fallback(() => this.setState({ failed: false })) : this.props.children;
  }
}
