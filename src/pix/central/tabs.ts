import type { ComponentType } from 'react';
import type { Navigation } from '@/core/navigation';
import { shellHas } from '@/core/shell';
import type { PixDraft } from '../payment/draft';
import type { PayeeParams } from '../payment/payee/goOn';
import { inPilot } from '../shared/pilots';
import { AccountTab } from './AccountTab';
import { ContactsTab } from './ContactsTab';
import { FavouritesTab } from './FavouritesTab';
import { KeyTab } from './KeyTab';

/** What every way of naming a payee gets. */
export interface TabProps {
  navigation: Navigation;
  /** For the screens that the tab opens. */
  params: PayeeParams;
  safeMode?: boolean;
  /** Gets the payment to the payee who was found. */
  onPayment(draft: PixDraft): void;
  /** Takes a typed key in place of the look-up. */
  onPixKeySelected?(key: string): void;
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
const all: Tab[] = [
  { key: 'key', title: 'Chave Pix', Content: KeyTab },
  { key: 'account', title: 'Conta', Content: AccountTab },
  {
    key: 'favourites',
    title: 'Favoritos',
    Content: FavouritesTab,
    applies: ({ safeMode }) => !safeMode && inPilot('PIX_FAVORITOS'),
  },
  {
    key: 'contacts',
    title: 'Contatos',
    Content: ContactsTab,
    applies: ({ safeMode }) => !safeMode && shellHas('KovRNContacts', 'getAll'),
  },
];

export const createTabs = (mode: { safeMode?: boolean }) => all.filter(({ applies }) => applies?.(mode) !== false);
