import { Component, type ReactNode } from 'react';
import { KovLoggingUtil } from '@/core/shell';
import { closeOverlay, type OverlayEntry } from './stack';

interface Props {
  id: OverlayEntry['id'];
  closing: boolean;
  children: ReactNode;
}

/** Closes an overlay that fails while it is drawn: the application below goes on. */
export class OverlayNet extends Component<Props, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch({ message }: Error) {
    const { id, closing } = this.props;
    KovLoggingUtil.logEntry(`overlay ${id}`, message);
    // While it moves out, its id may be that of a newer one.
    if (!closing) closeOverlay(id);
  }

  render() {
    return this.state.failed ? null : this.props.children;
  }
}
