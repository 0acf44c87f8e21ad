/*
 * Maps screen names to components that load on demand, in one module for the older sale and one
 * for the quotation, and picks the module when the customer enters. The quotation's names repeat
 * those in the steps and result of its sale, so a rename has to be made in both places.
 */
import { screensFor } from '@/core/bundles';
import { inPilot } from '@/core/features';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/gates';

const contactList = () => import('../quote/contacts/ContactListScreen');
const payment = () => import('../quote/payment/PaymentStep');

const ITEMS_MODULE = 'PersonalItems';
const QUOTE_MODULE = 'PersonalItemsQuotation';

/** Modules open with their first screen. */
export const itemsModules = {
  [ITEMS_MODULE]: screensFor(['person', 'in Brazil', 'adult'], {
    // The entry below takes its `needs` from this screen whichever module then opens, so both
    // modules should keep the same conditions.
    PersonalItemsPlanScreen: () => import('./PersonalItemsPlanScreen'),
    PaymentOptionsScreen: payment,
    PersonalItemsContactsScreen: () => import('../quote/contacts/ContactsStep'),
    PersonalItemsPhonesScreen: contactList,
    PersonalItemsEmailsScreen: contactList,
    PersonalItemsConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    PersonalItemsHiredScreen: () => import('./PersonalItemsHiredScreen'),
    PersonalItemsDetailScreen: () => import('./PersonalItemsDetailScreen'),
    CancellationScreen: () => import('./CancellationScreen'),
  }),
  [QUOTE_MODULE]: screensFor(['person', 'in Brazil', 'adult'], {
    ItemsQuoteScreen: () => import('./quote/ItemsQuoteScreen'),
    PaymentOptionsScreen: payment,
    // Uses the shared step directly, without a `start`, because the sale is already under way
    // here.
    ItemsSummaryScreen: () => import('../quote/served/ServedStep'),
    SuccessScreen: () => import('./quote/ItemsSuccessScreen'),
  }),
};

/** Customers in the pilot see the newer version, whose screens are described by the insurer's server. */
const PersonalItemsInsurance = (props: FlowProps) =>
  useSaleEntry(inPilot('SEGURO_ITENS_PESSOAIS_BRAKKA') ? QUOTE_MODULE : ITEMS_MODULE, props);
export const itemsEntry = {
  PersonalItemsInsurance: { screen: PersonalItemsInsurance, needs: itemsModules[ITEMS_MODULE].PersonalItemsPlanScreen.needs },
};
