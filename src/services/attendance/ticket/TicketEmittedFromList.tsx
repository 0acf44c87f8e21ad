/*
 * Shows one ticket and lets the customer report their arrival for it. The ticket comes with the
 * route and is then kept as state, which `tellArrival` updates after the bank has accepted the
 * arrival. The button needs both `codUor` and `numProtocolo`, since they identify the ticket in
 * the request, and it goes away once the arrival is recorded.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { Details } from '@/journeys/pages/Details';
import { AttendancePage } from '../AttendancePage';
import { SchedulingConstants } from '../constants';
import type { Protocol, Ticket } from '../operations';
import { RestartsOnBack } from '../restartToTicketListOnBack';
import { hasArrived, NOT_TOLD, WAITING } from '../rows';
import { arrive, findTicket } from '../service';

/** A ticket for the queue. The branch only calls customers who have said that they are there. */
export default function TicketEmittedFromList({
  navigation,
  route,
}: ScreenProps<{ propTicket: Ticket; shouldRestartOnBackButton?: boolean }>) {
  const { propTicket, shouldRestartOnBackButton } = route.params;
  const [ticket, setTicket] = useState(propTicket);
  // Read from the state, not from the route, whose ticket stays as it was when the screen opened.
  const { codSenha, tipoAtendimento, dataEmissao, nomeAgencia, codUor, numProtocolo } = ticket;

  async function tellArrival(protocol: Protocol) {
    // Only the arrival changes, the rest of the ticket is kept. This one field switches the text
    // under the number and removes the button. If `arrive` gives no result, the ticket stays
    // untouched.
    if (await arrive(protocol, findTicket)) setTicket({ ...ticket, registroEntrada: SchedulingConstants.TRUE });
  }

  return (
    <AttendancePage
      heading="Sua senha"
      footer={
        !hasArrived(ticket) && codUor && numProtocolo ? (
          <Button label="Avisar que cheguei" onPress={() => void tellArrival({ codUor, numProtocolo })} />
        ) : null
      }
    >
      {shouldRestartOnBackButton && <RestartsOnBack navigation={navigation} />}
      <AmountHead amount={codSenha} text={hasArrived(ticket) ? WAITING : NOT_TOLD} />
      <Details
        details={[
          { label: 'Atendimento', value: tipoAtendimento },
          { label: 'Agência', value: nomeAgencia },
          { label: 'Data', value: withSlashes(dataEmissao) },
        ]}
      />
    </AttendancePage>
  );
}
