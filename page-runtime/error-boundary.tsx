import { Component, type ReactNode } from 'react';

interface Props {
  children?: ReactNode;
  fallback: (failure: { error: Error }) => ReactNode;
}

/** Draws its children or, once one of them has failed to render, what `fallback` gives. */
export class ErrorBoundary extends Component<Props, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError(thrown: unknown) {
    return { error: thrown instanceof Error ? thrown : new Error(String(thrown)) };
  }

  override render() {
    const { error } = this.state;
    return error ? this.props.fallback({ error }) : this.props.children;
  }
}
