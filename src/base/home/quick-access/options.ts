/*
 * Lists the shortcuts that the home can offer, each with the condition for showing it and the
 * place it opens. `useFavourites` takes the first four available ones until the customer chooses,
 * so the order here decides what new customers see: a person in Brazil starts with Pix, payments,
 * transfers and cards. Chosen ids are saved with the account, so changing an id drops that option
 * from existing favourites.
 */
import { modeOf } from '@/core/accounts';
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';

/**
 * Without a `target`, the record names just the bundle; without a `targetBundle`, just the screen.
 */
const screen = (target?: string, targetBundle?: string) => ({ type: NavigationTypes.SCREEN, target, targetBundle });
/**
 * These conditions are functions because the list is built once, while the customer can change
 * afterwards.
 */
const isPerson = () => !KovUser.isPJ();
const isInBrazil = () => modeOf(KovUser.account) !== 'AAI';

/** What customers can have at hand on the home. The first are there until they choose others. */
export const quickAccessOptions: Entry[] = [
  { id: 'pix', label: 'Pix', iconName: 'fin-pix', visibleWhen: isInBrazil, target: screen('PixInitial', BUNDLES.PIX) },
  { id: 'payments', label: 'Pagar', iconName: 'barcode', visibleWhen: isPerson, target: screen('PaymentCentral') },
  { id: 'companyPayments', label: 'Pagar', iconName: 'barcode', visibleWhen: KovUser.isPJ, target: screen('PaymentPJ') },
  { id: 'transfer', label: 'Transferir', iconName: 'data-transfer', target: screen('TransferCentralScreen') },
  { id: 'cards', label: 'Cartões', iconName: 'credit-card', target: screen('CardTimeline') },
  { id: 'statement', label: 'Extrato', iconName: 'item-receive-details', target: screen(undefined, BUNDLES.EXTRATO) },
  { id: 'invest', label: 'Investir', iconName: 'business-graph-line', target: screen(undefined, BUNDLES.INVESTIMENTO) },
  { id: 'loans', label: 'Empréstimo', iconName: 'money-note-coin', target: screen(undefined, BUNDLES.CREDITO) },
  { id: 'insurance', label: 'Seguros', iconName: 'ui-fave', target: screen(undefined, BUNDLES.SEGUROS) },
];
