import { Note } from '@/journeys/pages/Note';
import { bankDay } from '@/journeys/source/bankDay';
import { isAfter } from '../model';
import { translate } from '../model/texts';

/** However an overdue invoice is paid, the next one charges the days until then. `due` is "DD/MM/YYYY". */
export const LateNote = ({ due }: { due: string }) =>
  isAfter(bankDay(), due) && <Note>{translate('invoices.invoiceDetails.payment.accountDebit.dateBottomSheetDescription')}</Note>;
