import { useEffect } from 'react';
import { KovBundleNavigation } from '@/core/bundles';
import { customerText } from '@/core/errors';
import { prefetchAnswer, useAnswer } from '@/core/query';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { inOnePage } from '@/journeys/lists/records';
import { wayOut } from '@/journeys/task/wayOut';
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
  // After the session has expired, the list itself leads to a new login.
  const hasFailed = error !== null && !wayOut(error);
  const trouble = hasFailed ? customerText(error) : !isFetching && !data?.message && data?.warning;
  useEffect(() => {
    if (!trouble) return;
    let isOpen = true;
    const close = openBottomSheet({
      icon: 'ui-warning',
      title: DdaTexts.CANNOT_LOAD_BILL_LIST_ERROR_MESSAGE,
      paragraph: trouble,
      buttonGroupProps: { children: <Button label="Fechar agenda" onPress={leave} /> },
      onDismiss() {
        isOpen = false;
      },
    });
    function leave() {
      close();
      KovBundleNavigation.closeBundle();
    }
    // The bills may arrive after all, for example when the phone is online again.
    return () => {
      if (isOpen) close();
    };
  }, [trouble]);

  const checked = hasFailed ? FAILED : data;
  return { checked, list: inOnePage({ ...query, error: hasFailed ? null : error }, checked?.bills, keyOfBill) };
}
