import type { AnalyticsEvent } from '@/core/analytics';
import type { Navigation, NavigationRecord } from '@/core/navigation';

/** One thing that a menu, a list of settings or a row of shortcuts offers. */
export interface Entry {
  id: string;
  label: string;
  description?: string;
  iconName?: string;
  /** Absent: for every customer. */
  visibleWhen?(): boolean;
  /** What a press opens; a function for what isn't a place, such as a question. */
  target: NavigationRecord | ((navigation: Navigation) => void);
  /** Where such a function mostly leads, so that the screen can come before the press. */
  leadsTo?: NavigationRecord;
  /** Something to notice: a count, a state. */
  badge?: string | number;
  /** Reports the press; a function where one event is not all of it. */
  event?: AnalyticsEvent | (() => void);
}
