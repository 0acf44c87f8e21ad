import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { pressBack, type ScreenProps } from '@/core/navigation';
import { fetchAnswer, useAnswer } from '@/core/query';
import { completed } from '@/core/request';
import { isYes } from '@/core/text';
import { Button } from '@/design-system/components/press/Button';
import { askInSheet } from '@/journeys/asking/askInSheet';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { fact } from '@/journeys/pages/fact';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { AttendancePage } from '../AttendancePage';
import { clockTime, SchedulingConstants } from '../constants';
import { type AppointmentDetail, cancelScheduling, checkIn, findPortfolio } from '../operations';
import { loadVisit } from '../queries';
import { RestartsOnBack } from '../restartToTicketListOnBack';
import { hasArrived } from '../rows';
import { emitScheduledTicket } from '../service';

type Props = ScreenProps<{ codUor: number; numProtocol: number; shouldRestartOnBackButton?: boolean }>;

/** The bank doesn't say whether the customer has told about the arrival, for example before leaving this screen. */
const mayHaveTold = ({ registroEntrada }: AppointmentDetail) => registroEntrada === undefined;

/** An appointment. On its day, the customer can get the ticket here. */
export default function ScheduledTicketFromList({ navigation, route }: Props) {
  const { codUor, numProtocol: numProtocolo, shouldRestartOnBackButton } = route.params;
  const protocol = { codUor, numProtocolo };
  const query = useAnswer(loadVisit, protocol);

  // The visit itself may not tell that the customer has arrived, and without that there would be no ticket.
  const [hasTold, setTold] = useState(false);
  const isHere = (visit: AppointmentDetail) => hasTold || hasArrived(visit);

  async function arrive() {
    if (await order({ send: () => checkIn(protocol) })) setTold(true);
  }

  async function emit(visit: AppointmentDetail) {
    const done = await order({
      prepare: () => fetchAnswer(findPortfolio),
      send: (portfolio) => emitScheduledTicket(visit, portfolio),
    });
    if (!done) return;
    // Without this, the ticket would say that the branch doesn't know of the arrival, and couldn't tell it either.
    const known = { ...protocol, registroEntrada: hasTold ? SchedulingConstants.TRUE : visit.registroEntrada };
    navigation.replace('TicketEmittedFromList', {
      propTicket: completed(done.answer, known),
      shouldRestartOnBackButton: true,
    });
  }

  async function cancel(visit: AppointmentDetail) {
    const agreed = await askInSheet({
      id: 'CANCEL_VISIT',
      title: 'Cancelar a visita?',
      text: `O horário das ${clockTime(visit.horaPrevisaoAtendimento)} fica livre para outra pessoa.`,
      yes: 'Cancelar visita',
      no: 'Manter',
      critical: true,
    });
    if (!agreed) return;
    const done = await order({ send: () => cancelScheduling(protocol) });
    if (done) pressBack();
  }

  const { visit, mayCheckIn } = query.data ?? {};
  const isToBeTold = visit && !isHere(visit) && mayCheckIn;
  return (
    <AttendancePage
      heading="Atendimento agendado"
      footer={
        visit && (
          <>
            {isToBeTold && <Button key="arrive" label="Avisar que cheguei" width="auto" onPress={() => void arrive()} />}
            {(isHere(visit) || (isToBeTold && mayHaveTold(visit))) && (
              <Button
                key="emit"
                label="Retirar senha"
                kind={isToBeTold ? 'secondary' : 'primary'}
                width="auto"
                onPress={() => void emit(visit)}
              />
            )}
            <Button label="Cancelar visita" kind="transparent" width="auto" onPress={() => void cancel(visit)} />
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
                ...fact('Agência', visit.nomeAgencia),
                ...fact('Endereço', visit.textoEndereco),
                ...fact('Com', isYes(visit.indicadorAtendimentoGerente) && 'Seu gerente'),
                { label: 'Protocolo', value: String(visit.numProtocolo) },
              ]}
            />
            <Note>
              {isHere(visit)
                ? 'A agência já sabe que você chegou. Retire sua senha para ser chamado.'
                : mayCheckIn
                  ? `Quando chegar à agência, avise por aqui.${mayHaveTold(visit) ? ' Se já avisou, retire sua senha.' : ''}`
                  : 'No dia da visita você avisa por aqui que chegou.'}
            </Note>
          </>
        )}
      </Loaded>
    </AttendancePage>
  );
}
