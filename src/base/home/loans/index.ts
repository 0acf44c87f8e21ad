import { HOME_ITEMS_IDS } from '@/core/accounts';
import { canOpen } from '@/journeys/entries';
import { defineWidget } from '@/journeys/widget';
import { credit, LoanWidget } from './LoanWidget';
import { findLoans, type Loans } from './operations';

export const loanWidget = defineWidget<Loans>({
  id: HOME_ITEMS_IDS.LOANS,
  title: 'Empréstimos',
  load: () => findLoans(),
  // An invitation alone is nothing where there is no way to follow it.
  isEmpty: ({ operacoes, limites }) => !operacoes?.listaOperacao?.length && !limites?.valorLimiteDisponivel && !canOpen(credit),
  view: LoanWidget,
  isRow: true,
});
