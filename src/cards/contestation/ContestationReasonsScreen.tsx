/*
 * Opens the dispute with a purchase and asks the bank which reasons it accepts for it. Choosing
 * one stores both the reason and the bank's whole offer, because later steps take their answers
 * from that offer. Without reasons the dispute can't go on here, and the customer is sent to the
 * contact channels instead.
 */
import { useAnswer } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import type { Transaction } from '../invoices/model';
import { Answers } from './Answers';
import { getDataTransacaoCobol } from './ContestationRequestBuilder';
import { contestation } from './draft';
import { requestContestationReasons } from './operations';
import { StepScreen } from './StepScreen';

/** Starts a dispute of a transaction. */
export default function ContestationReasonsScreen(props: FlowProps<{ transaction: Transaction }>) {
  // The draft begins with the purchase from the route's params, and the steps after this one read
  // it from there.
  const { draft, next } = useFlow(contestation, props, ({ transaction }) => ({ transaction }));
  const { transaction } = draft;
  const { numeroContaCartao, codigoAprovacaoTransacao } = transaction;
  // The day is written by the same function as in the final request, so both name the purchase
  // alike.
  const asked = { numeroContaCartao, codigoAprovacaoTransacao, dataMovimentoContaCartao: getDataTransacaoCobol(transaction) };
  const query = useAnswer(requestContestationReasons, asked);
  return (
    <StepScreen title="O que aconteceu?" about={{ transaction }}>
      <Loaded query={query}>
        {(offer) =>
          offer.listaMotivos?.length ? (
            <Answers answers={offer.listaMotivos} onChoose={(reason) => next({ reason, offer })} />
          ) : (
            <Message
              iconName="ui-information"
              title="Esta compra não pode ser contestada pelo aplicativo"
              action={{ label: 'Falar com o atendimento', onPress: () => props.navigation.navigate('ContactChannels') }}
            />
          )
        }
      </Loaded>
    </StepScreen>
  );
}
