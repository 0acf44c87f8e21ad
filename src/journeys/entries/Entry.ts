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

/** An entry that is drawn as a card with a picture: a product, a shop, a banner. Without a target it only tells something. */
export interface CardEntry extends Omit<Entry, 'target'> {
  target?: Entry['target'];
  /** The picture's address. */
  image?: string;
  /** In cents. */
  price?: number;
  /** Before a discount, in cents. */
  fullPrice?: number;
  /** How much of the price comes back, in per cent. */
  cashback?: number;
  /** In place of the card's own texts. */
  spoken?: { label: string; hint?: string };
}
