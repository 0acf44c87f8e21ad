import { type ComponentType, useState } from 'react';
import { inPilot } from '@/core/features';
import type { Navigation } from '@/core/navigation';
import { shellHas } from '@/core/shell';
import { Button } from '@/design-system/components/press/Button';
import { TabPage } from '@/journeys/pages/TabPage';
import type { PixDraft } from '../payment/draft';
import { ContactPicker } from '../payment/payee/contacts/ContactPicker';
import type { PayeeParams } from '../payment/payee/goOn';
import { KeyEntry } from '../payment/payee/KeyEntry';
import { RecentPayees } from '../payment/payee/known/RecentPayees';
import { AccountTab } from './AccountTab';
import { FavouritesTab } from './FavouritesTab';
import { SafeModeWarning } from './SafeModeWarning';

/** Any number or e-mail of a contact may be a Pix key. */
function ContactsTab({ isOpen, navigation, params }: TabProps) {
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  if (!wasOpened) return null; // otherwise an iPhone would ask for the contacts while the customer uses another tab
  return (
    <ContactPicker name={params.name} onSelect={(contact) => navigation.navigate('PixPhoneSelection', { ...params, contact })} />
  );
}

const KeyTab = (props: TabProps) => (
  <TabPage footer={<Button label="AVANÇAR" onPressFormBehavior="submit" />}>
    <KeyEntry
      safeMode={props.safeMode}
      onlyKeys={props.params.onPaymentAlternativeMethod !== undefined}
      onPayment={props.onPayment}
      onPixKeySelected={props.onPixKeySelected}
    />
    {props.safeMode ? <SafeModeWarning /> : <RecentPayees {...props} />}
  </TabPage>
);

/** Properties of every tab. */
export interface TabProps {
  /** False while the tab is only drawn because the customer might swipe to it. */
  isOpen: boolean;
  navigation: Navigation;
  /** Passed on to the screens that the tab opens. */
  params: PayeeParams;
  safeMode?: boolean;
  /** Called with a payment to the recipient who was found. */
  onPayment(draft: PixDraft): void;
  /** If it is set, a typed key is returned here without looking it up. */
  onPixKeySelected?(key: string): void;
  /** Opens the first tab, if the customer has to enter another key. */
  goToKey(): void;
}

interface Tab {
  key: string;
  title: string;
  Content: ComponentType<TabProps>;
  /** Without it, the tab is always shown. */
  applies?(mode: { safeMode?: boolean }): boolean;
}

/** In the order of the tabs. */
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
