import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { AttendancePage } from '../AttendancePage';
import { attendanceFlow } from '../flow';
import { emitTicketNow } from '../operations';
import { ticketCustomer } from '../service';

export default function ConfirmTicketEmission(props: FlowProps) {
  const { draft, finish } = useFlow(attendanceFlow, props);
  const { agency } = draft;
  if (!agency) return null;

  async function emit(codUor: number) {
    const done = await order({ send: () => emitTicketNow({ codUor, ...ticketCustomer() }) });
    if (!done) return;
    finish('TicketEmittedFromList', {}, { propTicket: done.answer, shouldRestartOnBackButton: true });
  }

  return (
    <AttendancePage heading="Retirar senha" footer={<Button label="Retirar senha" onPress={() => void emit(agency.codigoUor)} />}>
      <Title>Retirar uma senha para hoje?</Title>
      <Paragraph>Você entra na fila quando avisa que chegou.</Paragraph>
      <Details
        details={[
          { label: 'Agência', value: agency.nomeAgencia },
          { label: 'Endereço', value: agency.textoEndereco },
        ]}
      />
    </AttendancePage>
  );
}
