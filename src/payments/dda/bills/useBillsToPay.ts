import { useEffect } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { customerText } from '@/core/errors';
import { prefetchAnswer, useAnswer } from '@/core/query';
import { inOnePage } from '@/journeys/lists/records';
import { wayOut } from '@/journeys/task/wayOut';
import { DdaConstants } from '../shared/constants';
import { showErrorSheet } from '../shared/errorSheet';
import { DdaTexts } from '../shared/texts';
import { billsToPay, type CheckedList, checkList, keyOfBill, type PeriodChoice } from './list';
import { getBillList } from './operations';

const FAILED: CheckedList = { bills: [], message: 'Não foi retornado nenhum boleto nesse período' };

const loadBills = async (choice: PeriodChoice) => checkList(await getBillList(billsToPay(choice)));

export const askForBills = (choice: PeriodChoice) => prefetchAnswer(loadBills, choice);

/** The bills of a period. If there are none for a reason that we don't know, the bank's message is shown in a sheet. */
export function useBillsToPay(choice: PeriodChoice) {
  const query = useAnswer(loadBills, choice);
  const { data, error, isFetching } = query;
  // The list itself leads to a new login.
  const failure = !data && !isFetching && error && !wayOut(error) && error;
  const unknownWarning = !isFetching && !error && !data?.message && data?.warning;
  const trouble = failure ? customerText(failure) : unknownWarning;

  useEffect(() => {
    if (!trouble) return;
    const leave = { label: 'Fechar agenda', onPress: () => KovBundleNavigation.closeBundle() };
    showErrorSheet(DdaConstants.BOTTOM_SHEET_INITIAL_SCREEN_ID, DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE, trouble, leave);
  }, [trouble]);

  const checked = failure ? FAILED : data;
  return { checked, list: inOnePage({ ...query, error: failure ? null : error }, checked?.bills, keyOfBill) };
}
