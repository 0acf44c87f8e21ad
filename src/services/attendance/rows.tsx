import type { Navigation } from '@/core/navigation';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { clockTime, SchedulingConstants, withSlashes } from './constants';
import type { Appointment, Ticket } from './operations';

export const NOT_TOLD = 'Ainda não avisou';
export const WAITING = 'Aguardando ser chamado';
export const hasArrived = ({ registroEntrada }: { registroEntrada?: string }) => registroEntrada === SchedulingConstants.TRUE;

/** What these rows are called comes first, then all that they show: who asks for a row by voice says what they read. */
export function TicketListItem({ ticket, navigation }: { ticket: Ticket; navigation: Navigation }) {
  const { codSenha, tipoAtendimento, dataEmissao } = ticket;
  const day = withSlashes(dataEmissao);
  const isWaiting = hasArrived(ticket);
  const state = isWaiting ? WAITING : NOT_TOLD;
  return (
    <KovSimpleItem
      enabledChevron
      accessibilityLabel={`Senha ${codSenha}, ${tipoAtendimento} ${codSenha}, Data ${day}, ${state}`}
      title={tipoAtendimento}
      value={codSenha}
      subtitle="Data"
      subtitleLineConfig={{ rightValue: day, rightColor: 'light' }}
      description={state}
      descriptionLineConfig={{ labelColor: isWaiting ? 'highlight' : 'warning' }}
      onPress={() => navigation.navigate('TicketEmittedFromList', { propTicket: ticket, shouldRestartOnBackButton: false })}
    />
  );
}

export function SchedulingListItem({ appointment, navigation }: { appointment: Appointment; navigation: Navigation }) {
  const { codUor, numProtocolo, dataPrevisaoAtendimento: day, horaPrevisaoAtendimento: hour } = appointment;
  const [date, time] = [withSlashes(day), clockTime(hour)];
  return (
    <KovSimpleItem
      enabledChevron
      accessibilityLabel={`Agendamento para ${day} às ${hour}, Atendimento agendado, Data ${date}, Horário ${time}, ${NOT_TOLD}`}
      title="Atendimento agendado"
      subtitle="Data"
      subtitleLineConfig={{ rightValue: date, rightColor: 'light' }}
      description="Horário"
      descriptionLineConfig={{ rightValue: time, rightColor: 'light' }}
      complement={NOT_TOLD}
      complementLineConfig={{ labelColor: 'warning' }}
      onPress={() => navigation.navigate('ScheduledTicketFromList', { codUor, numProtocol: numProtocolo })}
    />
  );
}
