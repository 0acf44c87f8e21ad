/*
 * Passes the flow's props on to the shared address step, together with the sale, operations and
 * gate for homes, and keeps no state itself.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { residentialAuthorizationGate } from '../kit/gates';
import { AddressStep } from '../property/object/AddressStep';
import { homeOperations } from './operations';
import { homeSale } from './product';

const HomeAddressScreen = (props: FlowProps) => (
  <AddressStep
    {...props}
    sale={homeSale}
    operations={homeOperations}
    gate={residentialAuthorizationGate}
    title="Onde fica o imóvel?"
  />
);

export default HomeAddressScreen;
