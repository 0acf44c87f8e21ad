/*
 * Screen of the Pix flow on which a payment gets its repetition. The choice lives in local state,
 * starting from what the draft already holds, and leaves it only on submit. Submitting builds the
 * repetition from the draft's date, prepares the resulting draft and moves the flow on with it.
 */
import { useState } from 'react';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import { choiceOf, SeriesFields } from '@/journeys/series/SeriesFields';
import { RepetitionFrequency, repetitionOf } from '@/journeys/series/series';
import { run } from '@/journeys/task/run';
import { leavePayment } from '../../shared/leave';
import { decide } from '../draft';
import { pixFlow } from '../flow';
import { prepare } from '../value/prepare';

const texts = {
  limits: 'Repetições',
  amount: { label: 'Quantidade', selectionLabel: 'Escolha uma quantidade', missing: 'Escolha a quantidade.' },
  date: { label: 'Data final', selectionLabel: 'Escolha uma opção', missing: 'Escolha a data final.' },
};

/** Lets the customer choose how often and until when the payment is repeated. */
export default function PixRecurrent(props: FlowProps) {
  const { draft, next } = useFlow(pixFlow, props);
  const { date, repetition } = draft;
  // The function form reads the draft on the first render only, so a later change of the draft
  // doesn't overwrite what the customer has picked.
  const [choice, setChoice] = useState(() => choiceOf(repetition));
  const { frequency, count } = choice;

  async function submit() {
    const decided = decide(draft, { repetition: repetitionOf(date, frequency, count) });
    // prepare gets the decided draft, because draft itself still holds the old repetition.
    const ready = await run(() => prepare(decided));
    // Without a prepared draft the customer stays here, with the choice kept.
    if (ready) await next(ready);
  }

  return (
    <ScreenContainer
      header={<NavbarHeader onClose={() => leavePayment(draft, props.navigation)} />}
      footer={<Button label="Continuar" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => void submit()}>
        <Title size="large">Como você quer repetir este Pix?</Title>
        <SeriesFields first={date} choice={choice} onChange={setChoice} texts={texts} />
        {frequency === RepetitionFrequency.MONTHLY && (
          <Note>Pix agendados para os dias 29, 30 e 31 poderão ser liquidados no 1º dia do mês seguinte.</Note>
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
