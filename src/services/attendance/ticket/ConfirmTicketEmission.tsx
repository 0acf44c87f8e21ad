/*
 * Asks the customer to confirm a ticket for today at the branch in the flow's draft, and orders
 * it. `order` gets the request together with a way to recognise the new ticket in the list:
 * entries are keyed by branch and `codSenha`, and matched by the branch's name. Only a finished
 * order leads on to the ticket's screen.
 */
import { Button } from '@/design-system/components/press/Button';
import { Paragraph } from '@/design-system/components/text/Paragraph';
import { Title } from '@/design-system/components/text/Title';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { newIn } from '@/journeys/order/newIn';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { AttendancePage } from '../AttendancePage';
import { attendanceFlow } from '../flow';
import { type Agency, emitTicketNow, listTickets } from '../operations';
import { ticketCustomer } from '../service';

export default function ConfirmTicketEmission(props: FlowProps) {
  const { draft, finish, show } = useFlow(attendanceFlow, props);
  const { agency } = draft;
  if (!agency) return null;

  // Takes the branch as a parameter because TypeScript doesn't carry the check for a missing
  // `agency` into a hoisted function.
  async function emit({ codigoUor: codUor, nomeAgencia }: Agency) {
    const done = await order({
      title: `Retirar senha (${nomeAgencia})`,
      leave: () => show('ViewEmittedTickets'),
      send: () => emitTicketNow({ codUor, ...ticketCustomer() }),
      ...newIn(
        listTickets,
        (ticket) => `${ticket.codUor} ${ticket.codSenha}`,
        (ticket) => ticket.nomeAgencia === nomeAgencia,
      ),
    });
    if (!done) return;
    // The ticket travels along as a parameter, so the next screen can show it without loading it.
    finish('TicketEmittedFromList', {}, { propTicket: done.answer, shouldRestartOnBackButton: true });
  }

  return (
    <AttendancePage heading="Retirar senha" footer={<Button label="Retirar senha" onPress={() => void emit(agency)} />}>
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
