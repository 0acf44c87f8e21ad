import { Component, type ReactNode } from 'react';
import { bankChanged } from '@/core/query';
import { KovLoggingUtil } from '@/core/shell';

interface Props {
  /** The result of `useAnswer`. If its data change, drawing is tried again. */
  query: { data: unknown; refetch(): unknown };
  /** Drawn instead of what has failed. `onRetry` loads the answer again. */
  failure(error: Error, onRetry: () => void): ReactNode;
  children(): ReactNode;
}

/** If an answer can't be drawn, only its part of the screen fails. The customer can load it again. */
export class AnswerNet extends Component<Props, { error?: Error; answer?: unknown }> {
  state: { error?: Error; answer?: unknown } = {};

  static getDerivedStateFromError = (error: Error) => ({ error });

  static getDerivedStateFromProps({ query }: Props, { answer }: { answer?: unknown }) {
    return query.data === answer ? null : { error: undefined, answer: query.data };
  }

  componentDidCatch({ message }: Error) {
    KovLoggingUtil.logEntry('answer', message);
  }

  tryAgain = async () => {
    bankChanged(); // for the answers that its content has asked for itself
    await this.props.query.refetch();
    this.setState({ error: undefined });
  };

  render() {
    const { error } = this.state;
    const { failure, children } = this.props;
    return error ? failure(error, this.tryAgain) : <Drawn>{children}</Drawn>;
  }
}

/** A component of its own, because a net doesn't catch what it throws itself. */
const Drawn = ({ children }: { children(): ReactNode }) => children();
