import { Component, type ReactNode } from 'react';
import { KovLoggingUtil } from '@/core/shell';
import { WidgetFailure } from './WidgetFailure';

/** Catches a widget that fails while it is drawn, so that the rest of the home goes on. */
export class WidgetNet extends Component<{ children: ReactNode }, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch({ message }: Error) {
    KovLoggingUtil.logEntry('widget', message);
  }

  render() {
    if (this.state.failed) return <WidgetFailure onRetry={() => this.setState({ failed: false })} />;
    return this.props.children;
  }
}
