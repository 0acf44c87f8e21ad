import { AnalyticsCentral } from '@/core/analytics';
import { EventBus } from '@/core/events';
import { kit } from '@/core/ports';
import { KovLoggingUtil } from '@/core/shell';
import { FAULT_MESSAGE } from './messages';

const UNHANDLED_FAILURE = 'UNHANDLED_FAILURE';
let installed = false;

/**
 * Logs failures that nobody caught, and keeps phones from closing the application because of them. A `TypeError` is a fault in our own
 * code, for example after a press that reads a record that the bank hasn't sent. Customers are told, because otherwise the button would
 * seem dead. They aren't told of failed requests, so handle these where you make the call.
 */
export const ErrorHandler = {
  init(appKey: string) {
    if (installed) return;
    installed = true;
    hearUnhandled((failure) => {
      const { message = String(failure), code } = (failure ?? {}) as { message?: string; code?: string };
      KovLoggingUtil.logEntry(appKey, message);
      AnalyticsCentral.getInstance().leaveBreadCrumb(message, code);
      EventBus.publish(UNHANDLED_FAILURE, failure);
      if (failure instanceof TypeError) kit().KovAlert.alert(FAULT_MESSAGE, 'ERROR');
    });
  },

  /** For a bundle that shows such failures while it is open. Returns a function that removes the listener. */
  addListener: (listener: (failure: unknown) => void) => EventBus.subscribe(UNHANDLED_FAILURE, listener, listener),
};

function hearUnhandled(report: (failure: unknown) => void) {
  const { ErrorUtils, HermesInternal, addEventListener } = globalThis as any;
  if (ErrorUtils) {
    const before = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler((failure: unknown) => {
      report(failure);
      // React Native calls each failure in a timer or after a press fatal, and would close the application. In a browser it goes on.
      before?.(failure, false);
    });
    HermesInternal?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id: number, failure: unknown) => report(failure),
    });
  } else {
    addEventListener('error', ({ error, message }: ErrorEvent) => report(error ?? message));
    addEventListener('unhandledrejection', ({ reason }: PromiseRejectionEvent) => report(reason));
  }
}
