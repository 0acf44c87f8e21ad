import { HOME_ITEMS_IDS } from '@/core/accounts';
import { defineWidget } from '@/journeys/widget';
import { LoanWidget } from './LoanWidget';
import { findLoans, type Loans } from './operations';

export const loanWidget = defineWidget<Loans>({
  id: HOME_ITEMS_IDS.LOANS,
  title: 'Empréstimos',
  load: () => findLoans(),
  view: LoanWidget,
  isRow: true,
});
