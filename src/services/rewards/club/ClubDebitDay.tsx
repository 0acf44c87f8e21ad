import { useState } from 'react';
import { Button } from '@/design-system/components/press/Button';
import { DayPicker } from '@/journeys/day/DayPicker';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { run } from '@/journeys/task/run';
import { ClubPage } from './ClubPage';
import { clubFlow } from './flow';
import { validateDebitDate } from './operations';
import { withDebitDay } from './request';

/** After choosing the day, the bank says when the fee will first be debited on it. */
export default function ClubDebitDay(props: FlowProps) {
  const { draft, next } = useFlow(clubFlow, props);
  const known = draft.current?.diaDebitoMensalidade;
  const [day, setDay] = useState(draft.changeData.diaDebitoMensalidade ?? draft.joinRequest.diaDebitoMensalidade ?? known);

  async function goOn() {
    const diaDebitoClube = Number(day);
    const date = await run(() => validateDebitDate({ diaDebitoClube }));
    if (date) void next(withDebitDay(draft, diaDebitoClube, date));
  }

  const isSame = draft.typeChange === 'DataDebito' && day === known;
  return (
    <ClubPage
      title="Em que dia debitar a mensalidade?"
      footer={<Button label="Continuar" disabled={!day || isSame} onPress={() => void goOn()} />}
    >
      <DayPicker label="Dia do débito" value={day} onChange={setDay} />
    </ClubPage>
  );
}
