import type { FlowProps } from '@/journeys/flow/flow';
import { insuranceAuthorizationGate } from '../kit/gates';
import { AddressStep } from '../quotation/object/AddressStep';
import { businessQuotation } from './operations';
import { businessSale } from './product';

const BusinessAddressScreen = (props: FlowProps) => (
  <AddressStep
    {...props}
    sale={businessSale}
    operations={businessQuotation}
    gate={insuranceAuthorizationGate}
    title="Onde fica a empresa?"
  />
);

export default BusinessAddressScreen;
