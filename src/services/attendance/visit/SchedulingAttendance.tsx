/*
 * Lets the customer pick a day, then one of its free times, and books the visit at the branch from
 * the flow's draft. The portfolio is loaded first, because the booking needs it even without the
 * account manager. `Hours` receives it only for a visit with the manager, and that decides whose
 * times are listed. A time is valid only for the day it was listed for, so `day` and `hour` have
 * to change together.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { Button } from '@/design-system/components/press/Button';
import { Title } from '@/design-system/components/text/Title';
import { DayField } from '@/journeys/day/DayField';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { bankDay } from '@/journeys/source';
import { alertError } from '@/journeys/task/run';
import { AttendancePage } from '../AttendancePage';
import { attendanceFlow } from '../flow';
import { type Agency, type CustomerPortfolio, findPortfolio } from '../operations';
import { getSchedulingHours, NoHours, newVisit } from '../service';

/** The customer chooses day and time. */
export default function SchedulingAttendance(props: FlowProps) {
  const { draft, finish, show } = useFlow(attendanceFlow, props);
  const { agency, withManager = false } = draft;
  // An empty text means that nothing is chosen. Without a day no times are loaded, and without a
  // time the button stays disabled.
  const [day, setDay] = useState('');
  const [hour, setHour] = useState('');
  const portfolio = useAnswer(findPortfolio);
  // This is the customer's whole portfolio, present for visits without the account manager too.
  // `withManager` alone says whether the manager takes part.
  const manager = portfolio.data;
  if (!agency) return null;

  async function book(agency: Agency, manager: CustomerPortfolio) {
    const done = await order({
      ...newVisit({ agency, day, hour, withManager, manager }),
      leave: () => show('ViewEmittedTickets'),
      // Clearing the time disables the button again, so the customer has to choose anew before
      // another attempt.
      tell(refusal) {
        // Someone else may have taken this time.
        setHour('');
        alertError(refusal);
      },
    });
    if (!done) return;
    // The answer brings the number of the new appointment. Together with the branch's code it is
    // all that the next screen needs to load it.
    const { numProtocolo } = done.answer;
    finish(
      'ScheduledTicketFromList',
      {},
      { codUor: agency.codigoUor, numProtocol: numProtocolo, shouldRestartOnBackButton: true },
    );
  }

  return (
    <AttendancePage
      heading="Agendar visita"
      footer={manager && <Button label="Agendar visita" disabled={hour === ''} onPress={() => void book(agency, manager)} />}
    >
      <Title>Quando você quer vir?</Title>
      <Details
        details={[
          { label: 'Agência', value: agency.nomeAgencia },
          ...fact('Com', withManager && (manager?.nomeAdmCarteira ?? 'Seu gerente')),
        ]}
      />
      <DayField
        label="Dia da visita"
        value={day}
        first={bankDay(1)}
        last={bankDay(30)}
        disableWeekend="and holidays"
        onChange={(chosen) => {
          setDay(chosen);
          // Otherwise a time chosen for the previous day would keep the button enabled, although
          // the new day may not offer it.
          setHour('');
        }}
      />
      {day !== '' && (
        <Loaded query={portfolio} what="os horários">
          {(data) => <Hours agency={agency} day={day} hour={hour} manager={withManager ? data : undefined} onChoose={setHour} />}
        </Loaded>
      )}
    </AttendancePage>
  );
}

interface HoursProps {
  agency: Agency;
  day: string;
  hour: string;
  manager?: CustomerPortfolio;
  onChoose(hour: string): void;
}

const loadHours = ({ agency, day, manager }: Pick<HoursProps, 'agency' | 'day' | 'manager'>) =>
  getSchedulingHours(agency, day, manager);

function Hours({ agency, day, hour, manager, onChoose }: HoursProps) {
  const query = useAnswer(loadHours, { agency, day, manager });
  // A day without free times is an ordinary result for the customer, so it gets a hint to choose
  // another day. Any other error is left to `Loaded`.
  if (query.error instanceof NoHours) {
    return <Message iconName="ui-calendar" title={query.error.message} text="Escolha outro dia para ver os horários livres." />;
  }
  return (
    <Loaded query={query}>
      {(hours) => (
        <SelectButtons
          stacked
          label="Horários livres"
          checkedIds={new Set([hour])}
          onSelect={([chosen = '']) => onChoose(chosen)}
          options={hours.map(({ horaAtendimento: time }) => ({ id: time, label: time }))}
        />
      )}
    </Loaded>
  );
}
