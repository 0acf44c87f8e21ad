import type { ComponentType } from 'react';
import type { Navigation } from '@/core/navigation';
import type { PixDraft } from '../payment/draft';
import { KeyTab } from './KeyTab';

/** What every way of naming a payee gets. */
export interface TabProps {
  navigation: Navigation;
  safeMode?: boolean;
  /** Gets the payment to the payee who was found. */
  onPayment(draft: PixDraft): void;
  /** Leads to the first tab, for who has to give another key. */
  goToKey(): void;
}

interface Tab {
  key: string;
  title: string;
  Content: ComponentType<TabProps>;
  /** Absent: for everybody. */
  applies?(mode: { safeMode?: boolean }): boolean;
}

/** The ways of naming a payee, in their order. */
const all: Tab[] = [{ key: 'key', title: 'Chave Pix', Content: KeyTab }];

export const createTabs = (mode: { safeMode?: boolean }) => all.filter(({ applies }) => applies?.(mode) !== false);
