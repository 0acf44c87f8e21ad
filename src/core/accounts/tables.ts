/*
 * Holds the fixed lists from which an account's home screen is first filled: widgets for different
 * kinds of account, and the payment, transfer and card shortcuts. The lists are shared module
 * data, so code that stores them on an account has to copy them first.
 */
import type { Central, WidgetRecord } from '@/core/records';

export const HOME_ITEMS_IDS = {
  SALDOS: 'balance',
  INFO_CARD: 'infoCard',
  CARTOES: 'card',
  LOANS: 'loans',
  METAS: 'goals',
} as const;

const names = {
  balance: 'Saldo',
  infoCard: 'Avisos',
  card: 'Cartões',
  loans: 'Empréstimos',
  goals: 'Metas',
  shopping: 'Shopping',
  benefits: 'Benefícios',
  insurance: 'Seguros',
  facilities: 'Facilidades',
};

/**
 * Positions come from the order of the arguments and start at 1: `widgets('balance', 'card')`
 * gives balance ordination 1 and card 2.
 */
const widgets = (...identifiers: (keyof typeof names)[]): WidgetRecord[] =>
  identifiers.map((identifier, index) => ({ ordination: index + 1, desc: names[identifier], identifier }));

export const WIDGETS = widgets('balance', 'card', 'loans', 'insurance', 'shopping', 'benefits', 'facilities');
/**
 * Shopping moves from fifth place to last; benefits and facilities each move up one.
 */
export const WIDGETS_NEW_ORDER_PF = widgets('balance', 'card', 'loans', 'insurance', 'benefits', 'facilities', 'shopping');
export const HS_WIDGETS = widgets('balance', 'card');
export const BT_WIDGETS = widgets('balance', 'card', 'goals');
/**
 * For accounts of type NAO_CORRENTISTA, hence no balance widget.
 */
export const NC_WIDGETS = widgets('card', 'loans', 'insurance', 'shopping');
/** Most default lists don't contain these. The home adds them once, after `setForceWidgetAppear`. */
export const OPTIONAL_WIDGETS = widgets('infoCard', 'goals');

export const CENTRALS: Central[] = [
  {
    ordination: 1,
    desc: 'Pagamentos',
    identifier: 'PAGAMENTO',
    image: { type: 'icon', path: 'barcode-2' },
    link: { type: 'react', path: 'PaymentCentral' },
  },
  {
    ordination: 2,
    desc: 'Transferências',
    identifier: 'TRANSFERENCIA',
    image: { type: 'icon', path: 'Transfer' },
    link: { type: 'react', path: 'TransferCentralScreen' },
  },
  {
    ordination: 3,
    desc: 'Cartões',
    identifier: 'CARTOES',
    image: { type: 'icon', path: 'credit-card' },
    link: { type: 'react', path: 'CardTimeline' },
  },
];
