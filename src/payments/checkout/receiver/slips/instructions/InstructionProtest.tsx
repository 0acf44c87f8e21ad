/*
 * Chooses between protest, negativation and neither, and after how many days it happens. The
 * choice and the days are held in state here, so the submitted form's own values aren't read.
 */
import { useState } from 'react';
import { RadioButtonGroup } from '@/design-system/components/choice/RadioButtonGroup';
import { ScreenForm } from '@/journeys/asking/ScreenForm';
import { Page } from '../../shared/Page';
import { DaysField } from './DaysField';
import { type EditorProps, saveInstruction } from './editor';

const WAYS = [
  { id: 'none', label: 'Sem protesto/negativação' },
  { id: 'protest', label: 'Protesto', description: 'O boleto vai para o cartório, pela tarifa do seu convênio' },
  { id: 'negativation', label: 'Negativação', description: 'O pagador entra no cadastro de devedores' },
];
const USUAL_DAYS = 15;

/** What happens if the slip isn't paid. */
export default function InstructionProtest(props: EditorProps) {
  const { protestDays, negativationDays, expirationDate, receiptDeadlineDate } = props.route.params;
  // If both day counts are set, protest wins, here and in the days below.
  const [way, setWay] = useState(protestDays ? 'protest' : negativationDays ? 'negativation' : 'none');
  // One number serves both options, so switching between them keeps the days. 0 counts as unset
  // and gives 15.
  const [days, setDays] = useState(protestDays || negativationDays || USUAL_DAYS);
  // Writes 0 for the option that isn't selected, which removes an earlier choice.
  const save = () =>
    void saveInstruction(props, {
      quantidadeDiaProtesto: way === 'protest' ? days : 0,
      quantidadeDiaNegativacao: way === 'negativation' ? days : 0,
    });
  return (
    <Page title="Protesto ou negativação" next={{ label: 'Salvar' }}>
      <RadioButtonGroup accessibilityLabel="Se não for pago" options={WAYS} selectedId={way} onSelect={setWay} />
      <ScreenForm onSubmit={save}>
        {way !== 'none' && <DaysField days={days} due={expirationDate} lastDay={receiptDeadlineDate} onChange={setDays} />}
      </ScreenForm>
    </Page>
  );
}
