import type { AccountRecord, ClientRecord } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';

/** What the home receives of the login and of everybody who returns to it. */
export interface HomeParams {
  currentClient?: ClientRecord;
  currentClientAccount?: AccountRecord;
  /** A shortcut is to open at once: what the home shows can wait. */
  openHomeInLazyMode?: boolean;
  /** False: the customer has logged in for something else than what waits in the shell. */
  shouldExecutePendingOperation?: boolean;
}

/** What the screen of a tab receives. */
export interface TabScreenProps {
  /** Of the stack on which the home lies. */
  navigation: Navigation;
  route: { params?: HomeParams };
  /** For the screen's own header. */
  screenTitle: string;
  /** For the header too: puts the screen reader on its title, unless another tab is in front. */
  accessibilityFocusCallback(title: string, header: unknown): void;
  /** Grows each time that the customer comes to type into the tab's search bar. */
  searchRequests: number;
}
