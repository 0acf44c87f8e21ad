/*
 * Shows the customer's tickets and visits from a single query, and starts a new one of either kind
 * from the footer. A list that is undefined counts as not loaded and one that is empty counts as
 * having no entries, so when one list is missing the other still appears, with a notice for the
 * missing one. Both buttons begin the same flow and differ only in the attendance type they pass.
 */
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { Button } from '@/design-system/components/press/Button';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { AttendancePage } from './AttendancePage';
import { SchedulingConstants } from './constants';
import { attendanceFlow } from './flow';
import { loadList } from './queries';
import { SchedulingListItem, TicketListItem } from './rows';

/** The customer's queue tickets and appointments at branches. */
export default function ViewEmittedTickets({ navigation }: ScreenProps) {
  const query = useAnswer(loadList);
  // Calling begin(type) while rendering only returns a handler; the flow starts when the button is
  // pressed.
  const begin = (attendanceType: number) => () => attendanceFlow.begin({ attendanceType }, navigation);
  // The defaults in listIn only let a missing list be spread as an empty one. The children receive
  // the lists without defaults, which is what the two notices at the end depend on.
  return (
    <AttendancePage
      heading="Senhas e visitas"
      footer={
        <>
          <Button label="Agendar visita" onPress={begin(SchedulingConstants.ATENDIMENTO_AGENDADO)} />
          <Button label="Retirar senha agora" kind="transparent" onPress={begin(SchedulingConstants.ATENDIMENTO_IMEDIATO)} />
        </>
      }
    >
      <Loaded
        query={query}
        listIn={({ tickets = [], appointments = [] }) => [...tickets, ...appointments]}
        empty={{
          iconName: 'leisure-ticket',
          title: 'Nenhuma senha ou visita',
          text: 'Agende uma visita e seja atendido na hora marcada, ou retire uma senha antes de sair de casa.',
        }}
      >
        {({ tickets, appointments }) => (
          <>
            <CardRows title="Senhas">
              {tickets?.map((ticket) => (
                <TicketListItem key={ticket.codSenha + ticket.codUor} ticket={ticket} navigation={navigation} />
              ))}
            </CardRows>
            <CardRows title="Visitas">
              {appointments?.map((each) => (
                <SchedulingListItem key={`${each.codUor} ${each.numProtocolo}`} appointment={each} navigation={navigation} />
              ))}
            </CardRows>
            {!tickets && <NotLoaded what="suas senhas" />}
            {!appointments && <NotLoaded what="suas visitas" />}
          </>
        )}
      </Loaded>
    </AttendancePage>
  );
}
