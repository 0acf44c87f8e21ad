/*
 * Asks for the number and date of the technical project and sends them to the bank with the
 * adviser from the draft. The form supplies the number on submit, while the date is kept in state.
 * The flow goes on only after the bank has accepted the data.
 */
import { useState } from 'react';
import { withDots, withSlashes } from '@/core/date';
import { TextField } from '@/design-system/components/field/TextField';
import { Button } from '@/design-system/components/press/Button';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details, fact } from '@/journeys/pages/Details';
import { bankDay } from '@/journeys/source/bankDay';
import { run } from '@/journeys/task/run';
import { ruralFlow } from '../proposal/flow';
import { RuralPage } from '../RuralPage';
import { requestInsertTechnicalAssitence } from './operations';

/** Customers who change the bank's budget need a technical project, whose data they enter here. */
export default function AssistanceScene(props: FlowProps) {
  const { draft, next } = useFlow(ruralFlow, props);
  const { numeroProposta, technical } = draft;
  // The date is kept with dots, as it is sent, and changed to slashes only for the field. A date
  // already in the draft fills the field again.
  const [projectDate, setProjectDate] = useState(draft.projectDate ?? '');

  async function proceed(numeroProjetoTecnico: string) {
    // The adviser comes from the draft; without one there is no code to send, so nothing happens.
    if (!technical) return;
    const isAttached = await run(() =>
      requestInsertTechnicalAssitence({
        numeroProposta,
        codigoClienteAssistencia: technical.code,
        numeroProjetoTecnico,
        dataProjetoTecnico: projectDate,
      }),
    );
    // If `run` gives no result, the customer stays here with the input intact. Only the date goes
    // into the draft, not the project number.
    if (isAttached) void next({ projectDate });
  }

  return (
    <RuralPage
      progress={50}
      title="Sobre o projeto técnico"
      text="Você mudou o orçamento, então o banco precisa do projeto de quem dá assistência. O arquivo você envia depois, com os outros documentos."
      onSubmit={({ numeroProjetoTecnico }) => void proceed(String(numeroProjetoTecnico))}
      footer={<Button label="CONTINUAR" onPressFormBehavior="submit" />}
    >
      <Details details={fact('Assistência técnica', technical?.name)} />
      <TextField name="numeroProjetoTecnico" label="Número do projeto" required maxLength={20} />
      <DayField
        name="projectDate"
        label="Data do projeto"
        required
        last={bankDay()}
        value={withSlashes(projectDate)}
        onChange={(day) => setProjectDate(withDots(day))}
      />
    </RuralPage>
  );
}
