import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { DeliveryChoice } from '@/journeys/address/DeliveryChoice';
import { type Delivery, deliveriesOf, mainDelivery } from '@/journeys/address/delivery';
import { NoAddress } from '@/journeys/address/NoAddress';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { requestCardTracking, requestClientAddresses, type Tracking } from '../delivery/operations';
import { FormPage } from '../pages/FormPage';
import { type Card, type CardParamsGiven, cardParamsIn, numberOf, useCard, WithCard } from '../store';
import { requestCardReissueFare } from './operations';
import { detailsOf, reissueFlow } from './reissue';

const BRANCH: Delivery = {
  title: 'Agência de relacionamento',
  textoLogradouro: 'Enviar para a agência de relacionamento',
  agencia: true,
};

const useFare = (card?: Card) => useAnswer(requestCardReissueFare, card ? { numeroPlastico: numberOf(card) } : null);

const isComing = ({ dataPrevisaoEntrega }: Tracking) => dataPrevisaoEntrega !== undefined;

/** The fee of a replacement card, and where it will be sent. The customer can only continue once both are known. */
export default function ReissueCard(props: FlowProps<CardParamsGiven>) {
  const { draft, change, next } = useFlow(reissueFlow, props, cardParamsIn);
  const fare = useFare(useCard(draft));
  const isRefused = isRefusedQuestion(fare.error);
  const coming = useAnswer(requestCardTracking, isRefused ? undefined : null, { select: (sent) => sent.some(isComing) });
  const addresses = useAnswer(requestClientAddresses);
  // If the addresses can't be loaded, there is still the branch. Customers without an account have none.
  const branch = addresses.isLoading || KovUser.isNaoCorrentista() ? undefined : BRANCH;
  const deliveries = [...deliveriesOf(addresses.data ?? []), ...(branch ? [branch] : [])];
  const address = draft.address ?? mainDelivery(deliveries) ?? branch;
  if (isRefused) {
    // Mostly because another card is already on its way.
    const track = coming.data && (() => props.navigation.navigate('TrackingCards'));
    return (
      <FormPage title="Segunda via" action="Acompanhar entrega" onSubmit={track}>
        <Loaded query={fare}>{() => null}</Loaded>
      </FormPage>
    );
  }
  return (
    <FormPage title="Segunda via" onSubmit={fare.data && deliveries.length > 0 && (() => next({ address, fare: fare.data }))}>
      <WithCard params={draft}>
        {(card) => (
          <>
            <Loaded query={fare} what="a tarifa">
              {(known) => <Details details={detailsOf(card, { fare: known })} />}
            </Loaded>
            {!addresses.data && (
              <Loaded query={addresses} what="seus endereços">
                {() => null}
              </Loaded>
            )}
            <DeliveryChoice
              empty={addresses.data ? <NoAddress what="o cartão" /> : null}
              deliveries={deliveries}
              value={address}
              onChange={(chosen) => change({ address: chosen })}
            />
          </>
        )}
      </WithCard>
    </FormPage>
  );
}
