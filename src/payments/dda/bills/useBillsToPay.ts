import { useEffect } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { customerText } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { prefetchAnswer, useAnswer } from '@/core/query';
import { closeBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { ask } from '@/journeys/asking/ask';
import { inOnePage } from '@/journeys/lists/records';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { wayOut } from '@/journeys/task/wayOut';
import { DdaTexts } from '../shared/texts';
import { billsToPay, type CheckedList, checkList, keyOfBill, type PeriodChoice } from './list';
import { getBillList } from './operations';

/** `AccessionScreen` itself finds out whether the customer has already joined. */
export const joining = { screen: 'AccessionScreen', label: 'Conhecer o DDA', icon: 'ui-information' } as const;

const TROUBLE = 'bills not loaded';
const FAILED: CheckedList = { bills: [], message: 'Não foi retornado nenhum boleto nesse período' };

const loadBills = async (choice: PeriodChoice) => checkList(await getBillList(billsToPay(choice)));

export const askForBills = (choice: PeriodChoice) => prefetchAnswer(loadBills, choice);

/**
 * The bills of a period. If there are none for a reason that we don't know, the bank's message is shown in a sheet, and the customer leaves
 * the screen when it closes.
 */
export function useBillsToPay(choice: PeriodChoice, navigation: Navigation) {
  const query = useAnswer(loadBills, choice);
  const { data, error, isFetching } = query;
  // After the session has expired, the list itself leads to a new login.
  const hasFailed = error !== null && !wayOut(error);
  const trouble = hasFailed ? customerText(error) : !isFetching && !data?.message && data?.warning;
  // The bank may also refuse the list because the customer hasn't joined.
  const mayBeOutside = !hasFailed || isRefusedQuestion(error);
  useEffect(() => {
    if (!trouble) return;
    let isOpen = true;
    const title = DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE;
    const no = mayBeOutside ? joining.label : undefined;
    void ask({ bottomSheetId: TROUBLE, icon: 'ui-warning', title, text: trouble, yes: 'Fechar agenda', no }).then((answer) => {
      if (!isOpen) return;
      isOpen = false;
      if (answer === false) navigation.replace(joining.screen);
      else KovBundleNavigation.closeBundle();
    });
    // The bills may arrive after all, for example when the phone is online again.
    return () => {
      if (isOpen) closeBottomSheet(TROUBLE);
      isOpen = false;
    };
  }, [trouble, mayBeOutside, navigation]);

  const checked = hasFailed ? FAILED : data;
  return { checked, list: inOnePage({ ...query, error: hasFailed ? null : error }, checked?.bills, keyOfBill) };
}
