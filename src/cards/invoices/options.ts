/*
 * Declares the menu options that concern a card's invoices. Options for paying or splitting first
 * look up the payable invoice and then hand it to the payment code, while the others open a screen
 * or run a single action. The payment code is imported on demand.
 */
import { type CardOption, defineCardOption } from '../options';
import { type Card, hasCredit } from '../store';
import type { Payable } from './payment/draft';

/**
 * Both steps of a payable option call this, and repeated imports give the same module, so the
 * second call costs next to nothing.
 */
const ways = () => import('./payment/ways');

/** An option for the invoice to pay next. */
const onPayable = (
  option: Pick<CardOption, 'id' | 'label' | 'iconName' | 'flag' | 'place'>,
  way: 'openPaymentBillOptions' | 'openInstallment',
) =>
  defineCardOption<Payable | undefined>({
    ...option,
    // What this finds reaches the target as `loaded`; undefined means that there is no invoice to
    // pay.
    loadFirst: async (card: Card) => (await ways()).findPayable(card),
    // Without an invoice the customer gets a message instead of a payment screen with nothing to
    // show.
    async target({ loaded, navigation }) {
      const all = await ways();
      if (loaded) await all[way](loaded, navigation);
      else all.tellNothingToPay();
    },
  });

/** Options that are also in the menu of the newer invoice screen. */
export const overviews = [
  defineCardOption({
    id: 'HISTORICO_FATURAS',
    label: 'Histórico de faturas',
    iconName: 'file-document',
    place: 'invoice',
    visibleWhen: hasCredit,
    target: 'InvoiceHistory',
  }),
  defineCardOption({
    id: 'RESUMO_GASTOS',
    label: 'Resumo de gastos',
    description: 'De todos os seus cartões',
    iconName: 'banking-spendings',
    place: 'invoice',
    visibleWhen: hasCredit,
    target: ({ navigation }) => navigation.navigate('SpendingSummary'),
  }),
];

/**
 * Copying the code doesn't go through onPayable, because copyTypedLine asks the bank itself and
 * handles the case without an invoice. It shares its flag with paying, so both depend on the same
 * indicator.
 */
export const invoiceOptions = [
  onPayable(
    { id: 'PAGAR_FATURA', label: 'Pagar fatura', iconName: 'barcode', flag: 'indicadorPagarFatura', place: 'invoice' },
    'openPaymentBillOptions',
  ),
  onPayable(
    {
      id: 'PARCELAR_FATURA',
      label: 'Parcelar fatura',
      iconName: 'calendar-dollar',
      flag: 'indicadorParcelamentoFatura',
      place: 'invoice',
    },
    'openInstallment',
  ),
  defineCardOption({
    id: 'COPIAR_CODIGO',
    label: 'Copiar código da fatura',
    iconName: 'ui-copy',
    place: 'more',
    flag: 'indicadorPagarFatura',
    target: async ({ card }) => (await import('./payment/copyTypedLine')).copyTypedLine(card),
  }),
  defineCardOption({
    id: 'FATURA_POR_EMAIL',
    label: 'Fatura por e-mail',
    iconName: 'ui-mail',
    place: 'invoice',
    flag: 'indicadorReceberFaturaPorEmail',
    gate: true,
    target: 'InvoiceDelivery',
  }),
  ...overviews,
  defineCardOption({
    id: 'ENCARGOS',
    label: 'Encargos do cartão',
    description: 'Juros e custo efetivo total',
    iconName: 'percent-box',
    place: 'invoice',
    visibleWhen: hasCredit,
    target: 'ChargesInformation',
  }),
];
