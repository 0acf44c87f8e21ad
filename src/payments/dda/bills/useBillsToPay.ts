import { useEffect } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { customerText } from '@/core/errors';
import { prefetchAnswer, useAnswer } from '@/core/query';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { useFailureSheet } from '@/journeys/asking/useFailureSheet';
import { inOnePage } from '@/journeys/lists/records';
import { wayOut } from '@/journeys/task/wayOut';
import { DdaConstants } from '../shared/constants';
import { errorNews } from '../shared/errorSheet';
import { DdaTexts } from '../shared/texts';
import { billsToPay, type CheckedList, checkList, keyOfBill, type PeriodChoice } from './list';
import { getBillList } from './operations';

const FAILED: CheckedList = { bills: [], message: 'Não foi retornado nenhum boleto nesse período' };

const loadBills = async (choice: PeriodChoice) => checkList(await getBillList(billsToPay(choice)));

export const askForBills = (choice: PeriodChoice) => prefetchAnswer(loadBills, choice);

const newsOf = (trouble: string) =>
  errorNews(DdaConstants.BOTTOM_SHEET_INITIAL_SCREEN_ID, DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE, trouble, {
    label: 'Fechar agenda',
    onPress: () => KovBundleNavigation.closeBundle(),
  });

/** The bills of a period. If there are none for a reason that we don't know, the bank's message is shown in a sheet. */
export function useBillsToPay(choice: PeriodChoice) {
  const query = useAnswer(loadBills, choice);
  const { data, error, isFetching } = query;
  const unknownWarning = !isFetching && !error && !data?.message && data?.warning;
  useFailureSheet(error, (failure) => newsOf(customerText(failure)));
  useEffect(() => {
    if (unknownWarning) tellInSheet(newsOf(unknownWarning));
  }, [unknownWarning]);

  // After the session has expired, the list itself leads to a new login.
  const hasFailed = error !== null && !wayOut(error);
  const checked = hasFailed ? FAILED : data;
  return { checked, list: inOnePage({ ...query, error: hasFailed ? null : error }, checked?.bills, keyOfBill) };
}
