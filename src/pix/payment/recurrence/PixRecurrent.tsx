import { useState } from 'react';
import type { Navigation } from '@/core/navigation';
import { NavbarHeader } from '@/design-system/components/bar/NavbarHeader';
import { DateField } from '@/design-system/components/calendar/DateField';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { NumberField } from '@/design-system/components/field/NumberField';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { useTokens } from '@/design-system/theme';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { isoDay, ownDay } from '../../shared/customer';
import { leavePayment } from '../../shared/leave';
import { RepetitionFrequency } from '../../shared/tables';
import { decide } from '../draft';
import { pixFlow } from '../flow';
import { prepare } from '../value/prepare';
import { dayOfTransfer, describeSeries, ENDLESS, LONGEST, RepetitionLimit, repetitionOf, transfersUntil } from './series';

interface Props {
  navigation: Navigation;
  route: { name: string; params?: { flow?: string } };
}

const frequencies = [
  { id: String(RepetitionFrequency.WEEKLY), label: 'Toda semana' },
  { id: String(RepetitionFrequency.MONTHLY), label: 'Todo mês' },
];
const limits = [
  { id: String(RepetitionLimit.AMOUNT), label: 'Quantidade' },
  { id: String(RepetitionLimit.DATE), label: 'Data final' },
  { id: String(RepetitionLimit.UNDETERMINED), label: 'Sem fim' },
];

/** How often the payment is made, and until when. */
export default function PixRecurrent(props: Props) {
  const { draft, next } = useFlow(pixFlow, props);
  const { date, repetition } = draft;
  const [frequency, setFrequency] = useState<RepetitionFrequency>(repetition?.frequency ?? RepetitionFrequency.MONTHLY);
  const [limit, setLimit] = useState<RepetitionLimit>(RepetitionLimit.AMOUNT);
  const [amount, setAmount] = useState(repetition?.lastDay ? (repetition.count ?? 0) : 0);
  const [lastDay, setLastDay] = useState('');
  const { ColorTextSoft } = useTokens();

  const counts = {
    [RepetitionLimit.AMOUNT]: amount,
    [RepetitionLimit.DATE]: lastDay ? transfersUntil(date, frequency, lastDay) : 0,
    [RepetitionLimit.UNDETERMINED]: ENDLESS,
  };
  const count = Math.min(counts[limit], ENDLESS);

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
          onSelect={([id]) => setFrequency(Number(id) as RepetitionFrequency)}
        />
        <SelectButtons
          label="Repetições"
          options={limits}
          checkedIds={new Set([String(limit)])}
          onSelect={([id]) => setLimit(Number(id) as RepetitionLimit)}
        />
        {limit === RepetitionLimit.AMOUNT && (
          <NumberField
            name="amount"
            label="Quantidade"
            suffix=" vezes"
            required
            minValue={2}
            maxValue={LONGEST}
            value={amount || undefined}
            onChange={({ value }) => setAmount(value)}
          />
        )}
        {limit === RepetitionLimit.DATE && (
          <DateField
            name="lastDay"
            label="Data final"
            required
            minDate={isoDay(dayOfTransfer(date, frequency, 2))}
            value={lastDay ? isoDay(lastDay) : undefined}
            onChange={(day: string) => setLastDay(ownDay(day))}
          />
        )}
        <Paragraph color={ColorTextSoft}>{describeSeries(date, frequency, count)}</Paragraph>
      </ScreenForm>
    </ScreenContainer>
  );
}
