import { HOME_ITEMS_IDS } from '@/core/accounts';
import { canOpen } from '@/journeys/entries';
import { defineWidget } from '@/journeys/widget';
import { credit, LoanWidget } from './LoanWidget';
import { type Loans, loadLoans } from './loans';

export const loanWidget = defineWidget<Loans>({
  id: HOME_ITEMS_IDS.LOANS,
  title: 'Empréstimos',
  load: loadLoans,
  // Without loans there would only be an invitation, which makes no sense if the credit bundle isn't on the phone.
  isEmpty: ({ loans, limit }) => !loans.length && !limit && !canOpen(credit),
  view: LoanWidget,
  isRow: true,
});
