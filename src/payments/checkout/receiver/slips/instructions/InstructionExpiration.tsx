/*
 * Lets the user pick a new due date, no earlier than `bankDay()`, and hands it to
 * `saveInstruction`.
 */
import { useState } from 'react';
import { withDots, withSlashes } from '@/core/date';
import { Title } from '@/design-system/components/text/Title';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { DayField } from '@/journeys/day/DayField';
import { bankDay } from '@/journeys/source';
import { Page } from '../../shared/Page';
import { type EditorProps, saveInstruction } from './editor';

export default function InstructionExpiration(props: EditorProps) {
  // Kept with slashes, as the day field uses it, and turned back into dots on saving, which is the
  // format of the slip's dates.
  const [day, setDay] = useState(withSlashes(props.route.params.expirationDate));
  return (
    <Page title="Vencimento" next={{ label: 'Salvar' }}>
      <ScreenForm onSubmit={() => void saveInstruction(props, { dataVencimentoTituloCobranca: withDots(day) })}>
        <Title>Quando o boleto passa a vencer?</Title>
        <DayField name="day" label="Novo vencimento" first={bankDay()} value={day} onChange={setDay} />
      </ScreenForm>
    </Page>
  );
}
