import { Component, type ReactNode } from 'react';
import { KovLoggingUtil } from '@/core/shell';
import { WidgetFailure } from './WidgetFailure';

/** If a widget throws while it is drawn, only this widget fails. */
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
