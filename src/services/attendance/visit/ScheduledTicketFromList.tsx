/*
 * Shows one appointment and offers what its state allows: reporting the arrival, then getting the
 * ticket, and cancelling. The route only brings the two numbers that identify the appointment, and
 * `loadVisit` loads the rest, including whether check-in is possible. Each action is an order that
 * can find out from the bank's data whether it took effect. Getting the ticket moves on to the
 * ticket's screen, and cancelling goes back.
 */
import { withSlashes } from '@/core/date';
import { pressBack, type ScreenProps } from '@/core/navigation';
import { fetchAnswer, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { showToast } from '@/design-system/components/overlay/showToast';
import { Button } from '@/design-system/components/press/Button';
import { ask } from '@/journeys/asking/ask';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { AttendancePage } from '../AttendancePage';
import { clockTime } from '../constants';
import { type AppointmentDetail, cancelScheduling, consultScheduling, findPortfolio, getSchedulings } from '../operations';
import { loadVisit } from '../queries';
import { RestartsOnBack } from '../restartToTicketListOnBack';
import { hasArrived } from '../rows';
import { arrive, emitScheduledTicket, findTicket, isSame } from '../service';

type Props = ScreenProps<{ codUor: number; numProtocol: number; shouldRestartOnBackButton?: boolean }>;

/** An appointment. On its day, the customer can get the ticket here. */
export default function ScheduledTicketFromList({ navigation, route }: Props) {
  // The route's parameter is spelled `numProtocol`, but the bank's requests and `isSame` expect
  // `numProtocolo`. Callers have to use the route's spelling.
  const { codUor, numProtocol: numProtocolo, shouldRestartOnBackButton } = route.params;
  const protocol = { codUor, numProtocolo };
  const query = useAnswer(loadVisit, protocol);

  async function emit(visit: AppointmentDetail) {
    const done = await order({
      title: `Retirar senha (${visit.nomeAgencia})`,
      leave: () => navigation.navigate('ViewEmittedTickets'),
      // The request needs the customer's portfolio, which isn't part of the appointment. What is
      // fetched here arrives as the argument of `send`.
      prepare: () => fetchAnswer(findPortfolio),
      send: (portfolio) => emitScheduledTicket(visit, portfolio),
      // The ticket carries the appointment's numbers, so it can be looked up with the same
      // `protocol`.
      lookUp: () => findTicket(protocol),
    });
    // Replaces this screen instead of opening another on top, so the appointment isn't left
    // underneath with its button for a ticket.
    if (done) navigation.replace('TicketEmittedFromList', { propTicket: done.answer, shouldRestartOnBackButton: true });
  }

  async function cancel(visit: AppointmentDetail) {
    const agreed = await ask({
      title: 'Cancelar a visita?',
      text: `O horário das ${clockTime(visit.horaPrevisaoAtendimento)} fica livre para outra pessoa.`,
      yes: 'Cancelar visita',
      no: 'Manter',
      critical: true,
    });
    if (!agreed) return;
    const done = await order<object>({
      repeatable: true,
      send: () => cancelScheduling(protocol),
      async lookUp() {
        // Here success shows as an absence. If the appointment is still listed, the look-up
        // answers `undefined`, which means not cancelled. If it is gone, any object will do as the
        // result, and `protocol` is at hand.
        const left = await getSchedulings();
        return left.some((each) => isSame(each, protocol)) ? undefined : protocol;
      },
    });
    if (!done) return;
    // The appointment shown here no longer exists, so the screen is left before the message
    // appears.
    pressBack();
    showToast({ message: 'Visita cancelada' });
  }

  // The footer lies outside `Loaded` and has to cope with missing data itself. Until the
  // appointment is there, `visit` is undefined and no buttons appear.
  const { visit, mayCheckIn } = query.data ?? {};
  return (
    <AttendancePage
      heading="Atendimento agendado"
      footer={
        visit && (
          <>
            {hasArrived(visit) ? (
              <Button key="emit" label="Retirar senha" onPress={() => void emit(visit)} />
            ) : (
              mayCheckIn && (
                <Button key="arrive" label="Avisar que cheguei" onPress={() => void arrive(protocol, consultScheduling)} />
              )
            )}
            <Button label="Cancelar visita" kind="transparent" onPress={() => void cancel(visit)} />
          </>
        )
      }
    >
      {shouldRestartOnBackButton && <RestartsOnBack navigation={navigation} />}
      <Loaded query={query}>
        {({ visit, mayCheckIn }) => (
          <>
            <Details
              details={[
                { label: 'Data', value: withSlashes(visit.dataPrevisaoAtendimento) },
                { label: 'Horário', value: clockTime(visit.horaPrevisaoAtendimento) },
                { label: 'Agência', value: visit.nomeAgencia },
                { label: 'Endereço', value: visit.textoEndereco },
                ...fact('Com', isYes(visit.indicadorAtendimentoGerente) && 'Seu gerente'),
                { label: 'Protocolo', value: String(visit.numProtocolo) },
              ]}
            />
            <Note>
              {hasArrived(visit)
                ? 'A agência já sabe que você chegou. Retire sua senha para ser chamado.'
                : mayCheckIn
                  ? 'Quando chegar à agência, avise por aqui.'
                  : 'No dia da visita você avisa por aqui que chegou.'}
            </Note>
          </>
        )}
      </Loaded>
    </AttendancePage>
  );
}
