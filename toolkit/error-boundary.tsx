import { Component, type ReactNode } from 'react';

interface Props {
  children?: ReactNode;
  /** `reset` draws the children anew. */
  fallback: (failure: { error: Error; reset: () => void }) => ReactNode;
}

/** Draws its children or, once one of them has failed to render, what `fallback` gives. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError(thrown: unknown) {
    return { error: thrown instanceof Error ? thrown : new Error(String(thrown)) };
  }

  readonly reset = () => this.setState({ error: undefined });

  override render() {
    const { error } = this.state;
    return error ? this.props.fallback({ error, reset: this.reset }) : this.props.children;
  }
}
