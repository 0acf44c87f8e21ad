import { KovError } from '@/core/errors';
import { NO_BILLS } from '../shared/texts';
import { checkList } from './list';
import { type Bill, type BillQuery, getBillList } from './operations';

/** Fails with the bank's warning, unless it's one of those that only mean that there are no slips. */
export async function findBills(query: BillQuery, none = [NO_BILLS]): Promise<Bill[]> {
  const { bills, warning, message = warning } = checkList(await getBillList(query));
  if (message && !(warning && none.includes(warning))) throw new KovError(message);
  return bills;
}
