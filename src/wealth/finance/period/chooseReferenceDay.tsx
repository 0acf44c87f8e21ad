import { useState } from 'react';
import { knownAnswer, optional, reloadAnswer } from '@/core/query';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { updateFinancialInitialDate } from '@/journeys/balances';
import { DayPicker } from '@/journeys/day/DayPicker';
import { alertError, run } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { findReferenceDay } from './usePeriod';

const ID = 'BOTTOM_SHEETCHANGE_USER_DATE_ID';

function save(day: number) {
  void run(
    async () => {
      await updateFinancialInitialDate(day);
      await optional(reloadAnswer(findReferenceDay));
    },
    async (failure) => {
      if (failure instanceof Unconfirmed) return alertError(failure);
      const triesAgain = await ask({
        title: 'Aconteceu um problema técnico.',
        text: 'Não foi possível alterar a data de referência.',
        yes: 'TENTAR NOVAMENTE',
      });
      if (triesAgain) save(day);
    },
  );
}

function Days() {
  const [day, setDay] = useState(() => knownAnswer(findReferenceDay) ?? 1);
  const confirm = () => {
    closeBottomSheet(ID);
    save(day);
  };
  return (
    <>
      <DayPicker value={day} onChange={setDay} />
      <Button label="CONFIRMAR" onPress={confirm} style={{ marginTop: 24 }} />
    </>
  );
}

/** Lets the customer choose the day on which their month begins. */
export const chooseReferenceDay = () =>
  openBottomSheet({
    bottomSheetId: ID,
    title: 'Qual dia do mês você quer utilizar como referência?',
    paragraph: 'Este dia será utilizado como início do período financeiro nas visões do Tesvar.',
    children: <Days />,
  });
