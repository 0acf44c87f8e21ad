/*
 * Asks where the insured company is located, by giving the shared address step for properties the
 * business product, its operations, its authorization gate and its title.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { insuranceAuthorizationGate } from '../kit/gates';
import { AddressStep } from '../property/object/AddressStep';
import { businessOperations } from './operations';
import { businessSale } from './product';

const BusinessAddressScreen = (props: FlowProps) => (
  <AddressStep
    {...props}
    sale={businessSale}
    operations={businessOperations}
    gate={insuranceAuthorizationGate}
    title="Onde fica a empresa?"
  />
);

export default BusinessAddressScreen;
