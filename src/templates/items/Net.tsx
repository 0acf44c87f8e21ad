import { Component, type ReactNode } from 'react';

interface Props {
  /** What is being drawn. When it changes, drawing is tried again. */
  description: unknown;
  /** Shown instead of what can't be drawn. */
  fallback?: ReactNode;
  children: ReactNode;
}

/** If a description is faulty, only the affected part of the screen is missing. */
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
