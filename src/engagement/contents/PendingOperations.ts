import { runningBundles } from '@/core/bundles';
import { readRecord } from '@/core/publisher';
import { type EngagementSession, EXTRACTOR_PARAMS, SENT } from '../session';

/** The screens that a message or a link has opened. While the customer is on one of them, nothing may interrupt. */
export class PendingOperations {
  private pendingOperations: Record<string, { operation?: string }> = {};
  /** Set when a screen couldn't be recorded. From then on the service's own list of screens is used instead. */
  private pendingOperationsError = false;

  constructor(private readonly session: EngagementSession) {
    session.onConnection((connected) => connected && this.sendPendingOperationList());
  }

  receive(screen: string | undefined, operation?: string): void {
    if (screen) this.pendingOperations[screen] = { operation };
    else this.pendingOperationsError = true;
    this.sendPendingOperationList();
  }

  /** Called when the customer is back at the home. */
  clear(): void {
    this.pendingOperations = {};
  }

  screensBlocked(): string[] {
    const open = openScreens();
    return Object.keys(this.getPendingOperations()).filter((screen) => open.includes(screen));
  }

  private getPendingOperations(): object {
    if (!this.pendingOperationsError) return this.pendingOperations;
    return readRecord(this.session.parameter(EXTRACTOR_PARAMS.INTERACTIONS_BLOCKED_SCREENS_ON_ERROR)) ?? {};
  }

  private sendPendingOperationList() {
    const keys = Object.keys(this.pendingOperations);
    if (keys.length === 0) return;
    const fields = [
      { name: 'operations', value: JSON.stringify(keys) },
      { name: 'operationsTimestamp', value: String(Date.now()) },
    ];
    void this.session.pullTo(SENT.pendingOperations, JSON.stringify(fields));
  }
}

const openScreens = () =>
  runningBundles().flatMap(({ screen, navigation, modules }) => [
    screen,
    ...[navigation, ...modules.map((module) => module.navigation)].flatMap(
      (stack) => stack?.getState()?.routes.map(({ name }) => name) ?? [],
    ),
  ]);
