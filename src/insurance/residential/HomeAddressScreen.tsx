import type { FlowProps } from '@/journeys/flow/flow';
import { residentialAuthorizationGate } from '../kit/gates';
import { AddressStep } from '../quotation/object/AddressStep';
import { homeQuotation } from './operations';
import { homeSale } from './product';

const HomeAddressScreen = (props: FlowProps) => (
  <AddressStep
    {...props}
    sale={homeSale}
    operations={homeQuotation}
    gate={residentialAuthorizationGate}
    title="Onde fica o imóvel?"
  />
);

export default HomeAddressScreen;
