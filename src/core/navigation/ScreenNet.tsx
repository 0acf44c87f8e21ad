import { Component, type ReactNode } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { CodeMissing } from '@/core/bundles';
import { kit } from '@/core/ports';
import { bankChanged } from '@/core/query';
import { KovLoggingUtil } from '@/core/shell';

interface Props {
  screen: string;
  /** Absent if there is no screen to go back to. */
  onBack?: () => void;
  children: ReactNode;
}

/** If a screen's code can't be loaded or throws while drawing, only this screen fails. The rest of the application goes on. */
export class ScreenNet extends Component<Props, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch(error: Error) {
    KovLoggingUtil.logEntry(this.props.screen, error.message);
    AnalyticsCentral.getInstance().leaveBreadCrumb(`${this.props.screen}: ${error.message}`);
    if (error instanceof CodeMissing) void error.arrival.then(() => this.setState({ failed: false }));
  }

  tryAgain = () => {
    bankChanged(); // so that the screen asks for its answers again, one of which may be the cause
    this.setState({ failed: false });
  };

  render() {
    const { children, onBack } = this.props;
    if (!this.state.failed) return children;
    const { ScreenFailure } = kit();
    return <ScreenFailure onTryAgain={this.tryAgain} onBack={onBack} />;
  }
}
