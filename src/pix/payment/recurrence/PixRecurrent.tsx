import { useMemo, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { SelectField } from '@/design-system/components/choice/SelectField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useFlow } from '@/journeys/flow/flow';
import { Note } from '@/journeys/pages/Note';
import {
  amountOptions,
  describeSeries,
  ENDLESS,
  lastDayOptions,
  RepetitionFrequency,
  RepetitionLimit,
  repetitionOf,
} from '@/journeys/series/series';
import { run } from '@/journeys/task/run';
import { leavePayment } from '../../shared/leave';
import { decide } from '../draft';
import { pixFlow } from '../flow';
import { prepare } from '../value/prepare';

interface Props {
  navigation: Navigation;
  route: { name: string; params?: { flow?: string } };
}

const { WEEKLY, MONTHLY } = RepetitionFrequency;
const { AMOUNT, DATE, UNDETERMINED } = RepetitionLimit;

const frequencies = [
  { id: String(WEEKLY), label: 'Toda semana' },
  { id: String(MONTHLY), label: 'Todo mês' },
];
const limits = [
  { id: String(AMOUNT), label: 'Quantidade' },
  { id: String(DATE), label: 'Data final' },
  { id: String(UNDETERMINED), label: 'Sem fim' },
];
const pickers = {
  [AMOUNT]: { label: 'Quantidade', selectionLabel: 'Escolha uma quantidade' },
  [DATE]: { label: 'Data final', selectionLabel: 'Escolha uma opção' },
};

/** How often the payment is made, and until when. */
export default function PixRecurrent(props: Props) {
  const { draft, next } = useFlow(pixFlow, props);
  const { date, repetition } = draft;
  const [frequency, setFrequency] = useState<RepetitionFrequency>(repetition?.frequency ?? MONTHLY);
  const [count, setCount] = useState(repetition?.count ?? 0);
  const [limit, setLimit] = useState<RepetitionLimit>(count === ENDLESS ? UNDETERMINED : AMOUNT);
  const ends = useMemo(() => (limit === DATE ? lastDayOptions(date, frequency) : amountOptions()), [limit, date, frequency]);
  const { ColorTextSoft } = useTokens();

  function changeLimit(chosen: RepetitionLimit) {
    setLimit(chosen);
    // Else a series without an end would live on behind an empty field.
    if (chosen !== limit) setCount(chosen === UNDETERMINED ? ENDLESS : 0);
  }

  async function submit() {
    const decided = decide(draft, { repetition: repetitionOf(date, frequency, count) });
    const ready = await run(() => prepare(decided));
    if (ready) await next(ready);
  }

  return (
    <ScreenContainer
      header={<NavbarHeader onClose={() => leavePayment(draft, props.navigation)} />}
      footer={<Button label="Continuar" width="auto" onPressFormBehavior="submit" />}
    >
      <ScreenForm onSubmit={() => void submit()}>
        <Title size="large">Como você quer repetir este Pix?</Title>
        <SelectButtons
          label="Periodicidade"
          options={frequencies}
          checkedIds={new Set([String(frequency)])}
          onSelect={([id]) => id && setFrequency(Number(id) as RepetitionFrequency)}
        />
        <SelectButtons
          label="Repetições"
          options={limits}
          stacked
          checkedIds={new Set([String(limit)])}
          onSelect={([id]) => id && changeLimit(Number(id) as RepetitionLimit)}
        />
        {limit !== UNDETERMINED && (
          <SelectField
            key={limit}
            {...pickers[limit]}
            name="count"
            required
            optionsList={ends}
            value={count ? String(count) : undefined}
            onSelect={(id) => setCount(Number(id))}
          />
        )}
        {(frequency === WEEKLY || count > 1) && (
          <Paragraph color={ColorTextSoft}>{describeSeries(date, frequency, count)}</Paragraph>
        )}
        {frequency === MONTHLY && (
          <Note>Pix agendados para os dias 29, 30 e 31 poderão ser liquidados no 1º dia do mês seguinte.</Note>
        )}
      </ScreenForm>
    </ScreenContainer>
  );
}
