import type { AccountRecord, ClientRecord } from '@/core/accounts';
import type { ScreenProps } from '@/core/navigation';

/** Parameters of the home. */
export interface HomeParams {
  currentClient?: ClientRecord;
  currentClientAccount?: AccountRecord;
  /** Set it if another screen opens right after the login, so that the home can load later. */
  openHomeInLazyMode?: boolean;
  /** False if an operation that is waiting in the shell must not start now, because the customer logged in for something else. */
  shouldExecutePendingOperation?: boolean;
}

/** What the screen of a tab receives. */
export interface TabScreenProps extends ScreenProps<HomeParams> {
  /** Title for the screen's header. */
  screenTitle: string;
  /** Whether customers see this tab. Only the home also runs while they don't. */
  isInFront: boolean;
  /** Increases whenever the customer wants to type into the tab's search field. */
  searchRequests: number;
}
