/*
 * Answers freight quotes in the sandbox, working out prices and times from the postcode, the
 * quantity and the product's price. The quote for a customer also looks at the coupon in the cart,
 * the public one doesn't.
 */
import { answer, answerAnyone, refuse, type Visit } from '@/sandbox';
import { couponIn } from '../cart/sandbox';
import { productAt } from '../sandbox';
import { type Freight, type FreightQuery, quoteFreight, quotePublicFreight } from '../shared/operations';

/** The first digit of a postcode stands for the region, which decides how long delivery takes. */
const daysTo = (postalCode: string) => 2 + Math.floor(Number(postalCode[0]) / 2);

function quote({ body }: Pick<Visit<FreightQuery>, 'body'>, isFree = false): Freight {
  const { textoCepEndereco, quantidadeProduto } = body;
  if (!/^\d{8}$/.test(textoCepEndereco) || /^0+$/.test(textoCepEndereco)) throw refuse(422, 'Este CEP não existe.');
  const { price } = productAt(body.codigoIdentificadorUnidadeEstoqueProduto, body.textoNomeVendedorItemProduto);
  const days = daysTo(textoCepEndereco);
  // Two units to a postcode starting with 4 take 4 `days` and cost 990 + 320 + 250 = 1560 cents.
  // Unless it is free, "Econômica" is then 15.60 reais in 7 days, and "Expressa" 27.60 in 2.
  const cents = 990 + days * 80 + (quantidadeProduto - 1) * 250;
  return {
    listaFrete: [
      { textoTipoFrete: 'Econômica', valorFrete: isFree || price > 100_000 ? 0 : cents / 100, quantidadeDiasEntrega: days + 3 },
      { textoTipoFrete: 'Expressa', valorFrete: (cents + 1200) / 100, quantidadeDiasEntrega: Math.ceil(days / 3) },
    ],
  };
}

export const answers = [
  answer(quoteFreight, (visit) => quote(visit, couponIn(visit.customer, visit.bank)?.isFreightFree)),
  answerAnyone(quotePublicFreight, (visit) => quote(visit)),
];
