/*
 * Supplies what narrows the Pix statement: a list of named filters and the rules for its text
 * search. A filter holds a test for one entry, built by one of two small factories. One compares
 * the raw payment state and the nature, the other works on the wider groups that
 * `getTransactionStatus` derives from the state.
 */
import { DateUtil } from '@/core/date';
import { Money } from '@/core/text';
import type { Search } from '@/journeys/lists/useFound';
import { PIX_ESTADO_PAGAMENTOS as states } from '../shared/states';
import { PAYMENT_NATURE } from '../shared/tables';
import type { PixStatementEntry } from './operations';
import { getTransactionStatus, type StatusGroup } from './status';

export interface StatementFilter {
  title: string;
  icon: string;
  /** Without it, all entries are shown. */
  keeps?(entry: PixStatementEntry): boolean;
}

/**
 * The entry must be paid in both cases. A nature other than credit counts as outgoing, so no entry
 * passes both `paid(false)` and `paid(true)`.
 */
const paid = (isCredit: boolean) => (entry: PixStatementEntry) =>
  entry.codigoEstadoPagamento === states.PAGO.code && (entry.natureza === PAYMENT_NATURE.CREDIT) === isCredit;

/**
 * A state without a group passes none of the filters below, as none of them asks for `undefined`.
 */
const inGroups =
  (...groups: (StatusGroup | undefined)[]) =>
  (entry: PixStatementEntry) =>
    groups.includes(getTransactionStatus(entry.codigoEstadoPagamento));

export const statementFilters = (knowsContests: boolean): StatementFilter[] => [
  { title: 'Todas as movimentações', icon: 'move-to-front' },
  { title: 'Pagamentos', icon: 'banking-money-send-2', keeps: paid(false) },
  { title: 'Recebimentos', icon: 'banking-money-receive-2', keeps: paid(true) },
  { title: 'Agendados', icon: 'calendar-1', keeps: inGroups('scheduled') },
  { title: 'Não realizadas', icon: 'interface-alert-circle', keeps: inGroups('refused', 'cancelled') },
  ...(knowsContests ? [{ title: 'Pagamentos contestados', icon: 'synchronize-lock', keeps: inGroups('contested') }] : []),
  { title: 'Em processamento', icon: 'synchronize-8', keeps: inGroups('processing', 'unsigned') },
];

export const statementSearch: Search<PixStatementEntry> = {
  placeholder: 'Nome, data ou valor',
  textsOf: ({ descricao, complemento, timestamp }) => [descricao, complemento, DateUtil.format(timestamp, 'DD MMMM YYYY')],
  // Both decimal signs can be typed: a text such as 12.50 is also offered as 12,50.
  figuresOf({ valor }) {
    const amount = Money.decimal(Money.cents(valor));
    return [amount, amount.replace('.', ',')];
  },
};
