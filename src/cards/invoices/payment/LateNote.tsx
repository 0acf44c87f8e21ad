import { Note } from '@/journeys/pages/Note';
import { bankDay } from '@/journeys/source/bankDay';
import { isLate } from '../model';
import { translate } from '../model/texts';

/** However an overdue invoice is paid, the next one charges the days until then. `due` is "DD/MM/YYYY". */
export const LateNote = ({ due }: { due: string }) =>
  isLate(bankDay(), due) && <Note>{translate('invoices.invoiceDetails.payment.accountDebit.dateBottomSheetDescription')}</Note>;
