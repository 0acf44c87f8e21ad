/*
 * Turns the rental offers found in the route's parameters into products for ProductChoice. Nothing
 * is requested here, so the screen depends on whoever navigates to it to bring the offers along.
 */
import { Money } from '@/core/text';
import type { FlowProps } from '@/journeys/flow/flow';
import type { RentOffer } from './operations';
import { ProductChoice } from './ProductChoice';

interface Props extends FlowProps {
  route: FlowProps['route'] & { params?: { integrationTernioProps?: { listRentTaxMachine: RentOffer[] } } };
}

export default function SelectOptionForRent(props: Props) {
  // Without parameters or offers the list is empty, and ProductChoice shows its message instead of
  // a form.
  const { listRentTaxMachine = [] } = props.route.params?.integrationTernioProps ?? {};
  // The price is wrapped in monthly, which sets a rent apart from the plain amount of a purchase.
  const products = listRentTaxMachine.map(({ oferta: { codigoOferta, valorAluguel, ofertasAluguel } }) => ({
    code: codigoOferta,
    name: ofertasAluguel.textoDescricaoOferta,
    price: { monthly: Money.cents(valorAluguel) },
  }));
  return <ProductChoice {...props} title="Qual você quer alugar?" products={products} />;
}
