import { Component, type ReactNode } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { kit } from '@/core/ports';
import { bankChanged } from '@/core/query';
import { KovLoggingUtil } from '@/core/shell';

interface Props {
  screen: string;
  /** Absent if there is no screen to go back to. */
  onBack?: () => void;
  children: ReactNode;
}

/** In a browser, a screen's code may be missing. Then `subject` may say what helps, and `arrival` resolves once it's there. */
type Failure = Error & { subject?: string; arrival?: Promise<void> };

/** If a screen's code can't be loaded or throws while drawing, only this screen fails. The rest of the application goes on. */
export class ScreenNet extends Component<Props, { failed: boolean; advice?: string }> {
  state = { failed: false, advice: undefined };

  static getDerivedStateFromError = ({ subject }: Failure) => ({ failed: true, advice: subject });

  componentDidCatch({ message, arrival }: Failure) {
    KovLoggingUtil.logEntry(this.props.screen, message);
    AnalyticsCentral.getInstance().leaveBreadCrumb(`${this.props.screen}: ${message}`);
    void arrival?.then(() => this.setState({ failed: false }));
  }

  tryAgain = () => {
    bankChanged(); // so that the screen asks for its answers again, one of which may be the cause
    this.setState({ failed: false });
  };

  render() {
    const { children, onBack } = this.props;
    if (!this.state.failed) return children;
    const { ScreenFailure } = kit();
    return <ScreenFailure advice={this.state.advice} onTryAgain={this.tryAgain} onBack={onBack} />;
  }
}
