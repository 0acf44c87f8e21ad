import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { DeliveryChoice } from '@/journeys/address/DeliveryChoice';
import { deliveriesOf, mainDelivery } from '@/journeys/address/delivery';
import { NoAddress } from '@/journeys/address/NoAddress';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { requestClientAddresses } from '../delivery/operations';
import { FormPage } from '../pages/FormPage';
import { type Card, type CardParamsGiven, cardParamsIn, numberOf, useCard, WithCard } from '../store';
import { requestCardReissueFare } from './operations';
import { detailsOf, reissueFlow } from './reissue';

const useFare = (card?: Card) => useAnswer(requestCardReissueFare, card ? { numeroPlastico: numberOf(card) } : null);

/** Customers without an account have no branch. */
const findDeliveries = async () => deliveriesOf(await requestClientAddresses(), { orBranch: !KovUser.isNaoCorrentista() });

/** The fee of a replacement card, and where it will be sent. The customer can only continue once both are known. */
export default function ReissueCard(props: FlowProps<CardParamsGiven>) {
  const { draft, change, next } = useFlow(reissueFlow, props, cardParamsIn);
  const fare = useFare(useCard(draft));
  const deliveries = useAnswer(findDeliveries);
  const address = draft.address ?? mainDelivery(deliveries.data ?? []);
  return (
    <FormPage
      title="Segunda via"
      onSubmit={fare.data && Boolean(deliveries.data?.length) && (() => next({ address, fare: fare.data }))}
    >
      <WithCard params={draft}>
        {(card) => (
          <>
            <Loaded query={fare} isPart>
              {(known) => <Details details={detailsOf(card, { fare: known })} />}
            </Loaded>
            <Loaded query={deliveries} empty={<NoAddress what="o cartão" navigation={props.navigation} />}>
              {(list) => (
                <DeliveryChoice
                  empty="never"
                  deliveries={list}
                  value={address}
                  onChange={(chosen) => change({ address: chosen })}
                />
              )}
            </Loaded>
          </>
        )}
      </WithCard>
    </FormPage>
  );
}
