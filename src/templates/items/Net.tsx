import { Component, type ReactNode } from 'react';

interface Props {
  /** What is drawn is described by this. Another description gets another try. */
  description: unknown;
  /** Stands in the place of what can't be drawn. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** Keeps a malformed description from taking more off the screen than itself. */
export class Net extends Component<Props, { hasFailed: boolean; description?: unknown }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  static getDerivedStateFromProps({ description }: Props, state: { description?: unknown }) {
    return description === state.description ? null : { hasFailed: false, description };
  }

  render() {
    return this.state.hasFailed ? this.props.fallback : this.props.children;
  }
}
