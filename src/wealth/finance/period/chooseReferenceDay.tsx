/*
 * Asks for the day on which the financial month begins, stores it and refreshes the answer that
 * the periods are built from. `chooseReferenceDay` opens the sheet and waits for `Days` to answer,
 * then hands the day to `save`, which can call itself again after a failure.
 */
import { useState } from 'react';
import { knownAnswer, optional, reloadAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { inSheet } from '@/journeys/asking/inSheet';
import { updateFinancialInitialDate } from '@/journeys/balances';
import { DayPicker } from '@/journeys/day/DayPicker';
import { alertError, run } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { findReferenceDay } from './usePeriod';

function save(day: number) {
  void run(
    async () => {
      // The reload must come after the update, or it could fetch the old day again.
      await updateFinancialInitialDate(day);
      await optional(reloadAnswer(findReferenceDay));
    },
    async (failure) => {
      // An unconfirmed change gets an alert without the offer to try again, unlike other failures.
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

function Days({ onConfirm }: { onConfirm(day: number): void }) {
  // Read once, when the sheet's content mounts. Without a known answer the picker starts on 1, the
  // calendar month.
  const [day, setDay] = useState(() => knownAnswer(findReferenceDay) ?? 1);
  return (
    <>
      <DayPicker value={day} onChange={setDay} />
      <Button label="CONFIRMAR" onPress={() => onConfirm(day)} style={{ marginTop: 24 }} />
    </>
  );
}

/** Lets the customer choose the day on which their month begins. */
export async function chooseReferenceDay() {
  const sheet = {
    title: 'Qual dia do mês você quer utilizar como referência?',
    paragraph: 'Este dia será utilizado como início do período financeiro nas visões do Tesvar.',
  };
  const day = await inSheet<number>(sheet, (answer) => <Days onConfirm={answer} />);
  // No answer means no change.
  if (day) save(day);
}
