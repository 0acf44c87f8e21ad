import { Component, type ReactNode } from 'react';
import { KovLoggingUtil } from '@/core/shell';

interface Props {
  /** What is being drawn. If it changes, drawing is tried again. */
  answer: unknown;
  failure(error: Error, drawAgain: () => void): ReactNode;
  children: ReactNode;
}

/** If an answer can't be drawn, only its part of the screen fails. The customer can load it again. */
export class AnswerNet extends Component<Props, { error?: Error; answer?: unknown }> {
  state: { error?: Error; answer?: unknown } = {};

  static getDerivedStateFromError = (error: Error) => ({ error });

  static getDerivedStateFromProps({ answer }: Props, state: { answer?: unknown }) {
    return answer === state.answer ? null : { error: undefined, answer };
  }

  componentDidCatch({ message }: Error) {
    KovLoggingUtil.logEntry('answer', message);
  }

  render() {
    const { error } = this.state;
    return error ? this.props.failure(error, () => this.setState({ error: undefined })) : this.props.children;
  }
}
