import type { AnalyticsEvent } from '@/core/analytics';
import type { Navigation, NavigationRecord } from '@/core/navigation';
import type { Cents } from '@/core/text';

/** One entry of a menu, a list of settings or a row of shortcuts. */
export interface Entry {
  id: string;
  label: string;
  description?: string;
  iconName?: string;
  /** Without it, every customer sees the entry. */
  visibleWhen?(): boolean;
  /** What a press opens, or a function for anything else, such as a question. */
  target: NavigationRecord | ((navigation: Navigation) => void);
  /** For functions: the screen that they usually open. Its code is loaded early, and the entry is hidden if it can't be used. */
  leadsTo?: NavigationRecord;
  /** A number or a state that needs attention. */
  badge?: string | number;
  /** Tiles of what the customer already has get a tick. */
  isOwned?: boolean;
  /** The analytics event for a press, or a function if there is more to report. */
  event?: AnalyticsEvent | (() => void);
}

/**
 * An entry that is drawn as a card with a picture, such as a product, a shop or a banner. Without a target it can't be pressed.
 */
export interface CardEntry extends Omit<Entry, 'target'> {
  target?: Entry['target'];
  /** The picture's address. */
  image?: string;
  /** In cents. */
  price?: Cents;
  /** Before a discount, in cents. */
  fullPrice?: Cents;
  /** The percentage of the price that the customer gets back. */
  cashback?: number;
  /** Draws the badge in a strong colour. */
  hasStrongBadge?: boolean;
  /** Replaces the card's texts for screen readers. */
  spoken?: { label: string; hint?: string };
}
