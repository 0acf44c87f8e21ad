/*
 * Holds the repetition choice in local state and writes it to the draft only on submit. Submitting
 * turns the choice into a repetition, has processTransfer check the whole transfer, and moves the
 * flow on with the draft that comes back. Until then the draft keeps its former repetition,
 * whatever is picked here.
 */
import { useState } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { choiceOf, type SeriesChoice, SeriesFields } from '@/journeys/series/SeriesFields';
import { RepetitionFrequency, RepetitionLimit, repetitionOf } from '@/journeys/series/series';
import { run } from '@/journeys/task/run';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { goesToSavings } from '../draft';
import { transferFlow } from '../flow';
import { processTransfer } from './processTransfer';

const { MONTHLY } = RepetitionFrequency;

const texts = {
  limits: 'Limitar repetições',
  amount: {
    label: 'Quantidade de transferências',
    selectionLabel: 'Escolha uma quantidade',
    missing: 'Escolha a quantidade de transferências.',
  },
  date: {
    label: 'Data da última transferência',
    selectionLabel: 'Data da última transferência',
    missing: 'Escolha a última data de transferência.',
  },
};

/** Lets the customer choose how often and until when the transfer is repeated. */
export default function RepeatTransferOptions(props: FlowProps) {
  const { draft, next } = useFlow(transferFlow, props);
  // The text of `date` starts with the two-digit day, which the note at the bottom relies on: a
  // monthly series from day 31 shows it, one from day 28 does not.
  const { date, formParameters } = draft;
  // The initializer runs on the first render only, so later changes to the draft do not overwrite
  // what the customer is choosing.
  const [choice, setChoice] = useState(() => choiceOf(draft.repetition));
  const { frequency, limit, count } = choice;

  function choose(chosen: SeriesChoice) {
    // A number of months makes no sense as a number of weeks, so it has to be chosen again.
    const losesEnd = chosen.frequency !== frequency && limit !== RepetitionLimit.UNDETERMINED;
    // Going from monthly with a count of 12 to another frequency stores that frequency with count
    // 0. An undetermined end fits any frequency, so its count is kept.
    setChoice(losesEnd ? { ...chosen, count: 0 } : chosen);
  }

  async function repeatConfirmation() {
    const ready = await run(() => processTransfer({ ...draft, repetition: repetitionOf(date, frequency, count) }));
    // Without a result, as when the customer declines a changed account, the flow stays here and
    // the choice is kept.
    if (ready) await next(ready);
  }

  return (
    <ScreenContainer header={<NavbarHeader />} footer={<Button label="Continuar" onPressFormBehavior="submit" />}>
      <Title size="large">Como você quer repetir esta transferência?</Title>
      <ScreenForm onSubmit={repeatConfirmation} onError={(errors) => KovAlert.alert(errors.count)}>
        <SeriesFields
          first={date}
          choice={choice}
          onChange={choose}
          texts={texts}
          // Savings only yield once a month.
          frequencies={goesToSavings(formParameters) ? [MONTHLY] : undefined}
        />
      </ScreenForm>
      {frequency === MONTHLY && Number(date.slice(0, 2)) > 28 && (
        <Note>Quando um mês não tiver esse dia, as transferências passam para o 1º dia do mês seguinte.</Note>
      )}
    </ScreenContainer>
  );
}
