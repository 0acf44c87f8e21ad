/*
 * Draws the rows for tickets and for appointments, with their date and whether the customer has
 * told the branch of their arrival. A press opens the matching detail screen: a ticket is handed
 * over whole, an appointment only by its branch and number. The status texts and the arrival check
 * are exported, so that other code can use the same wording and rule.
 */
import { withSlashes } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { isYes } from '@/core/text';
import { KovSimpleItem } from '@/ui-kit/row/KovSimpleItem';
import { clockTime } from './constants';
import type { Appointment, Ticket } from './operations';

export const NOT_TOLD = 'Ainda não avisou';
export const WAITING = 'Aguardando ser chamado';
/**
 * Takes any object with registroEntrada, so it works for a Ticket as well as an AppointmentDetail.
 */
export const hasArrived = ({ registroEntrada }: { registroEntrada?: string }) => isYes(registroEntrada);

export function TicketListItem({ ticket, navigation }: { ticket: Ticket; navigation: Navigation }) {
  const { codSenha, tipoAtendimento, dataEmissao } = ticket;
  // Arrival decides both the text and its colour, so the two can't disagree.
  const isWaiting = hasArrived(ticket);
  return (
    <KovSimpleItem
      enabledChevron
      title={tipoAtendimento}
      value={codSenha}
      titleLineConfig={{ rightAccessibilityLabel: `Senha ${codSenha}` }}
      subtitle="Data"
      subtitleLineConfig={{ rightValue: withSlashes(dataEmissao), rightColor: 'light' }}
      description={isWaiting ? WAITING : NOT_TOLD}
      descriptionLineConfig={{ labelColor: isWaiting ? 'highlight' : 'warning' }}
      onPress={() => navigation.navigate('TicketEmittedFromList', { propTicket: ticket, shouldRestartOnBackButton: false })}
    />
  );
}

/**
 * The status is fixed here, because an Appointment from the list has no registroEntrada to tell
 * the arrival.
 */
export function SchedulingListItem({ appointment, navigation }: { appointment: Appointment; navigation: Navigation }) {
  // The hour comes with seconds, so "10:30:00" is cut to "10:30" for the row. The target screen
  // expects the number under the name numProtocol.
  const { codUor, numProtocolo, dataPrevisaoAtendimento: day, horaPrevisaoAtendimento: hour } = appointment;
  return (
    <KovSimpleItem
      enabledChevron
      title="Atendimento agendado"
      titleLineConfig={{ accessibilityLabel: `Agendamento para ${day} às ${hour}` }}
      subtitle="Data"
      subtitleLineConfig={{ rightValue: withSlashes(day), rightColor: 'light' }}
      description="Horário"
      descriptionLineConfig={{ rightValue: clockTime(hour), rightColor: 'light' }}
      complement={NOT_TOLD}
      complementLineConfig={{ labelColor: 'warning' }}
      onPress={() => navigation.navigate('ScheduledTicketFromList', { codUor, numProtocol: numProtocolo })}
    />
  );
}
