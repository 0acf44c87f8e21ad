import { Component, type ReactNode } from 'react';
import { FAULT_MESSAGE } from '@/core/errors';
import { kit } from '@/core/ports';
import { KovLoggingUtil } from '@/core/shell';
import { closeOverlay, type OverlayEntry } from './stack';

interface Props {
  id: OverlayEntry['id'];
  closing: boolean;
  children: ReactNode;
}

/** If an overlay throws while it is drawn, only the overlay closes, and the customer is told. The application goes on. */
export class OverlayNet extends Component<Props, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  componentDidCatch({ message }: Error) {
    const { id, closing } = this.props;
    KovLoggingUtil.logEntry(`overlay ${id}`, message);
    // If it is already closing, a newer overlay may be using its id.
    if (closing) return;
    closeOverlay(id);
    kit().KovAlert.alert(FAULT_MESSAGE, 'ERROR', 'Esta janela fechou');
  }

  render() {
    return this.state.failed ? null : this.props.children;
  }
}
